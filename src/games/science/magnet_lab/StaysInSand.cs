namespace Velundra.Games.Science.MagnetLab;

/// <summary>A magnet is nothing to it: when one lingers over it, it shakes its head, and one hears what it is made of.</summary>
public sealed class StaysInSand : Component
{
    private const float Reach = 0.95f;
    private const float Lingers = 0.3f;

    private float near;

    [NotInScene]
    public LabThing Thing { get; set; } = null!;

    protected override void OnFrame()
    {
        if (Find.First<MagnetController>() is not { IsBusy: true } magnet || Vector2.Distance(magnet.Poles, Position) > Reach)
        {
            near = 0;
            return;
        }
        var before = near;
        near += Clock.Delta;
        if (before < Lingers && near >= Lingers)
        {
            Object.Refuse();
            Find.First<MagnetGameManager>()?.Tell(Thing);
        }
    }

    protected override void OnClick(Touch touch) => Find.First<MagnetController>()?.GoTo(Position);
}
