namespace Velundra.Games.Art.Common;

/// <summary>The star of places where play has no end: it falls into the picture, shines, and flies off to the others.</summary>
public sealed class FallenStar : Component
{
    public SoundClip? sound;

    /// <summary>Pays it; a second one in the same visit isn't paid.</summary>
    public targetFrameRate end = null!;

    [NotInScene]
    public bool HasCome { get; private set; }

    public void Come()
    {
        if (HasCome)
        {
            return;
        }
        HasCome = true;
        end.GrantWinReward();
        Object.ActiveSelf = true;
        Run(Shine());
    }

    private IEnumerator<Wait> Shine()
    {
        var place = Position;
        Position = place + new Vector2(0, 8);
        GameSounds.Effects?.PlayOneShot(sound);
        yield return Object.MoveTo(place, 0.8f).Ease(Ease.OutBounce);
        yield return Wait.Seconds(2.2f);
        Object.TurnBy(-360, 0.7f);
        Object.ScaleTo(0.2f, 0.7f);
        yield return Object.JumpTo(place + new Vector2(9, 5), 1, 0.7f);
        Object.ActiveSelf = false;
    }
}
