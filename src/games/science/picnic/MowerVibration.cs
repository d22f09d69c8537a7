/*
 * Shakes the mower's picture with sine waves and switches the motor sound by whether the mower has
 * moved. Movement is measured from frame to frame, so it makes no difference whether a finger or a
 * tween causes it. One flag holds the state, chooses the strength of the shaking and keeps the
 * sound from being started again each frame.
 */
namespace Velundra.Games.Science.Picnic;

/// <summary>A running mower trembles, and more so when it works.</summary>
public sealed class MowerVibration : Component
{
    public SceneObject visualTransform = null!;
    public float positionStrength = 0.04f;
    public float rotationStrength = 1.2f;

    /// <summary>What it has to move in a frame to count as moving, and how long it may rest before it doesn't.</summary>
    public float moveCheckDistance = 0.005f;
    public float stopTimeout = 0.12f;
    public SoundClip? motor;

    private Vector2 lastWorldPosition;
    private float stopTimer;
    private bool isInMoveState;

    public void PlayMoveAnimation()
    {
        if (!isInMoveState)
        {
            isInMoveState = true;
            GameSounds.Trail?.Play(motor);
        }
    }

    public void PlayIdleAnimation()
    {
        if (isInMoveState)
        {
            isInMoveState = false;
            GameSounds.Trail?.Clip = null;
        }
    }

    protected override void OnStart() => lastWorldPosition = Position;

    protected override void OnFrame()
    {
        if (Vector2.Distance(Position, lastWorldPosition) > moveCheckDistance)
        {
            // Refilled by each moving frame, so a finger that rests for less than the timeout
            // doesn't interrupt the motor.
            stopTimer = stopTimeout;
            PlayMoveAnimation();
        }
        else if ((stopTimer -= Clock.Delta) <= 0)
        {
            PlayIdleAnimation();
        }
        lastWorldPosition = Position;
        // At rest the defaults give a sway of 0.4 * 0.04 = 0.016 units to each side.
        var strength = isInMoveState ? 1 : 0.4f;
        // Different speeds for the two axes and the angle keep the trembling from looking like one
        // regular swing. Only the child picture is moved, so the shaking doesn't count as movement
        // above.
        visualTransform.LocalPosition = strength * positionStrength * new Vector2((float)Math.Sin(Clock.Now * 83), 0.7f * (float)Math.Sin(Clock.Now * 97));
        visualTransform.LocalAngle = strength * rotationStrength * (float)Math.Sin(Clock.Now * 61);
    }

    /// <summary>
    /// No more frames come to run the timer down, so the motor is silenced here.
    /// </summary>
    protected override void OnDisable() => PlayIdleAnimation();
}
