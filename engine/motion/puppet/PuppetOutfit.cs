using System.Text.Json;

namespace Velundra.Engine;

/// <summary>
/// What a figure can put on: "FIGURE/outfits" says which pictures lie over which parts, in each view. Only what is worn
/// is read, and its pictures are loaded when they are drawn.
/// </summary>
internal sealed class PuppetOutfit
{
    private const string Own = "Default";
    private static readonly Dictionary<(string Figure, string Name), PuppetOutfit> Known = [];
    private readonly Dictionary<string, Cloth[]> views = [];
    private readonly string[] hidden = [];

    private PuppetOutfit()
    {
    }

    private PuppetOutfit(string figure, JsonElement root, JsonElement outfit)
    {
        hidden = [.. root.GetProperty("own").EnumerateArray().Select(part => part.GetString()!)];
        foreach (var view in outfit.EnumerateObject())
        {
            views[view.Name] = [.. view.Value.EnumerateObject().Select(cloth => Read($"{figure}/{view.Name}/{cloth.Name}", cloth.Value))];
        }
    }

    public static void Begin() => Known.Clear();

    public static PuppetOutfit Of(string figure, string name)
    {
        if (!Known.TryGetValue((figure, name), out var outfit))
        {
            Known[(figure, name)] = outfit = name is "" or Own
                ? new PuppetOutfit()
                : Content.Try($"{figure}/outfits", () => Read(figure, name)) ?? new PuppetOutfit();
        }
        return outfit;
    }

    public Cloth[] Of(string view) => views.GetValueOrDefault(view, []);

    /// <summary>What the figure wears by itself comes off under other clothes.</summary>
    public bool Hides(string part) => hidden.Contains(part);

    private static PuppetOutfit Read(string figure, string name)
    {
        if (Content.Text($"{figure}/outfits") is { } text)
        {
            using var document = JsonDocument.Parse(text);
            var root = document.RootElement;
            if (root.GetProperty("outfits").TryGetProperty(name, out var outfit))
            {
                return new PuppetOutfit(figure, root, outfit);
            }
        }
        Log.Warn($"{figure} has no outfit {name}");
        return new PuppetOutfit();
    }

    private static Cloth Read(string picture, JsonElement cloth)
    {
        var box = cloth.GetProperty("box");
        return new Cloth(
            picture,
            cloth.GetProperty("parent").GetString()!,
            cloth.GetProperty("after").GetString()!,
            SKRect.Create(box[0].GetSingle(), box[1].GetSingle(), box[2].GetSingle(), box[3].GetSingle()));
    }
}

/// <param name="Carrier">The part that it moves with.</param>
/// <param name="After">The part that it is drawn over.</param>
internal sealed record Cloth(string Picture, string Carrier, string After, SKRect Box);

/// <summary>One picture of a figure as it is drawn now: a part of its body, or something that it wears there.</summary>
/// <param name="order">What is drawn later has more.</param>
internal sealed class PuppetPiece(PuppetPart part, PuppetCut cut, SKRect box, bool isWorn, int order)
{
    public PuppetPart Part => part;

    public PuppetCut Cut => cut;

    public SKRect Box => box;

    public bool IsWorn => isWorn;

    public int Order => order;

    public Print Print { get; } = new();
}

/// <summary>A piece as it is seen.</summary>
/// <param name="Place">From the drawing to the figure's own space.</param>
internal readonly record struct PosedPiece(PuppetPiece Piece, Matrix3x2 Place)
{
    /// <summary>All that it covers there.</summary>
    public SKRect Area => Painter.ToSkia(Place).MapRect(Piece.Box);
}

/// <param name="From">Where it lies on the picture, in pixels; null for the whole picture.</param>
internal sealed record PuppetCut(Picture Picture, SKRect? From)
{
    public float Width => From?.Width ?? Picture.Width;

    public float Height => From?.Height ?? Picture.Height;
}
