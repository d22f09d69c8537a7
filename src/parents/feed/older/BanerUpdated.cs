/*
 * Shows one banner at a time out of a list that OnFrame has loaded whenever a source appears.
 * GetBanner fills the pictures and their scene names side by side, and one index serves both.
 * Swipes and the two step methods move that index through Show, which changes picture and dots
 * together, and a tap leads to the scene at the same index.
 */
namespace Velundra.Parents.Feed.Older;

/// <summary>Several banners, turned by a swipe; a tap opens the scene of the one that shows. They come anew with the net.</summary>
public sealed class BanerUpdated : Component, IDragChooser, IDragMoved, IDragEnded
{
    /// <summary>Without it the app's own banners show.</summary>
    public string URL = Settings.Text("parents.banner-row");
    public ImageView bannerImage = null!;

    /// <summary>Shown without a net.</summary>
    public Picture? offlineSprite;
    public SceneObject? loadingIndicator;

    /// <summary>Dots, the first one at the right.</summary>
    public ImageView[] navs = [];
    public Color activatedColor;
    public Color deActivatedColor;

    /// <summary>Where a tap leads without a net.</summary>
    public string sceneNameLoad = "";

    /// <summary>How far the finger goes in one picture of the screen to turn the page.</summary>
    public float nextDelta = 10;

    /// <summary>
    /// Entry i belongs to entry i of scenenames. Both are cleared and filled together, else a tap
    /// would lead to another banner's scene.
    /// </summary>
    private readonly List<Picture> bannerSprites = [];
    private readonly List<string> scenenames = [];
    private Routine? loading;
    private bool nexted;
    private bool refreshed;

    [NotInScene]
    public int currentBannerIndex { get; private set; }

    [NotInScene]
    public bool isLoaded { get; private set; }

    /// <summary>
    /// The app's own banners need no net, so an empty URL counts as a source.
    /// </summary>
    private bool HasSource => URL.Length == 0 || Web.IsConnected;

    public void NextBanner() => Show(currentBannerIndex + 1 < bannerSprites.Count ? currentBannerIndex + 1 : 0);

    /// <summary>
    /// A reload may leave fewer banners than the index kept: at 5 with 3 banners, Min gives 3 and
    /// the last one, 2, shows. With none this asks for -1, which Show ignores.
    /// </summary>
    public void PrevBanner() => Show(currentBannerIndex > 0 ? Math.Min(currentBannerIndex, bannerSprites.Count) - 1 : bannerSprites.Count - 1);

    public void UpdateNavs(int index)
    {
        for (var i = 0; i < navs.Length; i++)
        {
            navs[i].Object.ActiveSelf = i < bannerSprites.Count;
            navs[i].Color = i == index ? activatedColor : deActivatedColor;
        }
    }

    public void LoadScene() => Run(WaitAndExecute(BannerText.SceneFor(HasSource ? scenenames.ElementAtOrDefault(currentBannerIndex) ?? "" : sceneNameLoad)));

    public IEnumerator<Wait> WaitAndExecute(string sceneName) => BannerText.Lead(sceneName);

    public IEnumerator<Wait> GetBanner()
    {
        bannerSprites.Clear();
        scenenames.Clear();
        loadingIndicator.Switch(true);
        var text = BannerText.Own;
        if (URL.Length > 0)
        {
            var call = Web.Get(URL, owner: this);
            yield return Wait.On(call);
            text = call.Ok ? call.Text : "";
            if (!call.Ok)
            {
                Log.Warn($"The banners did not come: {call.Error}");
            }
        }
        foreach (var (picture, scene) in BannerText.Read(text))
        {
            bannerSprites.Add(picture);
            scenenames.Add(scene);
        }
        loadingIndicator.Switch(false);
        isLoaded = true;
        NextBanner();
    }

    /// <summary>
    /// A drag exactly as far sideways as up or down is still taken: 30 by 30 is, 10 by 30 is not.
    /// </summary>
    bool IDragChooser.WantsDrag(PointerEvent pointer) => Math.Abs(pointer.Position.X - pointer.PressPosition.X) >= Math.Abs(pointer.Position.Y - pointer.PressPosition.Y);

    void IDragMoved.OnDragMoved(PointerEvent pointer)
    {
        var turn = BannerController.TurnOf(pointer, nextDelta);
        if (nexted || turn == 0)
        {
            return;
        }
        // Stays set until the drag ends, so one swipe turns one page however far it goes.
        nexted = true;
        // Else the banner that came would open at once.
        pointer.CancelClick();
        if (turn > 0)
        {
            NextBanner();
        }
        else
        {
            PrevBanner();
        }
    }

    void IDragEnded.OnDragEnded(PointerEvent pointer) => nexted = false;

    protected override void OnClick(Touch touch) => LoadScene();

    protected override void OnFrame()
    {
        // Goes on only when the source has come or gone. The field starts as false, so a source
        // that is there from the start loads in the first frame.
        if (HasSource == refreshed)
        {
            return;
        }
        refreshed = HasSource;
        // A load still under way would go on adding to the lists that the next one fills.
        Stop(loading);
        if (refreshed)
        {
            loading = Run(GetBanner());
        }
        else
        {
            loadingIndicator.Switch(false);
            if (!isLoaded)
            {
                bannerImage.Picture = offlineSprite;
            }
        }
    }

    private void Show(int index)
    {
        if (index >= 0 && index < bannerSprites.Count)
        {
            currentBannerIndex = index;
            bannerImage.Picture = bannerSprites[index];
            UpdateNavs(index);
        }
    }
}
