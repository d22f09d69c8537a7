namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Ice cubes that bob and rock in a drink, each in its own time.</summary>
public sealed class WaterIceMovement : Component
{
    public List<SceneObject> iceCubes = [];
    public float moveHeight = 0.05f;
    public float moveSpeed = 1.5f;
    public float rotationAmount = 9;
    public float rotationSpeed = 1;

    private Vector2[] startPositions = [];
    private float[] randomOffsets = [];

    protected override void OnStart()
    {
        startPositions = [.. iceCubes.Select(cube => cube.LocalPosition)];
        randomOffsets = [.. iceCubes.Select(_ => Chance.Range(0, MathF.Tau))];
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < iceCubes.Count; i++)
        {
            var (time, offset) = (Clock.Now, randomOffsets[i]);
            iceCubes[i].LocalPosition = startPositions[i] + new Vector2(0, moveHeight * (float)Math.Sin(time * moveSpeed + offset));
            iceCubes[i].LocalAngle = rotationAmount * (float)Math.Cos(time * rotationSpeed + offset);
        }
    }
}
