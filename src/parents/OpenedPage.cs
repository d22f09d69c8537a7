namespace Velundra.Parents;

/// <summary>A page over the area: it comes from the left and goes back to the right. Escape closes the one on top.</summary>
public sealed class OpenedPage : Component
{
    private const float Time = 0.24f, Way = 140;

    private static readonly List<OpenedPage> Open = [];

    /// <summary>It stands in the scene and is shown again; else it is thrown away.</summary>
    public bool stays;

    private Vector2[] places = [];

    /// <summary>Somebody has closed it; else its scene goes away.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>The one that is read now, if any.</summary>
    internal static SceneObject? Front => Open.LastOrDefault()?.Object;

    private IEnumerable<Element> Parts => Object.Children.Select(child => child.Get<Element>()).OfType<Element>();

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
        if (IsLeaving)
        {
            return;
        }
        IsLeaving = true;
        Slide(0, Way, Ease.InQuad);
        Need<Group>().FadeTo(0, Time);
        CallLater(End, Time);
    }

    protected override void OnCreate() => places = [.. Parts.Select(part => part.AnchoredPosition)];

    protected override void OnEnable()
    {
        IsLeaving = false;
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
