namespace Velundra.Spare;

/// <summary>Floats about its place of rest on a winding way that never looks the same.</summary>
public sealed class IdleFloating : Component
{
    public float moveRadius;

    /// <summary>Radians a second.</summary>
    public float moveSpeed;

    public bool isActive;

    private Vector2 originalLocalPos;

    /// <summary>From now on it rests where it is now.</summary>
    public void Activate()
    {
        originalLocalPos = LocalPosition;
        isActive = true;
    }

    public void Deactivate()
    {
        isActive = false;
        LocalPosition = originalLocalPos;
    }

    protected override void OnCreate() => originalLocalPos = LocalPosition;

    // Whoever made it may have put it somewhere else since.
    protected override void OnStart() => originalLocalPos = LocalPosition;

    protected override void OnFrame()
    {
        if (isActive)
        {
            var angle = Clock.Now * moveSpeed;
            LocalPosition = originalLocalPos + moveRadius * new Vector2((float)Math.Sin(angle), (float)Math.Cos(0.8f * angle));
        }
    }
}
