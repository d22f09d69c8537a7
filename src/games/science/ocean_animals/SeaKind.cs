namespace Velundra.Games.Science.OceanAnimals;

/// <summary>How somebody moves through the water.</summary>
public enum SeaWay
{
    /// <summary>A level tail beats up and down, in long waves.</summary>
    Waves,

    /// <summary>Flippers beat like wings.</summary>
    Wings,
    Lazy,

    /// <summary>An upright tail swings slowly from side to side.</summary>
    Tail,
    Arms,
    Skirt,
    Waggle,
    Upright,

    /// <summary>The edges ripple like a cloth in the wind.</summary>
    Cloth,

    /// <summary>A stiff body; only the small fins flutter.</summary>
    Boat,
    Roll,
    Long,
    Strokes,
    Cloud,
}

/// <summary>A line of animals.tsv; what is said of it stands in lines.tsv.</summary>
/// <param name="Name">As its picture and its lines are named.</param>
/// <param name="Sea">Where it lives.</param>
/// <param name="Light">In which it flares up.</param>
/// <param name="Way">How it moves.</param>
public sealed record SeaKind(string Name, string Sea, Color Light, SeaWay Way)
{
    private static IReadOnlyList<SeaKind>? all;

    static SeaKind() => Content.Changed += _ => all = null;

    public static IReadOnlyList<SeaKind> All => all ??= [.. Content.Table("ocean_animals/animals")
        .Select(columns => new SeaKind(columns[0], columns[1], SKColor.Parse(columns[2]), Enum.Parse<SeaWay>(columns[3])))];

    public Picture Picture => Content.Picture($"ocean_animals/{Name}");

    /// <param name="what">collect, explanation or more.</param>
    public SoundClip Line(string what) => Content.Sound($"ocean_animals/{Name}-{what}");
}
