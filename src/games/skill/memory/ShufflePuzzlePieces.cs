namespace Velundra.Games.Skill.Memory;

/// <summary>Cards change places before anybody has seen them.</summary>
public static class ShufflePuzzlePieces
{
    public static void ShuffleChildren(IReadOnlyList<PuzzleCard> cards)
    {
        var places = cards.Select(card => card.LocalPosition).ToList();
        places.Shuffle();
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].LocalPosition = places[i];
        }
    }
}
