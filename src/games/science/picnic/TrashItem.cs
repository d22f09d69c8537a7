namespace Velundra.Games.Science.Picnic;

/// <summary>A piece of litter. Each finger may carry one; let go anywhere, it jumps into its own bin by itself.</summary>
public sealed class TrashItem : Component
{
    public SpriteRenderer spriteRenderer = null!;

    private readonly Grip grip = new();
    private int initialSortingOrder;
    private TrashBinPicnic? hoveredBin;

    [NotInScene]
    public Litter Litter { get; private set; } = null!;

    /// <summary>It is in a bin, or falls into one.</summary>
    [NotInScene]
    public bool IsCollected { get; set; }

    [NotInScene]
    public Vector2 InitialPosition { get; private set; }

    private static Step4RecycleManager Recycling => Find.First<Step4RecycleManager>()!;

    public void Lie(Litter litter, Vector2 place)
    {
        (Litter, InitialPosition, Position) = (litter, place, place);
        Object.Name = litter.Name;
        spriteRenderer.Picture = Content.Picture($"picnic/{litter.Name}");
        Need<Called>().voice = Content.Sound($"picnic/{litter.Name}");
        initialSortingOrder = spriteRenderer.Order;
    }

    /// <summary>A bin has sneezed it out.</summary>
    public void FlyBack()
    {
        IsCollected = false;
        Object.ActiveSelf = true;
        Object.StopTweens();
        Object.ScaleTo(1, 0.5f);
        Object.JumpTo(InitialPosition, 1.6f, 0.7f).Then(() => spriteRenderer.Order = initialSortingOrder);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsCollected)
        {
            Object.Hop();
        }
        else if (grip.Take(touch, Position))
        {
            CancelCalls();
            Object.StopTweens();
            spriteRenderer.Order = 100;
            Object.ScaleTo(1.15f, 0.2f).Ease(Ease.OutQuad);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            Position = place;
            Hover(Recycling.GetBinUnderPoint(touch.World));
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out _))
        {
            var bin = Recycling.GetBinUnderPoint(touch.World);
            Hover(null);
            Recycling.EndDrag(this, bin);
        }
    }

    protected override void OnDisable() => grip.LetGo();

    private void Hover(TrashBinPicnic? bin)
    {
        if (bin != hoveredBin)
        {
            hoveredBin?.SetHover(false);
            bin?.SetHover(true);
            hoveredBin = bin;
        }
    }
}
