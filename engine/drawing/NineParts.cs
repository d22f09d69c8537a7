namespace Velundra.Engine;

/// <summary>
/// Draws a picture that keeps its corners and is stretched only between them, without a graphics card: in a third of the time
/// that the drawing library takes.
/// </summary>
internal static class NineParts
{
    /// <summary>Pixels of the picture by which each part reaches over its edges, so that no line stays clear between two.</summary>
    private const float Over = 0.75f;

    /// <param name="picture">Its pixels, and how many there are. One more on each side has to be there, too.</param>
    /// <param name="middle">The part that is stretched in both directions.</param>
    /// <param name="whole">Where the picture lies, in the space that is put there by the place.</param>
    /// <param name="target">Gets the picture, and is clear.</param>
    /// <param name="area">Where the target lies in the window.</param>
    public static void Draw(in PixelSource picture, SKSizeI size, SKRectI middle, SKRect whole, in Matrix3x2 place, in PixelSource target, SKRectI area)
    {
        ReadOnlySpan<float> columns = [0, middle.Left, middle.Right, size.Width], rows = [0, middle.Top, middle.Bottom, size.Height];
        ReadOnlySpan<float> across = [whole.Left, whole.Left + middle.Left, whole.Right - size.Width + middle.Right, whole.Right];
        ReadOnlySpan<float> down = [whole.Top, whole.Top + middle.Top, whole.Bottom - size.Height + middle.Bottom, whole.Bottom];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(columns[column], rows[row], columns[column + 1], rows[row + 1]);
                var to = Painter.ToSkia(place).MapRect(new SKRect(across[column], down[row], across[column + 1], down[row + 1]));
                var part = SKRectI.Intersect(SKRectI.Round(to), area);
                if (part is { Width: > 0, Height: > 0 } && from is { Width: > 0, Height: > 0 })
                {
                    var own = Matrix3x2.CreateTranslation(-from.Left, -from.Top) * Matrix3x2.CreateScale(to.Width / from.Width, to.Height / from.Height) * Matrix3x2.CreateTranslation(to.Left, to.Top);
                    from.Inflate(Over, Over);
                    Warp.Draw(picture, from, own, new PixelSource(target.First + (part.Top - area.Top) * target.RowBytes + (part.Left - area.Left) * 4, target.RowBytes), part);
                }
            }
        }
    }
}
