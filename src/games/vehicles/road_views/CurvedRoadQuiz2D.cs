namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A road with round flanks: broad for long, then quickly narrow. What is painted on it gets denser with the distance.</summary>
public sealed class CurvedRoadQuiz2D : RoadView
{
    public int segments = 120;
    public float nearWidth = 8;
    public float farWidth = 2.5f;
    public float roadLength = 14;
    public float dashPerspective = 2.5f;

    protected override int Bands => segments;

    protected override float WidthAt(float t) => nearWidth + (3 - 2 * t) * t * t * (farWidth - nearWidth);

    protected override float HeightAt(float t) => roadLength * (t - 0.5f);

    protected override float PictureAt(float t) => MathF.Pow(t, dashPerspective) * 0.999f;
}
