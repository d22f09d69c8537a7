namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>A rainbow that has come down to earth. Whoever slides lands in the puddle.</summary>
public sealed class RainbowSlide : Component
{
    private const float Seconds = 1.5f;

    /// <summary>Whoever is up there is further away.</summary>
    private const float Far = 0.66f;

    /// <summary>The curve along which it is drawn.</summary>
    private static readonly Vector2[] Curve = [new(6.4f, 1.4f), new(3.4f, 1.2f), new(0, -3.1f), new(-7.6f, -3.3f)];

    public ParticleSystem? splash;
    public SoundClip? sound;
    public SoundClip? landing;

    /// <summary>Down they go, and then they stand in a row.</summary>
    public IEnumerator<Wait> Ride(Figure rider, Vector2 stand)
    {
        var thing = rider.Object;
        thing.ScaleTo(Far, 0.5f);
        yield return thing.JumpTo(Curve[0], 0.8f, 0.5f);
        thing.ScaleTo(1, Seconds).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(sound, 0.6f);
        for (var way = 0f; way < 1; way += Clock.Delta / Seconds)
        {
            // Slow at the top, fast below.
            var part = way * way * (2 - way);
            thing.Position = At(part);
            var ahead = At(Math.Min(1, part + 0.02f)) - At(Math.Max(0, part - 0.02f));
            thing.Angle = Math.Clamp(MathF.Atan2(-ahead.Y, -ahead.X) * 180 / MathF.PI, -10, 50) * 0.5f;
            yield return Wait.Frame;
        }
        thing.Angle = 0;
        Splash(thing.Position);
        yield return thing.JumpTo(stand, 1.4f, 0.5f);
        rider.Cheer();
    }

    public void Splash(Vector2 place)
    {
        splash?.Object.Position = place;
        splash?.Play();
        GameSounds.Effects?.PlayOneShot(landing, 0.7f);
    }

    private static Vector2 At(float way)
    {
        var rest = 1 - way;
        return Curve[0] * (rest * rest * rest) + Curve[1] * (3 * rest * rest * way) + Curve[2] * (3 * rest * way * way) + Curve[3] * (way * way * way);
    }
}
