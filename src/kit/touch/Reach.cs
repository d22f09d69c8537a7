namespace Velundra.Kit;

/// <summary>
/// A thing may lie wherever a child can let it go: at the edge, under the stars, behind Zumi, on the way out of the game, from where
/// nobody gets it back.
/// <code>Position = Object.InReach(Position);</code>
/// </summary>
public static class Reach
{
    /// <summary>Too near to the edge of the view for a thumb.</summary>
    private const float Edge = 0.8f;

    /// <summary>Whoever misses it there would leave the game.</summary>
    private const float BesideWayOut = 2;

    private const int Steps = 16;

    /// <summary>Whether a finger could take the thing, if it lay there.</summary>
    public static bool IsInReach(this SceneObject thing, Vector2 place)
    {
        var (view, fromMiddle) = (Camera.Main, Vector2.Abs(place - Camera.Main.Position));
        return fromMiddle.X <= view.HalfWidth - Edge && fromMiddle.Y <= view.HalfHeight - Edge
            && (Find.First<HoldButton>() is not { } wayOut || Vector2.Distance(place, wayOut.Position) > BesideWayOut)
            && !Touches.WouldBeOverInterface(place) && !IsHidden(thing, place);
    }

    /// <summary>That place, or the nearest on the way to the middle of the view where a finger can take the thing.</summary>
    public static Vector2 InReach(this SceneObject thing, Vector2 place)
    {
        for (var step = 0; step < Steps; step++)
        {
            var nearer = Vector2.Lerp(place, Camera.Main.Position, step / (float)Steps);
            if (thing.IsInReach(nearer))
            {
                return nearer;
            }
        }
        return place;
    }

    /// <summary>Behind somebody, or behind scenery: what can be carried away itself hides nothing for long.</summary>
    private static bool IsHidden(SceneObject thing, Vector2 place) =>
        Touches.InFrontOf(thing, place) is { } before && (before.Get<Figure>() is not null || before.Get<Tappable>() is not null);
}
