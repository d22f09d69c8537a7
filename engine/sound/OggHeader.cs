using System.Buffers.Binary;
using System.Buffers.Text;

namespace Velundra.Engine;

/// <summary>What an Ogg Vorbis file tells without being decoded: its first page names the format, its last page the length.</summary>
/// <param name="Variety">The share by which an effect's pitch may differ from time to time.</param>
/// <param name="Key">Half tones by which effects are higher while this tune sounds: theirs is C.</param>
internal readonly record struct OggHeader(int Channels, int Rate, long Frames, SoundGroup Group, float Variety = 0, int Key = 0)
{
    private const int LongestPage = 65307;

    public static OggHeader Read(Stream file)
    {
        var first = new byte[Math.Min(4096, file.Length)];
        file.ReadExactly(first);
        // A page header is 27 bytes and a table of its segments; the format packet begins behind it.
        var packet = first.Length > 58 && first.AsSpan().StartsWith("OggS"u8) ? first.AsSpan(27 + first[26]) : default;
        if (packet.Length < 16 || !packet.StartsWith("\u0001vorbis"u8))
        {
            throw new InvalidDataException("is not an Ogg Vorbis sound");
        }
        var channels = packet[11];
        var rate = BinaryPrimitives.ReadInt32LittleEndian(packet[12..]);
        if (channels is 0 or > 8 || rate is < 1000 or > 200_000)
        {
            throw new InvalidDataException("has a broken header");
        }
        return new OggHeader(channels, rate, LastFrame(file), GroupIn(first), Number(first, "VARY="u8, 0, 50) / 100f, Number(first, "KEY="u8, -6, 6));
    }

    // Comments such as VARY=5.
    private static int Number(ReadOnlySpan<byte> head, ReadOnlySpan<byte> mark, int least, int most)
    {
        var at = head.IndexOf(mark);
        return at >= 0 && Utf8Parser.TryParse(head[(at + mark.Length)..], out int number, out _) ? Math.Clamp(number, least, most) : 0;
    }

    private static long LastFrame(Stream file)
    {
        var end = new byte[Math.Min(LongestPage, file.Length)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        for (var rest = end.AsSpan(); rest.LastIndexOf("OggS"u8) is >= 0 and var page; rest = rest[..page])
        {
            // A page on which no packet ends says -1; the one before it knows.
            if (rest.Length - page >= 14 && BinaryPrimitives.ReadInt64LittleEndian(rest[(page + 6)..]) is >= 0 and var frames)
            {
                return frames;
            }
        }
        throw new InvalidDataException("is cut off");
    }

    // Sounds made from the project's sources carry a comment such as VELUNDRA=voice-1f2e.
    private static SoundGroup GroupIn(ReadOnlySpan<byte> head)
    {
        var mark = "VELUNDRA="u8;
        var at = head.IndexOf(mark);
        var kind = at < 0 ? default : head[(at + mark.Length)..];
        return kind.StartsWith("voice"u8) ? SoundGroup.Voice
            : kind.StartsWith("tune"u8) ? SoundGroup.Music
            : kind.IsEmpty ? SoundGroup.Auto : SoundGroup.Effects;
    }
}
