namespace Velundra.Kit;

/// <summary>
/// The course of a game: a stage is built, played until it is done, praised, and makes room for the next; after the last
/// one the game is won. The hint hand rests between two stages.
/// <code>Run(Stages.Play(3, Build, () => keys.Count == 0, Praise, Win));</code>
/// </summary>
public static class Stages
{
    /// <param name="count">How many stages.</param>
    /// <param name="build">Lays out a stage, numbered from 0, and aims the hint hand.</param>
    /// <param name="isDone">Whether the child has done all there is to do in it.</param>
    /// <param name="praise">Celebrates the stage and clears it away; the next is built so many seconds later.</param>
    /// <param name="win">After the last.</param>
    public static IEnumerator<Wait> Play(int count, Action<int> build, Func<bool> isDone, Func<int, float> praise, Action win)
    {
        for (var stage = 0; stage < count; stage++)
        {
            var hand = HandTutorial.Here;
            hand?.ResetValues();
            build(stage);
            yield return Wait.Until(isDone);
            hand?.PauseTutorial();
            yield return Wait.Seconds(praise(stage));
        }
        // The finale begins at once where the praise is long; its own words wait for their turn.
        yield return Speech.Silence(1.5f);
        win();
    }
}
