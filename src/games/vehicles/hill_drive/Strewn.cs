namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>Things that lie about on the hills ahead, each in its turn; what stays behind is picked up.</summary>
public sealed class Strewn : Component
{
    private const float Ahead = 30, Behind = 25;

    /// <summary>The layer of what rolls: under the wheels it would lift the car.</summary>
    private const int Rolling = 9;

    public SceneObject car = null!;
    public GroundManager ground = null!;
    public List<SceneObject> things = [];

    /// <summary>From one to the next.</summary>
    public Vector2 apart = new(14, 26);

    /// <summary>Where the first lies.</summary>
    public float next = 20;

    private readonly List<SceneObject> lying = [];
    private int count;

    protected override void OnCreate() => Layers.Ignore(Rolling, car.Layer);

    protected override void OnDestroy() => Layers.Ignore(Rolling, car.Layer, ignore: false);

    protected override void OnFrame()
    {
        while (next < car.Position.X + Ahead)
        {
            var slope = ground.HeightAt(next + 0.4f) - ground.HeightAt(next - 0.4f);
            var made = things[count++ % things.Count].Copy(Object, new Vector2(next, ground.HeightAt(next)));
            made.Angle = MathF.Atan2(slope, 0.8f) * 180 / MathF.PI;
            lying.Add(made);
            next += Chance.Range(apart.X, apart.Y);
        }
        for (var i = lying.Count - 1; i >= 0; i--)
        {
            if (lying[i].Position.X < car.Position.X - Behind)
            {
                lying[i].Destroy();
                lying.RemoveAt(i);
            }
        }
    }
}
