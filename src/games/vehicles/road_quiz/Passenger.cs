namespace Velundra.Games.Vehicles.RoadQuiz;

/// <summary>
/// Somebody in the taxi who does it wrong. What he needs, a belt or a bin, is ready beside him: pulled, carried or only touched, it
/// gets to him. Who needs nothing is helped by a touch.
/// </summary>
public sealed class Passenger : Component
{
    private const string Own = "road_quiz/";

    public ImageView picture = null!;

    /// <summary>What he needs.</summary>
    public Element needs = null!;

    private readonly Grip grip = new();
    private Vector2 ready;

    /// <summary>His name, until he is helped.</summary>
    [NotInScene]
    public string? Waits { get; private set; }

    /// <summary>What the child takes.</summary>
    public SceneObject Help => needs.Object.ActiveSelf ? needs.Object : Object;

    public void GetIn(string who)
    {
        Waits = who;
        picture.Picture = Content.Picture(Own + who);
        needs.Object.ActiveSelf = Content.HasPicture($"{Own}{who}-needs");
        if (needs.Object.ActiveSelf)
        {
            needs.Need<ImageView>().Picture = Content.Picture($"{Own}{who}-needs");
            needs.AnchoredPosition = ready;
        }
        Object.ActiveSelf = true;
        Object.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    public IEnumerator<Wait> GetOut()
    {
        yield return Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        Object.ActiveSelf = false;
    }

    protected override void OnCreate()
    {
        ready = needs.AnchoredPosition;
        Object.ActiveSelf = false;
    }

    protected override void OnPress(Touch touch)
    {
        if (Waits is null)
        {
            Object.Hop();
        }
        else
        {
            grip.Take(touch);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Holds(touch))
        {
            needs.AnchoredPosition += touch.Delta;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out _) && Waits is not null)
        {
            Run(BeHelped(Waits));
        }
    }

    private IEnumerator<Wait> BeHelped(string who)
    {
        Waits = null;
        if (needs.Object.ActiveSelf)
        {
            yield return needs.MoveTo(Vector2.Zero, 0.25f).Ease(Ease.InOutSine);
            needs.Object.ActiveSelf = false;
        }
        picture.Picture = Content.Picture($"{Own}{who}-done");
        Sounds.PlayAt(Content.Sound("effects/tick"));
        Object.Hop();
    }
}
