/*
 * Speeds up a spinner when pressed or when a solid collider tagged Player touches it, holds that
 * for boostDuration, then eases it back towards the speed read at start.
 */
namespace Velundra.Games.Science.SpaceStation;

/// <summary>A touch makes something else run faster for a while: the station's fan.</summary>
public sealed class SpeedBooster : Component
{
    public RotatingSpinner? target;
    public float boostedSpeed = 2.5f;
    public float normalSpeed = 1;
    public float boostDuration = 3;
    public float returnTransitionTime = 0.4f;
    public SoundClip? sound;

    private float calm;
    private Tween? returning;

    public void ApplyBoost()
    {
        if (target is null)
        {
            return;
        }
        // Drops the waiting return and stops a running one, so a new touch gets its full time and
        // no old tween pulls the speed down.
        CancelCalls(Return);
        returning?.Stop();
        // Reckoned from calm, not from the present speed, so touches don't add up: 40 gives 100
        // each time.
        target.rotationSpeed = calm * boostedSpeed;
        CallLater(Return, boostDuration);
        GameSounds.Effects?.PlayOneShot(sound);
        Object.Hop(0.15f);
    }

    protected override void OnStart() => calm = target?.rotationSpeed ?? 0;

    protected override void OnContactEnter(Collider other)
    {
        if (!other.IsTrigger && other.Object.Tag == "Player")
        {
            ApplyBoost();
        }
    }

    protected override void OnPress(Touch touch) => ApplyBoost();

    private void Return() => returning = this.Change(target!.rotationSpeed, calm * normalSpeed, returnTransitionTime, speed => target.rotationSpeed = speed).Ease(Ease.OutQuad);
}
