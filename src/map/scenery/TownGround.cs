namespace Velundra.Map;

/// <summary>Knows where one can walk in the town, and the way from anywhere to anywhere.</summary>
public sealed class TownGround : Component
{
    /// <summary>What isn't road or water: l grass, p paving, h high grass, x something in the way.</summary>
    public TileMap land = null!;
    public TileMap roads = null!;

    /// <summary>s shallow, w too deep.</summary>
    public TileMap water = null!;

    private Ways ways = null!;

    [NotInScene]
    public static TownGround? Instance { get => Only<TownGround>.Here; private set => Only<TownGround>.Here = value; }

    public bool IsOpen(Vector2 place) => ways.IsOpen(land.CellAt(place));

    public bool IsRoad(Vector2 place) => roads.Has(roads.CellAt(place));

    public bool IsDry(Vector2 place) => water[water.CellAt(place)] != 's' || IsRoad(place);

    /// <summary>Where to walk, one point after the other; ends as near as one can get.</summary>
    public List<Vector2> WayTo(Vector2 from, Vector2 to) => ways.Across(from, to);

    public bool IsStraight(Vector2 from, Vector2 to) => ways.IsStraight(from, to);

    /// <summary>A step that is stopped by what is solid, and slides along it.</summary>
    public Vector2 Step(Vector2 from, Vector2 by)
    {
        if (IsOpen(from + by) || !IsOpen(from))
        {
            return from + by;
        }
        var along = Vector2.Normalize(land.CellSize with { Y = -land.CellSize.Y });
        var across = Vector2.Normalize(land.CellSize);
        var (first, second) = (along * Vector2.Dot(by, along), across * Vector2.Dot(by, across));
        if (second.LengthSquared() > first.LengthSquared())
        {
            (first, second) = (second, first);
        }
        return IsOpen(from + first) ? from + first : IsOpen(from + second) ? from + second : from;
    }

    protected override void OnCreate()
    {
        Instance = this;
        ways = new Ways(land, cell => roads.Has(cell) || water[cell] == 's' || land[cell] is 'l' or 'p' or 'h');
    }
}

/// <summary>The ground's cells are only asked, not shown: what one sees is painted.</summary>
public sealed class Dis_Tilemaprender : Component
{
    protected override void OnStart() => Need<TileMap>().Visible = false;
}
