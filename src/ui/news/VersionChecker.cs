using System.Text.Json;

namespace Velundra.Ui;

/// <summary>
/// Asks the makers, whenever a scene opens, whether this version is outdated, and says so to grown-ups: never in the middle
/// of a game, and an update that is not forced only once. It lives as long as the app.
/// </summary>
public sealed class VersionChecker : Component
{
    private const int TimeoutSec = 6;

    /// <summary>The sheets that say so.</summary>
    public string forcedUpdatePanel = "ForcedUpdate";
    public string optionalUpdatePanel = "OptionalUpdate";

    private SceneObject? shown;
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
        Check(Scenes.Active);
    }

    protected override void OnDestroy() => Scenes.Loaded -= Check;

    private void Check(Scene scene)
    {
        if (DataServer.Address != "")
        {
            Run(Ask(scene));
        }
    }

    private IEnumerator<Wait> Ask(Scene scene)
    {
        var call = Web.Get(DataServer.Address + "/game_versions/api.php", TimeoutSec, owner: this);
        yield return Wait.On(call);
        if (!call.Ok || Read(call.Text) is not var (address, isForced))
        {
            yield break;
        }
        updateUrl = address;
        Store.Set("update_available", isForced is null ? 0 : 1);
        if (scene != Scenes.Active)
        {
            yield break;
        }
        if (shown.Exists())
        {
            shown!.Destroy();
        }
        if (isForced is { } must && (must || !wasOffered) && !Catalogue.Has(Catalogue.ResolveSceneName(scene.Name)))
        {
            wasOffered = true;
            shown = Scenes.Put(must ? forcedUpdatePanel : optionalUpdatePanel);
        }
    }

    /// <summary>Where the new version is, and whether this one has to go; nothing where it is a good one.</summary>
    private static (string Address, bool? IsForced)? Read(string answer)
    {
        try
        {
            using var json = JsonDocument.Parse(answer);
            bool? isForced = null;
            foreach (var listed in json.RootElement.GetProperty("versions").EnumerateArray())
            {
                if (isForced is null && (listed.GetProperty("version").GetString() ?? "").Trim() == Edition.Version)
                {
                    isForced = listed.TryGetProperty("isForced", out var must) && must.GetBoolean();
                }
            }
            return (json.RootElement.TryGetProperty("updateUrl", out var address) ? address.GetString() ?? "" : "", isForced);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Warn($"The makers' list of versions can't be read: {fault.Message}");
            return null;
        }
    }
}

/// <summary>The button of a sheet that says there is a newer version.</summary>
public sealed class UpdateButton : Component
{
    public void OpenUpdateLink() => VersionChecker.Instance?.OpenUpdateLink();
}
