namespace Velundra.Games.Vehicles.RoadQuiz;

/// <summary>A piece of road that slides down the picture and is gone below it.</summary>
public sealed class RoadSegment : Component
{
    /// <summary>Units a second.</summary>
    public float moveSpeed = 6;
    public float destroyY = -15;

    /// <summary>So far its road swings out to the side, in units, and comes back.</summary>
    public float swing;
    public bool isDirt;

    /// <summary>How far beside the middle the road lies there.</summary>
    /// <param name="part">0 at its lower end, 1 at its upper end.</param>
    public float MiddleAt(float part) => MathF.Pow(MathF.Sin(MathF.PI * part), 2) * swing * MathF.Sign(Object.LocalScale.X);

    protected override void OnFrame()
    {
        Position -= new Vector2(0, moveSpeed * Clock.Delta);
        if (Position.Y < destroyY)
        {
            Object.Destroy();
        }
    }
}
