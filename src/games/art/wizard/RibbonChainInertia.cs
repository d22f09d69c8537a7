/*
 * Turns the sideways speed of an ancestor, found once at the start, into an opposing tilt each
 * late frame, adds a sine sway, and eases the object's local angle towards the sum.
 */
namespace Velundra.Games.Art.Wizard;

/// <summary>A ribbon on a wand: it lags behind when the wand moves, and sways a little by itself.</summary>
public sealed class RibbonChainInertia : Component
{
    public float baseAngleOffset;

    /// <summary>Degrees for each unit a second.</summary>
    public float lagIntensity = 0.5f;
    public float maxAngle = 25;
    public float returnSpeed = 5;
    public float swaySpeed = 3;
    public float swayAmount = 5;

    private SceneObject rootParent = null!;
    private float lastX;
    private float currentZRot;
    private float randomOffset;

    protected override void OnStart()
    {
        randomOffset = Chance.Range(0f, 10);
        rootParent = Object;
        // Climbs until a name matches; if none does, the topmost ancestor is measured.
        while (rootParent.Parent is { } above && rootParent.Name is not ("Heart" or "Star" or "Moon") && !rootParent.Name.Contains("Stick"))
        {
            rootParent = above;
        }
        lastX = rootParent.Position.X;
        currentZRot = baseAngleOffset;
    }

    protected override void OnLateFrame()
    {
        // The speed is divided by this; lastX stays, so movement during a skipped frame counts in
        // the next.
        if (Clock.Delta <= 0)
        {
            return;
        }
        var speed = (rootParent.Position.X - lastX) / Clock.Delta;
        lastX = rootParent.Position.X;
        // By default, 10 units a second to the right give -5 degrees; from 50 on maxAngle caps it.
        var lag = Math.Clamp(-speed * lagIntensity, -maxAngle, maxAngle);
        var target = baseAngleOffset + lag + swayAmount * (float)Math.Sin((Clock.Now + randomOffset) * swaySpeed);
        // Closes a tenth of the gap in 0.02 s by default; the clamp stops frames over 0.2 s from
        // overshooting.
        currentZRot += (target - currentZRot) * Math.Clamp(Clock.Delta * returnSpeed, 0, 1);
        Object.LocalAngle = currentZRot;
    }
}
