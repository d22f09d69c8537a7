using System.Globalization;

namespace Velundra.Kit;

/// <summary>Finds the picture that is meant for a thing, by their names: the same, one within the other, the same number, or most words in common.</summary>
internal static class OutfitTextures
{
    private static readonly char[] Between = ['_', '-', ' '];

    public static Picture? FindStrictMatchingTexture(string materialName, IReadOnlyList<Picture>? candidates)
    {
        var known = (candidates ?? []).Where(picture => picture is not null).Select(picture => (Picture: picture, Name: NameOf(picture))).ToArray();
        var wanted = NormalizeName(materialName);
        var number = GetLeadingNumber(materialName);
        var words = Tokenize(materialName);
        return First(name => NormalizeName(name) == wanted)
            ?? First(name => NormalizeName(name) is var other && (other.Contains(wanted) || wanted.Contains(other)))
            ?? (number < 0 ? null : First(name => GetLeadingNumber(name) == number))
            ?? known.Select(one => (one.Picture, Score: Tokenize(one.Name).Count(words.Contains)))
                .Where(one => one.Score > 0)
                .OrderByDescending(one => one.Score)
                .FirstOrDefault().Picture;

        Picture? First(Func<string, bool> fits) => Array.Find(known, one => fits(one.Name)).Picture;
    }

    private static string NormalizeName(string text) => text.Trim().ToLowerInvariant()
        .Replace(" (instance)", "").Replace("_texture", "").Replace("texture", "").Trim(Between);

    private static HashSet<string> Tokenize(string text) =>
        new(NormalizeName(text).Split(Between, StringSplitOptions.RemoveEmptyEntries), StringComparer.OrdinalIgnoreCase);

    private static int GetLeadingNumber(string text)
    {
        var digits = string.Concat(text.Trim().TakeWhile(char.IsDigit));
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;
    }

    /// <summary>Without the feature that it belongs to.</summary>
    private static string NameOf(Picture picture) => picture.Name[(picture.Name.LastIndexOf('/') + 1)..];
}
