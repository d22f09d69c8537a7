using System.Globalization;
using System.Text.RegularExpressions;

namespace Velundra.Ui;

/// <summary>Whether something can be a child's name: two to twenty Persian letters, with the half-space that some names have.</summary>
internal static partial class NameCheck
{
    public const int Longest = 20;

    private const string Fault = "فقط با حروف فارسی بنویسید.";

    public static bool IsName(string text) => text.Count(IsLetter) >= 2 && text.Length <= Longest && Persian().IsMatch(text);

    /// <summary>Other letters are told at once; too few are not wrong yet.</summary>
    public static void Tell(InputField? field)
    {
        if (field is not null && field.Value.Trim().Length > 0 && !Persian().IsMatch(field.Value))
        {
            field.Get<FieldFault>()?.Tell(Fault);
        }
    }

    /// <summary>Neither a vowel sign nor a stroke that only makes a word longer.</summary>
    private static bool IsLetter(char one) => char.GetUnicodeCategory(one) == UnicodeCategory.OtherLetter;

    [GeneratedRegex(@"^[\p{L}\p{M}\u200C\s-[^\u0600-\u06FF\u200C\s]]+$")]
    private static partial Regex Persian();
}
