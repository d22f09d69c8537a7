/*
 * Keeps an arrow on a circle around the player, turned towards the letter that LetterFlock picks.
 * Each late frame decides anew whether it shows, as long as EnableTracking has switched it on.
 */
namespace Velundra.Games.Science.SpaceStation;

/// <summary>Beside Zumi: points at the nearest letter that is still out there.</summary>
public sealed class LetterPointer : Component
{
    public LetterFlock letters = null!;
    public SlingshotLauncher playerLauncher = null!;
    public SceneObject pointerVisual = null!;
    public float radius = 1.45f;
    public float minDistanceToHide = 1.9f;
    public float rotationSpeed = 12;

    private bool isTrackingEnabled;

    public void EnableTracking(bool enable)
    {
        isTrackingEnabled = enable;
        // Switching on shows nothing yet, as that is left to the next late frame; switching off
        // hides at once.
        pointerVisual.ActiveSelf &= enable;
    }

    protected override void OnStart() => pointerVisual.ActiveSelf = false;

    protected override void OnLateFrame()
    {
        if (!isTrackingEnabled)
        {
            return;
        }
        var from = playerLauncher.Position;
        var letter = letters.FindClosestLetter();
        var way = (letter?.Position ?? from) - from;
        pointerVisual.ActiveSelf = letter is not null && way.Length() >= minDistanceToHide && !playerLauncher.IsDragging;
        if (pointerVisual.ActiveSelf)
        {
            Position = from + Vector2.Normalize(way) * radius;
            // The remainder lies between -180 and 180, so the arrow takes the shorter way: from
            // 170 to -170 degrees it turns by 20, not by -340.
            var turn = MathF.IEEERemainder(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - Object.Angle, 360);
            Object.Angle += turn * Math.Min(1, Clock.Delta * rotationSpeed);
        }
    }
}
