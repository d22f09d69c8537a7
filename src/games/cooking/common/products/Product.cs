namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// What a child has made: a cake, an ice-cream or a juice, as numbers of pictures. In the fridge, on the customer's order and
/// in the kitchen it is put together from the same parts. -1 stands for a decoration that nobody has chosen.
/// </summary>
public sealed record Product
{
    public const string Cake = "Cake";
    public const string Icecream = "Icecream";
    public const string Juice = "Juice";

    /// <summary>The colour in which a juice is drawn that nobody has pressed yet.</summary>
    private const int AnyJuice = 0xFFB13D;

    /// <summary>How many there are to choose from, in the order of the values.</summary>
    private static readonly Dictionary<string, int[]> Counts = new()
    {
        [Cake] = [10, 4, 21, 6, 8, 8],
        [Icecream] = [10, 10, 8, 12, 8],
        [Juice] = [6, 6, 24, 12, int.MaxValue],
    };

    private readonly int[] values;

    /// <param name="kind">One of <see cref="Kinds"/>.</param>
    /// <param name="values">
    /// Cake: flavour, shape, colour, cream, topping, topper. Ice-cream: lower scoop, upper scoop, sauce, umbrella, paper.
    /// Juice: glass, slice of fruit, straw, umbrella, colour of the juice.
    /// </param>
    public Product(string kind, params int[] values) => (Kind, this.values) = (kind, values);

    public static IReadOnlyList<string> Kinds { get; } = [Cake, Icecream, Juice];

    public string Kind { get; }

    public IReadOnlyList<int> Values => values;

    /// <summary>Its kitchen has all of it.</summary>
    public bool CanBeMade => values.Zip(Counts[Kind]).All(one => one.First >= 0 && one.First < one.Second);

    /// <summary>Of which pictures it consists, those that a customer looks at; null where a decoration is missing.</summary>
    public IReadOnlyList<string?> Pictures => Kind switch
    {
        Cake => [Body(values[2], values[1]), Cream(values[1], values[3]), Named("topping", values[4]), Named("topper", values[5]), Named("flavour", values[0])],
        Icecream => [Named("scoop", values[0]), Named("umbrella", values[3]), Named("scoop", values[1]), Named("sauce", values[2]), Named("paper", values[4])],
        _ => [Named("slice", values[1]), Named("straw", values[2]), Named("umbrella", values[3])],
    };

    /// <summary>The numbers of its decorations in the order of the kitchen's tabs.</summary>
    public IReadOnlyList<int> Decorations => Kind switch
    {
        Cake => values[3..6],
        Icecream => values[2..5],
        _ => [values[2], values[3], values[1]],
    };

    public Color JuiceColor
    {
        get
        {
            var color = values[4] > 0 ? values[4] : AnyJuice;
            return new Color((color >> 16) / 255f, ((color >> 8) & 255) / 255f, (color & 255) / 255f);
        }
    }

    /// <summary>One of what there is, by the place of its value.</summary>
    public static int Any(string kind, int value) => Deck.Draw($"Order.{kind}{value}", Counts[kind][value]);

    public static string Body(int color, int shape) => $"products/cake-{color + shape}";

    public static string? Cream(int shape, int cream) => cream < 0 ? null : $"products/cream-{Shape(shape)}-{cream}";

    public static string Shape(int shape) => shape switch
    {
        1 => "heart",
        2 => "rectangle",
        3 => "star",
        _ => "circle",
    };

    public static int Packed(Color color) => ((int)MathF.Round(color.Red * 255) << 16) | ((int)MathF.Round(color.Green * 255) << 8) | (int)MathF.Round(color.Blue * 255);

    /// <summary>A mix of many colours is dull; as a juice it looks as fresh as what it was pressed from.</summary>
    public static Color Fresh(Color mix)
    {
        var grey = 0.55f * Math.Min(mix.Red, Math.Min(mix.Green, mix.Blue));
        var bright = Math.Max(mix.Red, Math.Max(mix.Green, mix.Blue)) - grey;
        return bright <= 0 ? mix : new Color((mix.Red - grey) / bright, (mix.Green - grey) / bright, (mix.Blue - grey) / bright, mix.Alpha);
    }

    /// <summary>As customers see it: the same pictures. In which glass a juice is served is the child's own business.</summary>
    public bool LooksLike(Product other) => Kind == other.Kind && Pictures.SequenceEqual(other.Pictures);

    public bool Equals(Product? other) => other is not null && Kind == other.Kind && values.SequenceEqual(other.values);

    public override int GetHashCode() => HashCode.Combine(Kind, values.Length > 0 ? values[0] : 0, values.Length > 1 ? values[1] : 0);

    private static string? Named(string part, int number) => number < 0 ? null : $"products/{part}-{number}";
}
