namespace Velundra.Gallery;

/// <summary>A garden to walk in: hedges stand where the map has an "h", and the mascot goes where it is touched.</summary>
public sealed class GalleryWalk : Component
{
    public TileMap map = null!;
    public SceneObject things = null!;
    public Zumi walker = null!;

    /// <summary>Templates of what stands in the way.</summary>
    public SceneObject hedge = null!;
    public SceneObject fountain = null!;

    private Ways ways = null!;

    protected override void OnStart()
    {
        ways = new Ways(map, cell => map[cell] is 'l' or 'p');
        for (var y = 0; y < map.Height; y++)
        {
            for (var x = 0; x < map.Width; x++)
            {
                var letter = map[new Cell(x, y)];
                if (letter is 'h' or 'f')
                {
                    (letter == 'h' ? hedge : fountain).Copy(things).Position = map.CenterOf(new Cell(x, y));
                }
            }
        }
    }

    protected override void OnClick(Touch touch) => walker.WalkAlong(ways.Across(walker.Position, touch.World));
}
