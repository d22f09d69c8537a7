namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>A finger on the car means the tool that is in use.</summary>
public sealed class CarSkin : Component
{
    public TaskManagement tms = null!;

    private CarTool? tool;

    protected override void OnPress(Touch touch)
    {
        tool = tms.Tool;
        tool?.Take(touch);
    }

    protected override void OnDrag(Touch touch) => tool?.Drag(touch);

    protected override void OnRelease(Touch touch) => tool?.Release(touch);
}
