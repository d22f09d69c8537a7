using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// The pictures of a film from one moment on. A thread of its own reads a few ahead; the game takes whichever is due and
/// passes over those that came too late.
/// </summary>
internal sealed class FilmPictures : IDisposable
{
    private const int Ahead = 4;
    private const int Rate = 30;

    // Larger pictures cost a simple machine more than a child sees of them.
    private static readonly SKSizeI size = new(1280, 720);
    private static readonly SKImageInfo format = new(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);

    private readonly double from;
    private readonly Process process;
    private readonly Stream pipe;
    private readonly Lock gate = new();
    private readonly Queue<(long Number, nint Pixels)> ready = new();
    private readonly Stack<nint> free = new();
    private readonly SemaphoreSlim room = new(Ahead);
    private readonly AutoResetEvent more = new(false);
    private readonly Thread thread;
    private readonly LentPixels lent;
    private nint shown;
    private volatile bool isOver;
    private volatile bool isClosed;

    public FilmPictures(string place, double from)
    {
        this.from = from;
        lent = new LentPixels(() => Array.ForEach([.. free], Marshal.FreeHGlobal));
        process = FilmProgram.ReadPictures(place, size, Rate, from);
        pipe = process.StandardOutput.BaseStream;
        thread = new Thread(Read) { IsBackground = true, Name = "film" };
        thread.Start();
    }

    /// <summary>The film has given its last picture; some may still wait to be shown.</summary>
    public bool IsOver => isOver;

    public SKImage? Image { get; private set; }

    /// <summary>How many have been shown.</summary>
    public int Count { get; private set; }

    /// <summary>When the shown picture was due.</summary>
    public double Time { get; private set; } = double.NegativeInfinity;

    /// <summary>Shows the last picture due by now.</summary>
    public void Show(double now)
    {
        var (taken, number) = (0, 0L);
        lock (gate)
        {
            while (ready.TryPeek(out var next) && (TimeOf(next.Number) <= now + 0.001 || (Image is null && taken == 0)))
            {
                ready.Dequeue();
                if (taken > 0)
                {
                    free.Push(shown);
                }
                else if (Image is not null)
                {
                    Image.Dispose();
                    Image = null;
                    free.Push(shown);
                }
                (shown, number) = (next.Pixels, next.Number);
                taken++;
            }
        }
        if (taken == 0)
        {
            return;
        }
        using var pixels = new SKPixmap(format, shown, format.RowBytes);
        Image = lent.Show(pixels);
        Time = TimeOf(number);
        Count++;
        room.Release(taken);
    }

    /// <summary>Waits until the picture of a moment is there: for films that nobody watches, whose time runs faster.</summary>
    public void WaitFor(double now)
    {
        // On a busy machine even the first one takes its time; a broken film ends by itself.
        var limit = Environment.TickCount64 + 20_000;
        while (!isOver && Environment.TickCount64 < limit)
        {
            Show(now);
            if (Time + (1.0 / Rate) > now)
            {
                return;
            }
            more.WaitOne(50);
        }
        Show(now);
    }

    /// <summary>No more pictures; the shown one stays.</summary>
    public void Stop()
    {
        if (!isClosed)
        {
            isClosed = true;
            FilmProgram.Stop(process);
            room.Release();
        }
    }

    public void Dispose()
    {
        Stop();
        thread.Join();
        // Whoever opens the film may still be waiting for its first picture.
        lock (gate)
        {
            Image?.Dispose();
            Image = null;
            if (shown != 0)
            {
                free.Push(shown);
            }
            foreach (var one in ready)
            {
                free.Push(one.Pixels);
            }
            ready.Clear();
        }
        lent.Dispose();
        room.Dispose();
        more.Dispose();
    }

    private double TimeOf(long number) => from + (number / (double)Rate);

    private void Read()
    {
        try
        {
            for (var number = 0L; !isClosed; number++)
            {
                room.Wait();
                if (isClosed || !ReadOne(number))
                {
                    break;
                }
                more.Set();
            }
        }
        catch (Exception fault) when (fault is IOException or ObjectDisposedException)
        {
            // The film was stopped while it gave a picture.
        }
        isOver = true;
        if (!isClosed)
        {
            more.Set();
        }
    }

    private unsafe bool ReadOne(long number)
    {
        nint pixels;
        lock (gate)
        {
            if (!free.TryPop(out pixels))
            {
                pixels = Marshal.AllocHGlobal(format.BytesSize);
            }
        }
        var isWhole = pipe.ReadAtLeast(new Span<byte>((void*)pixels, format.BytesSize), format.BytesSize, throwOnEndOfStream: false) == format.BytesSize;
        lock (gate)
        {
            if (isWhole)
            {
                ready.Enqueue((number, pixels));
            }
            else
            {
                free.Push(pixels);
            }
        }
        return isWhole;
    }
}
