namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>The cat reaches through the crack, and all mice hold their breath until the child has tickled its paw away.</summary>
public sealed class CatPaw : FewTouches
{
    private const float Out = 6.5f;

    public SoundClip? mew;

    private Vector2 reach;

    public IEnumerator<Wait> Grope()
    {
        Begin();
        Object.ActiveSelf = true;
        Position = reach + new Vector2(0, Out);
        yield return Object.MoveTo(reach, 0.7f).Ease(Ease.OutBack);
        HandTutorial.Here?.GetObject(Object, null, () => Content.Sound("search_and_find/cat"));
        while (IsAwaited)
        {
            Object.Angle = 5 * (float)Math.Sin(Clock.Now * 3);
            yield return Wait.Frame;
        }
        Sounds.PlayAt(mew, Position);
        yield return Object.MoveTo(reach + new Vector2(0, Out), 0.5f).Ease(Ease.InBack);
        Object.ActiveSelf = false;
    }

    protected override void OnCreate() => reach = Position;
}
