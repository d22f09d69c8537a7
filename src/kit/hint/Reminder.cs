namespace Velundra.Kit;

/// <summary>
/// Says again what there is to do when a child waits: it may have listened to something else. First of all that is what the hint
/// hand shows: who tells the hand its move names the line for it, and so hand and voice ask for the same thing. Without one it is
/// the last line that asked for something, whoever said it.
/// </summary>
[InBundles]
public sealed class Reminder : Component
{
    /// <summary>Seconds after which who errs on needs to be told again.</summary>
    private const float Fresh = 6;

    private static readonly char[] Digits = [.. "0123456789"];

    private readonly Patience patience = new(11);
    private AudioSource voice = null!;
    private string? family;

    /// <summary>When the last words that asked for something ended.</summary>
    private double asked = -Fresh;

    /// <summary>How the names of lines that ask begin: "keys/intro" for keys/intro1 and keys/intro2.</summary>
    public List<string> asks = [];

    /// <summary>What is to be done now, where the game knows it better than the last line that asked; null is nothing.</summary>
    [NotInScene]
    public Func<SoundClip?>? Task { get; set; }

    /// <summary>This is to be done now, though nobody has said it yet.</summary>
    public void Expect(SoundClip line) => family = line.Name.TrimEnd(Digits);

    /// <summary>Whether a line asks for something.</summary>
    public bool IsTask(SoundClip line) => asks.Exists(ask => line.Name.StartsWith(ask, StringComparison.Ordinal));

    /// <summary>What was asked for is done.</summary>
    public void Forget() => (family, Task) = (null, null);

    /// <summary>For a touch on Zumi: he says it once more, unless somebody is speaking.</summary>
    public void AskAgain()
    {
        if (Sounds.Said is null)
        {
            voice.Play(Line());
        }
    }

    /// <summary>For who errs again and again: the thing that was just touched says its name first.</summary>
    /// <param name="isPast">Whether the hand, which shows the same, has gone by then.</param>
    public void Help(Func<bool> isPast) => voice.SayWhenQuiet(Line(), () => isPast() || Clock.Now < asked + Fresh, isHelp: true);

    /// <summary>What there is to do now, as it would be said.</summary>
    public SoundClip? Line() =>
        HandTutorial.Here is { NextMove: not null, Asks: { } asks } && asks() is { } line ? line
        : Task is not null ? Task()
        : family is not null ? Deck.Draw(Lines(family))
        : null;

    protected override void OnCreate() => voice = Get<AudioSource>() ?? Object.Add<AudioSource>();

    protected override void OnFrame()
    {
        if (Sounds.Said is { } line && IsTask(line))
        {
            Expect(line);
            asked = Clock.Now;
        }
        else if (voice.IsPlaying)
        {
            asked = Clock.Now;
        }
        if (patience.IsOver())
        {
            AskAgain();
        }
    }

    /// <summary>The same in other words, where there are some.</summary>
    private static List<SoundClip> Lines(string family)
    {
        var lines = new List<SoundClip>();
        if (Content.HasSound(family))
        {
            lines.Add(Content.Sound(family));
        }
        for (var number = 1; Content.HasSound($"{family}{number}"); number++)
        {
            lines.Add(Content.Sound($"{family}{number}"));
        }
        return lines;
    }
}
