namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>The cat reaches through the crack, and all mice hold their breath until the child has tickled its paw away.</summary>
public sealed class CatPaw : Component
{
    private const int Tickles = 3;
    private const float Out = 6.5f;

    public SoundClip? mew;

    private readonly Strokes strokes = new();
    private int tickled;
    private Vector2 reach;
    private Tween? wriggling;

    public IEnumerator<Wait> Grope()
    {
        Object.ActiveSelf = true;
        Position = reach + new Vector2(0, Out);
        yield return Object.MoveTo(reach, 0.7f).Ease(Ease.OutBack);
        HandTutorial.Here?.GetObject(Object, null, () => Content.Sound("search_and_find/cat"));
        while (tickled < Tickles)
        {
            Object.Angle = 5 * (float)Math.Sin(Clock.Now * 3);
            yield return Wait.Frame;
        }
        Sounds.PlayAt(mew, Position);
        yield return Object.MoveTo(reach + new Vector2(0, Out), 0.5f).Ease(Ease.InBack);
        Object.ActiveSelf = false;
    }

    protected override void OnCreate() => reach = Position;

    protected override void OnFrame()
    {
        if (strokes.Over(Object))
        {
            BeTickled();
        }
    }

    protected override void OnPress(Touch touch) => BeTickled();

    private void BeTickled()
    {
        tickled++;
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(Content.Sound("effects/boing"), Position, 0.4f, 1 + 0.15f * tickled);
        if (wriggling is null or { IsDone: true })
        {
            wriggling = Object.PunchScale(new Vector2(0.05f, -0.09f), 0.4f, 4);
        }
    }
}
