namespace Velundra.Games.Art.Drawing;

/// <summary>A stroke under each brush shows how it paints, in the colour that the child has chosen.</summary>
public sealed class ToolButtonColorUpdater : Component
{
    private const int Steps = 12;

    public BrushController brush = null!;

    /// <summary>Small clear surfaces, in the order of <see cref="tools"/>.</summary>
    public List<PaintSurface> toolButtons = [];

    public List<BrushType> tools = [];

    /// <summary>How wide the samples' brushes are beside those on the sheet.</summary>
    public float scale = 3.4f;

    public void UpdateToolColors(Color newColor)
    {
        for (var i = 0; i < Math.Min(toolButtons.Count, tools.Count); i++)
        {
            var sample = toolButtons[i];
            sample.Clear();
            var tool = brush.BrushOf(tools[i], sample.Size.Y * scale);
            tool = tool with { Size = Math.Min(tool.Size, sample.Size.Y * 0.6f), Color = newColor };
            var last = At(sample.Size, 0);
            sample.Dab(last, tool);
            for (var step = 1; step <= Steps; step++)
            {
                var next = At(sample.Size, step / (float)Steps);
                sample.Stroke(last, next, tool);
                last = next;
            }
        }
    }

    private static Vector2 At(Vector2 size, float part) => size * new Vector2(0.2f + 0.6f * part, 0.5f + 0.2f * MathF.Sin(part * MathF.Tau));
}
