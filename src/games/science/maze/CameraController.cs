namespace Velundra.Games.Science.Maze;

/// <summary>Keeps the view on Zumi, softly, and on the maze.</summary>
public sealed class CameraController : Component
{
    public Camera? mainCamera;

    /// <summary>So much lower than in the middle a maze stands: in the corner above it lies the way out, and mustn't hide who starts there.</summary>
    public const float Headroom = 0.45f;

    /// <summary>The share of the way that it makes good in a second, as long as it is small.</summary>
    public float smoothSpeed = 0.125f;

    private SceneObject? hand;

    /// <summary>Half of the ground that may be seen, and half of the height that the view shows of it.</summary>
    private Vector2 ground;
    private float near;

    [NotInScene]
    public static CameraController? Instance => Find.First<CameraController>();

    [NotInScene]
    public Vector2 targetPosition;

    [NotInScene]
    public SceneObject? followTarget;

    public void Follow(SceneObject? target)
    {
        followTarget = target;
        targetPosition = target?.Position ?? targetPosition;
    }

    public void StopFollow() => followTarget = null;

    public void FocusOn(SceneObject target) => targetPosition = target.Position;

    /// <summary>Asked anew each time: the window may have another shape by now.</summary>
    public Vector2 GetClampedPosition(Vector2 position)
    {
        var reach = mainCamera is null ? Vector2.Zero : new Vector2(mainCamera.HalfWidth, mainCamera.HalfHeightSeen) / mainCamera.HalfHeight * near;
        var (far, high) = (Math.Max(0, ground.X - reach.X), ground.Y - reach.Y);
        // One that is seen as a whole stands still.
        return new Vector2(Math.Clamp(position.X, -far, far), high > 0.1f ? Math.Clamp(position.Y, -high, high + Headroom) : Headroom);
    }

    /// <summary>How far the view may go over a maze when it shows so much of it.</summary>
    public void FitTo(MazeLayout layout, float size, float margin) =>
        (ground, near) = (new Vector2(layout.Width, layout.Height) / 2 + new Vector2(margin), size);

    /// <summary>There at once, and it stays.</summary>
    public void LookAt(SceneObject target, float size)
    {
        StopFollow();
        (mainCamera!.Position, mainCamera.Size) = (target.Position, size);
        FocusOn(target);
    }

    /// <summary>Nearer or farther, and as far over to somebody as the maze allows.</summary>
    public IEnumerator<Wait> ZoomTo(SceneObject target, float size, float duration)
    {
        StopFollow();
        var (from, to, before) = (mainCamera!.Position, GetClampedPosition(target.Position), mainCamera.Size);
        // The view is led from here: it mustn't pull back meanwhile.
        targetPosition = from;
        var isThere = before == size && Vector2.Distance(from, to) < 0.01f;
        for (var time = 0f; time < duration && !isThere; time += Clock.Delta)
        {
            var share = Ease.Smooth.At(time / duration);
            (mainCamera.Position, mainCamera.Size) = (Vector2.Lerp(from, to, share), before + (size - before) * share);
            targetPosition = mainCamera.Position;
            yield return Wait.Frame;
        }
        (mainCamera.Position, mainCamera.Size) = (to, size);
    }

    protected override void OnStart() => hand = HandTutorial.Here?.Object;

    protected override void OnLateFrame()
    {
        if (mainCamera is null)
        {
            return;
        }
        // As large on the screen as everywhere, however near the view is.
        if (hand is not null && hand.LocalScale.X != mainCamera.HalfHeight / 5)
        {
            hand.LocalScale = new Vector2(mainCamera.HalfHeight / 5);
        }
        targetPosition = followTarget.Exists() ? followTarget.Position : targetPosition;
        var left = GetClampedPosition(targetPosition) - mainCamera.Position;
        if (left != Vector2.Zero)
        {
            // It arrives: as long as it moves, everything is drawn anew.
            mainCamera.Position += left.LengthSquared() < 0.00001f ? left : left * Math.Clamp(smoothSpeed * Clock.Delta, 0, 1);
        }
    }
}
