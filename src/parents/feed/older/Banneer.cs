namespace Velundra.Parents.Feed.Older;

/// <summary>A single banner: the last one of its list. A tap opens its scene.</summary>
public sealed class Banneer : Component
{
    /// <summary>Without it the app's own banner shows.</summary>
    public string URL = Settings.Text("parents.banner");
    public ImageView bannerImage = null!;

    /// <summary>Shown when the net goes while it loads.</summary>
    public Picture? offlineSprite;
    public SceneObject? loadingIndicator;

    private string sceneNameLoad = "";
    private bool isLoaded;

    public void LoadScene() => Run(WaitAndExecute(BannerText.SceneFor(sceneNameLoad)));

    public IEnumerator<Wait> WaitAndExecute(string sceneName) => BannerText.Lead(sceneName);

    public IEnumerator<Wait> GetBanner()
    {
        loadingIndicator.Switch(true);
        var text = BannerText.Own;
        if (URL.Length > 0)
        {
            var call = Web.Get(URL, owner: this);
            yield return Wait.On(call);
            text = call.Ok ? call.Text : "";
            if (!call.Ok)
            {
                Log.Warn($"The banner did not come: {call.Error}");
                bannerImage.Picture = Web.IsConnected ? bannerImage.Picture : offlineSprite;
            }
        }
        if (BannerText.Read(text) is [.., var (picture, scene)])
        {
            (bannerImage.Picture, sceneNameLoad) = (picture, scene);
            isLoaded = true;
        }
        loadingIndicator.Switch(false);
    }

    protected override void OnEnable()
    {
        if (!isLoaded && (URL.Length == 0 || Web.IsConnected))
        {
            Run(GetBanner());
        }
    }
}
