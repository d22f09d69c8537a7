namespace Velundra.Spare;

/// <summary>The mouse wheel lifts an object.</summary>
[InBundles]
public sealed class CakeScroll : Component, IWheelTurned
{
    public SceneObject? target;

    public void OnWheelTurned(PointerEvent pointer)
    {
        if (pointer.Wheel.Y > 0.01f && target.Exists())
        {
            target.Position += new Vector2(0, pointer.Wheel.Y);
        }
    }
}
