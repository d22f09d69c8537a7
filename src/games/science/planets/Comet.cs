/*
 * Carries a planet off, flies it round a track and gives it back at a tap. Steal notes the planet
 * and its old parent and lets it jump across; on landing it becomes the comet's child. OnFrame and
 * OnPress both wait for that link before they pull the planet along or let it go.
 */
namespace Velundra.Games.Science.Planets;

/// <summary>A thief with a tail: it takes a planet out of the tray and flies round with it until a finger taps it.</summary>
public sealed class Comet : Component
{
    private const float Speed = 2.6f;

    public Track track = null!;
    public SceneObject body = null!;
    public SoundClip? whoosh;

    private PlanetItem? loot;
    private SceneObject? home;
    private float way;

    public PlanetItem? Loot => loot.Exists() ? loot : null;

    public void Steal(PlanetItem planet)
    {
        (loot, home) = (planet, planet.Object.Parent);
        Object.ActiveSelf = true;
        Position = track.At(0).Place;
        GameSounds.Effects?.PlayOneShot(whoosh);
        // Stays off until the jump home in OnPress has ended.
        planet.Enabled = false;
        planet.Object.StopTweens();
        planet.Object.JumpTo(Position, 0.6f, 0.5f).Then(() => planet.Object.SetParent(Object));
    }

    protected override void OnFrame()
    {
        // Wraps at the end: on a track of 10, 9.9 plus 0.2 gives 0.1.
        way = (way + Speed * Clock.Delta) % track.Length;
        var (place, angle) = track.At(way);
        // The cap at 1 keeps a long frame from overshooting.
        Position = Vector2.Lerp(Position, place, Math.Min(1, 8 * Clock.Delta));
        Object.Angle = angle;
        // Its face stays upright.
        body.LocalScale = new Vector2(1, MathF.Abs(MathF.IEEERemainder(angle, 360)) > 90 ? -1 : 1);
        if (Loot is { } planet && planet.Object.Parent == Object)
        {
            planet.Object.Position = Vector2.Lerp(planet.Position, Object.ToWorld(new Vector2(-0.9f, 0)), Math.Min(1, 9 * Clock.Delta));
            planet.Object.Angle = 12 * (float)Math.Sin(Clock.Now * 6);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (Loot is not { } planet || planet.Object.Parent != Object)
        {
            return;
        }
        // Cleared first, so a further tap returns early.
        loot = null;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/boing"));
        planet.Object.SetParent(home);
        planet.Object.TurnShortTo(0, 0.4f);
        planet.Object.JumpTo(planet.Home, 1, 0.6f).Then(() => planet.Enabled = true);
        // Off it goes, and turns no more.
        Enabled = false;
        Object.TurnShortTo(20, 0.3f);
        Object.MoveBy(new Vector2(22, 8), 1.6f).Ease(Ease.InQuad).Then(() => Object.ActiveSelf = false);
    }
}
