namespace Velundra.Games.Science.Maze;

/// <summary>Somebody who comes along: behind Zumi in his track, or ahead of him. It looks where it goes, and rests when he does.</summary>
public sealed class Companion : Component
{
    /// <summary>Units behind him; below 0 it leads.</summary>
    public float behind = 1.1f;

    /// <summary>It eats while it waits.</summary>
    public bool grazes;

    /// <summary>Its picture looks left.</summary>
    public SpriteRenderer shown = null!;

    private readonly List<Vector2> way = [];
    private Vector2 heading = Vector2.UnitX;
    private float rests;

    protected override void OnFrame()
    {
        if (PlayerController.Instance is not { } player)
        {
            return;
        }
        var here = player.Position;
        if (way.Count == 0 || Vector2.Distance(way[^1], here) > 0.1f)
        {
            heading = way.Count == 0 ? heading : Vector2.Normalize(here - way[^1]);
            way.Add(here);
        }
        var goal = behind < 0 ? here - heading * behind : way[Math.Max(0, way.Count - 1 - (int)(behind * 10))];
        var left = goal - Position;
        rests = left.Length() < 0.05f ? rests + Clock.Delta : 0;
        if (rests == 0)
        {
            Position = left.Length() > 4 ? goal : Position + left * Math.Min(1, 5 * Clock.Delta);
            shown.FlipX = Math.Abs(left.X) > 0.05f ? left.X > 0 : shown.FlipX;
        }
        else if (grazes && rests > 1.2f)
        {
            rests = 0.05f;
            shown.Object.PunchTurn(shown.FlipX ? -14 : 14, 0.9f, 2);
        }
    }
}

/// <summary>Sits on the roof and looks to where the nearest sight is.</summary>
public sealed class Hitchhiker : Component
{
    public SpriteRenderer shown = null!;

    protected override void OnStart() => CallEvery(Look, 0.5f, 0.5f);

    protected override void OnPress(Touch touch) => Object.Hop(0.25f);

    private void Look()
    {
        if (ObjectiveArrowController.Instance?.currentTarget is { } target && shown.FlipX != target.Position.X > Position.X)
        {
            shown.FlipX = !shown.FlipX;
            Object.Hop();
        }
    }
}
