namespace Velundra.Games.Science.OceanAnimals;

/// <summary>Bubbles up before the cave and tickles: whoever comes without a friend is carried back up to where it waits.</summary>
public sealed class WarmSpring : Component
{
    private const float Above = 2.4f;

    /// <summary>The longest ride, and how fast a short one is.</summary>
    private const float Longest = 2.8f, Speed = 12;

    /// <summary>In which the view comes along: faster than it follows a swimmer.</summary>
    private static readonly Vector2 Close = new(0.1f, 0.06f);

    public ParticleSystem bubbles = null!;
    public FollowCamera view = null!;
    public SoundClip? sound;

    /// <summary>After so many rides the party begins with whoever is there. Who only sinks rides on and on: no party comes by itself.</summary>
    public int rides = 4;

    /// <returns>Whether there is a ride left.</returns>
    public bool Lift(UnderwaterPlayerMovement zumi, Vector2 friend)
    {
        if (rides == 0)
        {
            return false;
        }
        rides -= zumi.WasLed ? 1 : 0;
        zumi.WasLed = false;
        Whirl(zumi, friend);
        return true;
    }

    /// <summary>Up and over, to above that place.</summary>
    public void Whirl(UnderwaterPlayerMovement zumi, Vector2 place) => Run(Carry(zumi, place + new Vector2(0, Above)));

    private IEnumerator<Wait> Carry(UnderwaterPlayerMovement zumi, Vector2 place)
    {
        zumi.SetMovementActive(false);
        GameSounds.Effects?.PlayOneShot(sound);
        bubbles.Play();
        var usual = view.softness;
        view.softness = Close;
        var seconds = Math.Min(Longest, 0.6f + Vector2.Distance(zumi.Position, place) / Speed);
        zumi.look.visualRoot.TurnBy(-360, seconds).Ease(Ease.InOutSine);
        var from = zumi.Position;
        yield return this.Change(0, 1, seconds, part =>
        {
            zumi.Position = Vector2.Lerp(from, place, part) + new Vector2(0.5f * MathF.Sin(part * 16) * (1 - part), 0);
            bubbles.Object.Position = zumi.Position - new Vector2(0, 1);
        }).Ease(Ease.InOutSine);
        bubbles.Stop();
        view.softness = usual;
        zumi.SetMovementActive(true);
    }
}
