/*
 * Leads from a shelf of book sets to a cover, from there to the list of the set's books, and back.
 * Two flags carry the state: progress says that a movement has come to rest, exitAndback that the
 * cover is what shows or is being returned to. The public Play methods and ExitPanel check these
 * flags, change them and start a routine, which sets progress again at its end. A tap on a set
 * fills the open list, shows the cover and starts OpenSoon, which opens the books if nobody did so
 * before. PanelInitialState keeps the starting layout for the way back and the reset.
 */
namespace Velundra.Hub;

/// <summary>
/// A set of books: its cover slides in and straightens, steps aside at a touch or soon by itself, and the books of the set
/// come out. The same way leads back.
/// </summary>
public sealed class BookSetPanel : Component
{
    private const float Tilt = 24.1f;
    private const float CoverY = 3.236725f;
    private const float AsideX = 689.2699f;
    private const float AsideScale = 0.76f;
    /// <summary>
    /// Seconds for which the cover rests before OpenSoon moves it aside.
    /// </summary>
    private const float CoverStays = 1.5f;
    private const float TextReach = 900;
    /// <summary>
    /// Where the list's content is moved before the cover comes back.
    /// </summary>
    private const float ContentOutX = 1373.973f;

    private PanelInitialState? initialState;
    /// <summary>
    /// False while the cover arrives or the books come out, so that touches are ignored until then.
    /// On the way back it stays true, which is why wayBack is asked separately.
    /// </summary>
    private bool progress;
    /// <summary>
    /// True with progress, the panel may be left; false with progress, the books are out and the
    /// way back is open.
    /// </summary>
    private bool exitAndback = true;
    /// <summary>
    /// Lets one tile at a time play its click.
    /// </summary>
    private bool isAnimating1;
    /// <summary>
    /// Kept so that the cover can't step aside before its return has ended.
    /// </summary>
    private Routine? wayBack;

    public ManagerCategoryOR hub = null!;
    public List<databookMinigames> databookMinigame = [];

    /// <summary>The sets on the shelf, and the books of the one that is open.</summary>
    public ScrollView? databookMinigamescrollrect;
    public ScrollView? databookMinigamescrollrectOpen;
    public SceneObject? titleGameOpen;
    public SceneObject? bookGameOpen;
    public SceneObject? lesson;
    public SceneObject? bookAnimation;
    public SceneObject? textObject;
    public ScrollView? scrollRect;
    public Element? scrollbarRect;
    public Element? contentRect;
    public RectMask? rectMask2D;
    public Animator? bookGameCloseOpen;
    public Animator? titleGameCloseOpen;

    /// <summary>There while the list is open, and while the cover shows.</summary>
    public SceneObject? backitAndtex;
    public SceneObject? texitAndback;

    /// <summary>Picture and name of the set that is open.</summary>
    public ImageView? cover;
    public Label? title;

    /// <summary>Without any set, its row takes no room.</summary>
    public void SetupDataBookMiniGames()
    {
        Fill(databookMinigamescrollrect, game => game.titleGame, game => game.bookGame, OnMiniGameButtonClick);
        // The whole row is the list's parent, so that is what is switched, not only the list.
        databookMinigamescrollrect?.Object.Parent.Switch(databookMinigame.Count > 0);
    }

    /// <summary>
    /// The entry's own templates only decide whether it appears; the tile itself is copied from
    /// titleGameOpen or bookGameOpen. An entry that lacks its template is left out here as it is on
    /// the shelf.
    /// </summary>
    public void SetupDataBookMiniGamesOpen() =>
        Fill(
            databookMinigamescrollrectOpen,
            game => game.titleGame is null ? null : titleGameOpen,
            game => game.bookGame is null ? null : bookGameOpen,
            (entry, data) =>
            {
                // The entry of a set is only a heading in the open list, and a tap on it loads
                // nothing.
                if (!entry.bookGameOrMinigame)
                {
                    hub.LoadSceneWithDownloadCheck(data);
                }
            });

    /// <summary>Shows the cover.</summary>
    public void PlayCustomAnimation()
    {
        bookGameCloseOpen?.Trigger("Exit");
        titleGameCloseOpen?.Trigger("Exit");
        bookGameCloseOpen?.Object.Switch(false);
        titleGameCloseOpen?.Object.Switch(false);
        bookAnimation.Switch(true);
        exitAndback = true;
        Run(AnimateObject());
        // AnimateObject waits half a second before it does anything, so this can't undo the true
        // that it sets at its end.
        progress = false;
    }

    /// <summary>The cover steps aside for the books; on its way back it can't.</summary>
    public void PlayScaleAndMoveAnimation()
    {
        if (!progress || wayBack is { IsDone: false })
        {
            return;
        }
        // Both fall before the routine starts: further touches are turned away, and OpenSoon sees
        // that the cover has already been left.
        progress = exitAndback = false;
        bookGameCloseOpen?.Object.Switch(true);
        titleGameCloseOpen?.Object.Switch(true);
        bookGameCloseOpen?.Trigger("Open");
        backitAndtex.Switch(true);
        texitAndback.Switch(false);
        Run(AnimateScaleAndPositionX());
    }

    /// <summary>Back to the cover.</summary>
    public void PlayReverseAnimation()
    {
        if (!progress || exitAndback)
        {
            return;
        }
        // The routine that brought the books out and the offset changes that MoveOffsets runs on
        // this component would otherwise work against the way back.
        StopAll();
        this.StopTweens();
        exitAndback = true;
        backitAndtex.Switch(false);
        texitAndback.Switch(true);
        wayBack = Run(ReverseScaleAndPosition());
    }

    public void ExitPanel()
    {
        if (!progress || !exitAndback)
        {
            return;
        }
        ResetPanelToInitialState();
        // A second call then ends at the check above.
        exitAndback = false;
    }

    public void ResetPanelToInitialState()
    {
        // Makes sure there is a state to restore even if the reset comes before OnCreate.
        CacheInitialState();
        StopAll();
        this.StopTweens();
        // StopAll may have cut off a click before it cleared the flag, and later taps would then
        // get no animation.
        isAnimating1 = false;
        initialState!.Restore();
    }

    /// <summary>A tile gives way under the finger, whatever size it had.</summary>
    public void PlayClickAnimation(SceneObject? target)
    {
        if (target.Exists() && !isAnimating1)
        {
            Run(ClickAnimationCoroutine(target!));
        }
    }

    protected override void OnCreate() => CacheInitialState();

    /// <summary>
    /// Taken once and kept: a later copy would hold a layout that the animations have already
    /// moved.
    /// </summary>
    private void CacheInitialState() => initialState ??= new PanelInitialState(this);

    private void OnMiniGameButtonClick(databookMinigames entry, GamePurchaseData data)
    {
        // A single book has no cover to show and is loaded at once; only a set goes on below.
        if (!entry.bookGameOrMinigame)
        {
            hub.LoadSceneWithDownloadCheck(data);
            return;
        }
        // The entry's own picture goes before that of the catalogue; with neither, the cover keeps
        // the one it had.
        if (cover is not null && (entry.picture ?? data.imagepanel) is { } picture)
        {
            cover.Picture = picture;
        }
        title?.Text = data.titlegame;
        lesson.Switch(true);
        SetupDataBookMiniGamesOpen();
        PlayCustomAnimation();
        // Must follow PlayCustomAnimation, which sets progress to false; a true left over from
        // earlier would let OpenSoon count its time before the cover has arrived.
        Run(OpenSoon());
    }

    private void Fill(
        ScrollView? list,
        Func<databookMinigames, SceneObject?> titleOf,
        Func<databookMinigames, SceneObject?> bookOf,
        Action<databookMinigames, GamePurchaseData> open)
    {
        if (list?.Content is not { } content)
        {
            Log.Error("The list of book sets is missing");
            return;
        }
        // Cleared first, so that filling again does not double the tiles.
        GameTile.ClearContent(content.Object);
        foreach (var entry in databookMinigame)
        {
            // Sets take the title template, single books the book template. Without data or
            // template the entry gets no tile, and the others go on.
            if (entry.Data is not { } data || (entry.bookGameOrMinigame ? titleOf(entry) : bookOf(entry)) is not { } template)
            {
                continue;
            }
            var tile = GameTile.Create(template, content.Object, $"Book_{data.nameScene}", data, entry.picture ?? data.imagepanel);
            tile.ActiveSelf = true;
            tile.Child("Clickbtn")?.Get<ImageView>()?.Color = hub.tabColours.LastOrDefault();
            GameTile.OnTap(tile, () =>
            {
                // The animation is skipped while another tile plays its own, but the tap still
                // opens.
                PlayClickAnimation(tile);
                open(entry, data);
            });
        }
        list.NormalizedPosition = Vector2.One;
    }

    private IEnumerator<Wait> AnimateObject()
    {
        yield return Wait.Seconds(0.5f);
        if (bookAnimation?.Get<Element>() is not { } book)
        {
            Log.Error("The set's cover is missing");
            yield break;
        }
        yield return book.MoveYTo(CoverY, 0.2f).Ease(Ease.Linear);
        // Starts from Tilt whatever the angle was, so the cover straightens the same way each
        // time.
        yield return bookAnimation.TurnTo(0, 0.2f).From(Tilt).Ease(Ease.Linear);
        progress = true;
    }

    /// <summary>Who chose it on the shelf wants the books, not another door.</summary>
    private IEnumerator<Wait> OpenSoon()
    {
        yield return Wait.Until(() => progress);
        yield return Wait.Seconds(CoverStays);
        // A touch during the wait has already set exitAndback to false, and the books must not be
        // brought out twice.
        if (exitAndback)
        {
            PlayScaleAndMoveAnimation();
        }
    }

    private IEnumerator<Wait> AnimateScaleAndPositionX()
    {
        if (bookAnimation?.Get<Element>() is not { } book)
        {
            Log.Error("The set's cover is missing");
            yield break;
        }
        if (textObject?.Get<Element>() is { } text)
        {
            // Only X is replaced, so the text keeps its height while its edges move outwards.
            // Nothing waits for it here, as it takes the same 0.8 seconds as the cover's move
            // below.
            MoveOffsets(text, text.OffsetMin with { X = -TextReach }, text.OffsetMax with { X = TextReach }, 0.8f);
        }
        bookAnimation.ScaleTo(AsideScale, 0.8f).Ease(Ease.Smooth);
        yield return book.MoveXTo(AsideX, 0.8f).Ease(Ease.Smooth);
        if (scrollbarRect is null || contentRect is null)
        {
            Log.Error("The set's list is missing");
            yield break;
        }
        // The list must not scroll by itself while a tween moves its content.
        Hold(true);
        MoveOffsets(scrollbarRect, scrollbarRect.OffsetMin with { X = 0 }, scrollbarRect.OffsetMax with { X = 0 }, 0.9f);
        // The delay and the move make 1.25 seconds, so the scrollbar's 0.9 seconds are over when
        // this ends.
        yield return contentRect.MoveXTo(InTheMiddle(contentRect), 0.8f).After(0.45f).Ease(Ease.Smooth);
        if (scrollRect is not null)
        {
            Hold(false);
            // Hidden only when the books are in place; ReverseScaleAndPosition switches it on
            // again.
            bookAnimation.ActiveSelf = false;
            rectMask2D?.Enabled = false;
        }
        progress = true;
    }

    private IEnumerator<Wait> ReverseScaleAndPosition()
    {
        bookGameCloseOpen?.Trigger("Exit");
        if (bookAnimation?.Get<Element>() is not { } book)
        {
            yield break;
        }
        Hold(true);
        bookAnimation.ActiveSelf = true;
        if (scrollbarRect is not null && initialState!.Scrollbar is { } bar)
        {
            MoveOffsets(scrollbarRect, bar.Min, bar.Max, 0.4f);
        }
        if (contentRect is not null)
        {
            yield return contentRect.MoveXTo(ContentOutX, 0.4f).Ease(Ease.Smooth);
        }
        if (initialState!.Book is { } start)
        {
            book.MoveTo(start.Place, 0.5f).Ease(Ease.Smooth);
            bookAnimation.ScaleTo(start.Scale, 0.5f).Ease(Ease.Smooth);
        }
        if (textObject?.Get<Element>() is { } text && initialState.Text is { } words)
        {
            MoveOffsets(text, words.Min, words.Max, 0.5f);
        }
        // The last of four movements of 0.5 seconds, so waiting for it covers the others too. It
        // also brings back the tilt from which AnimateObject straightens the cover.
        yield return bookAnimation.TurnShortTo(Tilt, 0.5f).Ease(Ease.Smooth);
        Hold(false);
        PlayCustomAnimation();
        // After PlayCustomAnimation, which has just set progress to false. The cover can thus be
        // touched again without waiting for AnimateObject.
        progress = exitAndback = true;
    }

    private IEnumerator<Wait> ClickAnimationCoroutine(SceneObject target)
    {
        isAnimating1 = true;
        yield return target.ScaleTo(0.9f, 0.1f).From(Vector2.One).Ease(Ease.Linear);
        yield return target.ScaleTo(1, 0.1f).Ease(Ease.Linear);
        isAnimating1 = false;
    }

    /// <summary>Of the view, for an element that hangs at its right edge.</summary>
    private static float InTheMiddle(Element element) => (element.Pivot.X - 0.5f) * element.Rect.Width - Screen.Width / 2;

    private void Hold(bool holds)
    {
        if (scrollRect is not null)
        {
            // Cleared when holding and when letting go, so that no swing from before carries the
            // list on.
            scrollRect.Velocity = Vector2.Zero;
            scrollRect.Enabled = !holds;
        }
    }

    private void MoveOffsets(Element element, Vector2 min, Vector2 max, float seconds)
    {
        // Read once, as each step goes from the starting offsets and not from the last step. From
        // 0 to -900, a share of 0.5 gives -450.
        var (fromMin, fromMax) = (element.OffsetMin, element.OffsetMax);
        this.Change(0, 1, seconds, share =>
        {
            element.OffsetMin = Vector2.Lerp(fromMin, min, share);
            element.OffsetMax = Vector2.Lerp(fromMax, max, share);
        }).Ease(Ease.Smooth);
    }
}
