namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>What runs for as long as a finger holds: oil, petrol. A tap lets out one gulp, and only then the next.</summary>
/// <param name="gulp">Seconds that one takes.</param>
public sealed class HeldFlow(float gulp)
{
    /// <summary>Who holds longer means it, though the finger rests.</summary>
    private const float Tap = 0.3f;

    /// <summary>After a gulp it stops for a moment, however quickly one taps.</summary>
    private const float Rest = 0.15f;

    private readonly Grip grip = new();
    private double pressedAt;
    private double runsUntil;

    public bool Runs => grip.IsHeld || Clock.Now < runsUntil;

    public bool Press(Touch touch)
    {
        if (Clock.Now < runsUntil + Rest || !grip.Take(touch))
        {
            return false;
        }
        pressedAt = Clock.Now;
        return true;
    }

    /// <returns>Whether it was this finger.</returns>
    public bool Release(Touch touch)
    {
        if (!grip.Release(touch, out _))
        {
            return false;
        }
        runsUntil = Clock.Now < pressedAt + Tap ? pressedAt + gulp : Clock.Now;
        return true;
    }

    public void Stop()
    {
        grip.LetGo();
        runsUntil = Clock.Now;
    }
}
