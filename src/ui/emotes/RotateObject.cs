namespace Velundra.Ui;

/// <summary>Turns something on and on, as a coin or a wheel.</summary>
public sealed class RotateObject : Component
{
    public SceneObject? rotateObj;

    /// <summary>Degrees in every frame: about the level axis, the upright one, and in the plane of the screen.</summary>
    public float[] mySpeed = [0, 0, 0];

    private Vector2 size;
    private Vector2 tilt;

    protected override void OnStart() => size = rotateObj.Exists() ? rotateObj.LocalScale : Vector2.One;

    protected override void OnFrame()
    {
        if (!rotateObj.Exists() || mySpeed.Length < 3)
        {
            return;
        }
        rotateObj.LocalAngle = (rotateObj.LocalAngle + mySpeed[2]) % 360;
        if (mySpeed[0] != 0 || mySpeed[1] != 0)
        {
            // Tilted away from us, it looks narrower.
            tilt = new Vector2((tilt.X + mySpeed[1]) % 360, (tilt.Y + mySpeed[0]) % 360);
            rotateObj.LocalScale = size * new Vector2(MathF.Cos(tilt.X * MathF.PI / 180), MathF.Cos(tilt.Y * MathF.PI / 180));
        }
    }
}
