namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// Grandfather dreams of sheep, and they float over his hills. One under which the car drives, or which a finger touches, comes
/// along behind the car.
/// </summary>
public sealed class DreamSheep : Component
{
    /// <summary>So near the car takes it along: a jump reaches higher.</summary>
    private static readonly Vector2 Reach = new(2.2f, 3.4f);

    public Dream dream = null!;

    /// <summary>Above the quilt.</summary>
    public float height = 3;

    private bool isTaken;

    public void Take()
    {
        if (!isTaken)
        {
            isTaken = true;
            dream.Add(this);
        }
        Need<Animal>().Answer();
    }

    protected override void OnStart()
    {
        Need<Animal>().Do("Sleep");
        Need<Puppet>().HasShadow = false;
    }

    protected override void OnFrame()
    {
        if (!isTaken && dream.ground.End > Position.X + 8)
        {
            Position = new Vector2(Position.X, dream.ground.HeightAt(Position.X) + height + Dream.Sway(Position.X));
            var way = Position - dream.car.Position;
            if (Math.Abs(way.X) < Reach.X && Math.Abs(way.Y) < Reach.Y)
            {
                Take();
            }
        }
    }
}
