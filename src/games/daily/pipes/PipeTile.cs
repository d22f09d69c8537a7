namespace Velundra.Games.Daily.Pipes;

/// <summary>A jetty on its leaf: a touch turns it a quarter to the right. Where the way is open from Zumi's feet, it shines.</summary>
public sealed class PipeTile : Component
{
    private const float Swelling = 1.3f;

    public PipeShape shape;

    /// <summary>Laid over the deck when one can walk there.</summary>
    public SpriteRenderer? shine;

    public SoundClip? creak;

    private Tween? shining;
    private Tween? bobbing;

    [NotInScene]
    public Cell gridPosition { get; set; }

    [NotInScene]
    public bool startsVisible { get; set; } = true;

    [NotInScene]
    public Direction initialDirection { get; set; }

    /// <summary>In which its turn ends.</summary>
    [NotInScene]
    public Direction eventTargetDirection { get; set; }

    public Direction CurrentDirection { get; private set; }

    public bool IsVisible { get; private set; }

    public Vector2 OriginalScale { get; private set; } = Vector2.One;

    /// <summary>The way is open as far as here.</summary>
    public bool IsReached { get; private set; }

    /// <summary>Somebody has put it right, and holds it.</summary>
    [NotInScene]
    public bool IsHeld { get; set; }

    public void InitializeTile(bool visibleAtStart)
    {
        OriginalScale = Object.LocalScale;
        CurrentDirection = eventTargetDirection = initialDirection;
        shine?.Alpha = 0;
        ApplyRotation();
        Object.LocalScale = visibleAtStart ? OriginalScale : Vector2.Zero;
        SetVisible(visibleAtStart);
    }

    /// <summary>Seen and felt, or neither.</summary>
    public void SetVisible(bool visible) => Object.ActiveSelf = IsVisible = visible;

    public void ApplyRotation() => Object.Angle = -90 * (int)CurrentDirection + shape switch
    {
        PipeShape.Straight => 90,
        PipeShape.TJunction => 180,
        _ => 0,
    };

    /// <summary>Whether one can step off it there.</summary>
    public bool HasConnection(Direction direction) => shape.IsOpen(CurrentDirection, direction);

    public IEnumerator<Wait> RotateClockwise(float duration)
    {
        eventTargetDirection = CurrentDirection.Turned(1);
        return RotateToEventTarget(SpinDirection.Clockwise, duration);
    }

    public IEnumerator<Wait> RotateToEventTarget(SpinDirection spinDirection, float duration)
    {
        var right = ((int)eventTargetDirection - (int)CurrentDirection) & 3;
        var quarters = spinDirection == SpinDirection.Clockwise ? right : -(4 - right & 3);
        var start = Object.Angle;
        duration = Math.Max(0.01f, duration);
        Sounds.PlayAt(creak, Position);
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed += Clock.Delta;
            var part = Ease.Smooth.At(elapsed / duration);
            Object.Angle = start - 90 * quarters * part;
            Object.LocalScale = Vector2.Lerp(OriginalScale * Swelling, OriginalScale, part);
            yield return Wait.Frame;
        }
        CurrentDirection = eventTargetDirection;
        ApplyRotation();
        Object.LocalScale = OriginalScale;
    }

    /// <param name="isReached">Whether one can walk here from where Zumi stands.</param>
    /// <param name="delay">The light runs along the way.</param>
    public void Shine(bool isReached, float delay = 0)
    {
        if (isReached == IsReached)
        {
            return;
        }
        IsReached = isReached;
        shining?.Stop();
        shining = shine?.FadeTo(isReached ? 1 : 0, isReached ? 0.25f : 0.12f).After(delay);
    }

    /// <summary>Not its turn now: it only bobs.</summary>
    public void Bob()
    {
        if (bobbing is null or { IsDone: true })
        {
            bobbing = Object.PunchPlace(new Vector2(0, -0.07f), 0.5f, 3);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (IsVisible)
        {
            Find.First<GameManagerIknowT>()!.RotateTile(this);
        }
    }
}
