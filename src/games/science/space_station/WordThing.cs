/*
 * Pops a picture in at a given place and sends its body off drifting and turning; each press then
 * replaces that motion with a kick away from the finger.
 */
namespace Velundra.Games.Science.SpaceStation;

/// <summary>The thing that the word means comes in, as large as Zumi. A finger sends it bouncing.</summary>
public sealed class WordThing : Component
{
    private const float Kick = 9;

    public SpriteRenderer picture = null!;
    public SoundClip? boing;

    private Body rb = null!;

    public void FloatIn(Picture look, Vector2 from, Vector2 speed)
    {
        picture.Picture = look;
        Position = from;
        rb.Velocity = speed;
        rb.AngularVelocity = 40;
        picture.Object.ScaleTo(1, 0.7f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
    }

    protected override void OnCreate() => rb = Need<Body>();

    protected override void OnPress(Touch touch)
    {
        var way = Position - touch.World;
        // Within 0.05 of the centre the direction is too short to normalize reliably, so UnitY
        // stands in; the speed is 9 either way.
        rb.Velocity = (way.Length() > 0.05f ? Vector2.Normalize(way) : Vector2.UnitY) * Kick;
        rb.AngularVelocity = way.X > 0 ? -220 : 220;
        GameSounds.Effects?.PlayOneShot(boing);
    }
}
