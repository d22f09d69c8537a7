using NVorbis;

namespace Velundra.Engine;

/// <summary>
/// Decodes a long clip while it plays, so that a tune takes the memory of its file and no more. The library's own seeking
/// can run for ever, so nobody uses it: for another place the clip is opened anew from there, on a worker while somebody
/// listens, in silence of some hundredths of a second. A loop's next round is opened before it is needed.
/// </summary>
internal sealed class OggReader : SampleReader
{
    private const int FadeFrames = 240;

    private readonly OggPages pages;
    private readonly bool waits;
    private readonly float[] piece;
    private VorbisReader? ogg;
    private Task<VorbisReader?>? opening;
    private Task<VorbisReader?>? nextRound;
    private long next; // the frame that is read next
    private long wanted; // where somebody wants to hear it from
    private long asked; // from where it is being opened
    private int faded = FadeFrames;

    private OggReader(OggPages pages, VorbisReader ogg, bool waits)
        : base(ogg.SampleRate)
    {
        this.pages = pages;
        this.ogg = ogg;
        this.waits = waits;
        piece = new float[1024 * ogg.Channels];
    }

    /// <param name="waits">Nobody listens to it as it is read, as for a film that is being made: it is ready at any price.</param>
    public static OggReader Open(Stream file, bool waits = true)
    {
        var bytes = new byte[file.Length];
        using (file)
        {
            file.ReadExactly(bytes);
        }
        var pages = new OggPages(bytes);
        return new OggReader(pages, new VorbisReader(pages.From(0, out _)), waits);
    }

    public override int Read(Span<float> pairs)
    {
        var channels = piece.Length / 1024;
        var wanted = Math.Min(1024, pairs.Length / 2);
        if (!IsOpen())
        {
            pairs[..(wanted * 2)].Clear();
            next += wanted;
            return wanted;
        }
        var count = ReadFrom(ogg, piece.AsSpan(0, wanted * channels)) / channels;
        Spread(piece.AsSpan(0, count * channels), channels, pairs);
        FadeIn(pairs[..(count * 2)]);
        next += count;
        if (!waits && nextRound is null && next > pages.Frames - (3 * Rate))
        {
            nextRound = Task.Run(() => OpenAt(0));
        }
        return count;
    }

    public override void Seek(long frame)
    {
        frame = Math.Clamp(frame, 0, pages.Frames);
        if (frame == next && opening is null)
        {
            return;
        }
        next = wanted = frame;
        if (waits)
        {
            ogg = OpenAt(frame);
        }
        else if (frame == 0 && nextRound is { IsCompleted: true, Result: { } round })
        {
            (ogg, nextRound, opening) = (round, null, null);
        }
        else
        {
            faded = 0;
            // A finger on a slider asks faster than anything is opened: then only its last place counts.
            opening ??= Begin();
        }
    }

    private Task<VorbisReader?> Begin()
    {
        var frame = asked = wanted;
        return Task.Run(() => OpenAt(frame));
    }

    private bool IsOpen()
    {
        if (opening is null)
        {
            return true;
        }
        if (!opening.IsCompleted)
        {
            return false;
        }
        if (asked != wanted)
        {
            opening = Begin();
            return false;
        }
        (ogg, opening) = (opening.Result, null);
        // The time went on while it was opened.
        Pass(ogg, next - asked);
        return true;
    }

    private VorbisReader? OpenAt(long frame)
    {
        try
        {
            var reader = new VorbisReader(pages.From(frame, out var begin));
            Pass(reader, frame - begin);
            return reader;
        }
        catch (Exception) // A downloaded file can be broken in any way: there it is silent.
        {
            return null;
        }
    }

    private static void Pass(VorbisReader? reader, long frames)
    {
        var passed = new float[1024 * (reader?.Channels ?? 1)];
        for (var rest = frames * (reader?.Channels ?? 1); rest > 0;)
        {
            var count = ReadFrom(reader, passed.AsSpan(0, (int)Math.Min(rest, passed.Length)));
            rest = count == 0 ? 0 : rest - count;
        }
    }

    private static int ReadFrom(VorbisReader? reader, Span<float> samples)
    {
        try
        {
            return reader?.ReadSamples(samples) ?? 0;
        }
        catch (Exception)
        {
            // A tune broken in its middle ends there; the sound thread must live on.
            return 0;
        }
    }

    private void FadeIn(Span<float> pairs)
    {
        for (var i = 0; i < pairs.Length && faded < FadeFrames; i += 2, faded++)
        {
            pairs[i] *= faded / (float)FadeFrames;
            pairs[i + 1] *= faded / (float)FadeFrames;
        }
    }
}
