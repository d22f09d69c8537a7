namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>The open suitcase. Whatever has been packed can be seen in it until the journey ends.</summary>
public sealed class CartonSeason : Component
{
    public Heap heap = null!;

    public void Pack(SpriteRenderer thing)
    {
        heap.Take(thing);
        CallLater(() => Object.Hop(0.05f), 0.7f);
    }
}
