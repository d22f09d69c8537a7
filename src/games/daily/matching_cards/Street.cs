namespace Velundra.Games.Daily.MatchingCards;

/// <summary>The way up the hill: the picture sinks, and Zumi runs up the stairs.</summary>
public sealed class Street : Component
{
    private const float Seconds = 1.7f;

    /// <summary>As high as the view: the next street begins where this one ends.</summary>
    public float height = 10;

    public Zumi zumi = null!;

    /// <summary>The one with the given number, from 0.</summary>
    /// <param name="number">Counted from the harbour.</param>
    /// <param name="windows">Stay on the wall that is left.</param>
    public Wait ClimbTo(int number, SceneObject windows)
    {
        windows.MoveBy(new Vector2(0, -height), Seconds).Ease(Ease.InOutSine);
        zumi.Do("Climb");
        Object.MoveYTo(height * (1 - number), Seconds).Ease(Ease.InOutSine);
        return Wait.Seconds(Seconds + 0.1f);
    }
}
