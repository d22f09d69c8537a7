namespace Velundra.Parents.Report;

/// <summary>One of the six skills that games train, with all that the report says of it; see skills.tsv.</summary>
/// <param name="Key">Under it games append their scores.</param>
/// <param name="Suggestion">Stands over the games, where this is the one to practise.</param>
public sealed record Skill(
    string Key, string Name, Picture Picture, Color Color, string Suggestion, string Means, string Quick, string Fair, string Slow, string AtHome)
{
    private const int FromQuick = 70, FromFair = 40;

    /// <summary>In the order in which they are always told.</summary>
    public static IReadOnlyList<Skill> All { get; } =
    [
        .. Content.Table("report/skills").Select(one =>
            new Skill(one[0], one[1], Content.Picture(one[2]), SKColor.Parse(one[3]), one[4], one[5], one[6], one[7], one[8], one[9])),
    ];

    /// <summary>Those with which it is practised best, as they say themselves.</summary>
    public IEnumerable<GamePurchaseData> Games => Catalogue.Games.Where(game => game.practises.Contains(Key));

    /// <summary>What an average tells, in words.</summary>
    public string Tell(float average) => average switch
    {
        >= FromQuick => Quick,
        >= FromFair => Fair,
        _ => Slow,
    };

    /// <summary>Below that, the best of all is not called strong yet.</summary>
    public static bool IsStrong(float average) => average >= FromFair;
}
