using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

public enum itemType
{
    pickUp,
    design,
    jelly,
    lid,
}

/// <summary>
/// Whatever the child takes into its hand: an ingredient on a shelf, one on the chopping board that gives pieces, the
/// dish, the lid. Each finger has its own thing.
/// </summary>
public sealed partial class JellyGame_IngredientDrag : Component
{
    private const int InHand = 100;
    private const float ScaleTime = 0.15f;

    public itemType type;

    /// <summary>Which ingredient it is.</summary>
    public int index;

    public string title = "";
    public Color titleTextColor = new(0.29f, 0.22f, 0.4f);
    public SoundClip? voice;
    public float dragScaleMultiplier = 1.2f;

    /// <summary>A finger that moved less has tapped.</summary>
    public float clickThreshold = 0.3f;

    /// <summary>How many ways home a second would hold.</summary>
    public float speed = 4;

    private JellyGame_TaskManager taskManager = null!;
    private JellyGame_Tray? tray;
    private PizzaGame_UIManager? caption;
    private Animator? zumi;
    private SpriteRenderer spriteRenderer = null!;
    private Vector2 startPos;
    private Vector2 initialScale;
    private Vector2 dragScale;
    private int initialLayerOrder;
    private long? myFingerId;
    private Vector2 mouseDownPos;
    private Vector2 dragOffset;
    private bool placed;
    private Tween? scaling;
    private Tween? bouncing;

    private static JellyGame_AudioManager? Sounds => VoiceLineBank.Instance as JellyGame_AudioManager;

    protected override void OnStart()
    {
        taskManager = Find.First<JellyGame_TaskManager>()!;
        tray = Find.First<JellyGame_Tray>();
        caption = Find.First<PizzaGame_UIManager>();
        zumi = Find.Tagged("Zumi")?.Get<Animator>();
        spriteRenderer = Need<SpriteRenderer>();
        initialLayerOrder = spriteRenderer.Order;
        startPos = Position;
        initialScale = Object.LocalScale;
        dragScale = initialScale * dragScaleMultiplier;
        initialJellyDishSp = spriteRenderer.Picture;
        if (type != itemType.lid)
        {
            SmoothScaleUp(0.6f);
        }
        if (type is itemType.pickUp or itemType.design)
        {
            Need<CircleCollider>().Enabled = true;
        }
    }

    protected override void OnFrame()
    {
        if (type == itemType.pickUp)
        {
            HandleZumiVoice();
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (myFingerId is not null || placed)
        {
            return;
        }
        if (!taskManager.canDrag)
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
        if (touch.Id == myFingerId && !placed && taskManager.canDrag)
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

    private void HandlePickUp(Vector2 finger)
    {
        switch (type)
        {
            case itemType.pickUp:
                PickUp();
                break;
            case itemType.design:
                TakePiece(finger);
                break;
            case itemType.jelly:
                TakeDish();
                break;
            default:
                TakeLid();
                break;
        }
    }

    private void HandleDrag(Vector2 place)
    {
        switch (type)
        {
            case itemType.pickUp:
                Carry(place);
                break;
            case itemType.design:
                CarryPiece(place);
                break;
            case itemType.jelly:
                Position = place;
                break;
            default:
                PullLid(place);
                break;
        }
    }

    private void HandleDrop(bool isTap)
    {
        switch (type)
        {
            case itemType.pickUp:
                Drop(isTap);
                break;
            case itemType.design:
                DropPiece(isTap);
                break;
            case itemType.jelly:
                DropDish(isTap);
                break;
            default:
                DropLid(isTap);
                break;
        }
    }

    private void ScaleTo(SceneObject thing, Vector2 scale, float duration = ScaleTime)
    {
        scaling?.Stop();
        scaling = thing.ScaleTo(scale, duration).Ease(Ease.OutCubic);
    }

    /// <summary>Answers a finger that gets nothing, or something else.</summary>
    private void Bounce()
    {
        Sounds?.PlaySFX("PickUp");
        bouncing?.Stop();
        bouncing = Object.ScaleTo(initialScale, 0.3f).From(initialScale * 1.12f).Ease(Ease.OutBack);
    }

    private void SmoothScaleUp(float duration)
    {
        Object.LocalScale = Vector2.Zero;
        ScaleTo(Object, initialScale, duration);
    }

    /// <summary>The shadow at its foot, which stays behind when it is lifted.</summary>
    private void ShowFoot(bool on)
    {
        if (Object.Children.Count > 0)
        {
            Object.Children[0].ActiveSelf = on;
        }
    }

    private void ReturnToStartPosition()
    {
        ScaleTo(Object, initialScale);
        Run(Return());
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
            spriteRenderer.Order = initialLayerOrder;
            Get<SortingGroup>()?.Order = initialLayerOrder;
            ShowFoot(true);
            taskManager.coroutineIsRunning = false;
        }
    }

    /// <summary>Grows as it falls and settles in its place, where it stays.</summary>
    private IEnumerator<Wait> MoveToSlot(Vector2 target, float duration, bool moveTransition, Vector2 endScale)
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
}
