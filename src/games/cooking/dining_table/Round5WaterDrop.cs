namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Falls from the tap into the pool and rinses every foam on its way.</summary>
public sealed class Round5WaterDrop : Component
{
    private const float Gravity = 9.8f;

    public float fallSpeed = 4;
    public float foamDetectionDistance = 0.8f;
    public float destroyY = -3;

    [NotInScene]
    public Round5ManagerMizGhaza manager = null!;

    protected override void OnFrame()
    {
        fallSpeed += Gravity * Clock.Delta;
        Position -= new Vector2(0, fallSpeed * Clock.Delta);
        if (Position.Y <= destroyY)
        {
            Object.Destroy();
            return;
        }
        foreach (var foam in manager.Foams)
        {
            if (Math.Abs(foam.Position.X - Position.X) < foamDetectionDistance && Math.Abs(foam.Position.Y - Position.Y) < foamDetectionDistance)
            {
                foam.CleanWithWater();
            }
        }
    }
}
