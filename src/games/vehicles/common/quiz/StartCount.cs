namespace Velundra.Games.Vehicles.Common;

/// <summary>"Three, two, one!" before a race, on this label. Who can't wait brings the next word with a touch.</summary>
public sealed class StartCount : Component
{
    /// <summary>Longer than this nobody is listened to first.</summary>
    private const float Patience = 3;

    public List<string> countdownSteps = ["3", "2", "1"];
    public string goText = "برو!";

    /// <summary>Rings with the last word.</summary>
    public SoundClip? signal;

    /// <summary>Says it.</summary>
    public AudioSource? starter;
    public SoundClip? goVoice;

    private readonly Impatience child = new();

    /// <summary>With each number.</summary>
    public event Action? Counted;

    /// <summary>Until nobody speaks any more, or the child touches something.</summary>
    public Wait Quiet() => child.Quiet(Patience);

    /// <summary>Until the race begins: with the last word, which stays for a moment.</summary>
    public IEnumerator<Wait> CountDown()
    {
        yield return Quiet();
        Object.ActiveSelf = true;
        for (var i = 0; i < countdownSteps.Count; i++)
        {
            // Nobody counts along yet: who still speaks finishes.
            GameSounds.Narrator.SayWithin(Impatience.Shortest, Content.Sound($"Audio/Numbers/{countdownSteps.Count - i}"));
            Show(countdownSteps[i]);
            Counted?.Invoke();
            yield return child.Word();
        }
        GameSounds.Effects?.PlayOneShot(signal);
        starter.SayNext(goVoice);
        Show(goText);
        CallLater(() => Object.ActiveSelf = false, Impatience.Shortest);
    }

    private void Show(string text)
    {
        Need<Label>().Text = text;
        Object.ScaleTo(1, 0.3f).From(new Vector2(0.7f)).Ease(Ease.OutBack);
    }
}
