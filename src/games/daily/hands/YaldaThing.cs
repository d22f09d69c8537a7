namespace Velundra.Games.Daily.Hands;

/// <summary>Something that belongs to Yalda night and sounds in its box.</summary>
/// <param name="Id">Its picture is thing-ID, its sound shake-ID, its name ID, and want-ID asks for it.</param>
/// <param name="Family">Those of one family sound like cousins.</param>
/// <param name="Shakes">How often its box moves while it sounds, so that eyes can tell it as well as ears.</param>
/// <param name="Swing">How far, in degrees.</param>
/// <param name="Height">From its foot to what stands upon it, as a share of its picture.</param>
public sealed record YaldaThing(string Id, string Family, int Shakes, float Swing, float Height)
{
    private static readonly YaldaThing[] All =
    [
        new("hazelnut", "clicks", 7, 6, 0.6f),
        new("dice", "clicks", 3, 13, 0.52f),
        new("sugar", "clicks", 11, 4, 0.56f),
        new("walnut", "thuds", 4, 10, 0.66f),
        new("pomegranate", "thuds", 2, 19, 0.8f),
        new("orange", "thuds", 3, 15, 0.66f),
        new("glass", "glass", 2, 8, 0.78f),
        new("saucer", "glass", 8, 12, 0.34f),
        new("marbles", "glass", 5, 17, 0.62f),
        new("bell", "jingles", 3, 21, 0.76f),
        new("bracelet", "jingles", 12, 6, 0.58f),
        new("seeds", "jingles", 6, 5, 0.48f),
    ];

    public Picture Picture => Content.Picture($"hands/thing-{Id}");

    public SoundClip Sound => Content.Sound($"hands/shake-{Id}");

    public SoundClip Spoken => Content.Sound($"hands/{Id}");

    public SoundClip Wanted => Content.Sound($"hands/want-{Id}");

    /// <summary>What the boxes hold in one round: things that sound quite different, or cousins.</summary>
    /// <param name="found">They don't come again.</param>
    public static List<YaldaThing> Choose(int count, bool cousins, IReadOnlyCollection<YaldaThing> found)
    {
        var left = All.Except(found).ToList();
        if (cousins)
        {
            left.Shuffle();
            return [.. left.GroupBy(thing => thing.Family).OrderByDescending(family => family.Count()).SelectMany(family => family).Take(count)];
        }
        var chosen = new List<YaldaThing>();
        while (chosen.Count < count)
        {
            var strangers = left.Where(thing => chosen.TrueForAll(other => other.Family != thing.Family)).ToList();
            var next = strangers.Count > 0 ? strangers : left;
            chosen.Add(All[Deck.Draw("Hands.things", All.Length, card => next.Contains(All[card]))]);
            left.Remove(chosen[^1]);
        }
        return chosen;
    }
}
