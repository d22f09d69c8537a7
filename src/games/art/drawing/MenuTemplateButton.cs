namespace Velundra.Games.Art.Drawing;

/// <summary>
/// A sheet on the string. A tap lets it grow into the bamboo frame, where its board opens; afterwards it hangs here again, as
/// it was painted.
/// </summary>
public sealed class MenuTemplateButton : Component
{
    private const float Shake = 0.35f;
    private const int InFront = 40;

    /// <summary>Its board.</summary>
    public SceneObject templatePrefab = null!;

    /// <summary>What it is called.</summary>
    public SoundClip? voice;

    /// <summary>Shows what was painted.</summary>
    public SmallPainting image = null!;

    /// <summary>Holds it on the string.</summary>
    public SceneObject? peg;

    public float expandDuration = 0.35f;

    private Vector2 originalPos;
    private SortingGroup group = null!;
    private int order;

    [NotInScene]
    public bool isAnimating { get; private set; }

    /// <summary>The child has been at it in this visit.</summary>
    [NotInScene]
    public bool WasOpened { get; private set; }

    public void SetPreview(Picture picture) => image.Show(picture);

    /// <param name="into">The sheet's place in the frame.</param>
    /// <param name="size">How much larger it is there.</param>
    /// <param name="open">Comes when it fills the frame.</param>
    public IEnumerator<Wait> ExpandAndStartGame(SceneObject into, float size, Action open)
    {
        (isAnimating, WasOpened) = (true, true);
        Object.PunchTurn(7, Shake, 5);
        yield return Wait.Seconds(Shake);
        group.Order = InFront;
        peg.Switch(false);
        Object.TurnTo(0, expandDuration);
        Object.ScaleTo(size, expandDuration).Ease(Ease.InOutSine);
        yield return Object.MoveTo(into.Position, expandDuration).Ease(Ease.InOutSine);
        open();
    }

    public IEnumerator<Wait> ContractAndReturn()
    {
        Object.ScaleTo(1, expandDuration).Ease(Ease.InOutSine);
        yield return Object.MoveTo(originalPos, expandDuration).Ease(Ease.InOutSine);
        peg.Switch(true);
        group.Order = order;
        isAnimating = false;
    }

    /// <summary>Out of the way of those that fly.</summary>
    public void RollUp()
    {
        isAnimating = true;
        Object.MoveBy(new Vector2(0, 1.2f), 0.7f).Ease(Ease.InOutSine);
        Object.ScaleTo(new Vector2(1, 0.04f), 0.7f).Ease(Ease.InOutSine).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnCreate() => image.Printing += PlacedLabelManager.Print;

    protected override void OnStart()
    {
        originalPos = Position;
        group = Need<SortingGroup>();
        order = group.Order;
    }

    /// <summary>The paper wants to go.</summary>
    protected override void OnFrame()
    {
        if (!isAnimating)
        {
            Object.LocalAngle = Wind.GustAt(Position.X) * (3.5f * Wind.At(Position.X) + 0.8f * (float)Math.Sin(Clock.Now * 9 + Position.X));
        }
    }

    protected override void OnClick(Touch touch)
    {
        if (!isAnimating)
        {
            Find.First<GameStateManager>()?.Open(this);
        }
    }
}
