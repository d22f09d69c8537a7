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

    /// <summary>Until <see cref="EndWatching"/> there is only to look on: then the hand knows what answers a touch.</summary>
    /// <param name="toy">What does.</param>
    /// <param name="isNew">The child hasn't tried it yet, and is shown.</param>
    /// <param name="asks">What is said for it.</param>
    protected static void BeginWatching(SceneObject toy, bool isNew, Func<SoundClip?>? asks = null)
    {
        if (HandTutorial.Here is { } hand)
        {
            hand.ResetValues();
            hand.IsFree = true;
            hand.Point(toy, null, asks);
            if (isNew)
            {
                hand.SetTutorial("");
            }
        }
    }

    /// <summary>The next cars are coming.</summary>
    protected static void EndWatching()
    {
        if (HandTutorial.Here is { } hand)
        {
            hand.PauseTutorial();
            (hand.gameType, hand.IsFree) = ("drag", false);
        }
    }
}
