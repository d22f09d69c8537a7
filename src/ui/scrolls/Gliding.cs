namespace Velundra.Ui;

/// <summary>The two ways in which lists and pages come to their places.</summary>
internal static class Gliding
{
    /// <summary>One frame nearer to the goal: fast at first, then ever softer. The last hair is left out.</summary>
    public static float Towards(float value, float goal, float factor)
    {
        var next = value + (goal - value) * Math.Clamp(factor * Clock.Delta, 0, 1);
        return Math.Abs(goal - next) < 0.00005f * Math.Max(1, Math.Abs(goal)) ? goal : next;
    }

    /// <summary>Tells the share of the way in every frame, 1 at the end.</summary>
    public static IEnumerator<Wait> Over(float seconds, Action<float> move)
    {
        for (var passed = Clock.Delta; passed < seconds; passed += Clock.Delta)
        {
            move(passed / seconds);
            yield return Wait.Frame;
        }
        move(1);
    }

    /// <summary>Glides a sideways list to one of its places, unless a finger holds it meanwhile.</summary>
    public static IEnumerator<Wait> Sideways(ScrollView list, float to, float seconds)
    {
        var from = list.HorizontalPosition;
        return Over(seconds, share =>
        {
            if (!list.IsDragged)
            {
                list.Velocity = Vector2.Zero;
                list.HorizontalPosition = from + (to - from) * share;
            }
        });
    }
}
