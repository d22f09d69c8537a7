namespace Velundra.Kit;

/// <summary>
/// Lies far behind, or near before everything: when the camera moves, it moves along by its share. 0 stands in the world,
/// 1 goes with the camera as the sky does, less than 0 rushes past.
/// <code>&lt;Parallax share="0.8 0.9" every="1920" /&gt;</code>
/// </summary>
[InBundles]
public sealed class Parallax : Component
{
    /// <summary>So many design pixels one piece lies over the next: between two that only touch, a line would flicker.</summary>
    private const float Over = 1.5f;

    /// <summary>Sideways and upwards. Where it is 0, others may move it.</summary>
    public Vector2 share = new(0.5f, 0);

    /// <summary>
    /// After so many design pixels the land repeats: it never ends, when its object holds enough pieces to fill the view and one more.
    /// 0: it lies there once.
    /// </summary>
    public float every;

    private Vector2 home;
    private Vector2 cameraHome;

    protected override void OnStart()
    {
        (home, cameraHome) = (Position, Camera.Main.Standpoint);
        if (every > 0)
        {
            foreach (var piece in Object.Children)
            {
                piece.LocalPosition *= new Vector2(1 - Over / every, 1);
            }
        }
    }

    // A camera that follows has moved by now: it stands first in a scene.
    protected override void OnLateFrame()
    {
        var camera = Camera.Main.Standpoint;
        var way = camera - cameraHome;
        var place = home + share * way;
        if (every > 0)
        {
            var whole = every / Screen.PixelsPerUnit;
            place.X += MathF.Round((home.X + way.X - place.X) / whole) * whole;
        }
        Position = new Vector2(share.X == 0 && every == 0 ? Position.X : place.X, share.Y == 0 ? Position.Y : place.Y);
    }
}
