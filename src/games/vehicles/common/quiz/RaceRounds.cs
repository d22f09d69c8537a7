namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// How many questions a race has: for older children more, and one more for each wrong answer. Whom luck or patience leaves
/// altogether isn't kept long.
/// </summary>
public sealed class RaceRounds
{
    private readonly int allWrongMaxRounds;
    private readonly int maxRoundsForAge;

    public RaceRounds(int playerAge, int baseMaxRounds, int baseMinRounds, int absoluteMaxRounds)
    {
        var fewer = playerAge <= 3 ? 2 : playerAge <= 6 ? 1 : 0;
        TargetRounds = Math.Max(baseMaxRounds - fewer, 1);
        allWrongMaxRounds = Math.Max(baseMinRounds - fewer, 1);
        maxRoundsForAge = Math.Max(absoluteMaxRounds - fewer, 1);
    }

    /// <summary>Questions that this race will have, as it stands now.</summary>
    public int TargetRounds { get; private set; }

    public int Answered { get; private set; }

    public int Right { get; private set; }

    public bool IsOver => Answered >= TargetRounds || (Right == 0 && Answered >= allWrongMaxRounds);

    public void Answer(bool isCorrect)
    {
        Answered++;
        if (isCorrect)
        {
            Right++;
        }
        else if (TargetRounds < maxRoundsForAge)
        {
            TargetRounds++;
        }
    }
}
