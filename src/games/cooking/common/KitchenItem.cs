namespace Velundra.Games.Cooking.Common;

/// <summary>
/// Whatever a cooking child takes into its hand: an ingredient, a dish, a lid. Each finger has its own thing. Each kind is a class and
/// says what picking up, dragging and dropping mean for it.
/// </summary>
public abstract partial class KitchenItem : Component
{
    protected const int InHand = 100;
    private const float ScaleTime = 0.15f;

    public string title = "";
    public Color titleTextColor = new(0.29f, 0.22f, 0.4f);
    public SoundClip? voice;
    public float dragScaleMultiplier = 1.2f;

    /// <summary>A finger that moved less has tapped.</summary>
    public float clickThreshold = 0.3f;

    /// <summary>How many ways home a second would hold.</summary>
    public float speed = 4;

    protected SpriteRenderer spriteRenderer = null!;
    protected Vector2 startPos;
    protected Vector2 initialScale;
    protected Vector2 dragScale;
    protected int initialLayerOrder;
    protected Vector2 dragOffset;
    protected bool placed;
    protected Tween? scaling;
    protected PizzaGame_UIManager? caption;
    protected StepScript script = null!;
    protected IngredientTray? tray;
    private long? myFingerId;
    private Vector2 mouseDownPos;

    /// <summary>Of the thing's own picture, among what lies on it.</summary>
    private int spriteOrder;
    private Tween? bouncing;

    protected static VoiceLineBank? Bank => VoiceLineBank.Instance;

    protected SmallHand SmallHand { get; } = new();

    protected abstract void HandlePickUp(Vector2 finger);

    /// <param name="place">Where the thing belongs under the finger.</param>
    protected abstract void HandleDrag(Vector2 place);

    protected abstract void HandleDrop(bool isTap);

    protected override void OnStart()
    {
        script = Find.First<StepScript>()!;
        tray = Find.First<IngredientTray>();
        caption = Find.First<PizzaGame_UIManager>();
        spriteRenderer = Need<SpriteRenderer>();
        initialLayerOrder = spriteOrder = spriteRenderer.Order;
        startPos = Position;
        initialScale = Object.LocalScale;
        dragScale = initialScale * dragScaleMultiplier;
    }

    protected override void OnPress(Touch touch)
    {
        if (myFingerId is not null || placed)
        {
            return;
        }
        if (!script.canDrag || tray is { IsThrowing: true })
        {
            Bounce();
            return;
        }
        myFingerId = touch.Id;
        mouseDownPos = touch.World;
        dragOffset = touch.World - Position;
        HandlePickUp(touch.World);
    }

    protected override void OnDrag(Touch touch)
    {
        if (touch.Id == myFingerId && !placed && script.canDrag)
        {
            HandleDrag(touch.World - dragOffset);
        }
    }

    /// <summary>Whatever happened meanwhile: nothing stays hanging in the air.</summary>
    protected override void OnRelease(Touch touch)
    {
        if (touch.Id != myFingerId)
        {
            return;
        }
        myFingerId = null;
        if (!placed)
        {
            HandleDrop(isTap: Vector2.Distance(touch.World, mouseDownPos) < clickThreshold);
        }
    }

    protected void ScaleTo(SceneObject thing, Vector2 scale, float duration = ScaleTime)
    {
        scaling?.Stop();
        scaling = thing.ScaleTo(scale, duration).Ease(Ease.OutCubic);
    }

    /// <summary>Answers a finger that gets nothing, or something else.</summary>
    protected void Bounce()
    {
        Bank?.PlaySFX("PickUp");
        bouncing?.Stop();
        bouncing = Object.ScaleTo(initialScale, 0.3f).From(initialScale * 1.12f).Ease(Ease.OutBack);
    }

    protected void SmoothScaleUp(float duration)
    {
        Object.LocalScale = Vector2.Zero;
        ScaleTo(Object, initialScale, duration);
    }

    /// <summary>The shadow at its foot, which stays behind when it is lifted.</summary>
    protected void ShowFoot(bool on) => Object.Child("Foot")?.ActiveSelf = on;

    protected void ReturnToStartPosition()
    {
        ScaleTo(Object, initialScale);
        Run(Return());
    }

    /// <summary>Grows as it falls and settles in its place, where it stays.</summary>
    protected IEnumerator<Wait> MoveToSlot(Vector2 target, float duration, bool moveTransition, Vector2 endScale)
    {
        var way = Object.MoveTo(target, moveTransition ? 0.3f : 0.15f).Ease(Ease.InOutSine);
        if (moveTransition)
        {
            yield return way;
        }
        yield return Object.ScaleTo(Object.LocalScale * 1.2f, duration / 2).Ease(Ease.InOutSine);
        yield return Object.ScaleTo(endScale, duration / 2).Ease(Ease.InOutSine);
        ShowFoot(true);
    }

    private IEnumerator<Wait> Return()
    {
        var (releasePos, returnProgress) = (Position, 0f);
        while (returnProgress < 1 && myFingerId is null)
        {
            returnProgress += Clock.Delta * speed;
            Position = Kit.Arc.Between(releasePos, startPos, returnProgress);
            yield return Wait.Frame;
        }
        // Whoever catches it on its way holds it.
        if (myFingerId is null)
        {
            spriteRenderer.Order = spriteOrder;
            Get<SortingGroup>()?.Order = initialLayerOrder;
            ShowFoot(true);
            script.coroutineIsRunning = false;
        }
    }
}
