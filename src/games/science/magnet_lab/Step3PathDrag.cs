namespace Velundra.Games.Science.MagnetLab;

/// <summary>A straight way with a round handle. Behind the handle it lights up; back again, it goes dark. A tap pushes the handle on a bit.</summary>
public sealed class Step3PathDrag : Component
{
    /// <summary>As good as at the end.</summary>
    private const float Done = 0.98f;
    private const float Pushed = 0.34f;

    public SceneObject circle = null!;
    public SceneObject startPoint = null!;
    public SceneObject endPoint = null!;

    /// <summary>Lies on the way from its start; its width is how far the handle has come.</summary>
    public SceneObject mask = null!;

    private readonly Grip grip = new();
    private Action? onCompleted;
    private Tween? pushing;
    private float progress;

    [NotInScene]
    public bool isCompleted { get; private set; }

    /// <summary>How far the handle has come, from 0 to 1.</summary>
    public float Progress
    {
        get => progress;
        private set
        {
            progress = Math.Clamp(value, 0, 1);
            circle.Position = Vector2.Lerp(startPoint.Position, endPoint.Position, progress);
            mask.LocalScale = new Vector2(progress, 1);
        }
    }

    public void Initialize(Action completed)
    {
        onCompleted = completed;
        ResetPath();
    }

    public void ResetPath()
    {
        grip.LetGo();
        isCompleted = false;
        Progress = 0;
        circle.ActiveSelf = false;
    }

    public void ShowCircle(float duration)
    {
        circle.ActiveSelf = true;
        circle.ScaleTo(1, duration).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>The circle hands its touches on.</summary>
    public void Take(Touch touch)
    {
        if (Enabled && !isCompleted && grip.Take(touch, circle.Position))
        {
            pushing?.Stop();
        }
    }

    public void Follow(Touch touch)
    {
        if (!isCompleted && grip.Drag(touch, out var place))
        {
            var way = endPoint.Position - startPoint.Position;
            Progress = Vector2.Dot(place - startPoint.Position, way) / way.LengthSquared();
            CompleteWhenThere();
        }
    }

    public void LetGo(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && !isCompleted)
        {
            pushing = this.Change(Progress, Math.Min(1, Progress + Pushed), 0.3f, value => Progress = value).Ease(Ease.OutQuad).Then(CompleteWhenThere);
        }
    }

    protected override void OnDisable() => grip.LetGo();

    private void CompleteWhenThere()
    {
        if (Progress >= Done && !isCompleted)
        {
            isCompleted = true;
            grip.LetGo();
            Progress = 1;
            onCompleted?.Invoke();
        }
    }
}

/// <summary>The part of a way that a finger can hold.</summary>
public sealed class PathHandle : Component
{
    protected override void OnPress(Touch touch) => Object.GetAbove<Step3PathDrag>()?.Take(touch);

    protected override void OnDrag(Touch touch) => Object.GetAbove<Step3PathDrag>()?.Follow(touch);

    protected override void OnRelease(Touch touch) => Object.GetAbove<Step3PathDrag>()?.LetGo(touch);
}
