namespace Velundra.Library;

/// <summary>
/// Reads a picture book aloud, a clip for each opening. When a clip is nearly over the page turns; where a finger turns
/// it, the voice follows. The book opens again where it was left.
/// </summary>
public sealed partial class AudioButtonFumctions : Component
{
    /// <summary>The reader's medal: every book counts, from whatever shelf it was taken.</summary>
    private const string VureRovad = "VureRovad";

    private const float PanelTime = 3;
    private const float Sunk = -39.4f;

    public AutoFlip AutoFlip = null!;
    public PageBook book = null!;
    public string Tolibrary = "HomeLibrery 1";

    /// <summary>Leaves to be turned when the story begins anew.</summary>
    public int BookPage = 7;

    /// <summary>Until the first clip, and between two looks whether one has ended.</summary>
    public float delayDuration = 1.1f;
    public SoundClip[] audioClips = [];
    public Button? pauseButton;
    public Button? resumeButton;

    /// <summary>The way to other books, for whoever waits at the end of this one.</summary>
    public SceneObject? shelf;
    public SoundClip? another;

    private readonly Patience patience = new(7);
    private int previousX = -1;
    private int initialIndexY;
    private int initialIndexB;
    private float delayTimer;
    private bool isReading;
    private bool isPaused;
    private bool isDraggingScrollbar;
    private bool isAnimating;
    private bool isLogin;

    [NotInScene]
    public int currentClipIndex { get; private set; }

    private static string PageKey => $"BookPage_{Scenes.Active.Name}";

    private int Opening => book.PaperCount - book.CurrentPaper;

    private bool IsLastClip => currentClipIndex == audioClips.Length - 1;

    public void PlayCurrentClip()
    {
        audioSource.Play(audioClips.ElementAtOrDefault(currentClipIndex));
        isReading = true;
        isPaused = false;
        HandTutorial.Here?.GetObject(null, null);
        scrollbar.SetQuietly(0);
        UpdateButtonState();
    }

    public void EnableAudioSourceAndPlay()
    {
        delayTimer = 0;
        PlayCurrentClip();
    }

    public void PlayNextClip()
    {
        currentClipIndex = Math.Min(currentClipIndex + 1, audioClips.Length - 1);
        PlayCurrentClip();
    }

    public void PlayPreviousClip()
    {
        currentClipIndex = Math.Max(currentClipIndex - 1, 0);
        PlayCurrentClip();
    }

    public void Pause()
    {
        if (!isPaused)
        {
            audioSource.Pause();
            isPaused = true;
            UpdateButtonState();
        }
    }

    public void Resume()
    {
        if (isPaused && !isReading)
        {
            // The story was over: its last page is read once more.
            PlayCurrentClip();
        }
        else if (isPaused)
        {
            audioSource.Resume();
            isPaused = false;
            HandTutorial.Here?.GetObject(null, null);
            UpdateButtonState();
        }
    }

    public void TogglePauseResume()
    {
        if (isPaused)
        {
            Resume();
        }
        else
        {
            Pause();
        }
    }

    /// <summary>From the first page again.</summary>
    public void ResetBook()
    {
        book.CurrentPaper = BookPage;
        currentClipIndex = Opening;
        KeepPage();
        PlayCurrentClip();
    }

    public int GetPrivateVariable() => currentClipIndex;

    public void BacktomainLibrery() => Scenes.Load(Tolibrary);

    /// <summary>Home, where the hub opens its books again.</summary>
    public void laodscenemamager()
    {
        Store.Set(ReturnProtocol.LeftScene, Scenes.Active.Name);
        LoadSavedScene();
    }

    public void LoadSavedScene() => WayBack.Take(sceneToLoadKey);

    /// <summary>The way out: a book goes back to where it was taken from.</summary>
    public void Leave()
    {
        if (Store.Text(sceneToLoadKey) == Tolibrary && Scenes.CanLoad(Tolibrary))
        {
            BacktomainLibrery();
        }
        else
        {
            laodscenemamager();
        }
    }

    protected override void OnStart()
    {
        Badges.Add(VureRovad, Scenes.Active.Name);
        // Whoever reads at home needs no reminder that there are books.
        Store.Set(WayMarks.EnteredLibrary, 1);
        (initialIndexY, initialIndexB) = (objectY?.SiblingIndex ?? 0, objectB?.SiblingIndex ?? 0);
        pauseButton?.Clicked += Pause;
        resumeButton?.Clicked += Resume;
        scrollbar.Changed += OnScrollbarValueChanged;
        book.Turned += FollowPage;
        // A story that was heard to its end begins anew.
        var kept = Store.Int(PageKey);
        currentClipIndex = kept > 0 && kept < audioClips.Length - 1 ? kept : 0;
        book.CurrentPaper = book.PaperCount - currentClipIndex;
        UpdateButtonState();
        CallLater(EnableAudioSourceAndPlay, delayDuration);
        ShowPanel();
        CallLater(HidePanel, PanelTime);
        Desktop.KeepAwake = true;
    }

    protected override void OnFrame()
    {
        delayTimer += Clock.Delta;
        if (delayTimer >= delayDuration)
        {
            delayTimer = 0;
            // A finger held the page when the clip ended.
            if (isReading && !isPaused && !audioSource.IsPlaying)
            {
                AutoFlip.FlipLeftPage();
                if (IsLastClip && Opening == currentClipIndex)
                {
                    // The story is over: here are more.
                    isReading = false;
                    ShowPanel();
                }
            }
        }
        if (patience.IsOver(isReading && !isPaused))
        {
            ShowWay();
        }
        // The bar creeps: thirty pictures a second are enough for it.
        if (Clock.Frame % 2 == 0 && audioSource is { IsPlaying: true, Clip.Length: > 0 } && !isDraggingScrollbar)
        {
            scrollbar.SetQuietly(audioSource.Time / audioSource.Clip.Length);
        }
        if (isReading && scrollbar.Value >= barrierPosition)
        {
            GoOn();
        }
        if (previousX != book.CurrentPaper)
        {
            previousX = book.CurrentPaper;
            OrderControls();
        }
    }

    protected override void OnDestroy() => Desktop.KeepAwake = false;

    /// <summary>A story that was halted goes on; after its end there are others.</summary>
    private void ShowWay()
    {
        if (isPaused && resumeButton is not null)
        {
            HandTutorial.Here?.Show(resumeButton.Object);
        }
        else if (!isReading && currentClipIndex > 0 && shelf is not null)
        {
            audioSource.Play(another);
            HandTutorial.Here?.Show(shelf);
        }
    }

    private void GoOn()
    {
        if (IsLastClip)
        {
            scrollbar.SetQuietly(barrierPosition);
            return;
        }
        // A finger that drew the bar to its end has done its work: it doesn't race through the pages that follow.
        isDraggingScrollbar = false;
        AutoFlip.FlipLeftPage();
    }

    private void FollowPage()
    {
        KeepPage();
        if (currentClipIndex != Opening)
        {
            currentClipIndex = Opening;
            PlayCurrentClip();
        }
    }

    private void KeepPage() => Store.Set(PageKey, Opening);

    private void UpdateButtonState()
    {
        pauseButton?.Object.Switch(!isPaused);
        resumeButton?.Object.Switch(isPaused);
    }
}
