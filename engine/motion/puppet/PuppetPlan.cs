using System.Collections.Concurrent;
using System.Text.Json;

namespace Velundra.Engine;

/// <summary>
/// How a figure is put together. Its text is "FIGURE/puppet", with a picture for each part, or "FIGURE" itself, with one
/// picture for each view from which the parts are cut. Read once for all its puppets.
/// </summary>
internal sealed class PuppetPlan
{
    /// <summary>One is still being read ahead when the game begins, which forgets all others.</summary>
    private static readonly ConcurrentDictionary<string, PuppetPlan?> Known = [];

    private PuppetPlan(string figure, JsonElement root)
    {
        var notes = root.GetProperty("notes");
        Feet = Point(notes.GetProperty("feet"));
        Height = notes.TryGetProperty("height", out var height) ? height.GetSingle() : 1100;
        Foot = notes.TryGetProperty("foot", out var foot) ? foot.GetSingle() : Height * 0.27f;
        foreach (var view in root.GetProperty("views").EnumerateObject())
        {
            Views[view.Name] = ReadView($"{figure}/{view.Name}", view.Value);
        }
    }

    public Vector2 Feet { get; }

    /// <summary>Units of the drawing from the soles to the top.</summary>
    public float Height { get; }

    /// <summary>Half the width of its shadow, in units of the drawing.</summary>
    public float Foot { get; }

    /// <summary>The parts of each view, those that carry others first.</summary>
    public Dictionary<string, PartPlan[]> Views { get; } = [];

    /// <summary>Of the views that were drawn, the one that comes nearest.</summary>
    public string Nearest(string view) => Views.ContainsKey(view) ? view : view switch
    {
        "three-quarter" when Views.ContainsKey("side") => "side",
        "three-quarter-back" or "back" when Views.ContainsKey("side") => Views.ContainsKey("back") ? "back" : "side",
        _ => Views.Keys.First(),
    };

    public static void Begin() => Known.Clear();

    /// <summary>What describes the figure; null if nothing does.</summary>
    public static string? Text(string figure) => Content.Text($"{figure}/puppet") ?? Content.Text(figure);

    public static PuppetPlan? Of(string figure)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(figure, out var plan) && Text(figure) is { } text)
            {
                Known[figure] = plan = Content.Try($"{figure}/puppet", () =>
                {
                    using var document = JsonDocument.Parse(text);
                    return new PuppetPlan(figure, document.RootElement);
                });
            }
            return plan;
        }
    }

    private static PartPlan[] ReadView(string folder, JsonElement view)
    {
        var parts = new List<PartPlan>();
        foreach (var part in view.EnumerateObject())
        {
            Add(part.Name);
        }
        return [.. parts];

        void Add(string name)
        {
            if (parts.Exists(part => part.Name == name))
            {
                return;
            }
            var part = view.GetProperty(name);
            var hasBox = part.TryGetProperty("box", out var box);
            var isCut = part.TryGetProperty("at", out var at);
            var parent = part.TryGetProperty("parent", out var above) ? above.GetString() : null;
            if (parent is not null)
            {
                Add(parent);
            }
            parts.Add(new PartPlan(
                name,
                !hasBox ? null : isCut ? folder : $"{folder}/{name}",
                parts.FindIndex(other => other.Name == parent),
                part.TryGetProperty("order", out var order) ? order.GetInt32() : 0,
                Point(part.GetProperty("pivot")),
                part.TryGetProperty("turn", out var turn) ? Point(turn) : Vector2.Zero,
                part.TryGetProperty("slide", out var slide) ? Point(slide) : Vector2.Zero,
                hasBox ? SKRect.Create(Point(box).X, Point(box).Y, box[2].GetSingle(), box[3].GetSingle()) : SKRect.Empty,
                isCut ? Point(at) : null,
                part.TryGetProperty("grip", out var grip) ? Point(grip) : null,
                part.TryGetProperty("instead", out var instead) && instead.GetBoolean()));
        }
    }

    private static Vector2 Point(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());
}

/// <param name="Picture">Null for a part that only carries others.</param>
/// <param name="Parent">Its place in the list, or -1.</param>
/// <param name="Turn">The least and the most degrees.</param>
/// <param name="At">Its upper left corner on the picture of the whole view, in units of the drawing; null if its picture is its own.</param>
/// <param name="IsInstead">While these lids are shown, the open eyes are not.</param>
internal sealed record PartPlan(
    string Name, string? Picture, int Parent, int Order, Vector2 Pivot, Vector2 Turn, Vector2 Slide, SKRect Box, Vector2? At, Vector2? Grip, bool IsInstead)
{
    public Vector2 Middle { get; } = Grip ?? new Vector2(Box.MidX, Box.MidY);
}
