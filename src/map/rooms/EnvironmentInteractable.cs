namespace Velundra.Map;

/// <summary>
/// A piece of a room's furniture. A finger takes it along; let go, it returns to its place in its lane, or changes places
/// with a piece that it was put upon. What the child has not won yet is there as a shade.
/// </summary>
public sealed class EnvironmentInteractable : Component, IFurnishing
{
    private const float ScaleTime = 0.12f;

    /// <summary>A finger that goes no farther has only touched it.</summary>
    private const float Tap = 0.2f;

    public int rewardId;
    public EnvironmentCategory category;
    public Animator? animator;
    public Collider? hitbox;
    public string tapUnlockedState = "Tap";
    public string tapLockedState = "TapLocked";
    public float snapDuration = 0.2f;
    public Ease snapEase = Ease.OutBack;
    public float selectedScaleMultiplier = 1.05f;

    /// <summary>Where another piece has to be dropped to change places with this one; as wide as its room in the lane.</summary>
    public Vector2 swapBoxSize = new(0.6f);
    public Vector2 swapBoxOffset;

    /// <summary>How far the child may move it from its place in the lane.</summary>
    public bool allowMicroAdjust;
    public Vector2 microAdjustMin = new(-0.2f);
    public Vector2 microAdjustMax = new(0.2f);

    public SoundClip? Move;
    public float M_Volume = 1;
    public SoundClip? Place;
    public float P_Volume = 1;

    private long? activePointerId;
    private Vector2 pickedUpAt;
    private Vector2 dragOffset;
    private Vector2 initialScale;

    public int RewardId => rewardId;

    public EnvironmentCategory Category => category;

    public bool AllowMicroAdjust => allowMicroAdjust;

    public Vector2 SwapBoxSize => swapBoxSize;

    public Vector2 MicroOffset => CurrentMicroOffset;

    [NotInScene]
    public Vector2 CurrentMicroOffset { get; private set; }

    /// <summary>Its place in the lane.</summary>
    [NotInScene]
    public Vector2 CurrentAnchorPosition { get; set; }

    [NotInScene]
    public bool IsInteractable { get; private set; } = true;

    public bool IsDragging => activePointerId is not null;

    [NotInScene]
    public Renderer? CachedRenderer { get; private set; }

    public Vector2 SwapBoxWorldCenter => Position + swapBoxOffset;

    public bool IsUnlocked => PlayerDataManager.Instance?.IsRewardUnlocked(rewardId) == true;

    /// <summary>Where it stands when nobody holds it.</summary>
    public Vector2 Rest => CurrentAnchorPosition + (allowMicroAdjust ? CurrentMicroOffset : Vector2.Zero);

    public void BeginDrag(long finger, Vector2 point)
    {
        if (!IsInteractable)
        {
            return;
        }
        (activePointerId, pickedUpAt, dragOffset) = (finger, point, Position - point);
        Object.StopTweens();
        Object.ScaleTo(initialScale * selectedScaleMultiplier, ScaleTime);
        AudioManager_Map.Instance?.PlayOneShot(Move, M_Volume, 0.95f, 1.05f);
        var state = IsUnlocked ? tapUnlockedState : tapLockedState;
        if (state.Length > 0)
        {
            animator?.Play(state, 0);
        }
    }

    public void ContinueDrag(Vector2 point)
    {
        if (IsDragging)
        {
            Position = point + dragOffset;
        }
    }

    public void EndDrag(Vector2 point)
    {
        if (!IsDragging)
        {
            return;
        }
        activePointerId = null;
        AudioManager_Map.Instance?.PlayOneShot(Place, P_Volume, 0.95f, 1.05f);
        var isTap = Vector2.Distance(point, pickedUpAt) < Tap;
        if (!isTap && EnvironmentSwapManager.Instance is { } manager)
        {
            manager.ResolveDrop(this, point);
        }
        else
        {
            SnapToAnchor(true);
        }
        Answer(isTap);
    }

    public void SnapToAnchor(bool animated)
    {
        Object.StopTweens();
        if (animated)
        {
            Object.MoveTo(Rest, snapDuration).Ease(snapEase);
            Object.ScaleTo(initialScale, ScaleTime);
        }
        else
        {
            (Position, Object.LocalScale) = (Rest, initialScale);
        }
    }

    public void SetInteractable(bool interactable)
    {
        IsInteractable = interactable;
        hitbox?.Enabled = interactable;
    }

    public void SetCompletedState(string state)
    {
        if (state.Length > 0)
        {
            animator?.Play(state);
        }
    }

    public bool IsPointInsideSwapBox(Vector2 point)
    {
        var away = Vector2.Abs(point - SwapBoxWorldCenter);
        return away.X <= swapBoxSize.X / 2 && away.Y <= swapBoxSize.Y / 2;
    }

    public void SetMicroOffset(Vector2 offset) => CurrentMicroOffset = ClampMicroOffset(offset);

    public Vector2 ClampMicroOffset(Vector2 offset) => Vector2.Min(Vector2.Max(offset, microAdjustMin), microAdjustMax);

    public void ResetMicroOffset() => CurrentMicroOffset = Vector2.Zero;

    protected override void OnCreate()
    {
        animator ??= Get<Animator>();
        hitbox ??= Get<Collider>();
        CurrentAnchorPosition = Position;
        initialScale = Object.LocalScale;
        CachedRenderer = Object.GetBelow<Renderer>(inactive: true).FirstOrDefault();
    }

    private void Answer(bool isTap)
    {
        if (!IsUnlocked)
        {
            Find.First<RoomHost>()?.Explain();
        }
        else if (isTap)
        {
            Get<FurnitureLooks>()?.Next();
        }
        else if (Sounds.Said is null)
        {
            // Else it has found a new place, and is praised.
            Get<FurnitureLooks>()?.SayName();
        }
    }

    protected override void OnDisable()
    {
        activePointerId = null;
        Object.StopTweens();
    }
}
