namespace Velundra.Kit;

/// <summary>A finger on the ground moves the view over the town. Switched off, the view stays where it is.</summary>
public sealed class SmoothCameraDrag4k : Component
{
    /// <summary>The lower left and the upper right place that the middle of the view can reach.</summary>
    public Vector2 from = new(-8, -5);
    public Vector2 to = new(8, 5);

    protected override void OnFrame()
    {
        if (Touches.First is { Phase: TouchPhase.Moved } touch && !Touches.IsOverInterface(touch.Id))
        {
            var camera = Camera.Main;
            var way = camera.ToWorld(touch.Screen) - camera.ToWorld(touch.Screen - touch.Delta);
            camera.Position = Vector2.Clamp(camera.Position - way, from, to);
        }
    }
}
