namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>A bin with teeth: it opens wide when something comes near, and snaps.</summary>
public sealed class SnappingBin : Component
{
    private const float Ajar = 8, Wide = 52;

    /// <summary>Turns about its left end.</summary>
    public SceneObject jaw = null!;
    public SoundClip? snap;

    private double opensUntil;

    [NotInScene]
    public bool IsOpen { get; set; }

    public Vector2 Mouth => Position + new Vector2(0, 0.8f);

    public void Snap()
    {
        opensUntil = 0;
        Sounds.PlayAt(snap, Position);
        Object.PunchScale(new Vector2(0.08f, -0.1f), 0.5f, 4);
    }

    /// <summary>Full, it makes room.</summary>
    public void Leave() => Object.MoveBy(new Vector2(0, -5), 0.7f).Ease(Ease.InBack).After(0.5f).Then(() => Object.ActiveSelf = false);

    protected override void OnFrame()
    {
        var wanted = IsOpen || Clock.Now < opensUntil ? Wide : Ajar;
        jaw.LocalAngle += (wanted - jaw.LocalAngle) * FrameConsistentSmoothnes.Smoothness(wanted > Ajar ? 12 : 22);
    }

    protected override void OnPress(Touch touch)
    {
        opensUntil = Clock.Now + 0.4;
        CallLater(Snap, 0.4f);
    }
}
