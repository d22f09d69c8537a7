namespace Velundra.Games.Skill.FishFeeding;

/// <summary>
/// A hungry fish. It eats only what has its own size; then it rolls over with delight and swims up and away. One that sleeps
/// has to be woken, with a finger or by whatever it gets.
/// </summary>
public sealed class FoodChecker : Component
{
    /// <summary>Where a hat sits, seen from the fish's middle.</summary>
    public static readonly Vector2 Brow = new(-0.35f, 1.25f);

    /// <summary>Before the last one it only turns over.</summary>
    private const int TouchesToWake = 3;

    /// <summary>How high a fed fish swims, and how fast.</summary>
    public float targetY = 8;
    public float speed = 4;

    public Picture? asleep;
    public Picture? full;
    public SoundClip? sound;
    public SoundClip? bite;

    private readonly Strokes strokes = new();
    private int touched;
    private Picture? awake;
    private float phase;

    /// <summary>The tag of the food it eats.</summary>
    public string FoodName => Need<DropPlace>().takes[0];

    public bool IsHungry { get; private set; } = true;

    public bool IsAsleep { get; private set; }

    public bool HasHat { get; private set; }

    public event Action? Woken;

    public void Await(string foodName, bool isAsleep)
    {
        Need<DropPlace>().takes = [foodName];
        awake = Need<SpriteRenderer>().Picture;
        IsAsleep = isAsleep;
        if (isAsleep)
        {
            Need<SpriteRenderer>().Picture = asleep;
        }
    }

    /// <summary>It would like to wear it, too.</summary>
    public void Await(PartyHat hat)
    {
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([FoodName, hat.Object.Tag], 2);
    }

    public void Wake()
    {
        if (IsAsleep)
        {
            IsAsleep = false;
            Need<SpriteRenderer>().Picture = awake;
            GameSounds.Effects?.PlayOneShot(sound);
            Object.Hop(0.2f);
            Woken?.Invoke();
        }
    }

    public void Wear(SceneObject hat)
    {
        HasHat = true;
        hat.SetParent(Object);
        hat.MoveLocalTo(Brow, 0.2f);
        hat.ScaleTo(1, 0.2f);
        Object.Hop();
    }

    public void Eat()
    {
        IsHungry = Need<DropPlace>().Enabled = false;
        Need<SpriteRenderer>().Picture = full;
        GameSounds.Effects?.PlayOneShot(bite);
        Run(ZoomThenMove());
    }

    protected override void OnStart() => phase = Chance.Range(0f, 6f);

    /// <summary>Hangs in the water as fish do.</summary>
    protected override void OnFrame()
    {
        if (IsAsleep && strokes.Over(Object))
        {
            BeTouched();
        }
        if (IsHungry)
        {
            Object.LocalAngle = (float)Math.Sin(Clock.Now * 1.6f + phase) * 3;
        }
    }

    protected override void OnPress(Touch touch) => BeTouched();

    private void BeTouched()
    {
        if (IsAsleep)
        {
            HandTutorial.Here?.Succeed();
        }
        if (IsAsleep && ++touched < TouchesToWake)
        {
            GameSounds.Effects?.PlayOneShot(sound);
            Object.Refuse();
        }
        else if (IsAsleep)
        {
            Wake();
        }
        else if (IsHungry)
        {
            GameSounds.Effects?.PlayOneShot(sound);
            Object.Hop();
        }
    }

    private IEnumerator<Wait> ZoomThenMove()
    {
        var scale = Object.LocalScale;
        yield return Object.ScaleTo(scale * 1.35f, 0.14f);
        Object.ScaleTo(scale, 0.3f);
        yield return Object.TurnTo(180, 0.4f).Ease(Ease.OutBack);
        yield return Object.MoveYTo(targetY, (targetY - Position.Y) / speed).Ease(Ease.InQuad);
        Object.Destroy();
    }
}
