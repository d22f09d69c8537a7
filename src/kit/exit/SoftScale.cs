namespace Velundra.Kit;

/// <summary>What lies on an object that changes its size at once follows softly.</summary>
[InBundles]
public sealed class SoftScale : Component
{
    /// <summary>Seconds it takes.</summary>
    public float time = 0.12f;

    private Vector2 seen;
    private Vector2 speed;

    protected override void OnStart() => seen = Above;

    protected override void OnLateFrame()
    {
        seen = Smooth.Damp(seen, Above, ref speed, time, Clock.Delta);
        if (Above is { X: not 0, Y: not 0 } above)
        {
            Object.LocalScale = seen / above;
        }
    }

    private Vector2 Above => Object.Parent?.LocalScale ?? Vector2.One;
}
