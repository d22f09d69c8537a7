using Velundra.Ui;

namespace Velundra.Parents;

/// <summary>On an <see cref="OpenedPage"/> that is a part of its own: it is open again after the window was turned.</summary>
public sealed class OpenWhenTurned : Component
{
    private static readonly List<string> Open = [];

    /// <summary>The part.</summary>
    public string page = "";

    /// <summary>Called by the area once it stands.</summary>
    internal static void Reopen()
    {
        var pages = TurnsWithWindow.HasTurned ? Open.ToArray() : [];
        Open.Clear();
        foreach (var page in pages)
        {
            Scenes.Put(page);
        }
    }

    protected override void OnEnable() => Open.Add(page);

    protected override void OnDisable()
    {
        if (Need<OpenedPage>().IsLeaving)
        {
            Open.Remove(page);
        }
    }
}
