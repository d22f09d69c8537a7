namespace Velundra.Games.Science.Picnic;

/// <summary>Which bin takes it: blue eats paper, pink plastic and metal, orange what was peeled.</summary>
public enum TrashBinType
{
    Blue,
    Pink,
    Orange,
}

/// <summary>Something of litter.tsv. Its name, and what it becomes, stand in lines.tsv.</summary>
/// <param name="Name">As its picture and its lines are named.</param>
/// <param name="Bin">That takes it.</param>
/// <param name="After">The dishes that leave it; what has none lay in the grass.</param>
public sealed record Litter(string Name, TrashBinType Bin, IReadOnlyList<string> After)
{
    public static List<Litter> Of(TrashBinType bin) => [.. Content.Table("picnic/litter").Select(Read).Where(litter => litter.Bin == bin)];

    private static Litter Read(string[] columns) =>
        new(columns[0], Enum.Parse<TrashBinType>(columns[1]), columns[2].Split(' ', StringSplitOptions.RemoveEmptyEntries));
}
