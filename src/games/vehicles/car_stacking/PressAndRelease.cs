/*
 * Turns a touch into a pair of calls, press and then release, where being disabled counts as
 * letting go.
 */
namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Something happens for as long as a finger rests here.</summary>
public sealed class PressAndRelease : Component
{
    public Operation? press;
    public Operation? release;

    private bool isHeld;

    protected override void OnPress(Touch touch)
    {
        isHeld = true;
        press?.Invoke();
    }

    protected override void OnRelease(Touch touch) => End();

    protected override void OnDisable() => End();

    private void End()
    {
        // Cleared before the call, so lifting the finger and then being disabled releases once.
        if (isHeld)
        {
            isHeld = false;
            release?.Invoke();
        }
    }
}
