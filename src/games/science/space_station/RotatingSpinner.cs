/*
 * Turns steadily in the physics step and throws back a player who touches it. A finger only gets
 * the hop and the sound, through the same PlayHitFeedback.
 */
namespace Velundra.Games.Science.SpaceStation;

/// <summary>A whisk that has come loose. It turns, and whirls away whoever comes near.</summary>
public sealed class RotatingSpinner : Component
{
    public float rotationSpeed = 70;
    public bool rotateClockwise = true;
    public float knockbackForce = 14;
    public Vector2 punchScale = new(0.12f);
    public SoundClip? sound;
    public SoundClip[] remarks = [];

    private Body rb = null!;

    public void PlayHitFeedback()
    {
        Object.Child("Look")?.Hop(punchScale.X);
        GameSounds.Effects?.PlayOneShot(sound);
    }

    protected override void OnCreate()
    {
        rb = Need<Body>();
        // Kinematic, so that only OnStep turns it and a collision doesn't push it away.
        rb.Kind = BodyKind.Kinematic;
    }

    /// <summary>
    /// Clockwise is negative: at 70 degrees a second, a step of 0.02 seconds turns it by -1.4.
    /// </summary>
    protected override void OnStep() => rb.TurnTo(Object.Angle + (rotateClockwise ? -1 : 1) * rotationSpeed * Clock.FixedDelta);

    protected override void OnContactEnter(Collider other)
    {
        if (other.IsTrigger || other.Object.Tag != "Player" || other.Object.Get<SlingshotLauncher>() is not { } zumi)
        {
            return;
        }
        var way = other.Object.Position - Position;
        // Away from the hub; if both centres coincide, normalizing would give NaN, so the
        // contact's normal decides.
        zumi.Knock((way.Length() > 0.00001f ? Vector2.Normalize(way) : -Contact.Now.Normal) * knockbackForce);
        PlayHitFeedback();
        zumi.look.TurnBy(360, 0.7f);
        zumi.voice.zumi.Get<AudioSource>().Remark(remarks);
    }

    protected override void OnPress(Touch touch) => PlayHitFeedback();
}
