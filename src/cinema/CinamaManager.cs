namespace Velundra.Cinema;

/// <summary>The cinema: a wall of posters, and a screen behind the curtain. While a film is on, everybody else is quiet.</summary>
public sealed partial class CinamaManager : Component, INaturalStop
{
    private const string BackFromVideo = "BackFromVideo";
    private const string MovieFreak = "MovieFreak";

    /// <summary>The curtain is closed, and what stands behind it can change.</summary>
    private const float CurtainTime = 0.6f;

    private const float ClickPause = 1;
    private const float ScrollTime = 0.5f;
    private const float NoticeTime = 5;

    /// <summary>One for each tile; made from the catalogue where the scene gives none.</summary>
    public List<FilmEntry> filmEntries = [];

    /// <summary>The curtain: "Exit" closes it, "Login" opens it on what stands there now; "Widen" and "Narrow" go with the picture.</summary>
    public Animator animator = null!;

    /// <summary>The row of tabs: "Exite" and "Login".</summary>
    public Animator btn = null!;

    /// <summary>The film's controls: "Login" and "Exit".</summary>
    public Animator btnBackAndExit = null!;

    public List<Button> objectSelectbtn = [];
    public ScrollView scrollRect = null!;
    public AudioSource? audioback;
    public Element content = null!;

    /// <summary>A poster on the wall.</summary>
    public SceneObject tile = null!;
    public SceneObject loadvideoPlayer = null!;
    public SceneObject? puseplay;
    public SceneObject? playpuse;
    public SceneObject panelScrollbar = null!;

    /// <summary>The first and the last tile of each tab.</summary>
    public List<Vector2> ranges = [];

    public FilmPlayer player = null!;
    public Button? playButton;
    public Button? pauseButton;
    public Button? fullscreenButton;
    public Button? BackButton;
    public List<SoundClip> BalloonPlayreclip = [];
    public AudioSource? BalloonPlayreclipsource;

    /// <summary>A film can't be shown.</summary>
    public SceneObject? checkinternet;
    public List<SoundClip> listclicks = [];
    public AudioSource? playlistclicks;

    /// <summary>The film is on its way.</summary>
    public SceneObject? apnelLoding;
    public SoundAndAnime? soundAndAnime;

    /// <summary>Who sits before the screen.</summary>
    public SceneObject? audience;
    public float timeNeeded = 300;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    private bool canClick = true;
    private bool canClickBackButton = true;

    /// <summary>The start guard: a film has just been asked for.</summary>
    private bool trueorfals;
    private bool isBackStopped;
    private float musicVolume;

    /// <summary>A film is on: the mascot starts no line, in whatever scene.</summary>
    [NotInScene]
    public static bool IsVideoPlaying { get; private set; }

    public bool IsUnderWay => isFilmOn;

    [NotInScene]
    public int currentFilmIndex { get; private set; } = -1;

    [NotInScene]
    public float timeSpent { get; private set; }

    [NotInScene]
    public bool hasMedalPart { get; set; }

    public void PlaySpecificTrack(int trackIndex) => PlayFrom(BalloonPlayreclipsource, BalloonPlayreclip, trackIndex);

    public void PlaySpecificClick(int trackIndex) => PlayFrom(playlistclicks, listclicks, trackIndex);

    public void MuteAllSounds(bool mute)
    {
        foreach (var source in new[] { audioback, playlistclicks, BalloonPlayreclipsource })
        {
            source?.Muted = mute;
        }
        soundAndAnime?.Enabled = !mute;
    }

    /// <summary>Out of the cinema, to where the child came from.</summary>
    public void LoadSavedScene()
    {
        StarloomAnalytics.TrackGameCompleted();
        Store.Delete(BackFromVideo);
        ReturnProtocol.LoadSavedScene(sceneToLoadKey);
    }

    public void testloadScene() => LoadSavedScene();

    protected override void OnCreate()
    {
        if (Store.Int(WayMarks.EnteredCinema) == 0)
        {
            Store.Set(WayMarks.EnteredCinema, 1);
        }
        HangPosters();
    }

    protected override void OnStart()
    {
        Desktop.KeepAwake = true;
        timeSpent = Badges.TimeSpent(MovieFreak);
        musicVolume = audioback?.Volume ?? 0;
        loadvideoPlayer.ActiveSelf = false;
        animator.Trigger("ExiteCload3");
        BindControls();
        if (Store.Has(DataFilm.VideoIndex))
        {
            var film = Store.Int(DataFilm.VideoIndex, -1);
            Store.Set(BackFromVideo, 1);
            Store.Delete(DataFilm.VideoIndex);
            if (film >= 0 && film < filmEntries.Count)
            {
                CheckAndPlayFilm(film);
            }
        }
        else
        {
            // The app may have been closed in the middle of a film from home: who browses today stays here after a film.
            Store.Delete(BackFromVideo);
        }
    }

    protected override void OnFrame()
    {
        if (timeSpent < timeNeeded)
        {
            timeSpent += Clock.Delta;
        }
        else if (!hasMedalPart)
        {
            hasMedalPart = true;
            Badges.Add(MovieFreak, Scenes.Active.Name);
        }
    }

    protected override void OnDestroy()
    {
        // However the child leaves, the mascot may speak again.
        IsVideoPlaying = false;
        Desktop.KeepAwake = false;
        Badges.KeepTime(MovieFreak, timeSpent);
    }

    private static void PlayFrom(AudioSource? source, List<SoundClip> clips, int index)
    {
        if (index >= 0 && index < clips.Count)
        {
            source?.Play(clips[index]);
        }
    }

    /// <summary>The films of the catalogue, and a range for each of their shelves.</summary>
    private void HangPosters()
    {
        if (filmEntries.Count > 0)
        {
            return;
        }
        foreach (var film in DataFilm.All)
        {
            var poster = tile.Copy(content.Object);
            poster.Name = $"Film_{film.urlLoadScene}";
            poster.Child("Face/Image")?.Get<ImageView>()?.Picture = film.sp;
            poster.Child("Face/Title")?.Get<Label>()?.Text = film.namefilm;
            filmEntries.Add(new FilmEntry { dataFilm = film, submitButton = poster.Need<Button>() });
        }
        if (ranges.Count == 0)
        {
            for (var shelf = 1; shelf <= objectSelectbtn.Count; shelf++)
            {
                var first = filmEntries.FindIndex(entry => entry.dataFilm!.Shelf == shelf);
                ranges.Add(new Vector2(first, filmEntries.FindLastIndex(entry => entry.dataFilm!.Shelf == shelf)));
                objectSelectbtn[shelf - 1].Object.ActiveSelf = first >= 0;
            }
        }
    }

    private void BindControls()
    {
        for (var i = 0; i < objectSelectbtn.Count; i++)
        {
            var tab = i;
            objectSelectbtn[i].Clicked += () =>
            {
                HandleButtonClick(() => ScrollToRange(tab), tab);
                PlaySpecificClick(tab);
            };
        }
        for (var i = 0; i < filmEntries.Count; i++)
        {
            var film = i;
            filmEntries[i].submitButton?.Clicked += () =>
            {
                DesignEvents.Send($"Plus_FilmButtonClicked:Index_{film}_Unlocked");
                HandleButtonClick(() => CheckAndPlayFilm(film), TabOf(film));
            };
        }
        playButton?.Clicked += () => HandleButtonClick(PlayVideo, -1);
        pauseButton?.Clicked += () => HandleButtonClick(PauseVideo, -1);
        fullscreenButton?.Clicked += () => HandleButtonClick(ToggleFullscreen, -1);
        BackButton?.Clicked += () => ProcessBackButtonClick(backGame);
        scrollRect.Changed += _ => OnScroll();
        OnScroll();
    }

    /// <summary>One tap at a time: what it starts takes a moment.</summary>
    private void HandleButtonClick(Action action, int index)
    {
        if (!canClick)
        {
            return;
        }
        canClick = false;
        action();
        if (index >= 0)
        {
            MarkTab(index);
        }
        CallLater(() => canClick = true, ClickPause);
    }

    private void ProcessBackButtonClick(Action action)
    {
        if (canClickBackButton)
        {
            canClickBackButton = false;
            action();
            CallLater(() => canClickBackButton = true, ClickPause);
        }
    }

    private void ScrollToRange(int index)
    {
        if (index < 0 || index >= ranges.Count || ranges[index].X < 0 || filmEntries.Count < 2)
        {
            return;
        }
        // The wall reads from right to left: its first film hangs at the right end.
        var target = 1 - (MathF.Round(ranges[index].X) / (filmEntries.Count - 1));
        scrollRect.Velocity = Vector2.Zero;
        this.Change(scrollRect.HorizontalPosition, target, ScrollTime, x => scrollRect.HorizontalPosition = x).Ease(Ease.InOutSine);
    }

    private void OnScroll() => MarkTab(TabOf((int)MathF.Round((1 - scrollRect.HorizontalPosition) * (filmEntries.Count - 1))));

    private int TabOf(int film) => ranges.FindIndex(range => range.X >= 0 && range.X <= film && film <= range.Y);

    private void MarkTab(int index)
    {
        for (var i = 0; i < objectSelectbtn.Count; i++)
        {
            objectSelectbtn[i].Object.Children[0].ActiveSelf = i == index;
        }
    }
}
