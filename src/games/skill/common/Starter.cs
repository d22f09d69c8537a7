namespace Velundra.Games.Skill.Common;

/// <summary>
/// What waits for the child to let the finale begin: a rocket, a sledge, a carpet. Whoever doesn't touch it sees it go by
/// itself after a while.
/// <code>starter.Expect(); Run(…); … yield return Run(starter.Await());</code>
/// </summary>
public sealed class Starter : Component
{
    private const int Invitations = 6;

    public SoundClip? sound;

    private double? startedAt;

    /// <summary>The finale has it, and waits for it.</summary>
    public bool IsExpected { get; private set; }

    public void Expect() => IsExpected = true;

    public IEnumerator<Wait> Await()
    {
        HandTutorial.Here?.Show(Object);
        for (var time = 0; time < Invitations && startedAt is null; time++)
        {
            var next = Clock.Now + 1;
            Object.Hop(0.06f);
            yield return Wait.Until(() => startedAt is not null || Clock.Now >= next);
        }
        HandTutorial.Here?.PauseTutorial();
        startedAt ??= Clock.Now;
        GameSounds.Effects?.PlayOneShot(sound);
    }

    /// <summary>So many seconds after it has begun.</summary>
    public Wait Over(float seconds) => Wait.Until(() => Clock.Now >= startedAt + seconds);

    protected override void OnPress(Touch touch) => startedAt ??= IsExpected ? Clock.Now : null;
}
