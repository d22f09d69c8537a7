namespace Velundra.Kit;

/// <summary>Nobody interrupts anybody: a remark is dropped while somebody speaks, what has to be said waits for its turn.</summary>
public static class Speech
{
    /// <summary>Longer than any line.</summary>
    private const float Longest = 30;

    /// <summary>What is left of a name or a short praise when the next thing happens.</summary>
    private const float Word = 1.7f;

    /// <summary>When so much of the last moments was speech, a child needs silence more than praise for every step.</summary>
    private const float Enough = 0.5f;

    private static int newest;

    /// <summary>Who says the newest of <see cref="SayNext"/>, and by when: it goes before all that only waits for silence.</summary>
    private static (AudioSource? Speaker, double AtLatest) answer;

    private static bool IsAnswerComing => answer.AtLatest > Clock.NowExact && answer.Speaker.Exists();

    /// <summary>There is room for what needn't be said: nobody speaks, and there was some silence in the last moments.</summary>
    public static bool HasRoom => Sounds.Said is null && Sounds.Talk < Enough;

    /// <summary>A mere remark, one of several in turn: nobody is interrupted for it.</summary>
    public static void Remark(this AudioSource? speaker, params IReadOnlyList<SoundClip?> lines)
    {
        if (speaker is not null && lines.Count > 0 && Sounds.Said is null)
        {
            speaker.Play(Deck.Draw(lines));
        }
    }

    /// <summary>
    /// The game goes on, and so does the talk: a name that is being said comes to its end first, a long speech doesn't. Of two
    /// lines that wait for that, only the newer one is said.
    /// </summary>
    public static void SayNext(this AudioSource? speaker, SoundClip? line)
    {
        newest++;
        if (Sounds.Said is null)
        {
            speaker?.Play(line);
        }
        else
        {
            speaker?.Run(SayAfterWord(speaker, line, newest));
        }
    }

    /// <summary>Says it as soon as it is quiet, after all who have waited longer.</summary>
    /// <param name="speaker">Who says it.</param>
    /// <param name="line">What is said.</param>
    /// <param name="isDone">Whether it is pointless by then: the child has done what it asks for.</param>
    public static void SayWhenQuiet(this AudioSource? speaker, SoundClip? line, Func<bool>? isDone = null) =>
        speaker?.Run(SayInTurn(speaker, line, isDone));

    /// <summary>Lets whoever speaks finish, but not without end: a child who taps on hears one line after the other.</summary>
    public static Wait Silence(float atMost = 5)
    {
        var end = Clock.Now + atMost;
        return Wait.Until(() => Sounds.Said is null || Clock.Now >= end);
    }

    private static IEnumerator<Wait> SayAfterWord(AudioSource speaker, SoundClip? line, int turn)
    {
        var atLatest = Clock.NowExact + Word;
        answer = (speaker, atLatest);
        yield return Wait.Until(() => Sounds.Said is null || Clock.NowExact >= atLatest || turn != newest);
        if (turn == newest)
        {
            answer = default;
            speaker.Play(line);
        }
    }

    private static IEnumerator<Wait> SayInTurn(AudioSource speaker, SoundClip? line, Func<bool>? isDone)
    {
        yield return Wait.Until(() => Sounds.Said is null && !IsAnswerComing, Longest, "a moment of silence");
        if (isDone?.Invoke() != true)
        {
            speaker.Play(line);
        }
    }
}
