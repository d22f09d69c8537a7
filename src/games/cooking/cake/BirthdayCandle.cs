/*
 * A press plays the puff and puts the candle out once; nothing here lights it again, so later
 * presses only make it hop.
 */
namespace Velundra.Games.Cooking.Cake;

/// <summary>A candle on a birthday cake. A tap blows it out.</summary>
public sealed class BirthdayCandle : Component
{
    /// <summary>Its place on the cake.</summary>
    public Vector2 stands;
    public SceneObject flame = null!;
    public ParticleSystem? smoke;
    public SoundClip? blow;

    [NotInScene]
    public bool IsOut { get; private set; }

    public void Stand()
    {
        Object.ActiveSelf = true;
        Object.LocalPosition = stands;
        Object.ScaleTo(1, 0.3f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
    }

    public void GoOut()
    {
        // A repeated call does nothing, so flame and smoke react a single time.
        if (!IsOut)
        {
            IsOut = true;
            flame.ScaleTo(0, 0.2f).Ease(Ease.InBack);
            smoke?.Play();
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (IsOut)
        {
            Object.Hop();
            return;
        }
        GameSounds.Effects?.PlayOneShot(blow);
        GoOut();
    }

    /// <summary>
    /// The flame sways up to 7 either way, and stands.X shifts the phase so that neighbours don't
    /// sway in step.
    /// </summary>
    protected override void OnFrame() => flame.LocalAngle = 7 * (float)Math.Sin(Clock.Now * 9 + stands.X * 4);
}
