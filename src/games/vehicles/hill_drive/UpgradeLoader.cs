namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>Gives the car the engine, the speed and the springs that it has got so far.</summary>
public sealed class UpgradeLoader : Component
{
    public int carID;
    public HillCar carController = null!;

    /// <summary>For each level of the upgrade, from 0 on.</summary>
    public float[] engineUpgrade = [];
    public float[] speedUpgrade = [];
    public float[] rotateUpgrade = [];

    public static void Grant(string upgrade, int carID, int level) => Store.Set($"{upgrade}{carID}", level);

    // The car starts after this.
    protected override void OnCreate()
    {
        carController.motorPower = Level("Engine", engineUpgrade, carController.motorPower);
        carController.maxSpeed = Level("Speed", speedUpgrade, carController.maxSpeed);
        carController.RotateForce = Level("Suspension", rotateUpgrade, carController.RotateForce);
    }

    private float Level(string upgrade, float[] levels, float asBuilt) =>
        levels.Length == 0 ? asBuilt : levels[Math.Clamp(Store.Int($"{upgrade}{carID}"), 0, levels.Length - 1)];
}
