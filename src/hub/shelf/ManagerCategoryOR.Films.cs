namespace Velundra.Hub;

/// <summary>Films are played on the shelf itself: a screen takes the place of the rows, with more films below it.</summary>
public partial class ManagerCategoryOR
{
    private const int MoreFilms = 10;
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

    /// <summary>The screen with all that belongs to it.</summary>
    public SceneObject? playAnimation;

    /// <summary>A film in the row below the screen.</summary>
    public SceneObject? _buttioniUiCinama;
    public ScrollView? moreFilms;
    public AudioSource? homeMusic;

    private Routine? loadingTimeoutCoroutine;
    private bool isUpdatingTimer;
    private bool isFilmComing;
    private bool isAnimating;
    private bool spamanimexit;

    [NotInScene]
    public bool isFullScreen { get; private set; }

    public override bool IsWatching => playAnimation is { ActiveSelf: true };

    /// <summary>The scene by which the catalogue knows the present film.</summary>
    [NotInScene]
    public string currentVideoUrl { get; private set; } = "";

    protected override void OnFilmClicked(SceneObject tile, GamePurchaseData film, int number)
    {
        OnGameClicked(number);
        Run(PlayAnimThenDoAction(tile, () => OnCinemaSection456Clicked(film)));
    }

    public void OnCinemaSection456Clicked(GamePurchaseData? data)
    {
        if (data is not null)
        {
            Report("animation_clicked", ("title", data.titlegame), ("Lock", false));
            ShowFilm(data);
        }
    }

    public void OnCinemaSection10Clicked(GamePurchaseData? data)
    {
        if (data is not null)
        {
            Report("animation_played", ("title", data.titlegame));
            ShowFilm(data);
        }
    }

    /// <summary>The row of further films.</summary>
    public void CreateCinemaButtons()
    {
        if (miniGameLists.Count <= MoreFilms || moreFilms?.Content is not { } content || _buttioniUiCinama is null)
        {
            return;
        }
        var row = miniGameLists[MoreFilms];
        row.scrollRect = moreFilms;
        GameTile.Clear(content.Object);
        var films = row.Games;
        for (var i = 0; i < films.Count; i++)
        {
            var (film, number) = (films[i], i);
            var tile = GameTile.Create(_buttioniUiCinama, content.Object, $"CinemaButton_{i}_{film.nameScene}", film, film.imagepanel);
            GameTile.OnTap(tile, () =>
            {
                DesignEvents.Send($"Plus_CinemaButtonClicked:{number}_Unlocked");
                Run(PlayAnimThenDoAction(tile, () => OnCinemaSection10Clicked(film)));
            });
        }
    }

    public IEnumerator<Wait> PlayAnimThenDoAction(SceneObject tile, Action? action)
    {
        if (isFilmComing)
        {
            yield break;
        }
        isFilmComing = true;
        GameTile.PlayClick(tile);
        yield return Wait.Seconds(0.5f);
        isFilmComing = false;
        action?.Invoke();
    }

    public void PlayVideo(string url)
    {
        if (player is null)
        {
            return;
        }
        loadingObject.Switch(true);
        gamePlayfullscreen.Switch(false);
        internetErrorPanel.Switch(false);
        player.Prepared -= OnVideoPrepared;
        player.Prepared += OnVideoPrepared;
        player.Failed -= OnVideoError;
        player.Failed += OnVideoError;
        player.Ended -= OnVideoOver;
        player.Ended += OnVideoOver;
        FilmPlaces.Leave(player);
        FilmPlaces.Open(player, Catalogue.Of(url)?.film);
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
            gamePlayfullscreen.Switch(isFullScreen);
            Run(LerpSize(isFullScreen ? originalSize : fullScreenSize, !isFullScreen));
        }
    }

    public void exitcinama()
    {
        if (!spamanimexit)
        {
            spamanimexit = true;
            Run(exittimecinama());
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

    public void StopVideoTimer() => isUpdatingTimer = false;

    private void ShowFilm(GamePurchaseData film)
    {
        sceneFileNameText?.Text = film.sceneFileName;
        sceneBundleNameText?.Text = film.sceneBundleName;
        sceneBundleTitlegame?.Text = film.titlegame;
        cinamalibrery.Switch(false);
        playAnimation.Switch(true);
        homeMusic?.FadeTo(0, 0.5f);
        if (player is not null && film.film is not null)
        {
            isUpdatingTimer = false;
            currentVideoUrl = film.nameScene;
            PlayVideo(currentVideoUrl);
        }
        else
        {
            Log.Error($"There is no film {film.nameScene}");
        }
        CreateCinemaButtons();
    }

    private void OnVideoPrepared()
    {
        loadingObject.Switch(false);
        // A film that came late after all is no longer in trouble.
        internetErrorPanel.Switch(false);
        gamePlayfullscreen.Switch(!isFullScreen);
        Stop(loadingTimeoutCoroutine);
        player!.Play();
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
        if (player is { IsPrepared: false })
        {
            OnVideoError();
        }
    }

    private IEnumerator<Wait> UpdateVideoUI()
    {
        while (isUpdatingTimer)
        {
            if (player is { IsPlaying: true, Length: > 0 })
            {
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
        yield return frame.SizeTo(targetSize, SizeTime).Ease(t => t * t * (3 - (2 * t)));
        (isAnimating, isFullScreen) = (false, targetState);
    }

    private IEnumerator<Wait> exittimecinama()
    {
        yield return Wait.Frame;
        StopFilm();
        ShowRows();
        SelectCinama();
        shelf?.Ask();
        spamanimexit = false;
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
        CancelCalls(exitcinama);
        Stop(loadingTimeoutCoroutine);
        Desktop.KeepAwake = false;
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

    private void ShowRows()
    {
        playAnimation.Switch(false);
        cinamalibrery.Switch(true);
        loadingObject.Switch(false);
        internetErrorPanel.Switch(false);
        homeMusic?.FadeTo(0.5f, 1.5f);
    }
}
