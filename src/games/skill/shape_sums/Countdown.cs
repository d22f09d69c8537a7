namespace Velundra.Games.Skill.ShapeSums;

/// <summary>
/// Three, two, one: the child presses the numbers in this order, and the rocket trembles more with each. Another order confuses it,
/// and it begins anew.
/// </summary>
public sealed class Countdown : Component
{
    private const int From = 3;

    /// <summary>A button with a digit, as a template.</summary>
    public SceneObject button = null!;
    public List<SceneObject> places = [];
    public Picture[] digits = [];
    public SoundClip[] numbers = [];
    public SoundClip? ask;
    public SoundClip? confused;
    public SceneObject rocket = null!;
    public ParticleSystem? smoke;

    private readonly List<CountButton> buttons = [];
    private int next;

    /// <summary>Zero.</summary>
    public event Action? Done;

    [NotInScene]
    public bool IsOn => next > 0;

    /// <summary>The one to press.</summary>
    [NotInScene]
    public SceneObject? Next => buttons.Find(one => one.Number == next)?.Object;

    public void Begin()
    {
        Lay();
        GameSounds.Narrator.SayWhenQuiet(ask, () => next < From);
    }

    private void Lay()
    {
        next = From;
        places.Shuffle();
        for (var number = 1; number <= From; number++)
        {
            var copy = button.Copy<CountButton>(null, places[number - 1].Position);
            copy.Be(number, digits[number]);
            copy.Pressed += Count;
            buttons.Add(copy);
        }
    }

    private void Count(CountButton pressed)
    {
        if (!buttons.Contains(pressed))
        {
            return;
        }
        GameSounds.Narrator?.Play(numbers[pressed.Number]);
        if (pressed.Number != next)
        {
            Run(Confuse());
            return;
        }
        next--;
        HandTutorial.Here?.Succeed();
        rocket.PunchPlace(new Vector2(0.05f, 0.03f) * (From + 1 - next), 0.7f, 8);
        smoke?.Emit(5 * (From - next));
        Remove(pressed);
        if (next == 0)
        {
            CallLater(() => Done?.Invoke(), 0.5f);
        }
    }

    /// <summary>The numbers tumble about, and lie there again.</summary>
    private IEnumerator<Wait> Confuse()
    {
        Find.First<StageGame>()?.CountMistake();
        Find.First<StageGame>()?.zumi?.Think();
        GameSounds.Effects?.PlayOneShot(confused);
        rocket.PunchTurn(3, 0.9f, 6);
        foreach (var one in buttons)
        {
            one.Object.TurnBy(360, 0.7f);
            one.Object.JumpTo(one.Position, 1.6f, 0.7f).Then(() => Remove(one));
        }
        buttons.Clear();
        yield return Wait.Seconds(1.1f);
        Lay();
    }

    private void Remove(CountButton one)
    {
        buttons.Remove(one);
        one.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => one.Object.Destroy());
    }
}
