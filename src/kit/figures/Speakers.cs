namespace Velundra.Kit;

/// <summary>Who speaks a line, as its table of lines says.</summary>
internal static class Speakers
{
    private static readonly Dictionary<SoundClip, string> Known = [];

    public static bool SaysZumi(SoundClip clip) => Of(clip) == "zumi";

    /// <summary>As the table of lines names it; nothing for what is no spoken line.</summary>
    public static string Of(SoundClip clip)
    {
        if (!Known.TryGetValue(clip, out var speaker))
        {
            Known[clip] = speaker = Entry(clip.Name) is [_, var name, ..] ? name : "";
        }
        return speaker;
    }

    /// <summary>What a line says, as one writes it: without the marks that only help to pronounce it.</summary>
    public static string Words(SoundClip clip)
    {
        const char FirstMark = '\u064B';
        const char LastMark = '\u0652';
        var entry = Entry(clip.Name) ?? [""];
        return string.Concat(entry[^1].Where(letter => letter is < FirstMark or > LastMark));
    }

    private static string[]? Entry(string clip)
    {
        var slash = clip.IndexOf('/');
        if (slash < 0 || Content.Text($"{clip[..slash]}/lines") is not { } lines)
        {
            return null;
        }
        var start = $"{clip[(slash + 1)..]}\t";
        return lines.Split('\n').FirstOrDefault(line => line.StartsWith(start, StringComparison.Ordinal))?.TrimEnd('\r').Split('\t');
    }
}
