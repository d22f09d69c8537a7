namespace Velundra.Engine;

/// <summary>
/// A picture as the window shows it, sized and turned once. Without a graphics card that is most of the work, and to lay it
/// down again takes a twentieth of the time: so whoever stands where others move costs next to nothing.
/// </summary>
internal sealed unsafe class Print
{
    /// <summary>Frames after which one that nobody has drawn gives its memory back.</summary>
    private const int KeptFrames = 60;

    /// <summary>Bytes of all together. Beyond that, things are drawn in the usual way.</summary>
    private const long Most = 16 << 20;

    /// <summary>Frames after which what stands still is worth it: until then a scene opens, and most of it becomes its backdrop.</summary>
    private const int Patience = 120;

    /// <summary>After so many pixels, things at rest wait for the next frame, so that none takes long.</summary>
    private const long MostAtOnce = 400_000;

    /// <summary>Pixels of a picture that may have to be read anew for each frame.</summary>
    private const int LargestRead = 1_500_000;

    /// <summary>Bytes of all that are kept to be read again: who turns is printed anew in each frame.</summary>
    private const long MostRead = 6 << 20;

    private const long Small = 120_000;

    /// <summary>What turns needs more or less room in each frame.</summary>
    private const int Spare = 16;

    private const float Hair = 0.001f;

    /// <summary>So many pixels beside its place, a picture is the same one.</summary>
    private const float Unseen = 0.01f;

    private static readonly List<Print> Held = [];
    private static long bytes;
    private static (long Frame, long Pixels) madeNow;
    private static readonly List<Source> Sources = [];
    private static long readAt = -1;

    // For one after the other of those that find no room to be kept.
    private static (nint Memory, long Bytes, long UsedAt) lent;

    private nint memory;
    private long capacity;
    private SKSizeI room;
    private SKImage? image;
    private Look shown;
    private SKRectI area;
    private SKPointI moved;
    private bool isMade, isWhole, moves, isLent;
    private long since, drawnAt;
    private (SKImage? Image, Picture? Of, int Look, SKColor Colour) coloured;

    /// <summary>Gives back what hasn't been drawn for some time.</summary>
    public static void Tidy()
    {
        for (var i = Held.Count - 1; i >= 0; i--)
        {
            if (Clock.Frame - Held[i].drawnAt > KeptFrames)
            {
                Held[i].Free();
                Held.RemoveAt(i);
            }
        }
        for (var i = Sources.Count - 1; i >= 0; i--)
        {
            if (Clock.Frame - Sources[i].UsedAt > KeptFrames)
            {
                Sources[i].Free();
                Sources.RemoveAt(i);
            }
        }
        if (lent.Bytes > 0 && Clock.Frame - lent.UsedAt > KeptFrames)
        {
            PrintRoom.Give(lent.Memory);
            lent = default;
        }
    }

    /// <summary>Another scene, or another window.</summary>
    public static void DropAll()
    {
        Held.ForEach(static print => print.Free());
        Held.Clear();
    }

    /// <summary>Draws a part of a sheet, around which it is clear. The canvas stands in the window's pixels.</summary>
    /// <param name="sheet">To whom the pixels belong.</param>
    /// <param name="place">From pixels of the sheet to those of the window.</param>
    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, object sheet, in PixelSource pixels, SKRect from, in Matrix3x2 place, SKColor tint)
    {
        var look = new Look(sheet, 0, from, place, tint);
        if (!(isMade && Fits(look)) && !Make(look, pixels, painter.PrintArea, mayBorrow: true))
        {
            return false;
        }
        Lay(painter);
        return true;
    }

    /// <summary>Draws a picture.</summary>
    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, Picture picture, SKRect to, Color tint)
    {
        var place = Matrix3x2.CreateScale(to.Width / picture.Width, to.Height / picture.Height) * Matrix3x2.CreateTranslation(to.Left, to.Top)
            * Painter.FromSkia(painter.Canvas.TotalMatrix);
        return !IsWhole(place) && CanMake(picture, place)
            && Draw(painter, picture, new Look(picture, picture.Look, SKRect.Create(picture.Width, picture.Height), place, (SKColor)tint.WithAlpha(1)), SKRectI.Empty);
    }

    /// <summary>Draws a picture that is only stretched between its corners.</summary>
    /// <param name="middle">The part that is stretched in both directions, in pixels of the picture.</param>
    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, Picture picture, SKRectI middle, SKRect to, Color tint)
    {
        var place = Painter.FromSkia(painter.Canvas.TotalMatrix);
        return place is { M12: 0, M21: 0, M11: > 0, M22: > 0 } && CanMake(picture, place)
            && to.Width > picture.Width - middle.Width && to.Height > picture.Height - middle.Height
            && Draw(painter, picture, new Look(picture, HashCode.Combine(picture.Look, middle), to, place, (SKColor)tint.WithAlpha(1)), middle);
    }

    /// <summary>The picture in its own size, with all colours multiplied with one.</summary>
    public SKImage Coloured(Picture picture, SKColor colour)
    {
        if (colour == SKColors.White)
        {
            return picture.Image;
        }
        if (coloured.Image is null || coloured != (coloured.Image, picture, picture.Look, colour))
        {
            coloured.Image?.Dispose();
            using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height, Sheet.Format, picture.Image.AlphaType));
            using var tint = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
            using var paint = new SKPaint { ColorFilter = tint, BlendMode = SKBlendMode.Src };
            surface.Canvas.DrawImage(picture.Image, 0, 0, SKSamplingOptions.Default, paint);
            coloured = (surface.Snapshot(), picture, picture.Look, colour);
        }
        return coloured.Image!;
    }

    private bool Draw(Painter painter, Picture picture, in Look look, SKRectI middle)
    {
        if (!Fits(look))
        {
            moves |= shown.Source == picture;
            (shown, since, isMade) = (look, Clock.Frame, false);
        }
        var isInTheWay = painter.KeepsPrints && Clock.Frame - since > Patience && HasTime;
        if (!isMade && !((moves || isInTheWay) && !picture.IsLeftToOthers && MayRead(picture) && Make(look, Decode(picture), painter.PrintArea, mayBorrow: moves, middle)))
        {
            return false;
        }
        painter.Canvas.ResetMatrix();
        Lay(painter);
        return true;
    }

    /// <summary>Draws triangles with a picture.</summary>
    /// <param name="version">Another number when they have changed.</param>
    /// <param name="bounds">Of the triangles, in the space that the canvas stands in.</param>
    /// <returns>False where they have to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, TriangleSheet triangles, Picture picture, int version, SKRect bounds, SKColor tint)
    {
        var look = new Look(picture, HashCode.Combine(version, picture.Look), bounds, Painter.FromSkia(painter.Canvas.TotalMatrix), tint);
        if ((long)picture.Width * picture.Height > LargestRead)
        {
            return false;
        }
        if (!(isMade && Fits(look)))
        {
            if (picture.IsLeftToOthers || !Begin(look, painter.PrintArea, mayBorrow: true))
            {
                return false;
            }
            if (!area.IsEmpty)
            {
                new Span<byte>((void*)memory, Target.RowBytes * room.Height).Clear();
                triangles.Warp(Decode(picture), new SKSizeI(picture.Width, picture.Height), look.Place, Target, area);
                Warp.Colour(Target, new SKSizeI(room.Width, area.Height), tint);
            }
        }
        painter.Canvas.Save();
        painter.Canvas.ResetMatrix();
        Lay(painter);
        painter.Canvas.Restore();
        return true;
    }

    /// <summary>Whether it will do for this, be it moved by whole pixels.</summary>
    private bool Fits(in Look look)
    {
        if (shown != look with { Place = shown.Place })
        {
            return false;
        }
        var middle = new Vector2(look.From.MidX, look.From.MidY);
        var way = Vector2.Transform(middle, look.Place) - Vector2.Transform(middle, shown.Place);
        var (x, y) = (MathF.Round(way.X), MathF.Round(way.Y));
        moved = new SKPointI((int)x, (int)y);
        return (isWhole || !isMade || moved == default) && Painter.WayBetween(shown.Place * Matrix3x2.CreateTranslation(x, y), look.Place, look.From) < Unseen;
    }

    /// <summary>In its own size and on whole pixels, the library lays it down as quickly.</summary>
    private static bool IsWhole(in Matrix3x2 place) =>
        Math.Abs(place.M11 - 1) + Math.Abs(place.M22 - 1) + Math.Abs(place.M12) + Math.Abs(place.M21) < Hair
        && Math.Abs(place.M31 - MathF.Round(place.M31)) < Hair && Math.Abs(place.M32 - MathF.Round(place.M32)) < Hair;

    private static bool HasTime => madeNow.Frame != Clock.Frame || madeNow.Pixels < MostAtOnce;

    private void Lay(Painter painter)
    {
        drawnAt = Clock.Frame;
        var place = area;
        place.Offset(moved);
        if (!area.IsEmpty && painter.Shows(place))
        {
            painter.Canvas.DrawImage(image, place.Left, place.Top, SKSamplingOptions.Default, painter.Paint);
        }
        if (isLent)
        {
            image?.Dispose();
            (image, memory, room, isMade, isLent) = (null, 0, default, false, false);
        }
    }

    /// <summary>What is much smaller than its picture needs more of its pixels than four.</summary>
    private static bool CanMake(Picture picture, in Matrix3x2 place) =>
        (long)picture.Width * picture.Height <= LargestRead && Math.Abs(place.GetDeterminant()) >= 0.25f;

    /// <summary>Quick enough for what turns on and on.</summary>
    /// <param name="middle">See <see cref="NineParts"/>; empty for a picture that is sized as a whole.</param>
    private bool Make(in Look look, in PixelSource pixels, SKRectI window, bool mayBorrow, SKRectI middle = default)
    {
        if (!Begin(look, window, mayBorrow))
        {
            return false;
        }
        if (!area.IsEmpty)
        {
            if (middle.IsEmpty)
            {
                Warp.Draw(pixels, look.From, look.Place, Target, SKRectI.Create(area.Left, area.Top, room.Width, room.Height));
            }
            else
            {
                new Span<byte>((void*)memory, Target.RowBytes * room.Height).Clear();
                var picture = (Picture)look.Source!;
                NineParts.Draw(pixels, new SKSizeI(picture.Width, picture.Height), middle, look.From, look.Place, Target, area);
            }
            Warp.Colour(Target, new SKSizeI(room.Width, area.Height), look.Tint);
            if (!mayBorrow)
            {
                madeNow = (Clock.Frame, (madeNow.Frame == Clock.Frame ? madeNow.Pixels : 0) + (long)area.Width * area.Height);
            }
        }
        return true;
    }

    /// <summary>The pixels of a picture, with one more like them on each side.</summary>
    private static PixelSource Decode(Picture picture)
    {
        var (width, height, row) = (picture.Width, picture.Height, (picture.Width + 2) * 4);
        if (SourceOf(picture) is { } known)
        {
            known.UsedAt = Clock.Frame;
            picture.KeepRead();
            return new PixelSource(known.Memory + row + 4, row);
        }
        readAt = Clock.Frame;
        var source = RoomFor((long)row * (height + 2));
        (source.UsedAt, source.Picture, source.Look) = (Clock.Frame, picture, picture.Look);
        var first = source.Memory + row + 4;
        // Where it is shown in its own size, that has been decoded already.
        if (FittedPictures.Shown?.CopyInOwnSize(picture) is { } copy)
        {
            new Span<byte>((void*)source.Memory, row * (height + 2)).Clear();
            copy.Read(new SKImageInfo(width, height), first, row);
        }
        else
        {
            picture.Image.ReadPixels(new SKImageInfo(width, height), first, row, 0, 0, SKImageCachingHint.Allow);
        }
        for (var y = 0; y < height; y++)
        {
            var line = (uint*)(first + (nint)y * row);
            (line[-1], line[width]) = (line[0], line[width - 1]);
        }
        Buffer.MemoryCopy((void*)(first - 4), (void*)(first - 4 - row), row, row);
        var last = first - 4 + (nint)(height - 1) * row;
        Buffer.MemoryCopy((void*)last, (void*)(last + row), row, row);
        return new PixelSource(first, row);
    }

    private static Source? SourceOf(Picture picture)
    {
        foreach (var source in Sources)
        {
            if (source.Picture == picture && source.Look == picture.Look)
            {
                return source;
            }
        }
        return null;
    }

    /// <summary>In one frame no more than one is read for the first time: where many begin to turn at once, that would take long.</summary>
    private static bool MayRead(Picture picture) => readAt != Clock.Frame || SourceOf(picture) is not null;

    /// <summary>Where there are too many, the one that wasn't used for longest makes room.</summary>
    private static Source RoomFor(long needed)
    {
        while (true)
        {
            var (all, oldest) = (needed, -1);
            for (var i = 0; i < Sources.Count; i++)
            {
                all += Sources[i].Bytes;
                oldest = oldest < 0 || Sources[i].UsedAt < Sources[oldest].UsedAt ? i : oldest;
            }
            if (oldest < 0 || all <= MostRead)
            {
                var source = new Source(PrintRoom.Take(needed), needed);
                Sources.Add(source);
                return source;
            }
            if (Sources[oldest].Bytes >= needed)
            {
                return Sources[oldest];
            }
            Sources[oldest].Free();
            Sources.RemoveAt(oldest);
        }
    }

    /// <summary>Takes the room that it needs; false where there is none.</summary>
    private bool Begin(in Look look, SKRectI window, bool mayBorrow)
    {
        var seen = Painter.ToSkia(look.Place).MapRect(look.From);
        var whole = SKRectI.Ceiling(seen, outwards: true);
        // What is small is made whole, to be laid down again as it comes in or leaves.
        area = (long)whole.Width * whole.Height <= Small && whole.IntersectsWith(window) ? whole : SKRectI.Intersect(whole, window);
        (isWhole, moved) = (area == whole, default);
        area = area is { Width: > 0, Height: > 0 } ? area : SKRectI.Empty;
        (shown, isMade) = (look, !area.IsEmpty && (HasRoom() || TakeRoom() || (mayBorrow && Borrow())));
        return isMade || area.IsEmpty;
    }

    private bool HasRoom() =>
        area.Width <= room.Width && area.Height <= room.Height && (long)room.Width * room.Height <= 2L * (area.Width + Spare) * (area.Height + Spare);

    private bool TakeRoom()
    {
        var (wasHeld, wanted) = (memory != 0, new SKSizeI(area.Width + Spare, area.Height + Spare));
        var needed = 4L * wanted.Width * wanted.Height;
        if (needed > capacity || capacity > 2 * needed)
        {
            Free();
            // What turns is now wide, now high: soon it has all that it will need.
            var more = needed + needed / 8;
            if (bytes + more > Most)
            {
                if (wasHeld)
                {
                    Held.Remove(this);
                }
                return false;
            }
            (memory, capacity) = (PrintRoom.Take(more), more);
            bytes += more;
        }
        image?.Dispose();
        (image, room) = (SKImage.FromPixels(Format.WithSize(wanted.Width, wanted.Height), memory, wanted.Width * 4), wanted);
        if (!wasHeld)
        {
            Held.Add(this);
        }
        return true;
    }

    /// <summary>Even to be drawn once it is quicker made here; what is only written down for others needs memory of its own.</summary>
    private bool Borrow()
    {
        if (Pictures.Undecoded is not null)
        {
            return false;
        }
        var size = 4L * area.Width * area.Height;
        if (lent.Bytes < size)
        {
            PrintRoom.Give(lent.Memory);
            (lent.Memory, lent.Bytes) = (PrintRoom.Take(size), size);
        }
        lent.UsedAt = Clock.Frame;
        (memory, room, isLent) = (lent.Memory, area.Size, true);
        image = SKImage.FromPixels(Format, memory, room.Width * 4);
        return true;
    }

    private SKImageInfo Format => new(room.Width, room.Height);

    private PixelSource Target => new(memory, room.Width * 4);

    private void Free()
    {
        image?.Dispose();
        PrintRoom.Give(memory);
        bytes -= capacity;
        (image, memory, capacity, room, isMade) = (null, 0, 0, default, false);
    }

    /// <param name="Source">The picture or the sheet.</param>
    /// <param name="Version">Another number when that shows something else.</param>
    /// <param name="Place">From its pixels to those of the window.</param>
    private readonly record struct Look(object? Source, int Version, SKRect From, Matrix3x2 Place, SKColor Tint);

    /// <summary>The pixels of a picture that turns.</summary>
    private sealed class Source(nint memory, long bytes)
    {
        public nint Memory => memory;

        public long Bytes => bytes;

        public Picture? Picture { get; set; }

        public int Look { get; set; }

        public long UsedAt { get; set; }

        public void Free() => PrintRoom.Give(memory);
    }
}
