namespace Velundra.Games.Skill.ShapeSums;

/// <summary>One that a child can do: neither of its numbers nor its result has two digits.</summary>
/// <param name="Op">1 adds, 2 takes away.</param>
public readonly record struct Sum(int First, int Second, int Op)
{
    /// <summary>No sum goes beyond one digit.</summary>
    public const int Most = 9;

    /// <summary>What may be asked: both operators for all a ≥ b whose sum has one digit.</summary>
    private static readonly Sum[] All =
    [
        .. from a in Enumerable.Range(0, Most + 1) from b in Enumerable.Range(0, a + 1) where a + b <= Most from op in new[] { 1, 2 } select new Sum(a, b, op),
    ];

    public int Answer => Op == 1 ? First + Second : First - Second;

    /// <summary>It begins with what fits on two hands and can be pumped; the last one may be any.</summary>
    public static Sum Draw(int stage, bool isLast) => All[Deck.Draw("ShapeSums", All.Length, one => isLast ? All[one].First > 0 : All[one].IsEasy(stage))];

    private bool IsEasy(int stage) => Second > 0 && First + Second <= 5 + stage * 2 && Answer is >= 2 and <= 5;
}
