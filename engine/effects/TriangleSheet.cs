namespace Velundra.Engine;

/// <summary>Triangles with colours and a picture's points, collected once and drawn until they change.</summary>
internal sealed class TriangleSheet
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKSamplingOptions AsItIs = new(SKFilterMode.Linear);

    /// <summary>Pixels of a picture by which its numbers may be out.</summary>
    private const float Hair = 0.01f;

    /// <summary>Fewer pixels are drawn as soon as printed.</summary>
    private const float LeastPrint = 10_000;

    private SKPoint[] points = [];
    private SKPoint[] pixels = [];
    private SKColor[] colors = [];
    private ushort[] corners = [];
    private int pointCount;
    private int cornerCount;
    private SKVertices? vertices;
    private SKShader? shader;
    private SKImage? shaded;
    private bool isShrunk;
    private bool isColored;
    private Print? print;
    private int version;

    // Where a picture repeats: by turns triangles that lie within one of it and triangles that reach into the next.
    private readonly List<TriangleSheet> turns = [];
    private bool isCut;

    public int PointCount => pointCount;

    /// <summary>All that its points enclose.</summary>
    public SKRect Area
    {
        get
        {
            if (pointCount == 0)
            {
                return SKRect.Empty;
            }
            var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var point in points.AsSpan(0, pointCount))
            {
                (least, most) = (Vector2.Min(least, point), Vector2.Max(most, point));
            }
            return new SKRect(least.X, least.Y, most.X, most.Y);
        }
    }

    public void Clear()
    {
        pointCount = cornerCount = 0;
        version++;
        isColored = isCut = false;
        vertices?.Dispose();
        vertices = null;
    }

    /// <summary>Also frees what the graphics library keeps for it.</summary>
    public void Free()
    {
        Clear();
        turns.ForEach(static turn => turn.Free());
        turns.Clear();
        shader?.Dispose();
        (shader, shaded) = (null, null);
    }

    /// <param name="pixel">Where in the picture the point lies, in its pixels from the upper left.</param>
    public int Add(Vector2 place, Vector2 pixel, Color color)
    {
        if (pointCount == points.Length)
        {
            var room = Math.Max(64, pointCount * 2);
            Array.Resize(ref points, room);
            Array.Resize(ref pixels, room);
            Array.Resize(ref colors, room);
        }
        points[pointCount] = new SKPoint(place.X, place.Y);
        pixels[pointCount] = new SKPoint(pixel.X, pixel.Y);
        colors[pointCount] = (SKColor)color;
        isColored |= colors[pointCount] != SKColors.White;
        return pointCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (cornerCount + 3 > corners.Length)
        {
            Array.Resize(ref corners, Math.Max(192, corners.Length * 2));
        }
        corners[cornerCount++] = (ushort)a;
        corners[cornerCount++] = (ushort)b;
        corners[cornerCount++] = (ushort)c;
    }

    public void Draw(Painter painter, Picture? picture, bool repeats, Color tint)
    {
        if (cornerCount == 0)
        {
            return;
        }
        if (repeats && picture is not null && cornerCount < ushort.MaxValue)
        {
            if (!isCut)
            {
                Cut(picture.Width, picture.Height);
            }
            for (var i = 0; i < turns.Count; i++)
            {
                turns[i].DrawAll(painter, picture, repeats: i % 2 == 1, tint);
            }
            return;
        }
        DrawAll(painter, picture, repeats, tint);
    }

    private void DrawAll(Painter painter, Picture? picture, bool repeats, Color tint)
    {
        if (cornerCount == 0)
        {
            return;
        }
        if (!repeats && !isColored && picture is not null && !painter.PrintArea.IsEmpty && Print(painter, picture, tint))
        {
            return;
        }
        vertices ??= Finish();
        painter.SetTint(tint);
        painter.Paint.Shader = ShaderOf(picture?.Image, repeats, painter.Canvas.TotalMatrix);
        painter.Canvas.DrawVertices(vertices, SKBlendMode.Modulate, painter.Paint);
        painter.Paint.Shader = null;
        painter.ClearTint();
    }

    /// <summary>Without a graphics card, the drawing library takes five times as long.</summary>
    private bool Print(Painter painter, Picture picture, Color tint)
    {
        var shown = SKRect.Empty;
        for (var i = 0; i < cornerCount; i++)
        {
            var (place, pixel) = (points[corners[i]], pixels[corners[i]]);
            if (pixel.X < -Hair || pixel.Y < -Hair || pixel.X > picture.Width + Hair || pixel.Y > picture.Height + Hair)
            {
                return false;
            }
            shown = i == 0 ? new SKRect(place.X, place.Y, place.X, place.Y)
                : new SKRect(Math.Min(shown.Left, place.X), Math.Min(shown.Top, place.Y), Math.Max(shown.Right, place.X), Math.Max(shown.Bottom, place.Y));
        }
        var fineness = painter.Fineness;
        if (Shrinks(fineness * fineness) || shown.Width * shown.Height * fineness * fineness < LeastPrint)
        {
            return false;
        }
        painter.SetTint(new Color(1, 1, 1, tint.Alpha));
        var isPrinted = (print ??= new Print()).Draw(painter, this, picture, version, shown, (SKColor)tint.WithAlpha(1));
        painter.ClearTint();
        return isPrinted;
    }

    /// <param name="picture">Its pixels, of which it has so many.</param>
    /// <param name="world">From the triangles' space to the window.</param>
    /// <param name="area">Where the target lies in the window.</param>
    internal void Warp(in PixelSource picture, SKSizeI size, in Matrix3x2 world, in PixelSource target, SKRectI area)
    {
        for (var i = 0; i < cornerCount; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            var from = new Triangle(ToVector(pixels[a]), ToVector(pixels[b]), ToVector(pixels[c]));
            var to = new Triangle(Vector2.Transform(ToVector(points[a]), world), Vector2.Transform(ToVector(points[b]), world), Vector2.Transform(ToVector(points[c]), world));
            Engine.Warp.DrawTriangle(picture, size, target, area, from, to);
        }

        static Vector2 ToVector(SKPoint point) => new(point.X, point.Y);
    }

    /// <summary>
    /// A picture that repeats takes the processor three times as long, and most triangles need none: they are moved into the first one.
    /// </summary>
    private void Cut(int width, int height)
    {
        isCut = true;
        turns.ForEach(static turn => turn.Clear());
        var now = 0;
        for (var i = 0; i < cornerCount; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            if (a == b && b == c)
            {
                continue;
            }
            var (left, right) = Range(pixels[a].X, pixels[b].X, pixels[c].X, width);
            var (top, bottom) = Range(pixels[a].Y, pixels[b].Y, pixels[c].Y, height);
            var reachesOn = right > width + Hair || bottom > height + Hair;
            now += reachesOn == (now % 2 == 1) ? 0 : 1;
            while (turns.Count <= now)
            {
                turns.Add(new TriangleSheet());
            }
            var turn = turns[now];
            turn.Triangle(turn.Take(this, a, left, top), turn.Take(this, b, left, top), turn.Take(this, c, left, top));
        }
    }

    /// <summary>How far the first of them lies beyond whole pictures, and where the last one is then.</summary>
    private static (float Passed, float Last) Range(float a, float b, float c, int size)
    {
        var passed = MathF.Floor((Math.Min(a, Math.Min(b, c)) + Hair) / size) * size;
        return (passed, Math.Max(a, Math.Max(b, c)) - passed);
    }

    private int Take(TriangleSheet from, int point, float left, float top)
    {
        var (place, pixel) = (from.points[point], from.pixels[point]);
        return Add(new Vector2(place.X, place.Y), new Vector2(pixel.X - left, pixel.Y - top), from.colors[point]);
    }

    // The library takes whole arrays: what is left over becomes triangles without size.
    private SKVertices Finish()
    {
        points.AsSpan(pointCount).Fill(points[0]);
        corners.AsSpan(cornerCount).Clear();
        // White is what a picture has anyway: to multiply with it takes the processor long.
        return SKVertices.CreateCopy(SKVertexMode.Triangles, points, pixels, isColored ? colors : null, corners);
    }

    /// <param name="pixels">Of the window in a square unit.</param>
    private static bool Shrinks(float pixels) => pixels < 0.25f * Screen.PixelsPerUnit * Screen.PixelsPerUnit;

    // The smaller copies of a picture take the processor twice as long: only far below its size does it need them.
    private SKShader? ShaderOf(SKImage? image, bool repeats, in SKMatrix matrix)
    {
        var area = Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY);
        var shrinks = Shrinks(area);
        if (image != shaded || shrinks != isShrunk)
        {
            isShrunk = shrinks;
            shader?.Dispose();
            var tiling = repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
            shader = image?.ToShader(tiling, tiling, shrinks ? Smooth : AsItIs);
            shaded = image;
        }
        return shader;
    }
}
