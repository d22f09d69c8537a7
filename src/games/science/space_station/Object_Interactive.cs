/*
 * Sways around the place where it started, and spins its "Look" child when the player's solid
 * collider or a finger touches it. The swaying moves the object itself and the spin only the
 * child, so neither disturbs the other.
 */
namespace Velundra.Games.Science.SpaceStation;

/// <summary>Something that floats about. Whoever flies through it, or a finger, sends it tumbling.</summary>
public sealed class Object_Interactive : Component
{
    public SoundClip? sound;

    private Vector2 home;
    private float phase;

    protected override void OnStart()
    {
        home = Object.LocalPosition;
        phase = Chance.Range(0, MathF.Tau);
    }

    protected override void OnFrame()
    {
        var time = Clock.Now * 0.5f + phase;
        // Reckoned from home and not from the last place, so it can't wander off: at most 0.25
        // sideways and 0.2 up or down.
        Object.LocalPosition = home + new Vector2((float)Math.Sin(time * 0.7f) * 0.25f, (float)Math.Sin(time) * 0.2f);
    }

    protected override void OnContactEnter(Collider other)
    {
        if (!other.IsTrigger && other.Object.Tag == "Player")
        {
            Tumble();
        }
    }

    protected override void OnPress(Touch touch) => Tumble();

    private void Tumble()
    {
        var look = Object.Child("Look")!;
        look.StopTweens();
        look.TurnTo(look.LocalAngle + 360, 1.6f).Ease(Ease.OutCubic).Then(() => look.LocalAngle = 0);
        look.Hop(0.2f);
        GameSounds.Effects?.PlayOneShot(sound, 0.7f);
    }
}
