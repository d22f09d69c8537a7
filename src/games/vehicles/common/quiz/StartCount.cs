namespace Velundra.Games.Vehicles.Common;

/// <summary>"Three, two, one!" before a race, on this label.</summary>
public sealed class StartCount : Component
{
    public List<string> countdownSteps = ["3", "2", "1"];
    public string goText = "برو!";

    /// <summary>Rings with the last word.</summary>
    public SoundClip? signal;

    /// <summary>Says it.</summary>
    public AudioSource? starter;
    public SoundClip? goVoice;

    /// <summary>Until the race begins.</summary>
    public IEnumerator<Wait> CountDown()
    {
        // Somebody may still be saying something.
        yield return Speech.Silence(3);
        Object.ActiveSelf = true;
        for (var i = 0; i < countdownSteps.Count; i++)
        {
            GameSounds.Narrator?.Play(Content.Sound($"Audio/Numbers/{countdownSteps.Count - i}"));
            yield return Show(countdownSteps[i]);
            yield return Wait.Seconds(0.5f);
        }
        GameSounds.Effects?.PlayOneShot(signal);
        starter?.Play(goVoice);
        yield return Show(goText);
        yield return Wait.Seconds(0.5f);
        Object.ActiveSelf = false;
    }

    private Tween Show(string text)
    {
        Need<Label>().Text = text;
        return Object.ScaleTo(1, 0.3f).From(new Vector2(0.7f)).Ease(Ease.OutBack);
    }
}
