namespace Velundra.Kit;

/// <summary>Names what the child has just taken: a banner that opens to the width of its word, and closes by itself.</summary>
[InBundles]
public class Caption : Component
{
    private const float WidthTime = 0.25f;
    private const float FadeTime = 0.15f;

    /// <summary>Carries the banner's background.</summary>
    public Element title = null!;
    public Label titleTxt = null!;

    public float widthOffset = 10;
    public float autoShrinkDelay = 2;

    private Routine? currentAnimRoutine;
    private Routine? currentTimerRoutine;
    private double timeShownAt;
    private bool isOpen;

    public void Show(string words, Color color)
    {
        var stays = isOpen && titleTxt.Text == words;
        titleTxt.Text = words;
        titleTxt.Color = color.WithAlpha(titleTxt.Color.Alpha);
        // The word before it may have had a banner of its own colour.
        title.Object.Get<ImageView>()?.Color = SKColors.White;
        Open(stays);
    }

    /// <summary>Every word stays its time, unless it has to go at once.</summary>
    public void Close(bool immediate = false)
    {
        StopAllActiveTimers();
        var remaining = autoShrinkDelay - (float)(Clock.Now - timeShownAt);
        if (!immediate && remaining > 0)
        {
            currentTimerRoutine = Run(ShrinkAfter(remaining));
        }
        else
        {
            StartTitleAnim(false);
        }
    }

    public void StartTitleAnim(bool show)
    {
        isOpen = show;
        Stop(currentAnimRoutine);
        this.StopTweens();
        titleTxt.StopTweens();
        currentAnimRoutine = Run(AnimateTitle(show));
    }

    public void StopAllActiveTimers() => Stop(currentTimerRoutine);

    /// <param name="stays">It is there already, and only stays longer.</param>
    protected void Open(bool stays = false)
    {
        StopAllActiveTimers();
        timeShownAt = Clock.Now;
        if (!stays)
        {
            StartTitleAnim(true);
        }
        currentTimerRoutine = Run(ShrinkAfter(autoShrinkDelay));
    }

    protected override void OnCreate()
    {
        SetWidth(0);
        titleTxt.Alpha = 0;
    }

    /// <summary>Its picture has ends that would still show.</summary>
    private void SetWidth(float width)
    {
        title.Width = width;
        title.Object.ActiveSelf = width > 1;
    }

    private IEnumerator<Wait> ShrinkAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        StartTitleAnim(false);
    }

    /// <summary>The word comes and goes while the banner moves: an empty one says nothing.</summary>
    private IEnumerator<Wait> AnimateTitle(bool show)
    {
        if (show)
        {
            titleTxt.Alpha = 0;
            WidenTo(titleTxt.PreferredWidth + widthOffset);
            yield return Wait.Seconds(WidthTime - FadeTime);
            yield return titleTxt.FadeTo(1, FadeTime).Ease(Ease.Linear);
        }
        else
        {
            titleTxt.FadeTo(0, FadeTime).Ease(Ease.Linear);
            yield return WidenTo(0);
        }
    }

    private Tween WidenTo(float width) => this.Change(title.Width, width, WidthTime, SetWidth).Ease(Ease.InOutSine);
}
