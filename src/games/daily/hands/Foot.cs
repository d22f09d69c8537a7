namespace Velundra.Games.Daily.Hands;

/// <summary>A foot under the quilt. It can't keep still, and is ticklish.</summary>
public sealed class Foot : Component
{
    public SoundClip? giggle;

    /// <summary>What its owner says, now and then.</summary>
    public SoundClip? says;

    private Tween? wriggling;

    protected override void OnStart() => CallLater(Fidget, Chance.Range(0.3f, 3f));

    protected override void OnClick(Touch touch)
    {
        Wriggle(24, 7);
        Sounds.PlayAt(giggle, Position);
        GameSounds.Narrator.Remark(says);
    }

    private void Fidget()
    {
        Wriggle(Chance.Range(7f, 13f), 3);
        CallLater(Fidget, Chance.Range(1.6f, 5f));
    }

    private void Wriggle(float by, int times)
    {
        if (wriggling is null or { IsDone: true })
        {
            wriggling = Object.PunchTurn(by, 0.9f, times);
        }
    }
}
