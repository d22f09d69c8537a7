namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Rises with the tower and, after a fall, steps back to show everything.</summary>
public sealed class CarStacking_CameraFollow : Component
{
    public SceneObject? target;
    public float smooth = 5;
    public float yOffset = -2;

    public static bool IsWide => Screen.Width > Screen.Height;

    private Camera cam = null!;
    private float highestY = float.MinValue;

    public void UpdateHighest(float y) => highestY = Math.Max(highestY, y);

    public void SmoothCameraZoomOut()
    {
        target = null;
        // A wide view shows the fallen cars to both sides anyway, and they stay large.
        var (near, far) = IsWide ? (6.4f, 7.4f) : (9, 11);
        var start = Math.Max(cam.Size, near);
        var way = Tweens.Sequence(this);
        if (cam.Size < near)
        {
            way.Insert(0, cam.SizeTo(near, 2.3f).Ease(Ease.InOutSine));
        }
        way.Insert(2, Object.MoveYTo(-3, 1.3f).Ease(Ease.InOutSine));
        way.Insert(2.45f, this.Change(start, Math.Max(start, far), 1.85f, size => cam.Size = size).Ease(Ease.InOutSine));
    }

    protected override void OnCreate() => cam = Need<Camera>();

    protected override void OnLateFrame()
    {
        if (target.Exists())
        {
            var way = Math.Max(target.Position.Y, highestY) + yOffset - Position.Y;
            // It arrives: as long as anything moves, the whole land is drawn anew.
            Position += new Vector2(0, Math.Abs(way) < 0.002f ? way : way * Math.Min(smooth * Clock.Delta, 1));
        }
    }
}
