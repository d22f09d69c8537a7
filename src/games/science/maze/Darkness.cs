/*
 * Two effects that follow the player while the stage is Playing or ExitUnlocked: a dark overlay
 * whose place runs ahead along his smoothed direction, and lanterns copied into cells he enters.
 * Both look up stage and player every frame and skip it when either is missing.
 */
namespace Velundra.Games.Science.Maze;

/// <summary>Falls when the child has seen the maze, and leaves a pool of light ahead of Zumi.</summary>
public sealed class Darkness : Component
{
    public float ahead = 0.7f;
    public SpriteRenderer shown = null!;

    private Vector2 heading;
    private Vector2 before;

    protected override void OnStart() => shown.Alpha = 0;

    protected override void OnLateFrame()
    {
        if (Find.First<MazeStageController>() is not { } stage || PlayerController.Instance is not { } player)
        {
            return;
        }
        var isDark = stage.currentState is StageState.Playing or StageState.ExitUnlocked;
        // Moves by at most Clock.Delta a frame, so a whole fade either way takes one second.
        var alpha = shown.Alpha + Math.Clamp((isDark ? 1 : 0) - shown.Alpha, -Clock.Delta, Clock.Delta);
        shown.Alpha = alpha;
        var way = player.Position - before;
        before = player.Position;
        // Steps under about 0.003 units keep the old heading, so a standing player never has a
        // zero vector normalized.
        heading = way.LengthSquared() > 0.00001f ? heading + (Vector2.Normalize(way) - heading) * Math.Min(1, 4 * Clock.Delta) : heading;
        var place = player.Position + heading * ahead;
        if (Vector2.Distance(place, Position) > 0.005f)
        {
            Position = place;
        }
    }
}

/// <summary>Each lane that Zumi has passed lights up.</summary>
public sealed class Lanterns : Component
{
    public SceneObject lantern = null!;

    private readonly HashSet<Cell> lit = [];

    protected override void OnFrame()
    {
        // Add comes last: it is false for a cell already lit, so each gets one copy.
        if (Find.First<MazeStageController>() is { currentState: StageState.Playing or StageState.ExitUnlocked } stage && PlayerController.Instance is { } player
            && stage.layout.Ground.CellAt(player.Position) is var cell && stage.layout.Ground.Has(cell) && (cell.X + cell.Y) % 2 == 0 && lit.Add(cell))
        {
            lantern.Copy(Object, stage.layout.Ground.CenterOf(cell) + new Vector2(0.3f, 0.3f));
        }
    }
}
