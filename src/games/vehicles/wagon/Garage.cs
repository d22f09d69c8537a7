namespace Velundra.Games.Vehicles.Wagon;

/// <summary>A house for the bus, with a gate that rolls up.</summary>
public sealed class Garage : Component
{
    private const float Time = 0.55f;

    /// <summary>What is left of the gate when it is rolled up, and from its middle to its upper edge.</summary>
    private const float Rolled = 0.09f, Half = 1.45f;

    public SceneObject shutter = null!;
    public SoundClip? rolling;

    private float closed;

    public Tween Open() => Roll(Rolled);

    public Tween Close() => Roll(1);

    protected override void OnCreate() => closed = shutter.LocalPosition.Y;

    private Tween Roll(float size)
    {
        Sounds.PlayAt(rolling, Position, 0.7f);
        shutter.ScaleTo(new Vector2(1, size), Time).Ease(Ease.InOutSine);
        return shutter.MoveLocalYTo(closed + Half * (1 - size), Time).Ease(Ease.InOutSine);
    }
}
