/*
 * Shows one slide of the list at a time. One routine turns the slides after each wait; a touch or
 * a button stops it, and a second routine starts it again after a pause. Each frame the first
 * touch is checked: its beginning stops the timer, its end may turn a slide and then starts the
 * pause. Timer, swipes and buttons all change slides through SetActiveSlider.
 */
namespace Velundra.Spare;

/// <summary>
/// Slides that change by themselves every few seconds and by a swipe. A swipe counts when it begins on this element; on
/// an object without one, anywhere.
/// </summary>
public sealed class SimpleSliderController : Component
{
    public List<SceneObject> listSlider = [];
    public float switchTime = 4;

    /// <summary>Seconds after a touch until the slides go on by themselves.</summary>
    public float resumeDelay = 1;

    /// <summary>In pixels.</summary>
    public float minSwipeDistance = 50;

    private int currentIndex;
    private Routine? advancing;
    private Routine? resuming;
    private long finger = -1;
    private Vector2 startTouchPos;

    public int GetCurrentIndex() => currentIndex;

    public void OnButtonClick(int index)
    {
        StopAuto();
        SetActiveSlider(index);
        ResumeAuto();
    }

    /// <summary>
    /// An index out of range is clamped, so with five slides 7 shows the last, 4.
    /// </summary>
    public void SetActiveSlider(int index)
    {
        if (listSlider.Count == 0)
        {
            return;
        }
        currentIndex = Math.Clamp(index, 0, listSlider.Count - 1);
        for (var i = 0; i < listSlider.Count; i++)
        {
            listSlider[i].ActiveSelf = i == currentIndex;
        }
    }

    public void NextSlide() => SetActiveSlider((currentIndex + 1) % Math.Max(1, listSlider.Count));

    /// <summary>
    /// The count is added first, or stepping back from 0 would give -1: with five slides (5 + 0 -
    /// 1) % 5 is 4. Math.Max avoids a division by zero in an empty list.
    /// </summary>
    public void PrevSlide() => SetActiveSlider((listSlider.Count + currentIndex - 1) % Math.Max(1, listSlider.Count));

    public void StopAuto()
    {
        Stop(advancing);
        Stop(resuming);
        advancing = resuming = null;
    }

    public void ResumeAuto()
    {
        Stop(resuming);
        resuming = Run(GoOnLater());
    }

    protected override void OnStart()
    {
        if (listSlider.Count == 0)
        {
            Log.Warn($"{Object.Path} has no slides");
            return;
        }
        SetActiveSlider(0);
        advancing = Run(Advance());
    }

    // Shown again, it goes on: what ran before has ended with its object.
    protected override void OnEnable()
    {
        finger = -1;
        // Both are null before OnStart has run, so the first showing starts nothing here.
        if (advancing is not null || resuming is not null)
        {
            StopAuto();
            advancing = Run(Advance());
        }
    }

    protected override void OnFrame()
    {
        if (listSlider.Count < 2 || Touches.First is not { } touch)
        {
            return;
        }
        if (touch.Phase == TouchPhase.Began && IsMine(touch))
        {
            (finger, startTouchPos) = (touch.Id, touch.Screen);
            StopAuto();
        }
        else if (touch.Id == finger && touch.IsOver)
        {
            finger = -1;
            // A touch that is over in another way turns no slide, but the timer still resumes.
            if (touch.Phase == TouchPhase.Ended)
            {
                Judge(touch.Screen.X - startTouchPos.X);
            }
            ResumeAuto();
        }
    }

    private bool IsMine(Touch touch) => Get<Element>() is not { } element || element.Contains(touch.World);

    private void Judge(float way)
    {
        if (Math.Abs(way) < minSwipeDistance)
        {
            return;
        }
        // A finger moving right brings the previous slide.
        if (way > 0)
        {
            PrevSlide();
        }
        else
        {
            NextSlide();
        }
    }

    private IEnumerator<Wait> Advance()
    {
        while (true)
        {
            yield return Wait.Seconds(switchTime);
            NextSlide();
        }
    }

    private IEnumerator<Wait> GoOnLater()
    {
        yield return Wait.Seconds(resumeDelay);
        // ResumeAuto can be called while the timer still runs; without this, two loops would turn
        // the slides.
        Stop(advancing);
        // Its wait begins anew: with the default values, the next slide comes 1 + 4 = 5 seconds
        // after the touch.
        advancing = Run(Advance());
    }
}
