namespace Velundra.Games.Science.Maze;

/// <summary>Tells the hint hand where to tap next: down the road as far as one can see, on the sight that is to be photographed, or on its photo.</summary>
public sealed class NextStep : Component
{
    /// <summary>As many cells as are surely in view.</summary>
    private const int FarAcross = 4, FarUp = 2;

    private const float Interval = 0.2f;

    public StagePathfinder pathfinder = null!;
    public ClickToMove steering = null!;

    protected override void OnStart() => CallEvery(Look, Interval, Interval);

    private void Look() => HandTutorial.Here?.GetObject(Next(), null);

    private SceneObject? Next()
    {
        if (PlayerController.Instance is not { ToTouch: null } player)
        {
            return PlayerController.Instance?.ToTouch;
        }
        if (Find.First<MazeStageController>() is { currentState: < StageState.Playing })
        {
            // Whoever spurs him on needn't see and hear all of the beginning.
            return player.ride.Zumi.Object;
        }
        if (!steering.canDrag || steering.inputLocked || ObjectiveArrowController.Instance?.currentTarget is not { } target
            || pathfinder.FindPath(player.Position, target.Position, isShortest: true) is not { Count: > 0 } way)
        {
            return null;
        }
        var here = pathfinder.grid.CellToWorld(pathfinder.grid.WorldToCell(player.Position));
        var step = way[0] - here;
        var most = step.X != 0 ? FarAcross : FarUp;
        var steps = 0;
        for (var i = 0; i < Math.Min(most, way.Count) && Vector2.Distance(way[i], here + step * (i + 1)) < 0.1f && !steering.IsFogged(way[i]); i++)
        {
            steps = i + 1;
        }
        if (steps == 0)
        {
            return null;
        }
        // Who stops at a painted sight is fooled: past it, then.
        steps += steps < way.Count && Find.All<Joker>().Any(joker => joker.Fools && Vector2.Distance(joker.Home, way[steps - 1]) < 0.1f) ? 1 : 0;
        Position = way[steps - 1];
        return Object;
    }
}
