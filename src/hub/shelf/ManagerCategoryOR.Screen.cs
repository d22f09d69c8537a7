/*
 * Takes a film from loading to its end and keeps the controls around it in step. PlayVideo
 * subscribes to the player, opens the film and starts a timeout; OnVideoPrepared then starts
 * playback and the loop that refreshes clock and progress bar. The end of the film calls
 * exitcinama after a pause, while a failure or a timeout shows the error panel. StopFilm undoes
 * all this: it detaches the handlers, cancels what is still waiting and resets the controls. The
 * flags isUpdatingTimer and isAnimating keep the loop and the change of size from being started
 * twice.
 */
namespace Velundra.Hub;

/// <summary>The screen on which a film of the shelf is shown.</summary>
public partial class ManagerCategoryOR
{
    private const float LongestLoading = 10;
    private const float SizeTime = 0.5f;
    private const float AfterTheEnd = 1.5f;

    public FilmPlayer? player;

    /// <summary>The frame around the film.</summary>
    public Element? VideoPlayerPal;
    public Vector2 originalSize = new(2233.64f, 1191.2f);
    public Vector2 fullScreenSize = new(3144.43f, 1676.9f);

    /// <summary>What is left of the film.</summary>
    public Label? timerText;
    public ImageView? progressFillImage;
    public Element? handle;
    public SceneObject? pauseButton;
    public SceneObject? playButton;

    /// <summary>Makes the film larger.</summary>
    public SceneObject? gamePlayfullscreen;
    public SceneObject? loadingObject;

    /// <summary>The film can't be played; its button tries again.</summary>
    public SceneObject? internetErrorPanel;
    public Button? retryButton;
    public Label? sceneFileNameText;
    public Label? sceneBundleNameText;
    public Label? sceneBundleTitlegame;

    private Routine? loadingTimeoutCoroutine;
    private bool isUpdatingTimer;
    private bool isFilmComing;
    private bool isAnimating;
    private bool spamanimexit;

    [NotInScene]
    public bool isFullScreen { get; private set; }

    public void PlayVideo(string url)
    {
        if (player is null)
        {
            return;
        }
        loadingObject.Switch(true);
        gamePlayfullscreen.Switch(false);
        internetErrorPanel.Switch(false);
        // Taking each handler off before adding it keeps it attached once, even when one film
        // follows another without StopFilm between them. Attached twice, one event would run its
        // handler twice.
        player.Prepared -= OnVideoPrepared;
        player.Prepared += OnVideoPrepared;
        player.Failed -= OnVideoError;
        player.Failed += OnVideoError;
        player.Ended -= OnVideoOver;
        player.Ended += OnVideoOver;
        // Leave has to come before Open, as it comes before Stop in StopFilm: it is handed the
        // player before that turns to something else.
        FilmPlaces.Leave(player);
        FilmPlaces.Open(player, Catalogue.Of(url)?.film);
        // The timeout of an earlier film would otherwise run on and could show the error while
        // this one is still within its own ten seconds.
        Stop(loadingTimeoutCoroutine);
        loadingTimeoutCoroutine = Run(VideoLoadingTimeout());
    }

    public void RetryVideo()
    {
        if (currentVideoUrl.Length > 0)
        {
            PlayVideo(currentVideoUrl);
        }
    }

    public void VideoPause()
    {
        if (player is { IsPlaying: true })
        {
            player.Pause();
            ShowButtons(plays: false);
        }
    }

    public void VideoPlay()
    {
        // Before the film is prepared this does nothing; OnVideoPrepared starts it by itself.
        if (player is { IsPlaying: false, IsPrepared: true })
        {
            player.Play();
            ShowButtons(plays: true);
        }
    }

    public void fullScreenAnimation()
    {
        if (!isAnimating && player is { IsPrepared: true })
        {
            // Still the old state here: from small to large the button is hidden, and on the way
            // back it is shown again. isFullScreen changes only when LerpSize has finished.
            gamePlayfullscreen.Switch(isFullScreen);
            Run(LerpSize(isFullScreen ? originalSize : fullScreenSize, !isFullScreen));
        }
    }

    public void StartVideoTimer()
    {
        if (player is not null && !isUpdatingTimer)
        {
            isUpdatingTimer = true;
            Run(UpdateVideoUI());
        }
    }

    /// <summary>
    /// Only lowers the flag; the loop in UpdateVideoUI ends when it next wakes and checks it.
    /// </summary>
    public void StopVideoTimer() => isUpdatingTimer = false;

    private void OnVideoPrepared()
    {
        loadingObject.Switch(false);
        // A film that came late after all is no longer in trouble.
        internetErrorPanel.Switch(false);
        // PlayVideo leaves the size alone, so a film that follows in the large frame stays large
        // and gets no button to enlarge it.
        gamePlayfullscreen.Switch(!isFullScreen);
        Stop(loadingTimeoutCoroutine);
        player!.Play();
        // Stays on through pauses; StopFilm switches it off.
        Desktop.KeepAwake = true;
        StartVideoTimer();
        ShowButtons(plays: true);
    }

    /// <summary>The lights go on again, and the rows ask which one is next: nobody sits before an empty screen.</summary>
    private void OnVideoOver() => CallLater(exitcinama, AfterTheEnd);

    private void OnVideoError()
    {
        loadingObject.Switch(false);
        internetErrorPanel.Switch(true);
    }

    private IEnumerator<Wait> VideoLoadingTimeout()
    {
        yield return Wait.Seconds(LongestLoading);
        // Loading isn't broken off here, so Prepared may still come later and take the error panel
        // away.
        if (player is { IsPrepared: false })
        {
            OnVideoError();
        }
    }

    private IEnumerator<Wait> UpdateVideoUI()
    {
        while (isUpdatingTimer)
        {
            // A length of 0 is kept out because ShowProgress gets a quotient by it.
            if (player is { IsPlaying: true, Length: > 0 })
            {
                // Whole seconds, rounded down: 125.5 long at 60 leaves 65.5, which becomes 65 and
                // reads 01:05. Minutes run on past an hour, so 3700 seconds read 61:40.
                var left = (int)Math.Max(0, player.Length - player.Time);
                timerText?.Text = $"{left / 60:00}:{left % 60:00}";
                ShowProgress(player.Time / player.Length);
            }
            else if (player is { IsPrepared: true })
            {
                // At its end the film offers to begin again.
                ShowButtons(plays: false);
            }
            yield return Wait.Seconds(0.05f);
        }
    }

    private void ShowProgress(float share)
    {
        if (progressFillImage is { } fill)
        {
            fill.FillAmount = share;
            // Moves only sideways and keeps its height: on a bar 400 wide, a share of 0.25 puts
            // the handle at 100.
            handle?.AnchoredPosition = handle.AnchoredPosition with { X = fill.Element.Width * share };
        }
    }

    private void ShowButtons(bool plays)
    {
        pauseButton.Switch(plays);
        playButton.Switch(!plays);
    }

    private IEnumerator<Wait> LerpSize(Vector2 targetSize, bool targetState)
    {
        if (VideoPlayerPal is not { } frame)
        {
            yield break;
        }
        isAnimating = true;
        playAnimation?.GetBelow<Animator>().FirstOrDefault()?.Trigger(targetState ? "Enlarge" : "Reduce");
        yield return frame.SizeTo(targetSize, SizeTime).Ease(Ease.Smooth);
        (isAnimating, isFullScreen) = (false, targetState);
    }

    private void StopFilm()
    {
        if (player is not null)
        {
            FilmPlaces.Leave(player);
            player.Stop();
            player.Prepared -= OnVideoPrepared;
            player.Failed -= OnVideoError;
            player.Ended -= OnVideoOver;
        }
        // Comes after Ended is detached, so that no new exit can be queued once the waiting one is
        // cancelled.
        CancelCalls(exitcinama);
        Stop(loadingTimeoutCoroutine);
        Desktop.KeepAwake = false;
        // The flag must be down before clock and bar are reset, or the loop could write the old
        // film's values over them.
        StopVideoTimer();
        timerText?.Text = "00:00";
        ShowProgress(0);
        ShowButtons(plays: false);
        if (isFullScreen && VideoPlayerPal is not null)
        {
            VideoPlayerPal.Size = originalSize;
            isFullScreen = false;
        }
        currentVideoUrl = "";
    }
}
