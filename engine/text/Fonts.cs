using Topten.RichTextKit;

namespace Velundra.Engine;

/// <summary>
/// The fonts that labels write with. The app names its font files once at the start; a file is
/// read when the first text asks for it, so that registering costs nothing before the first frame.
/// </summary>
public static class Fonts
{
    private static readonly List<FontFile> Files = [];

    /// <summary>The family used where a text names none: the first one registered.</summary>
    public static string Usual => Files.Count > 0 ? Files[0].Family : "";

    /// <summary>Registering a family and weight again replaces its file.</summary>
    public static void Register(string family, int weight, string file)
    {
        Files.RemoveAll(known => known.Family == family && known.Weight == weight && known.Path != file);
        if (!Files.Exists(known => known.Family == family && known.Weight == weight))
        {
            Files.Add(new FontFile(family, weight, file));
        }
    }

    /// <summary>The registered font of nearest weight; the system's own where none is registered.</summary>
    public static SKTypeface Typeface(string family, int weight)
    {
        FontFile? best = null;
        foreach (var file in Files)
        {
            if (file.Family == family && (best is null || Math.Abs(file.Weight - weight) < Math.Abs(best.Weight - weight)))
            {
                best = file;
            }
        }
        return best is null ? SKTypeface.Default : best.Typeface;
    }

    private sealed record FontFile(string Family, int Weight, string Path)
    {
        private SKTypeface? typeface;

        public SKTypeface Typeface => typeface ??= SKTypeface.FromFile(Path)
            ?? throw new FileNotFoundException($"The font {Path} can't be read.");
    }

    /// <summary>Tells the text kit to look here first.</summary>
    internal sealed class Mapper : FontMapper
    {
        public static readonly Mapper Shared = new();

        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            Typeface(style.FontFamily, style.FontWeight);
    }
}
