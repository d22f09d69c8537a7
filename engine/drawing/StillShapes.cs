namespace Velundra.Engine;

/// <summary>
/// Ground, rails and ropes that stand still in a world through which the camera roams: their triangles are drawn once, a few
/// tiles in each frame, and then only moved along.
/// </summary>
internal sealed class StillShapes(float fineness) : IDisposable
{
    // Narrow, since most worlds come in from the side: so no frame has to draw much of them.
    private const int Width = 128, Height = 256;

    /// <summary>Pixels of a shape that is sooner drawn than kept.</summary>
    private const float Least = 20_000;

    /// <summary>Pictures in which it has to stay the same before it is worth a tile.</summary>
    private const int Patience = 3;
    private const int KeptFrames = 300;
    private const float Same = 0.0005f;

    /// <summary>Tiles that one frame has time for. What still lacks them is drawn as it is.</summary>
    private const int MostAtOnce = 10;

    private readonly Dictionary<Renderer, Shape> shapes = [];
    private readonly SKRegion missing = new();
    private readonly TileMemory memory = new(4 * Width * Height);
    private (long Frame, int Tiles) made;
    private bool isMaking;

    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, Renderer renderer)
    {
        var (canvas, matrix) = (painter.Canvas, painter.Canvas.TotalMatrix);
        if (isMaking || matrix.SkewX != 0 || matrix.SkewY != 0 || Math.Abs(matrix.ScaleX / fineness - 1) > Same || Math.Abs(matrix.ScaleY / fineness + 1) > Same
            || renderer.Look is not { } look || renderer.Bounds is not { } bounds || bounds.Width * bounds.Height * fineness * fineness < Least)
        {
            return false;
        }
        if (!shapes.TryGetValue(renderer, out var shape))
        {
            shapes[renderer] = shape = new Shape();
        }
        if (shape.Look != look || shape.Bounds != bounds)
        {
            shape.Clear();
            // A road that runs is sooner printed than drawn.
            (shape.IsRestless, shape.Look, shape.Bounds, shape.Since) = (shape.DrawnAt > 0, look, bounds, Clock.Frame);
        }
        shape.Corner = new SKPointI((int)MathF.Floor(matrix.TransX + 0.5f), (int)MathF.Floor(matrix.TransY + 0.5f));
        shape.DrawnAt = Clock.Frame;
        var isPatient = Clock.Frame - shape.Since >= Patience;
        if (shape.IsRestless && !isPatient)
        {
            return false;
        }
        var area = SKRectI.Ceiling(matrix.MapRect(bounds), outwards: true);
        area.Inflate(1, 1);
        area.Intersect(canvas.DeviceClipBounds);
        area.Offset(-shape.Corner.X, -shape.Corner.Y);
        missing.SetEmpty();
        canvas.Save();
        canvas.ResetMatrix();
        painter.SetTint(new Color(1, 1, 1));
        for (var row = Tile(area.Top, Height); row * Height < area.Bottom; row++)
        {
            for (var column = Tile(area.Left, Width); column * Width < area.Right; column++)
            {
                var at = new SKPointI(column * Width, row * Height);
                var isThere = shape.Tiles.TryGetValue(at, out var tile);
                if (!isThere && isPatient && HasTime())
                {
                    Tidy();
                    shape.Tiles[at] = tile = Make(painter, renderer, at);
                    isThere = true;
                }
                if (!isThere)
                {
                    missing.Op(SKRectI.Create(shape.Corner.X + at.X, shape.Corner.Y + at.Y, Width, Height), SKRegionOperation.Union);
                }
                else if (tile is not null)
                {
                    canvas.DrawImage(tile, shape.Corner.X + at.X, shape.Corner.Y + at.Y, SKSamplingOptions.Default, painter.Paint);
                }
            }
        }
        painter.ClearTint();
        if (!missing.IsEmpty)
        {
            canvas.ClipRegion(missing);
            DrawAsItIs(painter, renderer, shape.Corner);
        }
        canvas.Restore();
        return true;
    }

    public void Dispose()
    {
        foreach (var shape in shapes.Values)
        {
            shape.Clear();
        }
        shapes.Clear();
        missing.Dispose();
        memory.Dispose();
    }

    private static int Tile(int place, int size) => (int)MathF.Floor((float)place / size);

    private bool HasTime()
    {
        made = made.Frame == Clock.Frame ? (made.Frame, made.Tiles + 1) : (Clock.Frame, 1);
        return made.Tiles <= MostAtOnce || !Pictures.AreShown;
    }

    /// <summary>In just the place where its tiles will lie.</summary>
    private void DrawAsItIs(Painter painter, Renderer renderer, SKPointI corner)
    {
        var printArea = painter.PrintArea;
        (painter.PrintArea, isMaking) = (SKRectI.Empty, true);
        painter.Canvas.SetMatrix(PlaceOf(corner));
        renderer.Draw(painter);
        (painter.PrintArea, isMaking) = (printArea, false);
    }

    private SKMatrix PlaceOf(SKPointI corner) => new(fineness, 0, corner.X, 0, -fineness, corner.Y, 0, 0, 1);

    /// <returns>Null where nothing of it shows.</returns>
    private SKImage? Make(Painter painter, Renderer renderer, SKPointI at)
    {
        var format = new SKImageInfo(Width, Height, Sheet.Format, SKAlphaType.Premul);
        var pixels = memory.Take();
        using (var surface = SKSurface.Create(format, pixels, format.RowBytes))
        {
            surface.Canvas.Clear();
            isMaking = true;
            painter.DrawApart(surface.Canvas, PlaceOf(new SKPointI(-at.X, -at.Y)), renderer);
            isMaking = false;
        }
        if (memory.IsClear(pixels))
        {
            memory.GiveBack(pixels);
            return null;
        }
        return memory.ImageOf(format, pixels);
    }

    /// <summary>Gives up what the camera has left behind.</summary>
    private void Tidy()
    {
        var near = SKRectI.Create(Screen.Window);
        near.Inflate(2 * Width, Height);
        foreach (var (renderer, shape) in shapes)
        {
            if (Clock.Frame - shape.DrawnAt > KeptFrames)
            {
                shape.Clear();
                shapes.Remove(renderer);
                continue;
            }
            foreach (var (at, tile) in shape.Tiles)
            {
                if (!near.IntersectsWith(SKRectI.Create(shape.Corner.X + at.X, shape.Corner.Y + at.Y, Width, Height)))
                {
                    tile?.Dispose();
                    shape.Tiles.Remove(at);
                }
            }
        }
    }

    private sealed class Shape
    {
        public Dictionary<SKPointI, SKImage?> Tiles { get; } = [];

        public int Look { get; set; }

        public SKRect Bounds { get; set; }

        /// <summary>It has already looked otherwise.</summary>
        public bool IsRestless { get; set; }

        /// <summary>The picture since which it looks like that, and the last one with it.</summary>
        public long Since { get; set; }

        public long DrawnAt { get; set; }

        /// <summary>Where its own middle lies in the window.</summary>
        public SKPointI Corner { get; set; }

        public void Clear()
        {
            foreach (var tile in Tiles.Values)
            {
                tile?.Dispose();
            }
            Tiles.Clear();
        }
    }
}
