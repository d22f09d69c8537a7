/*
 * Tells by a clip's name whether Zumi says it, and remembers the answer, yes or no.
 */
namespace Velundra.Kit;

/// <summary>Who speaks a line, as its table of lines says.</summary>
internal static class Speakers
{
    private static readonly Dictionary<string, bool> IsZumi = [];

    public static bool SaysZumi(SoundClip clip)
    {
        if (!IsZumi.TryGetValue(clip.Name, out var says))
        {
            IsZumi[clip.Name] = says = Read(clip.Name);
        }
        return says;
    }

    private static bool Read(string clip)
    {
        var slash = clip.IndexOf('/');
        if (slash < 0 || Content.Text($"{clip[..slash]}/lines") is not { } lines)
        {
            return false;
        }
        // For "shop/hello" a row must begin with hello, tab, zumi, tab; the line break in front
        // keeps "oh-hello" from matching.
        var start = $"{clip[(slash + 1)..]}\tzumi\t";
        return lines.StartsWith(start) || lines.Contains($"\n{start}");
    }
}
