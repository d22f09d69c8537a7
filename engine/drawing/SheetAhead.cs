namespace Velundra.Engine;

/// <summary>
/// A sheet that another thread paints, so that no frame waits for it. Until it is done, all that will be on it is drawn as
/// before; if something of that has changed by then, it was in vain.
/// </summary>
internal sealed class SheetAhead : IDisposable
{
    private readonly Renderer[] members;
    private readonly Trace[] traces;
    private readonly SKPicture drawing;
    private readonly Task painting;
    private readonly Sheet sheet;
    private SKImage? plate;
    private SKRectI area;

    /// <param name="sheet">As large as the window, or as the area where that is to be clear. Becomes the caller's with <see cref="Take"/>.</param>
    /// <param name="below">What is copied to it first. It must stay until this is done: see <see cref="After"/>.</param>
    /// <param name="ground">Its colour where nothing lies below; null leaves it clear.</param>
    /// <param name="known">So many of the members, from the back, already are on what lies below.</param>
    public SheetAhead(Sheet sheet, Sheet? below, Color? ground, Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> members, int known, SKRectI area)
    {
        (this.sheet, IsClear, this.area, this.members, traces) = (sheet, ground is null, area, members.ToArray(), new Trace[members.Length]);
        for (var i = 0; i < traces.Length; i++)
        {
            traces[i] = members[i].Trace;
        }
        List<Picture> undecoded = [];
        drawing = Record(painter, view, members[known..], area, undecoded);
        painting = Aside.Tasks.StartNew(() =>
        {
            foreach (var picture in undecoded)
            {
                picture.DecodeNow();
            }
            var canvas = sheet.Canvas;
            if (IsClear)
            {
                canvas.Clear();
                canvas.Translate(-area.Left, -area.Top);
            }
            canvas.ClipRect(area);
            if (below is not null)
            {
                using var copy = new SKPaint { BlendMode = SKBlendMode.Src };
                below.Draw(canvas, copy);
            }
            else if (ground is { } colour)
            {
                canvas.DrawColor(colour);
            }
            canvas.DrawPicture(drawing);
            if (IsClear)
            {
                plate = sheet.Cut(out var seen);
                seen.Offset(area.Location);
                this.area = seen;
                sheet.Dispose();
            }
        });
    }

    /// <summary>See-through between what is on it.</summary>
    public bool IsClear { get; }

    /// <summary>From the back to the front.</summary>
    public Renderer[] Members => members;

    /// <summary>Where nobody looks on, as in a test, each picture is the same at every run.</summary>
    public bool IsDone => painting.IsCompleted || (!Pictures.AreShown && Task.WaitAny(painting) == 0);

    /// <summary>Whether all that is on it still looks the same.</summary>
    public bool IsRight
    {
        get
        {
            for (var i = 0; i < members.Length; i++)
            {
                if (members[i].Trace != traces[i])
                {
                    return false;
                }
            }
            return painting.IsCompletedSuccessfully;
        }
    }

    /// <summary>The painted sheet.</summary>
    public Sheet Take()
    {
        drawing.Dispose();
        return sheet;
    }

    /// <summary>The same for a clear one, of which only what shows is kept.</summary>
    public Plate TakePlate()
    {
        drawing.Dispose();
        return new Plate(members, plate, area);
    }

    /// <summary>Disposes something that may still be read.</summary>
    public void After(IDisposable thing) => painting.ContinueWith(_ => thing.Dispose(), TaskScheduler.Default);

    /// <summary>Nobody wants it any more.</summary>
    public void Dispose()
    {
        painting.ContinueWith(
            _ =>
            {
                drawing.Dispose();
                (IsClear ? plate : (IDisposable)sheet)?.Dispose();
            },
            TaskScheduler.Default);
    }

    /// <summary>Nothing in it may change later: so no prints, which are used again and again.</summary>
    private static SKPicture Record(Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> members, SKRectI area, List<Picture> undecoded)
    {
        using var recorder = new SKPictureRecorder();
        var printArea = painter.PrintArea;
        (painter.PrintArea, Pictures.Undecoded) = (SKRectI.Empty, undecoded);
        painter.Draw(recorder.BeginRecording(area), view, members, area, isTraced: true);
        (painter.PrintArea, Pictures.Undecoded) = (printArea, null);
        return recorder.EndRecording();
    }
}
