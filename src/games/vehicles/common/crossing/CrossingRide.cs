namespace Velundra.Games.Vehicles.Common;

/// <summary>What the sorted stacks are good for: a bridge to drive over, a train to ride in.</summary>
public abstract class CrossingRide : Component
{
    /// <summary>A stack is done. What becomes of it is the child's reward.</summary>
    /// <param name="column">Which stack, from the left.</param>
    /// <param name="cars">Its three cars from the lowest up.</param>
    /// <param name="type">What they are.</param>
    public abstract void Lay(int column, IReadOnlyList<SceneObject> cars, CarCrossing_BlockType type);

    /// <summary>On to the next crossing.</summary>
    /// <param name="step">Its number; the first is 0.</param>
    public abstract IEnumerator<Wait> RideTo(int step);

    /// <summary>The last ride, and the surprise at its end.</summary>
    /// <returns>Seconds until everybody celebrates.</returns>
    public abstract float RideAway();
}
