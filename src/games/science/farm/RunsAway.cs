namespace Velundra.Games.Science.Farm;

/// <summary>A stone lay in its way, so the carrot has grown legs: it runs up and down the row until it is caught.</summary>
public sealed class RunsAway : Component
{
    private const float Breather = 1.1f;

    public float speed = 2.6f;
    public float left = -6;
    public float right = 3.4f;
    public SoundClip? voice;

    /// <summary>What to do about it.</summary>
    public SoundClip? ask;
    public SoundClip? step;
    public Heap basket = null!;

    private float time;
    private int way = 1;
    private float heard;

    [NotInScene]
    public bool IsCaught { get; private set; }

    protected override void OnStart()
    {
        GameSounds.Narrator.SayWhenQuiet(voice);
        GameSounds.Narrator.SayWhenQuiet(ask, () => IsCaught);
    }

    protected override void OnFrame()
    {
        // Now and then it is out of breath.
        time = (time + Clock.Delta) % (2 * Breather);
        var runs = time < Breather;
        Object.Angle = runs ? 9 * MathF.Sin(time * 17) : 0;
        if (!runs)
        {
            return;
        }
        way = Position.X < left ? 1 : Position.X > right ? -1 : way;
        Position += new Vector2(way * speed * Clock.Delta, 0);
        heard += Clock.Delta;
        if (heard > 0.19f)
        {
            heard = 0;
            Sounds.PlayAt(step, Position, 0.4f, 1.4f);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsCaught)
        {
            basket.Take(Need<SpriteRenderer>());
            HandTutorial.Here?.Succeed();
            IsCaught = true;
        }
    }
}
