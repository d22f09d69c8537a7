namespace Velundra.Kit;

/// <summary>What kinds of a view have in common that a finger pulls sideways. <see cref="SmoothCameraDrag"/> is the one to take.</summary>
public abstract class CameraDrag : Component
{
    /// <summary>The leftmost and the rightmost place that the middle of the view can reach.</summary>
    public SceneObject? minPoint;
    public SceneObject? maxPoint;

    /// <summary>Units for a finger that crosses the whole screen.</summary>
    public float dragSpeed = 55;

    protected bool IsDragging { get; private set; }

    protected float X
    {
        get => Position.X;
        set => Position = new Vector2(Clamp(value), Position.Y);
    }

    protected float Clamp(float x) =>
        minPoint.Exists() && maxPoint.Exists() ? Between(x, minPoint.Position.X, maxPoint.Position.X, Camera.Main.Farther.X) : x;

    /// <summary>The ends are those of a view without more of the window around it.</summary>
    internal static float Between(float place, float one, float other, float farther) =>
        FollowCamera.Within(place, Math.Min(one, other) + farther, Math.Max(one, other) - farther);

    protected override void OnFrame()
    {
        if (Touches.First is not { IsOver: false } touch)
        {
            IsDragging = false;
        }
        else if (touch.Phase == TouchPhase.Began)
        {
            IsDragging = !Touches.IsOverInterface(touch.Id);
            Begin();
        }
        else if (IsDragging)
        {
            Follow(-touch.Delta.X / Screen.Width * dragSpeed);
        }
        Live();
    }

    protected override void OnDisable() => IsDragging = false;

    protected virtual void Begin()
    {
    }

    /// <param name="way">How far the view has to go in this frame.</param>
    protected virtual void Follow(float way) => X += way;

    protected virtual void Live()
    {
    }
}
