namespace Velundra.Games.Skill.ShapeSums;

/// <summary>Three, two, one: the child presses the numbers in this order, and the rocket trembles more with each.</summary>
public sealed class Countdown : Component
{
    private const int From = 3;

    /// <summary>A button with a digit, as a template.</summary>
    public SceneObject button = null!;
    public List<SceneObject> places = [];
    public Picture[] digits = [];
    public SoundClip[] numbers = [];
    public SoundClip? ask;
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
        next = From;
        places.Shuffle();
        for (var number = 1; number <= From; number++)
        {
            var copy = button.Copy<CountButton>(null, places[number - 1].Position);
            copy.Be(number, digits[number]);
            copy.Pressed += Count;
            buttons.Add(copy);
        }
        GameSounds.Narrator.SayWhenQuiet(ask, () => next < From);
    }

    private void Count(CountButton pressed)
    {
        GameSounds.Narrator?.Play(numbers[pressed.Number]);
        if (pressed.Number != next)
        {
            pressed.Object.Refuse();
            Next?.Hop(0.2f);
            Find.First<StageGame>()?.CountMistake();
            return;
        }
        next--;
        HandTutorial.Here?.Succeed();
        rocket.PunchPlace(new Vector2(0.05f, 0.03f) * (From + 1 - next), 0.7f, 8);
        smoke?.Emit(5 * (From - next));
        buttons.Remove(pressed);
        pressed.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => pressed.Object.Destroy());
        if (next == 0)
        {
            CallLater(() => Done?.Invoke(), 0.5f);
        }
    }
}
