using System.Globalization;

namespace Velundra.Games.Science.MagnetLab;

/// <summary>Something of things.tsv: whether a magnet takes it. What is said of it stands in lines.tsv.</summary>
/// <param name="Name">As its picture and its lines are named.</param>
/// <param name="IsIron">A magnet takes it.</param>
/// <param name="Since">The play from which on it may come.</param>
/// <param name="Head">Where its iron is, from its middle.</param>
public sealed record LabThing(string Name, bool IsIron, int Since, Vector2 Head)
{
    private static IReadOnlyList<LabThing>? all;

    static LabThing() => Content.Changed += _ => all = null;

    public static IReadOnlyList<LabThing> All => all ??= [.. Content.Table("magnet_lab/things").Select(Read)];

    public Picture Picture => Content.Picture($"magnet_lab/{Name}");

    public SoundClip Voice => Content.Sound($"magnet_lab/{Name}");

    /// <summary>Why a magnet likes it or not.</summary>
    public SoundClip Reason => Content.Sound($"magnet_lab/{Name}-reason");

    private static LabThing Read(string[] columns)
    {
        var head = columns[3].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        return new LabThing(columns[0], columns[1] == "iron", int.Parse(columns[2], CultureInfo.InvariantCulture), head is [var x, var y] ? new Vector2(x, y) : default);
    }
}
