namespace Velundra.Engine;

/// <summary>What a finger paints with. Equal brushes share their tip.</summary>
/// <param name="Size">How wide it is, in pixels of the surface.</param>
public readonly record struct PaintBrush(float Size, Color Color)
{
    /// <summary>0 ends sharply like a felt pen, 1 fades from its middle like chalk dust.</summary>
    public float Softness { get; init; }

    /// <summary>How much one dab covers; below 1, dabs add up to a deeper colour.</summary>
    public float Strength { get; init; } = 1;

    /// <summary>From one dab to the next, as a share of the size.</summary>
    public float Spacing { get; init; } = 0.14f;

    /// <summary>Its form, if it isn't round: what is opaque in the picture takes the colour.</summary>
    public Picture? Tip { get; init; }

    /// <summary>Leaves the marks of a tool instead of even dabs: a crayon, a wet brush, a spray.</summary>
    public BrushRecipe? Recipe { get; init; }

    /// <summary>Takes away instead of adding: back to the ground, or to what lies behind the surface.</summary>
    public bool Erases { get; init; }

    /// <summary>Paints nowhere else.</summary>
    public PaintArea? Within { get; init; }
}
