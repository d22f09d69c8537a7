using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>A land: what stands beside the road, its ground, its mountains, its sky, and what the road is there.</summary>
public sealed class BiomeData : Component
{
    public string biomeName = "";
    public RoadTheme? theme;
    public Picture? groundTile;

    /// <summary>Lies between the land before it and this one.</summary>
    public Picture? transitionIn;
    public bool setRoadSurface;
    public PseudoRoad.Surface roadSurface;
    public Vector2 mountainLeftOffset;
    public Vector2 mountainRightOffset;
    public Picture? mountainLeft;
    public Picture? mountainRight;
    public Picture? sky;
}
