namespace Velundra.Engine;

/// <summary>Movement towards a goal that starts and ends softly, whatever happens on the way.</summary>
public static class Smooth
{
    /// <summary>A critically damped spring: <paramref name="speed"/> is kept by the caller between two calls.</summary>
    public static float Damp(float value, float goal, ref float speed, float smoothTime, float delta)
    {
        var stiffness = 2 / Math.Max(0.0001f, smoothTime);
        var x = stiffness * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var distance = value - goal;
        var pull = (speed + stiffness * distance) * delta;
        speed = (speed - stiffness * pull) * decay;
        var result = goal + (distance + pull) * decay;
        if (distance < 0 == result > goal)
        {
            speed = 0;
            return goal;
        }
        return result;
    }

    public static Vector2 Damp(Vector2 value, Vector2 goal, ref Vector2 speed, float smoothTime, float delta)
    {
        var (x, y) = (speed.X, speed.Y);
        var result = new Vector2(
            Damp(value.X, goal.X, ref x, smoothTime, delta),
            Damp(value.Y, goal.Y, ref y, smoothTime, delta));
        speed = new Vector2(x, y);
        return result;
    }
}
