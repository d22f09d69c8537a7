namespace Velundra.Library;

/// <summary>What lies around the pages: the bar of the narration, the panel at the side, and buttons that sink.</summary>
public sealed partial class AudioButtonFumctions
{
    /// <summary>The way on and the way to the beginning lie on one place: at the end of the story they change their order.</summary>
    public SceneObject? objectY;
    public SceneObject? objectB;

    /// <summary>How much of the page is read. It runs as the words do, from right to left.</summary>
    public Slider scrollbar = null!;
    public AudioSource audioSource = null!;
    public float barrierPosition = 0.99f;

    /// <summary>The panel at the side: "Login" brings it, "exit" takes it away.</summary>
    public Animator? animator;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <summary>A control gives way as if a finger pressed it.</summary>
    public void ClickAnimation(SceneObject? obg)
    {
        if (!isAnimating && obg?.Get<Element>() is { } control)
        {
            Run(Press(control));
        }
    }

    public void ToggleAuth()
    {
        if (animator is not null)
        {
            animator.Trigger(isLogin ? "exit" : "Login");
            isLogin = !isLogin;
        }
    }

    public void OnScrollbarHandleDown()
    {
        // The bar has followed the finger already.
        var place = scrollbar.Value;
        if (!isReading)
        {
            // The story was over: its last page is read once more.
            PlayCurrentClip();
            scrollbar.SetQuietly(place);
        }
        isDraggingScrollbar = true;
        Pause();
        OnScrollbarValueChanged(place);
    }

    public void OnScrollbarHandleUp()
    {
        isDraggingScrollbar = false;
        Resume();
    }

    private void OnScrollbarValueChanged(float value)
    {
        if (isDraggingScrollbar && audioSource.Clip is { } clip)
        {
            audioSource.Time = value * clip.Length;
        }
    }

    private void ShowPanel()
    {
        if (!isLogin)
        {
            ToggleAuth();
        }
    }

    private void HidePanel()
    {
        if (isLogin)
        {
            ToggleAuth();
        }
    }

    private void OrderControls()
    {
        if (objectY is not null && objectB is not null)
        {
            var isOver = book.CurrentPaper == 0;
            objectY.SiblingIndex = isOver ? initialIndexB : initialIndexY;
            objectB.SiblingIndex = isOver ? initialIndexY : initialIndexB;
        }
    }

    private IEnumerator<Wait> Press(Element control)
    {
        isAnimating = true;
        var start = control.AnchoredPosition;
        yield return control.MoveTo(start + new Vector2(0, Sunk), 0.1f).Ease(Ease.Linear);
        yield return Wait.Seconds(0.05f);
        yield return control.MoveTo(start, 0.1f).Ease(Ease.Linear);
        isAnimating = false;
    }
}
