using System.Collections.Concurrent;
using Topten.RichTextKit;

namespace Velundra.Engine;

/// <summary>
/// The fonts that labels write with: every content file such as "kit/fonts/Vazirmatn-800.ttf", read when the first text
/// asks for it.
/// </summary>
public static class Fonts
{
    private static readonly ConcurrentDictionary<(string Family, int Weight), SKTypeface> Read = new();
    private static readonly Lazy<FontFile[]> Files = new(() =>
        [.. Content.All(ContentKind.Font).Select(Named).OrderBy(file => file.Family).ThenBy(file => file.Weight)]);

    /// <summary>
    /// The first text of a program takes a tenth of a second: shaping has to be loaded and compiled. Called early, this
    /// gets it done on another thread while the window opens.
    /// </summary>
    public static void Prepare() => Task.Run(() =>
    {
        using var text = new TextLayout { Text = "سلام <b>Abc</b> 1", Weight = 800 };
        text.Prepare();
    });

    /// <summary>Whether the app brings fonts of that family; "" is the app's own.</summary>
    public static bool Has(string family) => family == "" || Files.Value.Any(file => file.Family == family);

    /// <summary>The font of nearest weight; the system's own where there is none.</summary>
    /// <param name="family">The app's own family where it is empty.</param>
    public static SKTypeface Typeface(string family, int weight) =>
        Read.GetOrAdd((family, weight), wanted => Find(wanted.Family, wanted.Weight));

    private static SKTypeface Find(string family, int weight)
    {
        var files = Files.Value;
        foreach (var best in files.Where(file => file.Family == (family == "" ? files[0].Family : family)).OrderBy(file => Math.Abs(file.Weight - weight)))
        {
            try
            {
                using var stream = best.File.Open();
                if (SKTypeface.FromStream(stream) is { } typeface)
                {
                    return typeface;
                }
                Log.Error($"The font {best.File.Name} is damaged");
            }
            catch (Exception fault)
            {
                Log.Error($"The font {best.File.Name} can't be read: {fault.Message}");
            }
        }
        Log.Warn($"There is no font {family}");
        return SKTypeface.Default;
    }

    private static FontFile Named(ContentFile file)
    {
        var parts = Path.GetFileName(file.Name).Split('-');
        return new FontFile(parts[0], parts.Length > 1 && int.TryParse(parts[1], out var weight) ? weight : 400, file);
    }

    private sealed record FontFile(string Family, int Weight, ContentFile File);

    /// <summary>Tells the text kit to look here.</summary>
    internal sealed class Mapper : FontMapper
    {
        public static readonly Mapper Shared = new();

        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            Typeface(style.FontFamily, style.FontWeight);
    }
}
