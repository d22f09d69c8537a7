namespace Velundra.Parents.Watching;

/// <summary>What a number of observations means for the family: what one may try, whom one may ask, and that it names nothing.</summary>
public sealed record Interpretation
{
    /// <summary>Itself still belongs to the range before.</summary>
    public int minScore;
    public int maxScore;

    /// <summary>How much was seen.</summary>
    public string intrepretationDescription = "";
    public string intrepretationTab1 = "";
    public string intrepretationTab2 = "";
    public string intrepretationTab3 = "";

    /// <summary>From 0 to 1.</summary>
    public float InterpretationBarFillAmount;
}
