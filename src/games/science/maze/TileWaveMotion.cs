namespace Velundra.Games.Science.Maze;

/// <summary>Foam on some lanes. It bobs, each tile a little later than the one before; the way under it doesn't.</summary>
public sealed class TileWaveMotion : Component
{
    /// <summary>So often a second it moves: waves have time.</summary>
    private const float Pace = 15;

    public SceneObject tile = null!;

    /// <summary>Units.</summary>
    public float amplitude = 0.05f;
    public float speed = 1;

    private readonly List<(SceneObject Tile, Vector2 Place)> tiles = [];

    protected override void OnStart()
    {
        if (Find.First<MazeStageController>()?.layout is { } layout)
        {
            tiles.AddRange(layout.FoamCells.Select(cell => layout.Ground.CenterOf(cell)).Select(place => (tile.Copy(Object, place), place)));
        }
        CallEvery(Bob, 1 / Pace, 1 / Pace);
    }

    private void Bob()
    {
        foreach (var (one, place) in tiles)
        {
            one.Position = place + new Vector2(0, amplitude * (float)Math.Sin(Clock.Now * speed + 0.5f * (place.X + place.Y)));
        }
    }
}
