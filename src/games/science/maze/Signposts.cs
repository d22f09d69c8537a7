namespace Velundra.Games.Science.Maze;

/// <summary>Snowmen at crossings point the way to the next sight. The one with a cone for a nose fibs.</summary>
public sealed class Signposts : Component
{
    private const int Most = 4;

    /// <summary>The first one is the liar.</summary>
    public SceneObject[] templates = [];
    public StagePathfinder pathfinder = null!;
    public SceneObject? things;

    private static readonly Cell[] Around = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    private readonly List<(SceneObject Snowman, Vector2 Crossing, bool Fibs)> posts = [];

    protected override void OnStart()
    {
        CallLater(Build, 1);
        CallEvery(Point, 1.2f, 0.5f);
    }

    private void Build()
    {
        if (Find.First<MazeStageController>()?.layout is not { } layout)
        {
            return;
        }
        var crossings = new List<Cell>();
        for (var i = 0; i < layout.Width * layout.Height; i++)
        {
            var cell = new Cell(i % layout.Width, i / layout.Width);
            if (pathfinder.grid.IsWalkable(cell) && Array.FindAll(Around, step => pathfinder.grid.IsWalkable(cell + step)).Length > 2)
            {
                crossings.Add(cell);
            }
        }
        Chance.Shuffle(crossings);
        for (var i = 0; i < Math.Min(Most, crossings.Count); i++)
        {
            var place = pathfinder.grid.CellToWorld(crossings[i]);
            posts.Add((templates[Math.Min(i, templates.Length - 1)].Copy(things, place + new Vector2(0.42f, 0.42f)), place, i == 0));
        }
    }

    private void Point()
    {
        if (ObjectiveArrowController.Instance?.currentTarget is not { } target)
        {
            return;
        }
        foreach (var (snowman, crossing, fibs) in posts)
        {
            if (pathfinder.FindPath(crossing, target.Position, isShortest: true) is { Count: > 0 } way)
            {
                var step = way[0] - crossing;
                if (fibs)
                {
                    var cell = pathfinder.grid.WorldToCell(crossing);
                    var wrong = Array.Find(Around, other => pathfinder.grid.IsWalkable(cell + other) && new Vector2(other.X, other.Y) != step);
                    step = new Vector2(wrong.X, wrong.Y);
                }
                snowman.Child("Sign")?.Angle = MathF.Atan2(step.Y, step.X) * 180 / MathF.PI - 90;
            }
        }
    }
}
