namespace Velundra.Games.Skill.Phone;

/// <summary>A digit key of the telephone.</summary>
public sealed class Number : Component
{
    /// <summary>Who presses again so soon may mean it once.</summary>
    private const float Twice = 0.4f;

    public string digit = "";

    /// <summary>The display.</summary>
    public Label PhoneNumber = null!;

    /// <summary>What the digit is called, and how its key sounds.</summary>
    public SoundClip? voice;
    public SoundClip? tone;
    public SoundClip? snore;

    private double heardUntil;

    /// <summary>So that whoever dials without looking finds the key that is awake.</summary>
    [NotInScene]
    public bool IsAsleep
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Need<SpriteRenderer>().FadeTo(value ? 0.3f : 1, 0.3f);
            }
        }
    }

    public void Press()
    {
        if (IsAsleep)
        {
            Sounds.PlayAt(snore, Position, 0.4f, 1.6f);
            Find.First<PhoneGameController>()?.Snored();
        }
        else if (Clock.Now < heardUntil && Find.First<PhoneGameController>()?.IsSlip(digit) == true)
        {
            Sound();
        }
        else
        {
            btn(digit);
        }
        heardUntil = Clock.Now + Twice;
    }

    public void btn(string number)
    {
        PhoneNumber.Text += number;
        // Who speaks comes to an end, and the child dials on.
        if (GameSounds.Trail is { IsPlaying: true })
        {
            Run(CallNext());
        }
        else if (Sounds.Said is null)
        {
            GameSounds.Trail?.Play(voice);
        }
        Sound();
        Find.First<PhoneGameController>()?.Dialled();
    }

    /// <summary>Every digit's name is said whole: of several that were dialled meanwhile, the last.</summary>
    private IEnumerator<Wait> CallNext()
    {
        var dialled = PhoneNumber.Text;
        yield return Wait.Until(() => GameSounds.Trail is not { IsPlaying: true });
        if (PhoneNumber.Text == dialled && Sounds.Said is null)
        {
            GameSounds.Trail?.Play(voice);
        }
    }

    private void Sound() => Sounds.PlayAt(tone, Position, 0.6f, 1 + int.Parse(digit) * 0.08f);
}
