using Velundra.Ui;

namespace Velundra.Parents;

/// <summary>
/// A page over the area: it comes from the left and goes back to the right. Escape closes the one on top. Its object has the
/// name of its part.
/// </summary>
public sealed class OpenedPage : Component, IOutlastsTurn
{
    private const float Time = 0.24f, Way = 140;

    private static readonly List<OpenedPage> Open = [];

    /// <summary>It stands in the scene and is shown again; else it is thrown away.</summary>
    public bool stays;

    private Vector2[] places = [];

    private ScrollView? scroll;
    private bool isLeaving;

    /// <summary>How far it is read, from 1 at its top to 0. In a window that was just turned another part is in sight.</summary>
    private float read = 1;

    /// <summary>The one that is read now, if any.</summary>
    internal static SceneObject? Front => Open.LastOrDefault()?.Object;

    private IEnumerable<Element> Parts => Object.Children.Select(child => child.Get<Element>()).OfType<Element>();

    /// <summary>The page of this name: the one that stands in the scene, else a new one.</summary>
    public static SceneObject Show(string page)
    {
        var thing = Find.All<OpenedPage>(inactive: true).FirstOrDefault(one => one.Object.Name == page && (one.stays || !one.isLeaving))?.Object ?? Scenes.Put(page)!;
        // One that is just going comes back.
        thing.ActiveSelf &= !thing.Need<OpenedPage>().isLeaving;
        thing.ActiveSelf = true;
        return thing;
    }

    /// <summary>Whoever goes to another place of the area leaves what lies open over this one.</summary>
    public static void CloseAll()
    {
        foreach (var page in Open.ToArray())
        {
            page.Close();
        }
    }

    public void Close()
    {
        if (isLeaving)
        {
            return;
        }
        isLeaving = true;
        Slide(0, Way, Ease.InQuad);
        Need<Group>().FadeTo(0, Time);
        CallLater(End, Time);
    }

    /// <summary>It is read on where it was.</summary>
    public Action? ComeBack()
    {
        if (!Open.Contains(this) || isLeaving)
        {
            return null;
        }
        var (page, place) = (Object.Name, read);
        return () =>
        {
            var opened = Show(page).Need<OpenedPage>();
            // It has to be laid out first.
            opened.CallLater(() => opened.scroll?.VerticalPosition = place, 0.1f);
        };
    }

    protected override void OnCreate() => places = [.. Parts.Select(part => part.AnchoredPosition)];

    protected override void OnFrame() => read = Screen.FitsWindow && scroll is not null ? scroll.VerticalPosition : read;

    protected override void OnEnable()
    {
        scroll = Object.GetBelow<ScrollView>().FirstOrDefault();
        isLeaving = false;
        CancelCalls(End);
        Open.Add(this);
        Slide(-Way, 0, Ease.OutQuad);
        Need<Group>().Alpha = 0;
        Need<Group>().FadeTo(1, Time);
    }

    protected override void OnDisable() => Open.Remove(this);

    private void End()
    {
        if (stays)
        {
            Object.ActiveSelf = false;
        }
        else
        {
            Object.Destroy();
        }
    }

    private void Slide(float from, float to, Ease ease)
    {
        foreach (var (part, place) in Parts.Zip(places))
        {
            part.AnchoredPosition = place + new Vector2(from, 0);
            part.MoveTo(place + new Vector2(to, 0), Time).Ease(ease);
        }
    }
}
