using System.Text.Json;

namespace Velundra.Ui;

/// <summary>
/// Asks the makers, whenever a scene opens, whether this version is outdated, and says so to grown-ups: never in the middle
/// of a game, and an update that is not forced only until somebody has closed its sheet. It lives as long as the app.
/// </summary>
public sealed class VersionChecker : Component
{
    private const int TimeoutSec = 6;

    /// <summary>Behind the address of the makers' server.</summary>
    public string versionUrl = "/game_versions/api.php";

    /// <summary>The sheets that say so.</summary>
    public string forcedUpdatePanel = "ForcedUpdate";
    public string optionalUpdatePanel = "OptionalUpdate";

    /// <summary>They go on by themselves: nobody could read it there.</summary>
    public List<string> passingScenes = ["Start", "Loading", "Loader 1", "LoadinCutScene"];

    private SceneObject? shown;
    private Scene? offeredIn;
    private bool wasOffered;

    [NotInScene]
    public static VersionChecker? Instance { get; private set; }

    [NotInScene]
    public string updateUrl { get; private set; } = "";

    /// <summary>In the family's browser, behind the grown-ups' gate.</summary>
    public void OpenUpdateLink()
    {
        if (updateUrl == "")
        {
            Log.Warn("Nobody has said yet where the new version is");
            return;
        }
        ParentGateController.Ask(() => Desktop.OpenLink(updateUrl));
    }

    protected override void OnCreate()
    {
        if (Instance.Exists())
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
        Scenes.Loaded += Check;
    }

    protected override void OnDestroy() => Scenes.Loaded -= Check;

    protected override void OnFrame()
    {
        if (offeredIn is not null && !shown.Exists())
        {
            // Gone with its scene, it was perhaps not even seen.
            wasOffered |= offeredIn == Scenes.Active;
            offeredIn = null;
        }
    }

    private void Check(Scene scene)
    {
        if (DataServer.Address != "")
        {
            Run(Ask(scene));
        }
    }

    private IEnumerator<Wait> Ask(Scene scene)
    {
        var call = Web.Get(DataServer.Address + versionUrl, TimeoutSec, owner: this);
        yield return Wait.On(call);
        if (call.Read(Read) is not { } data)
        {
            yield break;
        }
        updateUrl = data.updateUrl;
        var outdated = Array.Find(data.versions, one => one.version == Edition.Version);
        Store.Set(WayMarks.UpdateAvailable, outdated is null ? 0 : 1);
        if (scene != Scenes.Active || passingScenes.Contains(scene.Name))
        {
            yield break;
        }
        if (shown.Exists())
        {
            shown!.Destroy();
        }
        // Where the new version can't be had, as in a telephone's store, nobody is kept from the one that is here.
        if (outdated is { isForced: var must } && Desktop.CanOpenLink(updateUrl) && (must || !wasOffered) && !Catalogue.Has(Catalogue.ResolveSceneName(scene.Name)))
        {
            shown = Scenes.Put(must ? forcedUpdatePanel : optionalUpdatePanel);
            offeredIn = scene;
        }
    }

    private static VersionData Read(JsonElement json) => new(
        [.. json.GetProperty("versions").EnumerateArray().Select(one => new VersionItemData(
            one.Word("version").Trim(), one.TryGetProperty("isForced", out var must) && must.GetBoolean()))],
        json.Word("updateUrl"));

    /// <param name="versions">Those that are outdated.</param>
    /// <param name="updateUrl">Where the new one is.</param>
    private sealed record VersionData(VersionItemData[] versions, string updateUrl);

    private sealed record VersionItemData(string version, bool isForced);
}

/// <summary>The button of a sheet that says there is a newer version.</summary>
public sealed class UpdateButton : Component
{
    public void OpenUpdateLink() => VersionChecker.Instance?.OpenUpdateLink();
}
