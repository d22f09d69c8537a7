using System.Text.Json;

namespace Velundra.Engine;

/// <summary>How a figure is put together: "FIGURE/puppet" beside its pictures. Read once for all its puppets.</summary>
internal sealed class PuppetPlan
{
    private static readonly Dictionary<string, PuppetPlan> Known = [];

    private PuppetPlan(string figure, JsonElement root)
    {
        Feet = Point(root.GetProperty("notes").GetProperty("feet"));
        foreach (var view in root.GetProperty("views").EnumerateObject())
        {
            Views[view.Name] = ReadView($"{figure}/{view.Name}", view.Value);
        }
    }

    public Vector2 Feet { get; }

    /// <summary>The parts of each view, those that carry others first.</summary>
    public Dictionary<string, PartPlan[]> Views { get; } = [];

    public static void Begin() => Known.Clear();

    public static PuppetPlan? Of(string figure)
    {
        if (!Known.TryGetValue(figure, out var plan) && Content.Text($"{figure}/puppet") is { } text)
        {
            using var document = JsonDocument.Parse(text);
            Known[figure] = plan = new PuppetPlan(figure, document.RootElement);
        }
        return plan;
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
            var parent = part.TryGetProperty("parent", out var above) ? above.GetString() : null;
            if (parent is not null)
            {
                Add(parent);
            }
            parts.Add(new PartPlan(
                name,
                part.TryGetProperty("box", out var box) ? $"{folder}/{name}" : null,
                parts.FindIndex(other => other.Name == parent),
                part.TryGetProperty("order", out var order) ? order.GetInt32() : 0,
                Point(part.GetProperty("pivot")),
                part.TryGetProperty("turn", out var turn) ? Point(turn) : Vector2.Zero,
                part.TryGetProperty("slide", out var slide) ? Point(slide) : Vector2.Zero,
                box.ValueKind == JsonValueKind.Array
                    ? SKRect.Create(box[0].GetSingle(), box[1].GetSingle(), box[2].GetSingle(), box[3].GetSingle())
                    : SKRect.Empty,
                part.TryGetProperty("grip", out var grip) ? Point(grip) : null));
        }
    }

    private static Vector2 Point(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());
}

/// <param name="Picture">Null for a part that only carries others.</param>
/// <param name="Parent">Its place in the list, or -1.</param>
/// <param name="Turn">The least and the most degrees.</param>
internal sealed record PartPlan(
    string Name, string? Picture, int Parent, int Order, Vector2 Pivot, Vector2 Turn, Vector2 Slide, SKRect Box, Vector2? Grip)
{
    public Vector2 Middle { get; } = Grip ?? new Vector2(Box.MidX, Box.MidY);
}
