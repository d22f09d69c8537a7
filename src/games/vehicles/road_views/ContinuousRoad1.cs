namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A straight road on which somebody always drives.</summary>
public sealed class ContinuousRoad1 : RoadPerspective
{
    public ContinuousRoad1()
    {
        segments = 100;
    }

    protected override float PictureAt(float t) => t + Scrolled;
}
