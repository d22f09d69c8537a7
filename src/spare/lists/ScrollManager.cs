namespace Velundra.Spare;

/// <summary>
/// Four pages below each other that turn by themselves every ten seconds and by a swipe. The pictures of a page fade in
/// when it comes.
/// </summary>
public sealed class ScrollManager : Component, IDragMoved, IDragEnded
{
    private const float TurnEvery = 10;
    private const float GlideTime = 0.6f;
    private const float FadeTime = 0.9f;
    private const float RestTime = 1;
    private const int PicturesOnPage = 4;

    /// <summary>Carries the pages; its upper edge moves.</summary>
    public Element? rectObject;

    /// <summary>Where the upper edge stands for each page.</summary>
    public int[] top = [0, 2860, 5550, 8300];

    /// <summary>The pages.</summary>
    public SceneObject[] scroll = [];

    /// <summary>Nothing on it or below it can be touched while a page turns.</summary>
    public SceneObject? eventSystem;

    /// <summary>Comes after five seconds.</summary>
    public SceneObject? button;

    private Vector2 rectOffset;
    private int index;

    public void OnDragMoved(PointerEvent pointer)
    {
        CancelCalls(AutoMove);
        CallEvery(AutoMove, TurnEvery, TurnEvery);
    }

    public void OnDragEnded(PointerEvent pointer)
    {
        var way = (pointer.PressPosition.Y - pointer.Position.Y) / Screen.Height;
        if (way != 0)
        {
            TurnTo(way < 0 ? index + 1 : index - 1);
        }
    }

    public void AutoMove() => TurnTo(index + 1);

    public void ButtonEnable() => button.Switch(true);

    public void AnimationDisable() => Get<Animator>()?.Enabled = false;

    public void EventSystemEnable() => LetTouches(true);

    protected override void OnStart()
    {
        TouchArea.Ensure(Object);
        CallEvery(AutoMove, TurnEvery, TurnEvery);
        CallLater(ButtonEnable, 5);
        CallLater(AnimationDisable, 2);
    }

    // Its calls end with it, and the screen must not stay dead.
    protected override void OnDisable() => LetTouches(true);

    /// <summary>Beyond the first and the last page there is nothing to turn to.</summary>
    private void TurnTo(int page)
    {
        if (page < 0 || page >= top.Length || !rectObject.Exists())
        {
            return;
        }
        var left = index;
        index = page;
        rectOffset = rectObject.OffsetMax;
        Run(Glide(rectObject, new Vector2(rectOffset.X, top[page])));
        foreach (var picture in PicturesOf(page))
        {
            Run(FadeIn(picture));
        }
        foreach (var picture in PicturesOf(left))
        {
            picture.Color = new Color(1, 1, 1, 0);
        }
        LetTouches(false);
        CancelCalls(EventSystemEnable);
        CallLater(EventSystemEnable, RestTime);
    }

    private IEnumerable<ImageView> PicturesOf(int page) => page >= scroll.Length
        ? []
        : scroll[page].Children.Take(PicturesOnPage).Select(child => child.Get<ImageView>()).OfType<ImageView>();

    private IEnumerator<Wait> Glide(Element pages, Vector2 to)
    {
        var page = index;
        for (var passed = 0f; passed < GlideTime && page == index; passed += Clock.Delta)
        {
            pages.OffsetMax = Vector2.Lerp(rectOffset, to, passed / GlideTime);
            yield return Wait.Frame;
        }
        if (page == index)
        {
            pages.OffsetMax = to;
        }
    }

    private IEnumerator<Wait> FadeIn(ImageView picture)
    {
        var (page, from) = (index, picture.Color);
        for (var passed = 0f; passed < FadeTime && page == index; passed += Clock.Delta)
        {
            var share = passed / FadeTime;
            picture.Color = new Color(
                from.Red + (1 - from.Red) * share,
                from.Green + (1 - from.Green) * share,
                from.Blue + (1 - from.Blue) * share,
                from.Alpha + (1 - from.Alpha) * share);
            yield return Wait.Frame;
        }
        if (page == index)
        {
            picture.Color = new Color(1, 1, 1);
        }
    }

    private void LetTouches(bool through)
    {
        if (eventSystem.Exists())
        {
            (eventSystem.Get<Group>() ?? eventSystem.Add<Group>()).CatchesTouches = through;
        }
    }
}
