namespace Velundra.Kit;

/// <summary>Stars that bob, breathe and turn, each a little out of step with the others. Their scene moves them each frame.</summary>
public sealed class FloatingStars(IReadOnlyList<SceneObject> stars)
{
    private readonly Vector2[] places = [.. stars.Select(star => star.LocalPosition)];
    private readonly Vector2[] scales = [.. stars.Select(star => star.LocalScale)];
    private double time;

    public void Move(float moveRange, float moveSpeed, float scaleAmount, float scaleSpeed, float rotationSpeed)
    {
        time += Clock.Delta;
        for (var i = 0; i < places.Length; i++)
        {
            if (stars[i].Exists())
            {
                stars[i].LocalPosition = places[i] + new Vector2(0, moveRange * (float)Math.Sin(time * moveSpeed + i));
                stars[i].LocalScale = scales[i] * (1 + scaleAmount * (1 + (float)Math.Sin(time * scaleSpeed + i)));
                stars[i].LocalAngle += rotationSpeed * Clock.Delta;
            }
        }
    }
}
