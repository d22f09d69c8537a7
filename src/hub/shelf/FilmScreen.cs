namespace Velundra.Hub;

/// <summary>The screen on which a film of the shelf is shown, small or large. A <see cref="Ui.FilmBar"/> holds it and lets it go on.</summary>
public sealed class FilmScreen : Component
{
    private const float LongestLoading = 10;
    private const float SizeTime = 0.5f;

    public FilmPlayer player = null!;

    /// <summary>The frame around the film.</summary>
    public Element VideoPlayerPal = null!;
    public Vector2 originalSize = new(1180, 664);
    public Vector2 fullScreenSize = new(1480, 832);

    /// <summary>All that makes room for a large picture: "Enlarge" and "Reduce".</summary>
    public Animator hall = null!;

    /// <summary>What is left of the film.</summary>
    public Label timerText = null!;

    /// <summary>Makes the film larger.</summary>
    public SceneObject gamePlayfullscreen = null!;
    public SceneObject loadingObject = null!;

    /// <summary>The film can't be played; a button in it tries again.</summary>
    public SceneObject internetErrorPanel = null!;

    private Tween? resizing;

    /// <summary>The scene by which the catalogue knows the present film.</summary>
    [NotInScene]
    public string currentVideoUrl { get; private set; } = "";

    [NotInScene]
    public bool isFullScreen { get; private set; }

    public void PlayVideo(string url)
    {
        currentVideoUrl = url;
        loadingObject.ActiveSelf = true;
        gamePlayfullscreen.ActiveSelf = internetErrorPanel.ActiveSelf = false;
        FilmPlaces.Leave(player);
        FilmPlaces.Open(player, Catalogue.Of(url)?.film);
        CancelCalls(OnVideoError);
        CallLater(OnVideoError, LongestLoading);
    }

    public void RetryVideo() => PlayVideo(currentVideoUrl);

    public void VideoPause() => player.Pause();

    public void VideoPlay() => player.Play();

    public void fullScreenAnimation()
    {
        if (player.IsPrepared && resizing is not { IsDone: false })
        {
            isFullScreen = !isFullScreen;
            gamePlayfullscreen.ActiveSelf = !isFullScreen;
            hall.Trigger(isFullScreen ? "Enlarge" : "Reduce");
            resizing = VideoPlayerPal.SizeTo(isFullScreen ? fullScreenSize : originalSize, SizeTime).Ease(Ease.Smooth);
        }
    }

    /// <summary>Next time it goes on from here.</summary>
    public void StopFilm()
    {
        FilmPlaces.Leave(player);
        player.Stop();
    }

    protected override void OnCreate()
    {
        player.Prepared += OnVideoPrepared;
        player.Failed += OnVideoError;
    }

    protected override void OnLateFrame()
    {
        var left = (int)Math.Max(0, player.Length - player.Time);
        timerText.Text = $"{left / 60:00}:{left % 60:00}";
    }

    protected override void OnDisable()
    {
        resizing?.Stop();
        (VideoPlayerPal.Size, isFullScreen) = (originalSize, false);
        hall.Play("Small");
        Desktop.KeepAwake = false;
    }

    private void OnVideoPrepared()
    {
        CancelCalls(OnVideoError);
        // A film that came late after all is no longer in trouble.
        loadingObject.ActiveSelf = internetErrorPanel.ActiveSelf = false;
        gamePlayfullscreen.ActiveSelf = !isFullScreen;
        player.Play();
        Desktop.KeepAwake = true;
    }

    private void OnVideoError()
    {
        loadingObject.ActiveSelf = false;
        internetErrorPanel.ActiveSelf = true;
    }
}
