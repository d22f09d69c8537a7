namespace Velundra.Games.Skill.Phone;

/// <summary>A digit key of the telephone.</summary>
public sealed class Number : Component
{
    public string digit = "";

    /// <summary>The display.</summary>
    public Label PhoneNumber = null!;

    /// <summary>Whoever speaks falls silent while the child dials.</summary>
    public AudioSource? playaudiosource;

    /// <summary>What the digit is called, and how its key sounds.</summary>
    public SoundClip? voice;
    public SoundClip? tone;

    public void Press() => btn(digit);

    public void btn(string number)
    {
        PhoneNumber.Text += number;
        playaudiosource?.Clip = null;
        GameSounds.Trail?.Play(voice);
        Sounds.PlayAt(tone, Position, 0.6f, 1 + int.Parse(digit) * 0.08f);
        Find.First<PhoneGameController>()?.Dialled();
    }
}
