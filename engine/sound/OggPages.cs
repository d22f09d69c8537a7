using System.Buffers.Binary;

namespace Velundra.Engine;

/// <summary>The pages of an Ogg file: behind the first ones, which tell how to read it, it can be read on from any other.</summary>
internal sealed class OggPages
{
    private const int HeaderSize = 27;

    private readonly byte[] file;

    /// <summary>The pages with which a new packet begins, and how many frames lie before them.</summary>
    private readonly List<(int At, long Frames)> starts = [];

    public OggPages(byte[] file)
    {
        this.file = file;
        for (var at = 0; at + HeaderSize < file.Length && file.AsSpan(at).StartsWith("OggS"u8);)
        {
            var page = file.AsSpan(at);
            var end = BinaryPrimitives.ReadInt64LittleEndian(page[6..]);
            var isContinued = (page[5] & 1) != 0;
            if (end != 0 && !isContinued)
            {
                starts.Add((at, Frames));
            }
            Frames = Math.Max(Frames, end);
            var size = HeaderSize + page[26];
            foreach (var segment in page[HeaderSize..Math.Min(size, page.Length)])
            {
                size += segment;
            }
            at += size;
        }
    }

    public long Frames { get; private set; }

    /// <summary>The file as if it began at the page in which a frame is heard; some hundredths of a second later, to be exact.</summary>
    public Stream From(long frame, out long begin)
    {
        var start = starts.FindLast(start => start.Frames <= frame);
        begin = start.Frames;
        return starts.Count == 0 ? new MemoryStream(file) : new Rest(file, starts[0].At, start.At);
    }

    /// <summary>Can only be read on: whoever can't seek in it doesn't try.</summary>
    private sealed class Rest(byte[] file, int gap, int gapEnd) : Stream
    {
        private int at;

        public override bool CanRead => true;

        public override bool CanSeek => false;

        public override bool CanWrite => false;

        public override long Length => throw new NotSupportedException();

        public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

        public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

        public override int Read(Span<byte> buffer)
        {
            at = at == gap ? gapEnd : at;
            var count = Math.Min(buffer.Length, (at < gap ? gap : file.Length) - at);
            file.AsSpan(at, count).CopyTo(buffer);
            at += count;
            return count;
        }

        public override void Flush()
        {
        }

        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

        public override void SetLength(long value) => throw new NotSupportedException();

        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }
}
