namespace Velundra.Games.Daily.Bathroom;

/// <summary>The glass: it fills under the tap, and the child brings it to Zumi's mouth.</summary>
public sealed class WaterGlass : Component
{
    public ZumiToothbrushManager ms = null!;
    public MoveObjToTarget movement = null!;

    /// <summary>The water in it, as high as the glass at 1.</summary>
    public SceneObject waterShape = null!;
    public float waterFillSmoothness = 2.2f;

    private float level;

    public void FillWater() => level = 1;

    public void DrainWater() => level = 0;

    protected override void OnStart() => waterShape.LocalScale = new Vector2(1, 0);

    protected override void OnFrame()
    {
        var now = waterShape.LocalScale.Y;
        now += (level - now) * FrameConsistentSmoothnes.Smoothness(waterFillSmoothness);
        waterShape.LocalScale = new Vector2(0.86f + 0.14f * now, now);
        // It stands on the bottom of the glass.
        waterShape.LocalPosition = new Vector2(0, -0.7f + 0.64f * now);
    }

    protected override void OnPress(Touch touch)
    {
        if (movement.canMove)
        {
            GameSounds.Effects?.PlayOneShot(ms.itemPickupClip);
        }
    }
}
