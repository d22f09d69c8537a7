namespace Velundra.Games.Daily.Pipes;

/// <summary>Lives where a way ends in nothing, and says so when somebody opens it up to there.</summary>
public sealed class Frog : Component
{
    private bool hasTold;

    /// <summary>The last jetty of its dead end.</summary>
    [NotInScene]
    public PipeTile? door { get; set; }

    public SoundClip? croak;

    /// <summary>Whether it has something to say: once, when the way has come to its door.</summary>
    public bool Answers()
    {
        if (hasTold || door is not { IsReached: true })
        {
            return false;
        }
        hasTold = true;
        Object.JumpTo(Position, 0.7f, 0.5f);
        GameSounds.Effects?.PlayOneShot(croak);
        return true;
    }

    /// <summary>What was open from the beginning is no news.</summary>
    public void Settle() => hasTold = door is { IsReached: true };
}
