namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A straight road that lies still.</summary>
public class RoadPerspective : RoadView
{
    /// <summary>Its upper end, as a share of its width.</summary>
    public float topWidth = 0.4f;
    public float roadWidth = 8;
    public float roadHeight = 12;
    public int segments = 30;

    protected override int Bands => segments;

    protected override float WidthAt(float t) => roadWidth * (1 + t * (topWidth - 1));

    protected override float HeightAt(float t) => roadHeight * (t - 0.5f);

    protected override float PictureAt(float t) => t * 0.999f;
}
