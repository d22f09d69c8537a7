using System.Text.Json;

namespace Velundra.Engine;

/// <summary>
/// What a figure can put on: "FIGURE/outfits" says which pictures lie over which parts, in each view. Only what is worn
/// is read, and its pictures are loaded when they are drawn.
/// </summary>
internal sealed class PuppetOutfit
{
    private const string Own = "Default";

    /// <summary>Above every order that a figure's plan knows.</summary>
    private const int InFront = 1 << 20;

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

    /// <summary>
    /// A figure that wears it: far things first; clothes come right after what they cover, wherever a pose draws that. What the figure
    /// wears by itself comes off under them.
    /// </summary>
    /// <param name="parts">Of the figure.</param>
    /// <param name="view">From which it is seen.</param>
    /// <param name="inFront">See <see cref="Puppet.Front"/>.</param>
    public List<PuppetPiece> On(PuppetPart[] parts, string view, string[] inFront)
    {
        var clothes = views.GetValueOrDefault(view, []);
        var pieces = new List<PuppetPiece>();
        foreach (var part in parts.Where(part => part.Picture is not null))
        {
            var name = part.Plan.Name;
            var isBent = inFront.Contains($"{name}!");
            var isInFront = isBent || inFront.Contains(name);
            if (!hidden.Contains(name))
            {
                pieces.Add(new PuppetPiece(part, PuppetCut.Of(part), part.Plan.Box, isWorn: false, OrderOf(part, isInFront)));
            }
            foreach (var cloth in clothes)
            {
                if (cloth.After == name && Array.Find(parts, carrier => carrier.Plan.Name == cloth.Carrier) is { } carrier)
                {
                    var comesAlong = isInFront && !(isBent && carrier != part);
                    pieces.Add(new PuppetPiece(carrier, new PuppetCut(Content.PictureToCopy(cloth.Picture), null), cloth.Box, isWorn: true, OrderOf(part, comesAlong)));
                }
            }
        }
        return [.. pieces.OrderBy(piece => piece.Order)];
    }

    private static int OrderOf(PuppetPart part, bool isInFront) => part.Plan.Order + (isInFront ? InFront : 0);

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
    /// <summary>Pixels of the parts' pictures in a unit of the drawing.</summary>
    public const float PixelsPerUnit = 0.8f;

    public float Width => From?.Width ?? Picture.Width;

    public float Height => From?.Height ?? Picture.Height;

    public static PuppetCut Of(PuppetPart part)
    {
        var (at, box) = (part.Plan.At * PixelsPerUnit, part.Plan.Box);
        return new PuppetCut(part.Picture!, at is { } corner ? SKRect.Create(corner.X, corner.Y, box.Width * PixelsPerUnit, box.Height * PixelsPerUnit) : null);
    }
}
