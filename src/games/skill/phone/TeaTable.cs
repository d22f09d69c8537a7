/*
 * Runs one visit as a routine of timed steps: the bell, a pause, then the guests one by one, and
 * after them the glasses. Each step waits for the one before it, so the order of both lists is the
 * order on screen.
 */
namespace Velundra.Games.Skill.Phone;

/// <summary>The doorbell: all who have helped today come in for tea.</summary>
public sealed class TeaTable : Component
{
    public List<Person> guests = [];

    /// <summary>One before each guest.</summary>
    public List<SceneObject> glasses = [];

    public SoundClip? bell;
    public SoundClip? pouring;
    public SoundClip? welcome;

    /// <summary>
    /// Three guests and three glasses take 0.7 + 6 × 0.35 = 2.8 seconds; with both lists empty it
    /// goes from the welcome straight to the last clap.
    /// </summary>
    public IEnumerator<Wait> Invite(Person? host)
    {
        GameSounds.Effects?.PlayOneShot(bell);
        yield return Wait.Seconds(0.7f);
        GameSounds.Narrator.SayWhenQuiet(welcome);
        host?.Wave();
        foreach (var guest in guests)
        {
            guest.Object.ActiveSelf = true;
            guest.Feel(Feeling.Glad);
            guest.Need<BehindLedge>().ComeUp();
            yield return Wait.Seconds(0.35f);
        }
        foreach (var glass in glasses)
        {
            GameSounds.Effects?.PlayOneShot(pouring, 0.4f);
            glass.ActiveSelf = true;
            glass.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.35f);
        }
        guests.ForEach(guest => guest.Wave());
        host?.Clap();
    }
}
