/*
 * Eases the camera's height toward its target in the late frame step, while a routine can blend
 * view size and offset over four seconds. The two meet in yOffset, which the blend writes and the
 * follow step reads. Without a target the height stays where it is, and only the size still
 * changes the view.
 */
namespace Velundra.Games.Daily.Balloon;

/// <summary>The view climbs with the airship, and in the end shows how high it all went.</summary>
public sealed class BalloonGame_CameraFollow : Component
{
    private const float Far = 12, Seconds = 4;

    public SceneObject? target;
    public float smooth = 5;
    public float yOffset = 2;
    public Camera cam = null!;

    private Routine? zoom;

    /// <summary>From the present view to another, evenly.</summary>
    public void Change(float size, float offset)
    {
        Stop(zoom);
        zoom = Run(Zoom(size, offset));
    }

    public void SmoothCameraZoomOut()
    {
        target = null;
        Change(Far, yOffset);
    }

    /// <summary>At once, for a new play.</summary>
    public void Set(SceneObject follows, float size, float offset)
    {
        // A blend still running would overwrite the size and offset set here.
        Stop(zoom);
        (target, cam.Size, yOffset) = (follows, size, offset);
    }

    protected override void OnLateFrame()
    {
        if (target.Exists())
        {
            var place = cam.Object.Position;
            // Covers a share of the gap: with smooth 5 and a frame of 0.02 seconds, a tenth. The
            // clamp keeps a long frame from overshooting.
            place.Y += (target!.Position.Y + yOffset - place.Y) * Math.Clamp(smooth * Clock.Delta, 0, 1);
            cam.Object.Position = place;
        }
    }

    private IEnumerator<Wait> Zoom(float size, float offset)
    {
        var (fromSize, fromOffset) = (cam.Size, yOffset);
        for (var elapsed = 0f; elapsed < Seconds; elapsed += Clock.Delta)
        {
            cam.Size = float.Lerp(fromSize, size, elapsed / Seconds);
            yOffset = float.Lerp(fromOffset, offset, elapsed / Seconds);
            yield return Wait.Frame;
        }
        (cam.Size, yOffset) = (size, offset);
    }
}
