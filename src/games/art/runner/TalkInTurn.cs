namespace Velundra.Games.Art.Runner;

/// <summary>
/// At a runner's pace nobody may talk into another's words: each line waits for its turn, and is dropped when it is pointless by
/// then.
/// </summary>
public sealed class TalkInTurn : Component
{
    private readonly List<(AudioSource? Speaker, SoundClip Line, Func<bool>? IsPointless)> waiting = [];

    /// <summary>Nobody speaks or is about to.</summary>
    public bool IsQuiet => waiting.Count == 0 && Sounds.Said is null;

    /// <param name="line">What is said.</param>
    /// <param name="isPointless">Asked when its turn has come.</param>
    /// <param name="speaker">The narrator, if nobody else.</param>
    public void Say(SoundClip line, Func<bool>? isPointless = null, AudioSource? speaker = null) => waiting.Add((speaker ?? GameSounds.Narrator, line, isPointless));

    public void Forget() => waiting.Clear();

    protected override void OnStart() => Run(SayAll());

    private IEnumerator<Wait> SayAll()
    {
        while (true)
        {
            yield return Wait.Until(() => waiting.Count > 0 && Sounds.Said is null);
            var (speaker, line, isPointless) = waiting[0];
            waiting.RemoveAt(0);
            if (isPointless?.Invoke() != true && speaker is not null)
            {
                speaker.Play(line);
                yield return Wait.Until(() => !speaker.IsPlaying, 5, "the end of a line");
            }
        }
    }
}
