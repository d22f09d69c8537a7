using System.Text.RegularExpressions;

namespace Velundra.App;

/// <summary>
/// Does what a link says that opened the app: remembers who sent the invitation, and opens a scene. It lives as long as
/// the app and follows one link.
/// </summary>
public sealed partial class DeepLinkManager : Component
{
    /// <summary>Outsiders can open these and no others; the parents' side only through its gate.</summary>
    private static readonly string[] Openable = [.. ReturnProtocol.HubReturnScenes, "Map", "HomeLibrery 1", "cinama"];

    /// <summary>The parents' gate: asks for a grown-up, and goes on after the right answer. Set by the parents' area.</summary>
    public static Action<Action>? Gate { get; set; }

    public static DeepLinkManager? Instance { get; private set; }

    [NotInScene]
    public string deeplinkURL { get; private set; } = "";

    [NotInScene]
    public bool deeplinkHandled { get; private set; }

    public void HandleDeepLink(string url)
    {
        if (deeplinkHandled)
        {
            return;
        }
        deeplinkURL = url;
        if (Value(Referrer(), url) is { } referrer)
        {
            Store.Set("ReferrerID", referrer);
            Store.Set("HasReferrer", 1);
        }
        if (Value(SceneName(), url) is { Length: > 0 } scene)
        {
            Open(scene);
        }
        deeplinkURL = "";
        deeplinkHandled = true;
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
        OnFrame();
    }

    protected override void OnFrame()
    {
        while (AppLinks.Take() is { } link)
        {
            HandleDeepLink(link);
        }
    }

    private static void Open(string scene)
    {
        if (scene is InitialSceneManager.ParentsEntry or "new scene")
        {
            if (Gate is null)
            {
                Log.Warn("A link leads to the parents' side, which has no gate here");
            }
            Gate?.Invoke(OpenParentsEntry);
        }
        else if (Openable.Contains(scene) && Scenes.CanLoad(scene))
        {
            Scenes.Load(scene);
        }
        else
        {
            Log.Warn("A link leads to a scene that links can't open");
        }
    }

    /// <summary>With the keys that lead back from there.</summary>
    private static void OpenParentsEntry()
    {
        Store.Set("MainScene", "NewScene");
        Store.Set(ReturnProtocol.SavedScene, Scenes.Active.Name);
        Store.Set(InitialSceneManager.ComingFromScene, 1);
        Scenes.Load(InitialSceneManager.ParentsEntry);
    }

    private static string? Value(Regex name, string url) =>
        name.Match(url) is { Success: true } found ? Uri.UnescapeDataString(found.Groups[1].Value) : null;

    [GeneratedRegex("[?&/:]ref=([^&#]*)")]
    private static partial Regex Referrer();

    [GeneratedRegex("[?&/:]scene=([^&#]*)")]
    private static partial Regex SceneName();
}
