namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>Overtakes a slow rider, hopping along at its own pace, and is seen no more.</summary>
public sealed class Passer : Component
{
    /// <summary>Units a second.</summary>
    public float pace = 6;

    /// <summary>How high it hops, and how often in a second.</summary>
    public float hop = 0.2f;
    public float hops = 3;

    private Vector2 start;
    private float time;
    private bool isOnTheWay;

    public void Pass()
    {
        (time, isOnTheWay) = (0, true);
        start = new Vector2(Camera.Main.Position.X - Camera.Main.HalfWidth - 1, start.Y);
        Position = start;
    }

    protected override void OnCreate() => start = Position;

    protected override void OnFrame()
    {
        if (!isOnTheWay)
        {
            return;
        }
        time += Clock.Delta;
        Position = start + new Vector2(time * pace, hop * MathF.Abs(MathF.Sin(time * hops * MathF.PI)));
        Object.Angle = 5 * MathF.Sin(time * hops * MathF.PI);
        isOnTheWay = Position.X < Camera.Main.Position.X + Camera.Main.HalfWidth + 2;
    }
}
