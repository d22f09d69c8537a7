namespace Velundra.Kit;

/// <summary>How all stars fly: in a bow that is highest in the middle.</summary>
internal static class StarFlight
{
    public static IEnumerator<Wait> Along(SceneObject star, Vector2 from, Vector2 to, float height, float seconds, SceneObject? trail = null)
    {
        for (var elapsed = 0f; elapsed < seconds;)
        {
            yield return Wait.Frame;
            elapsed += Clock.Delta;
            var t = Math.Clamp(elapsed / seconds, 0, 1);
            star.Position = t < 1 ? Vector2.Lerp(from, to, t) + new Vector2(0, MathF.Sin(t * MathF.PI) * height) : to;
            if (trail.Exists())
            {
                trail.Position = star.Position;
            }
        }
    }
}
