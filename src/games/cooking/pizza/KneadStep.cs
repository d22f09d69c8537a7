/*
 * Leads the dough from kneading to spreading by waiting on its Kneaded and IsSpread, then adds a
 * toss or a moustache when Plays brings them. Both extras run to their end before the step is
 * reported as completed.
 */
namespace Velundra.Games.Cooking.Pizza;

/// <summary>The child kneads and spreads the dough; on some days it flies, or makes Zumi a moustache.</summary>
public sealed class KneadStep : PizzaStep
{
    public Dough dough = null!;
    public TossedDough toss = null!;

    /// <summary>What is left of the dough makes a fine moustache.</summary>
    public SceneObject moustache = null!;
    public DropPlace face = null!;

    protected override IEnumerator<Wait> Arrange()
    {
        Game.pizza.ActiveSelf = true;
        yield return Wait.Frame;
    }

    protected override IEnumerator<Wait> Play()
    {
        Game.playBackAudioSource.Play(Game.middleMusic);
        Sounds.Ask("Knead", () => dough.Kneaded > 0.5f);
        ShowHint("drag", dough.from, dough.to);
        // Strokes of 4.4 units in all are enough, or four taps of 0.26 each; Kneaded is capped at
        // 1, so it does get there.
        yield return Wait.Until(() => dough.Kneaded >= 1);
        Sounds.PlaySFX("StarParticle");
        Sounds.Ask("Spread", () => dough.IsSpread);
        // The dough moves this target to its least spread side after every push, so the hand shows
        // where work is left.
        ShowHint("drag", dough.from, dough.to);
        yield return Wait.Until(() => dough.IsSpread);
        EndHint();
        Celebrate(Game.pizza.Position);
        yield return Wait.Seconds(0.3f);
        if (Plays.Bring(2))
        {
            yield return Run(Toss());
        }
        if (Plays.Bring(3))
        {
            yield return Run(StickMoustache());
        }
        Game.StepCompleted();
    }

    private IEnumerator<Wait> Toss()
    {
        toss.Enabled = true;
        Sounds.Ask("Toss", () => toss.IsDone, since: 2);
        ShowHint("click", dough.Object);
        yield return Wait.Until(() => toss.IsDone);
        EndHint();
    }

    private IEnumerator<Wait> StickMoustache()
    {
        moustache.ActiveSelf = true;
        var sticks = false;
        // Sets a local flag, which the question, the hint and the wait below all depend on.
        face.Taken += _ => sticks = true;
        Sounds.Ask("Moustache", () => sticks, since: 3);
        ShowHint("drag", moustache, face.Object);
        yield return Wait.Until(() => sticks);
        EndHint();
        yield return moustache.ScaleTo(0.6f, 0.3f).Ease(Ease.OutBack);
        Sounds.PlayVoiceLine("Bearded");
        moustache.PunchTurn(14, 1.6f, 6);
        // Longer than the 1.6 seconds of wobbling, which nobody waits for, so the moustache is
        // still again before it falls.
        yield return Wait.Seconds(1.8f);
        // He has to laugh, and it falls off.
        moustache.MoveBy(new Vector2(0.6f, -8), 0.7f).Ease(Ease.InQuad).Then(() => moustache.ActiveSelf = false);
    }
}
