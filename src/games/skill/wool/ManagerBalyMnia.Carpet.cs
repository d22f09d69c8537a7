namespace Velundra.Games.Skill.Wool;

/// <summary>At the end a loom makes a carpet of all that was sorted, and one day it flies.</summary>
public sealed partial class ManagerBalyMnia
{
    /// <summary>A piece for each colour.</summary>
    public List<SceneObject> carpet = [];

    public SceneObject? loom;
    public SceneObject? roll;

    /// <summary>All pieces of the carpet belong to it.</summary>
    public SceneObject wholeCarpet = null!;
    public SoundClip? weaving;
    public SoundClip? unrolling;
    public SoundClip? surprise;
    public SoundClip? flightVoice;

    protected override float Finale()
    {
        var flies = Plays.Bring(Flight);
        if (flies)
        {
            starter?.Expect();
        }
        Run(Weave());
        return flies ? 5 : 7;
    }

    private IEnumerator<Wait> Weave()
    {
        if (loom is null || roll is null)
        {
            yield break;
        }
        yield return Run(FeedLoom(loom));
        yield return Run(Unroll(roll));
        cat?.Do("Happy");
        if (Plays.Bring(Flight) && zumi is not null && cat is not null)
        {
            roll.ActiveSelf = false;
            yield return Run(Fly(wholeCarpet, [zumi, cat]));
        }
    }

    /// <summary>All the wool flies into it.</summary>
    private IEnumerator<Wait> FeedLoom(SceneObject loom)
    {
        foreach (var ball in instantiatedGarbageObjects.SelectMany(vat => vat.Need<Movablegarbagecan>().Wool).ToList())
        {
            ball.Need<SpriteRenderer>().Order = 44;
            ball.JumpTo(loom.Position, 1.5f, 0.7f).Then(() => ball.ActiveSelf = false);
            ball.TurnBy(360, 0.7f);
            yield return Wait.Seconds(0.1f);
        }
        GameSounds.Effects?.PlayOneShot(weaving);
        loom.PunchPlace(new Vector2(0.12f, 0), 1.3f, 12);
        yield return Wait.Seconds(1.2f);
    }

    /// <summary>The carpet rolls from the loom through the whole courtyard, and each colour comes out of it.</summary>
    private IEnumerator<Wait> Unroll(SceneObject roll)
    {
        const float right = 8.9f, width = 2.78f, pace = 0.42f;
        roll.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(unrolling);
        var seconds = pace * sorted.Count;
        roll.MoveXTo(right - width * sorted.Count - 0.2f, seconds).Ease(Ease.Linear);
        wholeCarpet.ActiveSelf = true;
        for (var i = 0; i < sorted.Count; i++)
        {
            var piece = carpet[sorted[i]].Copy(wholeCarpet, new Vector2(right - width * i, roll.Position.Y));
            piece.LocalScale = new Vector2(0, 1);
            piece.ScaleTo(1, pace).Ease(Ease.Linear);
            yield return Wait.Seconds(pace);
            if (i == 0)
            {
                zumi?.Cheer();
                winzumy.SayWhenQuiet(surprise);
            }
        }
    }

    private IEnumerator<Wait> Fly(SceneObject whole, Figure[] riders)
    {
        yield return whole.ScaleTo(0.45f, 0.6f).Ease(Ease.InOutSine);
        winzumy.SayWhenQuiet(flightVoice);
        if (starter is not null)
        {
            yield return Run(starter.Await());
        }
        for (var i = 0; i < riders.Length; i++)
        {
            var rider = riders[i].Object;
            rider.Need<Puppet>().Order = 45 + i;
            rider.ScaleTo(0.75f, 0.7f);
            rider.JumpTo(whole.Position + new Vector2(1.1f - i * 2.5f, 0.25f), 1.6f, 0.7f).Then(() => rider.SetParent(whole));
        }
        yield return Wait.Seconds(0.8f);
        GameSounds.Effects?.PlayOneShot(unrolling);
        whole.TurnTo(5, 0.6f).From(-3).Ease(Ease.InOutSine).BackAndForth(8);
        yield return whole.MoveTo(new Vector2(-4, -0.6f), 1.4f).Ease(Ease.InOutSine);
        riders[0].Wave();
        yield return whole.MoveTo(new Vector2(3.4f, 0.6f), 1.6f).Ease(Ease.InOutSine);
    }
}
