using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>The car in the water of the pool. In the end it waves to the real one.</summary>
public sealed class Twin : Component
{
    /// <summary>In seconds.</summary>
    public const float Waving = 2.4f;

    /// <summary>Its sounds come from below.</summary>
    private const float Deeper = 0.75f;

    public SceneObject twin = null!;

    public void Wave() => Run(WaveDoor());

    protected override void OnStart()
    {
        var seen = twin.Need<Puppet>();
        seen.HasShadow = false;
        seen.Alpha = 0.62f;
        twin.LocalScale = new Vector2(1, -1);
        Live(false);
    }

    /// <summary>As long as the water is calm it rests, and costs nothing.</summary>
    private void Live(bool lives) => twin.Need<Animator>().Enabled = twin.Need<Car>().Enabled = lives;

    private IEnumerator<Wait> WaveDoor()
    {
        Live(true);
        var car = twin.Need<Car>();
        twin.GetBelow<AudioSource>().First().Pitch = Deeper;
        car.Honk();
        var door = twin.Need<Puppet>().Joint("door");
        yield return this.Change(0, 3, Waving, share => door.MoreTurn = -26 * MathF.Abs(MathF.Sin(share * MathF.PI)));
        door.MoreTurn = 0;
    }
}
