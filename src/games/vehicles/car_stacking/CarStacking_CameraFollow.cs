namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Rises with the tower and, after a fall, steps back to show everything.</summary>
public sealed class CarStacking_CameraFollow : Component
{
    public SceneObject? target;
    public float smooth = 5;
    public float yOffset = -2;

    private Camera cam = null!;
    private float highestY = float.MinValue;

    public void UpdateHighest(float y) => highestY = Math.Max(highestY, y);

    public void SmoothCameraZoomOut()
    {
        target = null;
        var start = Math.Max(cam.Size, 9);
        var way = Tweens.Sequence(this);
        if (cam.Size < 9)
        {
            way.Insert(0, cam.SizeTo(9, 2.3f).Ease(Ease.InOutSine));
        }
        way.Insert(2, Object.MoveYTo(-3, 1.3f).Ease(Ease.InOutSine));
        way.Insert(2.45f, this.Change(start, Math.Max(start, 11), 1.85f, size => cam.Size = size).Ease(Ease.InOutSine));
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
