namespace Velundra.Kit;

/// <summary>
/// The way out as a slide: the knob has to be drawn all the way to its end. Let go before, it slides back; at the end
/// somebody says goodbye and the game is left. Whoever only presses sees the knob's way to the door and back.
/// </summary>
public sealed class ScrollbarController : Component, IDragBegun, IDragMoved, IDragEnded
{
    public Slider scrollbar = null!;
    public float smoothTime = 0.5f;

    /// <summary>So long the knob shows its way.</summary>
    public float showTime = 1.8f;
    public SoundClip? showSound;

    /// <summary>Gets the trigger "Load" while the child drags.</summary>
    public Animator? animator;

    /// <summary>Two goodbyes, of which one is said.</summary>
    public List<SoundClip> listSound = [];

    /// <summary>Sounds the moment the end is reached.</summary>
    public AudioSource? PlaySound1;

    /// <summary>Where <see cref="loadScne"/> leads.</summary>
    public string namesceneLoad = "";

    /// <summary>Darkens the game the more, the nearer the end.</summary>
    public ImageView? victoryShadeEffect;
    public float exitShadeAlpha = 0.5f;

    /// <summary>Seen only in the main store edition, or only in the others.</summary>
    public List<SceneObject> kidsObjects = [];
    public List<SceneObject> otherObjects = [];
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    private Tween? back;
    private Tween? show;
    private float grip;

    [NotInScene]
    public bool isDragging { get; private set; }

    [NotInScene]
    public bool isLocked { get; private set; }

    public void OnDragBegun(PointerEvent pointer)
    {
        if (isLocked)
        {
            return;
        }
        isDragging = true;
        back?.Stop();
        if (show is { IsDone: false })
        {
            // How far the knob has gone by itself is no way of the finger's.
            show.Stop();
            Show(0);
        }
        grip = Share(pointer.PressPosition) - scrollbar.Share;
        animator?.Trigger("Load");
        OnDragMoved(pointer);
    }

    public void OnDragMoved(PointerEvent pointer)
    {
        if (!isDragging)
        {
            return;
        }
        Show(Math.Clamp(Share(pointer.Position) - grip, 0, 1));
        if (scrollbar.Share >= 1)
        {
            isLocked = true;
            isDragging = false;
            Run(Leave());
        }
    }

    public void OnDragEnded(PointerEvent pointer)
    {
        if (isDragging)
        {
            isDragging = false;
            back = this.Change(scrollbar.Share, 0, smoothTime, Show).Ease(Ease.OutCubic);
        }
    }

    public void LoadSceneAfterExit()
    {
        StarloomAnalytics.TrackGameExited();
        LoadSavedScene();
    }

    public void LoadSavedScene() => WayBack.Take(sceneToLoadKey);

    public void LoadDefaultCategoryScene() => WayBack.Take(null);

    /// <summary>A game with leftFor="Home MapPolice" in its first line is left to where it was opened from, if that is one of these.</summary>
    public void loadScne()
    {
        var places = Scenes.Says(Scenes.Active.Name, "leftFor");
        var scene = places == "" ? namesceneLoad : Store.Text(WayMarks.PreviousScene);
        if (places == "" || places.Split(' ').Contains(scene))
        {
            Scenes.Load(scene);
        }
    }

    public void stop() => Scenes.Load(ParentsSide.FirstVisit);

    /// <summary>For scenes that end here with a success.</summary>
    public void startr() => ReturnProtocol.MarkWon();

    protected override void OnPress(Touch touch)
    {
        if (isLocked || isDragging)
        {
            return;
        }
        Sounds.PlayAt(showSound);
        if (scrollbar.Share == 0)
        {
            back?.Stop();
            // Softly off, at the door and home again.
            show = this.Change(0, MathF.Tau, showTime, angle => scrollbar.Share = (1 - MathF.Cos(angle)) / 2);
        }
    }

    protected override void OnStart()
    {
        // Only the knob's way counts: a tap on the track must not lead out.
        scrollbar.Interactable = false;
        kidsObjects.ForEach(thing => thing.Switch(Edition.IsMain));
        otherObjects.ForEach(thing => thing.Switch(!Edition.IsMain));
        Show(0);
    }

    private IEnumerator<Wait> Leave()
    {
        var goodbye = Deck.Draw(listSound);
        PlaySound1?.Play();
        yield return Wait.Seconds(0.2f);
        Get<AudioSource>()?.Play(goodbye);
        yield return Wait.Seconds(1.5f);
        LoadSceneAfterExit();
    }

    private float Share(Vector2 screen)
    {
        var track = scrollbar.Need<Element>();
        return scrollbar.Object.ToLocal(Camera.Main.ToWorld(screen)).X / Math.Max(1, track.Width) + track.Pivot.X;
    }

    private void Show(float share)
    {
        scrollbar.Share = share;
        victoryShadeEffect?.Alpha = exitShadeAlpha * share;
    }
}
