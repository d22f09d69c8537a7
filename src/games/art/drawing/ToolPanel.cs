namespace Velundra.Games.Art.Drawing;

/// <summary>A strip or panel at the edge that slides in and out. Out there, nothing on it can be touched.</summary>
public sealed class ToolPanel : Component
{
    private const float Time = 0.3f;

    /// <summary>From its place in the scene to where it waits unseen.</summary>
    public Vector2 away;

    private Vector2 home;
    private Tween? sliding;

    [NotInScene]
    public bool isVisible { get; private set; }

    public void Show() => Slide(true);

    public void Hide() => Slide(false);

    protected override void OnCreate()
    {
        home = LocalPosition;
        LocalPosition = home + away;
    }

    private void Slide(bool isIn)
    {
        if (isVisible != isIn)
        {
            isVisible = isIn;
            sliding?.Stop();
            sliding = Object.MoveLocalTo(isIn ? home : home + away, Time).Ease(isIn ? Ease.OutBack : Ease.InCubic);
        }
    }
}
