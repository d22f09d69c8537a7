/*
 * Counts up to startDelay after each enabling, then sets scale and angle from sine waves over
 * Clock.Now in every frame. Disabling puts back what OnCreate read, so the next wait begins from
 * the object's own look.
 */
namespace Velundra.Spare;

/// <summary>After a while without notice an object breathes and swings, to say "here I am".</summary>
[InBundles]
public sealed class ScaleAndRotateLooper : Component
{
    public float startDelay = 30;
    public float scaleSpeed = 2;
    public float scaleAmount = 0.5f;
    public float rotationAmount = 10;
    public float rotationSpeed = 2;

    private Vector2 initialScale;
    private float initialRotation;
    private float elapsed;

    protected override void OnCreate() => (initialScale, initialRotation) = (Object.LocalScale, Object.Angle);

    protected override void OnEnable() => elapsed = 0;

    protected override void OnFrame()
    {
        if (elapsed < startDelay)
        {
            elapsed += Clock.Delta;
            return;
        }
        // Worked out from initialScale, so frames don't add up: an amount of 0.5 swings between
        // half and one and a half times that size.
        Object.LocalScale = initialScale * (1 + scaleAmount * (float)Math.Sin(Clock.Now * scaleSpeed));
        Object.Angle = rotationAmount * (float)Math.Sin(Clock.Now * rotationSpeed);
    }

    protected override void OnDisable() => (Object.LocalScale, Object.Angle) = (initialScale, initialRotation);
}
