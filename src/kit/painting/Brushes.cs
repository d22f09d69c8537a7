using static Velundra.Engine.Chance;

namespace Velundra.Kit;

/// <summary>
/// The tools that children know, each with marks of its own: <c>surface.Stroke(from, to, new PaintBrush(80, red) { Recipe =
/// Brushes.Wet, Tip = bristles })</c>, or as <c>Recipe</c> of a <see cref="FingerPaint"/>. Brushes, marker, pencil
/// and chalk want a tip: painting/tip-bristles, painting/tip-felt, painting/tip-grain, painting/tip-chalk.
/// </summary>
public static class Brushes
{
    /// <summary>An even line with the grain of paper in it, round where it begins and ends.</summary>
    public static readonly BrushRecipe Pencil = new(spacing: 0.16f, cover: 2.6f, leave: brush =>
    {
        brush.Mark(1.5f, strength: brush.IsDab ? 0.45f : brush.Evenly(0.86f, 1.5f), turn: Range(0f, 360f));
        for (var grain = 0; grain < 7; grain++)
        {
            brush.Scatter(0.8f, Range(0.07f, 0.17f), Range(0.2f, 0.5f));
        }
    });

    /// <summary>Even and thin; it darkens where it lies twice, and under a finger that rests.</summary>
    public static readonly BrushRecipe Marker = new(spacing: 0.16f, fastSpacing: 0.12f, cover: 3.2f, restsAt: 20, leave: brush =>
    {
        if (brush.IsDab)
        {
            // The tip turned about makes a round dot.
            for (var turn = 0; turn < 180; turn += 45)
            {
                brush.Mark(1.4f, strength: 0.12f, turn: turn);
            }
        }
        else
        {
            brush.Mark(2.4f, 1.35f, brush.Evenly(0.75f, 2.4f));
        }
    });

    /// <summary>A body of paint, and single bristles beside it.</summary>
    public static readonly BrushRecipe Brush = new(spacing: 0.24f, fastSpacing: 0.12f, cover: 3.5f, leave: brush =>
    {
        if (brush.IsDab)
        {
            brush.Mark(2.15f, 1.25f, 0.55f);
            return;
        }
        var size = Range(0.9f, 1.12f);
        brush.Mark(2.15f * size, 1.25f * size, Range(0.35f, 0.68f), Range(-0.06f, 0.06f), Range(-0.06f, 0.06f), Range(-4f, 4f));
        for (var bristle = 0; bristle < 3; bristle++)
        {
            brush.Mark(Range(0.65f, 1.1f), Range(0.12f, 0.22f), Range(0.12f, 0.28f), Range(-0.1f, 0.18f), Range(-0.64f, 0.64f), Range(-8f, 8f));
        }
    });

    /// <summary>Broad thin layers along the way, narrower and poorer the faster it goes.</summary>
    public static readonly BrushRecipe Wet = new(spacing: 0.14f, fastSpacing: 0.12f, cover: 4.6f, leave: brush =>
    {
        var load = (1 - 0.28f * brush.Haste) * (brush.IsDab ? 1 : 1 - 0.32f * brush.Part);
        var (width, height) = (2.8f - 0.35f * brush.Haste, 1.45f - 0.25f * brush.Haste);
        var size = Range(0.94f, 1.06f);
        brush.Mark(width * size, height * size, Range(0.18f, 0.34f) * load, Range(-0.04f, 0.08f), Range(-0.1f, 0.1f), Range(-4f, 4f));
        if (Range(0f, 1f) < 0.55f)
        {
            brush.Mark(width * Range(0.58f, 0.78f), height * Range(0.4f, 0.58f), Range(0.08f, 0.18f) * load, aside: Range(-0.2f, 0.2f), turn: Range(-3f, 3f));
        }
    });

    /// <summary>Dry and broad: the paper's grain shows through.</summary>
    public static readonly BrushRecipe Chalk = new(spacing: 0.6f, cover: 3.5f, leave: brush =>
        brush.Mark(Range(1.8f, 2.1f), strength: Range(0.6f, 0.85f), forth: Range(-0.1f, 0.1f), aside: Range(-0.12f, 0.12f), turn: Range(0f, 360f)));

    /// <summary>Droplets around the place, more and more as long as the finger stays.</summary>
    public static readonly BrushRecipe Spray = new(spacing: 0.5f, cover: 0.3f, restsAt: 60, leave: brush =>
    {
        for (var drop = 0; drop < 20; drop++)
        {
            brush.Scatter(1, Range(0.06f, 0.16f), Range(0.6f, 1f));
        }
    });
}
