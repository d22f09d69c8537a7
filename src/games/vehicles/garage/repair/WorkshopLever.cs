/*
 * Turns a stick between two angles and sets leverHit when it is pulled far enough or tapped. Come
 * stands the stick up and makes it ready again. A pull let go too early swings back to the top.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The lever that sends the rails on: pulled down, or tapped.</summary>
public sealed class WorkshopLever : Component
{
    private const float Up = 26, Down = -58;

    private readonly Grip grip = new() { MaySlip = true };

    /// <summary>Turns about its foot.</summary>
    public SceneObject stick = null!;
    public SoundClip? clank;

    [NotInScene]
    public bool leverHit { get; private set; }

    public void Come()
    {
        Object.ActiveSelf = true;
        leverHit = false;
        stick.LocalAngle = Up;
    }

    protected override void OnPress(Touch touch) => grip.Take(touch);

    protected override void OnDrag(Touch touch)
    {
        if (grip.Holds(touch) && !leverHit)
        {
            // A unit of drag turns 0.4 degrees, so from 26 to the threshold at -20 takes a pull of
            // a little over 115; the clamp stops the stick at both ends.
            stick.LocalAngle = Math.Clamp(stick.LocalAngle + touch.Delta.Y * 0.4f, Down, Up);
            if (stick.LocalAngle < -20)
            {
                Hit();
            }
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || leverHit)
        {
            return;
        }
        if (isTap)
        {
            Hit();
        }
        else
        {
            stick.TurnTo(Up, 0.2f);
        }
    }

    private void Hit()
    {
        leverHit = true;
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(clank, Position);
        stick.TurnTo(Down, 0.16f).Ease(Ease.OutBack);
    }
}
