namespace Velundra.Map;

/// <summary>Brings a picture from afar while none is shown and nothing covers the scene, wherever a scene has a place for it. It lives on in other scenes.</summary>
public sealed class BannerActivator : Component
{
    private const string Place = "banercallGame";

    public SceneObject? banner;
    public float spawnInterval = 10;

    private float timer;
    private SceneObject? activeBanner;

    [NotInScene]
    public static BannerActivator? Instance { get => Only<BannerActivator>.Here; private set => Only<BannerActivator>.Here = value; }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
    }

    protected override void OnFrame()
    {
        if (activeBanner.Exists() || Covers.Scene)
        {
            return;
        }
        timer += Clock.Delta;
        if (timer >= spawnInterval)
        {
            timer = 0;
            activeBanner = Find.Tagged(Place) is { } place ? banner?.Copy(place) : null;
        }
    }
}

/// <summary>A picture with a greeting. It comes, and goes when it is touched; the map waits meanwhile.</summary>
public sealed class BanerManager : Component
{
    /// <summary>The pictures; each comes once before any comes again.</summary>
    public List<SceneObject> baner = [];

    /// <summary>What Zumi says to each of them.</summary>
    public List<SoundClip> listclicks = [];
    public AudioSource? playlistclicks;
    public Button? exitbaner;
    public Animator? animator;

    private SmoothCameraDrag? cameraDragScript;
    private bool spam = true;

    /// <summary>The child has seen it.</summary>
    public void Close()
    {
        if (spam)
        {
            spam = false;
            animator?.Trigger("Exit");
            cameraDragScript?.Enabled = true;
            Object.Destroy(after: 1);
        }
    }

    protected override void OnCreate() => cameraDragScript = Camera.Main.Get<SmoothCameraDrag>();

    protected override void OnStart() => exitbaner?.Clicked += Close;

    protected override void OnEnable()
    {
        animator?.Trigger("Login");
        if (baner.Count > 0)
        {
            var shown = Deck.Draw("Banners", baner.Count);
            for (var i = 0; i < baner.Count; i++)
            {
                baner[i].ActiveSelf = i == shown;
            }
            playlistclicks.SayWhenQuiet(listclicks.ElementAtOrDefault(shown), () => !spam);
        }
        cameraDragScript?.Enabled = false;
    }

    protected override void OnDisable() => cameraDragScript?.Enabled = true;
}
