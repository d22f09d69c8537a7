namespace Velundra.Engine;

/// <summary>
/// A picture by name. Its size is known without decoding it; its pixels are decoded when it is first drawn, or ahead
/// by <see cref="Content.Prepare"/>, and the drawing library gives them up again when others need the room.
/// </summary>
public sealed class Picture
{
    private const int Idle = 0, Queued = 1, Decoding = 2;
    private const long MostPixels = 4096 * 4096;
    private const int LatelyRead = 25;

    /// <summary>So few pixels are decoded while a frame is drawn, and nobody notices.</summary>
    private const long Few = 60_000;

    private readonly ContentFile? file;
    private readonly Lock loading = new();
    private readonly Lock decoding = new();
    private int ahead;
    private volatile SKImage? image;
    private readonly long bytes;
    private int width, height;
    private int version;
    private bool wasDrawn;
    private volatile bool isAwaited;
    private long readAt = -LatelyRead;
    private Task<SKRectI>? ink;

    internal Picture(ContentFile file)
    {
        (this.file, Name) = (file, file.Name);
    }

    internal Picture(string name, SKImage image)
    {
        (Name, this.image, width, height) = (name, image, image.Width, image.Height);
    }

    /// <summary>A picture made at run time, whose pixels the garbage collector would not count by itself.</summary>
    internal Picture(string name, SKImage image, long bytes) : this(name, image)
    {
        GC.AddMemoryPressure(this.bytes = bytes);
    }

    ~Picture()
    {
        if (bytes > 0)
        {
            GC.RemoveMemoryPressure(bytes);
        }
    }

    public string Name { get; }

    public int Width => width > 0 ? width : Load().Width;

    public int Height => height > 0 ? height : Load().Height;

    /// <summary>
    /// What goes on with it around the view: the picture of the same name and "-beside", without its single things, or
    /// itself where there is none.
    /// </summary>
    public Picture Beside => Content.HasPicture(Name + "-beside") ? Content.Picture(Name + "-beside") : this;

    /// <summary>
    /// The part of it that isn't clear; null until somebody has looked, which asking for it causes.
    /// </summary>
    internal SKRectI? Ink
    {
        get
        {
            ink ??= Aside.Tasks.StartNew(static picture => ((Picture)picture!).FindInk(), this);
            return KnownInk;
        }
    }

    /// <summary>The same without causing anybody to look.</summary>
    internal SKRectI? KnownInk => ink is { IsCompletedSuccessfully: true } ? ink.Result : null;

    /// <summary>To be drawn now. Ask again for every drawing: a picture that no scene shows any more is let go.</summary>
    public SKImage Image
    {
        get
        {
            Use();
            var mayLackPixels = MayLackPixels;
            readAt = Clock.Frame;
            isAwaited = false;
            if (Pictures.Undecoded is { } undecoded && file is not null)
            {
                if (mayLackPixels)
                {
                    undecoded.Add(this);
                }
                wasDrawn = true;
                return image ?? Load();
            }
            wasDrawn = true;
            if (Volatile.Read(ref ahead) != Idle && Interlocked.CompareExchange(ref ahead, Idle, Queued) == Decoding)
            {
                // A worker has begun with it and is sooner done than this thread.
                lock (decoding)
                {
                }
            }
            return image ?? Load();
        }
    }

    /// <summary>For worker threads, which only read it once.</summary>
    internal SKImage Unmarked
    {
        get
        {
            Use();
            return image ?? Load();
        }
    }

    /// <summary>Another number when it shows something else. Whoever asks goes on using it, but need not wait for its pixels.</summary>
    internal int Look
    {
        get
        {
            Use();
            return HashCode.Combine(this, version);
        }
    }

    /// <summary>The scene that used it last.</summary>
    internal int Scene { get; private set; }

    /// <summary>Somebody needs its pixels again and again, not only what was made of them.</summary>
    internal bool IsRead => Clock.Frame - readAt < LatelyRead;

    /// <summary>Somebody has read them, and soon may have to do so again.</summary>
    internal void KeepRead() => readAt = Clock.Frame;

    /// <summary>This thread only notes what is to be drawn: others will decode it.</summary>
    internal bool IsLeftToOthers => Pictures.Undecoded is { } undecoded && (MayLackPixels || undecoded.Contains(this));

    /// <summary>Nobody has decoded it yet, or others may have needed the room since. A graphics card keeps what it has drawn.</summary>
    private bool MayLackPixels => !wasDrawn || !(IsRead || Pictures.AreOnCard);

    internal void Use() => Scene = Math.Max(Scene, Pictures.Scene);

    /// <summary>Whether a worker thread will decode it, or is at it.</summary>
    internal bool IsOnItsWay => Volatile.Read(ref ahead) != Idle;

    /// <summary>It was only noted, and nobody has drawn it yet: whoever does will ask again.</summary>
    internal void Foresee()
    {
        wasDrawn = false;
        DecodeAhead();
    }

    /// <summary>Has the pixels decoded on a worker thread; if it is drawn before its turn comes, that does it.</summary>
    internal void DecodeAhead()
    {
        if (Interlocked.CompareExchange(ref ahead, Queued, Idle) == Idle)
        {
            Pictures.CountAhead(1);
            Aside.Tasks.StartNew(static picture => ((Picture)picture!).TakeTurn(), this);
        }
    }

    /// <summary>Decodes the pixels into the drawing library's own memory, where drawing finds them.</summary>
    internal unsafe void Decode()
    {
        var pixel = 0;
        Load().ReadPixels(new SKImageInfo(1, 1), (nint)(&pixel), 4, 0, 0, SKImageCachingHint.Allow);
    }

    /// <summary>
    /// Decodes the pixels for somebody who keeps them, in a smaller size or just as they are. Null where the file's format
    /// can't do that.
    /// </summary>
    internal SKImage? DecodeIn(SKImageInfo format)
    {
        using var data = Unmarked.EncodedData;
        using var codec = data is null ? null : SKCodec.Create(data);
        if (codec is null || format.Width > codec.Info.Width || format.Height > codec.Info.Height)
        {
            return null;
        }
        using var pixels = new SKBitmap();
        if (!pixels.TryAllocPixels(format))
        {
            return null;
        }
        SystemMemory.Fetch(pixels.GetPixels(), format.BytesSize64);
        if (codec.GetPixels(format, pixels.GetPixels()) != SKCodecResult.Success)
        {
            return null;
        }
        pixels.SetImmutable();
        return SKImage.FromBitmap(pixels);
    }

    /// <summary>Decodes the pixels on this thread, unless another has begun with it: then it waits.</summary>
    internal void DecodeNow()
    {
        Interlocked.CompareExchange(ref ahead, Idle, Queued);
        lock (decoding)
        {
            Decode();
        }
    }

    /// <summary>It will soon come into sight: unless the graphics card has it already, it is decoded ahead.</summary>
    internal void Expect()
    {
        if (Pictures.AreShown && !wasDrawn)
        {
            Use();
            DecodeAhead();
        }
    }

    /// <summary>It is in sight: a thread of the system's own decodes it at once, whatever else waits for its turn.</summary>
    /// <returns>Whether it still has to do with it.</returns>
    internal bool Summon()
    {
        if (file is null || !Pictures.AreShown || (long)Width * Height < Few)
        {
            return false;
        }
        if (!isAwaited && MayLackPixels)
        {
            isAwaited = true;
            Use();
            if (Interlocked.CompareExchange(ref ahead, Queued, Idle) != Decoding)
            {
                Pictures.CountAhead(1);
                Task.Run(TakeTurn);
            }
        }
        return isAwaited && IsOnItsWay;
    }

    /// <summary>Whether it is a picture at all, and of a size that memory can hold. Nothing is decoded for the answer.</summary>
    internal static bool IsSane(SKData file)
    {
        using var codec = SKCodec.Create(file);
        return codec is not null && IsSane(codec.Info);
    }

    /// <summary>Its size stays known.</summary>
    /// <returns>Bytes that it may have decoded.</returns>
    internal long LetGo()
    {
        lock (loading)
        {
            var decoded = wasDrawn ? 4L * width * height : 0;
            image = null;
            wasDrawn = isAwaited = false;
            return decoded;
        }
    }

    /// <summary>The file has changed.</summary>
    internal void Forget()
    {
        lock (loading)
        {
            image = null;
            isAwaited = false;
            ink = null;
            width = height = 0;
            version++;
        }
    }

    private SKRectI FindInk()
    {
        using var shape = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Alpha8));
        Unmarked.ReadPixels(shape.Info, shape.GetPixels(), shape.RowBytes, 0, 0, SKImageCachingHint.Allow);
        return VisiblePart.Of<byte>(shape.GetPixelSpan(), shape.RowBytes, SKRectI.Create(Width, Height));
    }

    private static bool IsSane(SKImageInfo size) => (long)size.Width * size.Height <= MostPixels;

    private void TakeTurn()
    {
        lock (decoding)
        {
            if (Interlocked.CompareExchange(ref ahead, Decoding, Queued) == Queued)
            {
                var isPast = Scene < Pictures.Open;
                if (!isPast && !Pictures.CanWait(this) && (isAwaited || Pictures.HasRoomFor(4L * Width * Height)))
                {
                    Decode();
                }
                Volatile.Write(ref ahead, Idle);
            }
        }
        Pictures.CountAhead(-1);
    }

    private SKImage Load()
    {
        lock (loading)
        {
            if (image is { } ready)
            {
                return ready;
            }
            var loaded = Open();
            (width, height) = (loaded.Width, loaded.Height);
            image = loaded;
            Pictures.Add(this);
            return loaded;
        }
    }

    private SKImage Open()
    {
        try
        {
            using var stream = file!.Open();
            using var data = SKData.Create(stream, stream.Length);
            if (SKImage.FromEncodedData(data) is { } read && IsSane(read.Info))
            {
                return read;
            }
            Log.Error($"The picture {Name} is damaged");
        }
        catch (Exception fault)
        {
            Log.Error($"The picture {Name} can't be read: {fault.Message}");
        }
        return StandIn.Image;
    }
}
