namespace Velundra.Kit;

/// <summary>Hangs from its object's place and swings: a little by itself, more for a while after a push.</summary>
[InBundles]
public sealed class Swing : Component
{
    /// <summary>How soon it follows a push, and how slowly it calms down; shares of the difference in a second.</summary>
    private const float Following = 2.2f;
    private const float Calming = 0.35f;

    /// <summary>Of a way round, what it goes at one pace; the rest is faster in the middle.</summary>
    private const float Steady = 0.4f;

    /// <summary>Seconds to and fro.</summary>
    public float seconds = 2.4f;

    /// <summary>Degrees to each side, when nobody pushes; a swing that stands still costs nothing.</summary>
    public float rest;

    /// <summary>A push by a finger reaches so far.</summary>
    public float push = 16;

    public SoundClip? creak;

    private float pushed;
    private float reach;
    private double time;
    private bool isGoingRound;

    /// <summary>Counts how often it has been at its lowest.</summary>
    private int Half => (int)(time / seconds * 2);

    /// <summary>A push, from whichever side.</summary>
    /// <param name="to">Degrees that it reaches.</param>
    public void Push(float to) => pushed = Math.Max(pushed, to);

    /// <summary>All the way round what it hangs on, and then to and fro again.</summary>
    public IEnumerator<Wait> GoRound(int times, float length)
    {
        // It leaves from its lowest, where it is fastest, whichever way it goes, and comes back as fast.
        var half = Half;
        yield return Wait.Until(() => Half != half, seconds, "a swing at its lowest");
        var way = Half % 2 == 0 ? 1 : -1;
        isGoingRound = true;
        for (var part = 0f; part < 1;)
        {
            part = Math.Min(1, part + Clock.Delta / length);
            Object.LocalAngle = way * 360 * times * (Steady * part + (1 - Steady) * (1 - MathF.Cos(MathF.PI * part)) / 2);
            yield return Wait.Frame;
        }
        pushed = reach = 360 * times * Steady / length * seconds / MathF.Tau;
        time = way > 0 ? 0 : seconds / 2;
        isGoingRound = false;
    }

    protected override void OnStart()
    {
        reach = rest;
        // Neighbours go almost together, as in a wind.
        time = seconds + Position.X * 0.1f;
    }

    protected override void OnPress(Touch touch)
    {
        Push(push);
        GameSounds.Effects?.PlayOneShot(creak, 0.6f);
    }

    protected override void OnFrame()
    {
        if (isGoingRound)
        {
            return;
        }
        pushed += (rest - pushed) * Math.Min(1, Calming * Clock.Delta);
        reach += (Math.Max(rest, pushed) - reach) * Math.Min(1, Following * Clock.Delta);
        time += Clock.Delta;
        Object.LocalAngle = reach * (float)Math.Sin(time / seconds * MathF.Tau);
    }
}
