namespace Velundra.Games.Science.Maze;

/// <summary>Finds its place in whichever maze is dealt: on the road or the wall that is nearest to one point of it.</summary>
public sealed class Settles : Component
{
    /// <summary>From the lower left corner, 0 0, to the upper right one, 1 1.</summary>
    public Vector2 share = new(0.5f);
    public bool isOnWall;

    protected override void OnStart() => Run(Settle());

    private IEnumerator<Wait> Settle()
    {
        var stage = Find.First<MazeStageController>()!;
        yield return Wait.Until(() => stage.layout is not null, 5, "a maze");
        var layout = stage.layout;
        var wanted = share * new Vector2(layout.Width - 1, layout.Height - 1);
        Position = layout.Ground.CenterOf((isOnWall ? layout.Walls : layout.Lanes).MinBy(cell => Vector2.Distance(new Vector2(cell.X, cell.Y), wanted)));
    }
}
