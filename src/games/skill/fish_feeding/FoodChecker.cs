namespace Velundra.Games.Skill.FishFeeding;

/// <summary>A hungry fish. It eats only what has its own size; then it rolls over with delight and swims up and away.</summary>
public sealed class FoodChecker : Component
{
    /// <summary>How high a fed fish swims, and how fast.</summary>
    public float targetY = 8;
    public float speed = 4;

    public Picture? asleep;
    public Picture? full;
    public SoundClip? sound;
    public SoundClip? bite;

    private Picture? awake;
    private float phase;

    /// <summary>The tag of the food it eats.</summary>
    public string FoodName => Need<DropPlace>().takes[0];

    public bool IsHungry { get; private set; } = true;

    public void Await(string foodName, bool isAsleep)
    {
        Need<DropPlace>().takes = [foodName];
        awake = Need<SpriteRenderer>().Picture;
        if (isAsleep)
        {
            Need<SpriteRenderer>().Picture = asleep;
        }
    }

    public void Eat()
    {
        IsHungry = false;
        Need<SpriteRenderer>().Picture = full;
        GameSounds.Effects?.PlayOneShot(bite);
        Run(ZoomThenMove());
    }

    protected override void OnStart() => phase = Chance.Range(0f, 6f);

    /// <summary>Hangs in the water as fish do.</summary>
    protected override void OnFrame()
    {
        if (IsHungry)
        {
            Object.LocalAngle = MathF.Sin(Clock.Now * 1.6f + phase) * 3;
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (IsHungry)
        {
            Need<SpriteRenderer>().Picture = awake;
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
