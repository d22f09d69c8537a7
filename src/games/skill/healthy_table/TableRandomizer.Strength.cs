namespace Velundra.Games.Skill.HealthyTable;

/// <summary>What the good food was for: his arm lifts a hen, a sheep, and the whole table.</summary>
public sealed partial class TableRandomizer
{
    public StrongArm arm = null!;

    /// <summary>Whom it lifts, the lightest first, and how Zumi asks for them.</summary>
    public List<Animal> weights = [];
    public SoundClip[] askWeights = [];

    public SceneObject? takht;
    public SoundClip? rattle;
    public SoundClip? strong;
    public SoundClip? spinning;

    private bool isLifting;

    private bool AwaitsWeight => isEaten && !squirrel.IsOpen && !isLifting && !isDone && repetitionCount < weights.Count;

    public void TapHen() => Lift(0);

    public void TapSheep() => Lift(1);

    protected override float Finale()
    {
        Run(LiftTable());
        return 7;
    }

    private void AskWeight()
    {
        if (AwaitsWeight)
        {
            var asked = repetitionCount;
            weights[repetitionCount].Object.Hop(0.15f);
            winzumy.SayWhenQuiet(askWeights[repetitionCount], () => isLifting || repetitionCount != asked);
        }
    }

    private void Lift(int number)
    {
        if (AwaitsWeight && number == repetitionCount)
        {
            isLifting = true;
            HandTutorial.Here?.Succeed();
            Run(Carry(weights[number]));
        }
        else if (!isLifting)
        {
            weights[number].Answer();
        }
    }

    /// <summary>Up onto his palm, three times higher, and down again.</summary>
    private IEnumerator<Wait> Carry(Animal animal)
    {
        var (ground, body) = (animal.Position, animal.Need<Puppet>());
        var order = body.Order;
        body.Order = 31;
        yield return arm.Raise(0.75f + 0.15f * repetitionCount);
        yield return animal.Object.JumpTo(arm.palm.Position, 1, 0.5f);
        animal.Object.SetParent(arm.palm);
        animal.Answer();
        for (var time = 0; time < 2; time++)
        {
            yield return arm.Object.MoveLocalBy(new Vector2(0, -0.35f), 0.2f).Ease(Ease.InOutSine);
            yield return arm.Object.MoveLocalBy(new Vector2(0, 0.35f), 0.2f).Ease(Ease.OutBack);
        }
        animal.Object.SetParent(null);
        yield return animal.Object.JumpTo(ground, 0.6f, 0.5f);
        body.Order = order;
        arm.Lower();
        (isLifting, isDone) = (false, true);
    }

    private IEnumerator<Wait> LiftTable()
    {
        Clear();
        if (takht is null || zumi is null)
        {
            yield break;
        }
        foreach (var thing in tr.Append(squirrel.Object))
        {
            thing.SetParent(takht);
        }
        yield return Wait.Seconds(0.5f);
        Object.ScaleTo(0.6f, 0.8f);
        yield return Object.JumpTo(new Vector2(-4.1f, -4.1f), 2, 0.8f);
        yield return arm.Raise(0.95f);
        var spins = Plays.Bring(5);
        winzumy.SayWhenQuiet(spins ? spinning : strong);
        var high = new Vector2(0, 1.8f);
        yield return takht.MoveBy(high, 0.9f).Ease(Ease.OutBack);
        if (spins)
        {
            // As a plate on a juggler's finger.
            yield return this.Change(0, 6 * MathF.PI, 3.2f, turn => takht.LocalScale = new Vector2(MathF.Cos(turn), 1)).Ease(Ease.InOutSine);
        }
        else
        {
            foreach (var angle in (float[])[5, -5, 5, 0])
            {
                GameSounds.Effects?.PlayOneShot(rattle, 0.4f);
                yield return takht.TurnTo(angle, 0.6f).Ease(Ease.InOutSine);
            }
        }
        yield return takht.MoveBy(-high, 0.5f).Ease(Ease.InOutSine);
        arm.Lower();
    }
}
