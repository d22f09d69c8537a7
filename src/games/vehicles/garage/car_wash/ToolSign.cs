namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>A tool on the tray. Tapped, the right one comes down to where it waits; a finger that goes on has it in hand at once.</summary>
public sealed class ToolSign : Component
{
    private readonly Grip grip = new();

    public TaskManagement tms = null!;

    private CarTool? tool;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.14f);
        grip.Take(touch);
        tool = tms.Take(this);
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.HasMoved(touch))
        {
            tool?.Take(touch);
            tool?.Drag(touch);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        grip.Release(touch, out _);
        tool?.Release(touch);
    }
}
