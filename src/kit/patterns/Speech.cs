namespace Velundra.Kit;

/// <summary>
/// Nobody interrupts anybody: a remark is dropped while somebody speaks, what has to be said waits for its turn, and so does the
/// name of a thing where the play is about that; only the next name cuts it off. When the game goes on, a long speech has to end,
/// and a number that the child counts can't wait at all. A brisk child, who plays on while somebody speaks, needs fewer words: each
/// task once, all that it counts, and of the rest what comes after a little silence.
/// </summary>
public static class Speech
{
    /// <summary>Longer than any line.</summary>
    private const float Longest = 30;

    /// <summary>What is left of a name or a short praise when the next thing happens.</summary>
    private const float Word = 1.7f;

    /// <summary>When so much of the last moments was speech, a child needs silence more than praise for every step.</summary>
    private const float Enough = 0.5f;

    /// <summary>One touch comes into somebody's words by chance; from the second on the child doesn't wait for them.</summary>
    private const float Seldom = 0.35f;

    /// <summary>What a brisk child needn't know waits for so much silence, and until so little of the last moments was speech.</summary>
    private const float Breath = 1, Little = 0.4f;

    /// <summary>By then also a task is said that no list of tasks names.</summary>
    private const float Late = 3;

    /// <summary>What has happened longer ago is past.</summary>
    private const float Soon = 2.5f;

    /// <summary>Who rests for so long listens again.</summary>
    private const float Rest = 2;

    private static int newest;

    private static int newestName;

    /// <summary>The last name or number that was said, and when.</summary>
    private static (SoundClip? Line, double At) called;

    /// <summary>What has been asked for in a scene.</summary>
    private static (Scene? Where, HashSet<SoundClip> Lines) known = (null, []);

    /// <summary>In which the game is won.</summary>
    private static Scene? over;

    /// <summary>In which frame something last waited that answers a touch: it goes before all that only waits for silence.</summary>
    private static long answer;

    /// <summary>In which frame something last waited that the child has to know and that names have kept waiting: it goes before them.</summary>
    private static long due;

    /// <summary>
    /// The child plays on while somebody speaks, again and again. Who could go on and doesn't listens again, and so does everybody
    /// when the game is won.
    /// </summary>
    public static bool IsBrisk =>
        Sounds.Haste > Seldom && over != Scenes.Active && (HandTutorial.Here?.Rested ?? Touches.Idle) < Rest;

    /// <summary>A brisk child has heard enough for the moment: what it needn't know stays unsaid.</summary>
    public static bool IsEnough => IsBrisk && (Sounds.Silence < Breath || Sounds.Talk > Little);

    /// <summary>There is room for what needn't be said: nobody speaks, and there was some silence in the last moments.</summary>
    public static bool HasRoom => Sounds.Said is null && Sounds.Talk < Enough && !IsEnough;

    private static bool IsAnswerComing => Clock.Frame - answer is 0 or 1;

    private static bool IsDue => Clock.Frame - due is 0 or 1;

    /// <summary>Nobody speaks or has just drawn breath: some sentences are said word by word.</summary>
    private static bool IsQuiet => Sounds.Said is null && Sounds.Silence > 0;

    private static bool IsCalling => Sounds.Said is { } line && line == called.Line && Clock.Now < called.At + line.Length + 0.1;

    /// <summary>A mere remark, one of several in turn: nobody is interrupted for it.</summary>
    public static void Remark(this AudioSource? speaker, params IReadOnlyList<SoundClip?> lines)
    {
        if (speaker is not null && lines.Count > 0 && Sounds.Said is null && !IsEnough)
        {
            speaker.Play(Deck.Draw(lines));
        }
    }

    /// <summary>
    /// What has just happened, one of several lines in turn: it lets whoever speaks finish, and after a few seconds it is never told.
    /// For a joke about a mistake, which comes while the thing still says its name.
    /// </summary>
    public static void SaySoon(this AudioSource? speaker, params IReadOnlyList<SoundClip?> lines) =>
        speaker.SayWithin(Soon, lines.Count == 1 ? lines[0] : Deck.Draw(lines));

    /// <summary>The same where it is past sooner or later than most things: after so many seconds.</summary>
    public static void SayWithin(this AudioSource? speaker, float seconds, SoundClip? line)
    {
        var latest = Clock.Now + seconds;
        speaker.SayWhenQuiet(line, () => Clock.Now > latest);
    }

    /// <summary>What a thing is called that was just taken.</summary>
    /// <param name="speaker">Who says it.</param>
    /// <param name="name">Its name.</param>
    /// <param name="isAnswer">The play is about that: it is said at once or right after whoever speaks. Else it is a mere remark.</param>
    public static void SayName(this AudioSource? speaker, SoundClip? name, bool isAnswer)
    {
        if (!isAnswer)
        {
            speaker.Remark(name);
        }
        else if (name is not null)
        {
            speaker?.Run(CallInTurn(speaker, name, ++newestName));
        }
    }

    /// <summary>
    /// Says something pleasant for which the game waits, whoever speaks. A brisk child who has heard enough gets a short silence instead.
    /// </summary>
    public static Wait Tell(this AudioSource? speaker, SoundClip? line)
    {
        if (IsEnough)
        {
            return Wait.Seconds(Breath);
        }
        speaker?.Play(line);
        return Wait.Seconds(line?.Length ?? 0);
    }

    /// <summary>
    /// The game goes on, and so does the talk: a name that is being said comes to its end first, a long speech doesn't. Of two
    /// lines that wait for that, only the newer one is said. A number that the child counts doesn't wait, and only the next one
    /// replaces it.
    /// </summary>
    public static void SayNext(this AudioSource? speaker, SoundClip? line)
    {
        newest++;
        newestName++;
        if (speaker is not null && line is not null && IsNumber(line))
        {
            Call(speaker, line);
        }
        else if (Sounds.Said is null)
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
    /// <param name="isHelp">The child needs it, however briskly it plays and however often it has heard it.</param>
    public static void SayWhenQuiet(this AudioSource? speaker, SoundClip? line, Func<bool>? isDone = null, bool isHelp = false)
    {
        if (line is not null)
        {
            speaker?.Run(SayInTurn(speaker, line, isDone, isHelp));
        }
    }

    /// <summary>Lets whoever speaks finish, but not without end: a child who taps on hears one line after the other.</summary>
    public static Wait Silence(float atMost = 5)
    {
        var end = Clock.Now + atMost;
        return Wait.Until(() => Sounds.Said is null || Clock.Now >= end);
    }

    /// <summary>The game is won: now everybody listens.</summary>
    internal static void Celebrate() => over = Scenes.Active;

    private static void Call(AudioSource speaker, SoundClip line)
    {
        called = (line, Clock.Now);
        speaker.Play(line);
    }

    private static IEnumerator<Wait> CallInTurn(AudioSource speaker, SoundClip name, int turn)
    {
        if (IsDue || IsAnswerComing || !(IsQuiet || (IsCalling && !IsNumber(Sounds.Said))))
        {
            answer = Clock.Frame;
            yield return Wait.Until(() =>
            {
                answer = Clock.Frame;
                return turn != newestName || (!IsDue && IsQuiet);
            });
        }
        if (turn == newestName)
        {
            Call(speaker, name);
        }
    }

    private static IEnumerator<Wait> SayAfterWord(AudioSource speaker, SoundClip? line, int turn)
    {
        var atLatest = Clock.Now + Word;
        answer = Clock.Frame;
        yield return Wait.Until(() =>
        {
            answer = Clock.Frame;
            return Sounds.Said is null || Clock.Now >= atLatest || turn != newest;
        });
        if (turn != newest)
        {
            yield break;
        }
        // Half a word after half a word is worse than silence.
        if (!IsBrisk || (Sounds.Said is null && Sounds.Talk < Little) || IsTask(line))
        {
            speaker.Play(line);
        }
    }

    /// <summary>A brisk child hears each task once, and every number. What else it hasn't heard before it touches the next thing is past.</summary>
    private static IEnumerator<Wait> SayInTurn(AudioSource speaker, SoundClip line, Func<bool>? isDone, bool isHelp)
    {
        var since = Clock.Now;
        var isOwed = isHelp || IsNumber(line);
        var isTask = isOwed || IsTask(line);
        var isNew = isOwed || ((isTask || isDone is not null) && IsNew(line));
        yield return Wait.Until(() => IsPast() || IsItsTurn(), Longest, "a moment of silence");
        if (isDone?.Invoke() == true)
        {
            yield break;
        }
        if (!IsPast())
        {
            speaker.Play(line);
        }
        else if (isTask)
        {
            Find.First<Reminder>()?.Expect(line);
        }

        bool IsItsTurn()
        {
            var isNeeded = isNew && (isTask || Clock.Now > since + Late);
            if (isNeeded && Clock.Now > since + Word && (IsCalling || (IsDue && Sounds.Said is null)))
            {
                due = Clock.Frame;
                return IsQuiet;
            }
            return Sounds.Said is null && !IsAnswerComing && (isNeeded || !IsEnough);
        }

        bool IsPast() => !isNew && IsBrisk && Clock.Now > since && Touches.First is { Phase: TouchPhase.Began } && HandTutorial.Here is not { NextMove: null };
    }

    private static bool IsTask(SoundClip? line) => line is not null && Find.First<Reminder>()?.IsTask(line) == true;

    /// <summary>What is counted is what the game is about.</summary>
    private static bool IsNumber(SoundClip? line) => line?.Name.StartsWith("Audio/Numbers/", StringComparison.Ordinal) == true;

    private static bool IsNew(SoundClip line)
    {
        if (known.Where != Scenes.Active)
        {
            known = (Scenes.Active, []);
        }
        return known.Lines.Add(line);
    }
}
