namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// A ball of wool on the quilt: the car kicks it ahead, far over the hills. It never gets under the wheels, for the
/// car passes by what rolls: see <see cref="Strewn"/>.
/// </summary>
public sealed class WoolBall : Component
{
    /// <summary>So often it is kicked, then it is tired.</summary>
    private const int Kicks = 4;

    public SceneObject car = null!;
    public SoundClip? kicked;

    private Body body = null!;
    private float rest;
    private int kicks;

    protected override void OnCreate() => body = Need<Body>();

    protected override void OnFrame()
    {
        rest -= Clock.Delta;
        var way = Position - car.Position;
        var speed = car.Need<Body>().Velocity.X;
        if (rest < 0 && kicks < Kicks && Math.Abs(way.X) < 1.9f && Math.Abs(way.Y) < 1.6f && Math.Abs(speed) > 1)
        {
            rest = 0.4f;
            kicks++;
            body.Velocity = new Vector2(speed * 1.25f + Math.Sign(speed) * 2, Chance.Range(4f, 7f));
            Sounds.PlayAt(kicked, Position, 0.5f);
        }
    }
}
