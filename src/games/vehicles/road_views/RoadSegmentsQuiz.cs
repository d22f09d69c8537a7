namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A road in few long pieces that run towards us.</summary>
public sealed class RoadSegmentsQuiz : RoadView
{
    /// <summary>Units below, above and along it.</summary>
    public float bottomWidth = 2;
    public float topWidth = 0.5f;
    public float length = 2;
    public float perspectivePower = 1.5f;
    public int segmentCount = 4;
    public float textureRepeat = 4;

    protected override int Bands => segmentCount;

    protected override float WidthAt(float t) => bottomWidth + (topWidth - bottomWidth) * MathF.Pow(t, perspectivePower);

    protected override float HeightAt(float t) => length * t;

    protected override float PictureAt(float t) => t * textureRepeat + 1 - Scrolled;
}
