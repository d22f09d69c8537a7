namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A mirror at the roadside: it shows what a camera sees, a little narrower above. A few pictures a second are enough for it.</summary>
public sealed class RoadPerspectiveDisplayQuiz : RoadView
{
    private const float Interval = 0.2f;

    /// <summary>Once the scene has been drawn, a picture of it takes a fortieth of the time.</summary>
    private const float FirstLook = 0.05f;
    private const int Wide = 150, High = 110;

    public OffScreenCamera roadRenderCamera = null!;
    public float topWidth = 0.9f;
    public float bottomWidth = 1;
    public float perspectivePower = 1;

    /// <summary>In units.</summary>
    public Vector2 size = new(1.5f, 1.1f);

    protected override int Bands => 6;

    protected override float WidthAt(float t) => size.X * (bottomWidth + (topWidth - bottomWidth) * MathF.Pow(t, perspectivePower));

    protected override float HeightAt(float t) => size.Y * (t - 0.5f);

    protected override float PictureAt(float t) => t * 0.999f;

    protected override void OnStart() => CallEvery(Look, FirstLook, Interval);

    private void Look()
    {
        using var seen = roadRenderCamera.Shoot(Wide, High);
        var isFirst = roadSprite is null;
        roadSprite = Content.MakePicture(seen);
        if (isFirst)
        {
            base.OnStart();
        }
        Draw();
    }
}
