using System.Text.RegularExpressions;
using Velundra.Ui;

namespace Velundra.App;

/// <summary>
/// Does what a link says that opened the app: remembers who sent the invitation, and opens a scene. It lives as long as
/// the app and follows one link.
/// </summary>
public sealed partial class DeepLinkManager : Component
{
    /// <summary>Whoever invites has an id; nothing longer is kept.</summary>
    private const int LongestId = 64;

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
        if (Value(Referrer(), url) is { Length: <= LongestId } referrer && referrer.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_'))
        {
            Store.Set(WayMarks.Referrer, referrer);
            Store.Set(WayMarks.HasReferrer, 1);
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
            if (DeepLink_Manager.Payload(link) is not { } payload)
            {
                HandleDeepLink(link);
            }
            else if (DeepLink_Manager.Open(payload) is { } scene)
            {
                Open(scene);
            }
        }
    }

    private static void Open(string scene)
    {
        if (scene is ParentsSide.FirstVisit or "new scene")
        {
            ParentGateController.Ask(null);
        }
        else if (OpenScenes.IsPlace(scene))
        {
            if (Catalogue.Has(Catalogue.ResolveSceneName(Scenes.Active.Name)))
            {
                // Nobody takes a child out of its game without a grown-up's yes.
                ParentGateController.Ask(() =>
                {
                    // Else the town would call the child back that it has sent there.
                    SceneFlowManager.Instance?.NotifyMiniGameExit();
                    Scenes.Load(scene);
                });
            }
            else if (PlayTime.MayBegin())
            {
                Scenes.Load(scene);
            }
        }
        else
        {
            Log.Warn("A link leads to a scene that links can't open");
        }
    }

    private static string? Value(Regex name, string url) =>
        name.Match(url) is { Success: true } found ? Uri.UnescapeDataString(found.Groups[1].Value) : null;

    [GeneratedRegex("[?&/:]ref=([^&#]*)")]
    private static partial Regex Referrer();

    [GeneratedRegex("[?&/:]scene=([^&#]*)")]
    private static partial Regex SceneName();
}
