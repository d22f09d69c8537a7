namespace Velundra.Services;

/// <summary>A mobile number as people type and paste it: with Persian or Latin digits, blanks, or the country before it.</summary>
public static class PhoneNumber
{
    public const int Length = 11;

    private const string Key = "PhoneNumber";
    private const string Country = "98";

    /// <summary>Empty until the family has confirmed one. It stays on this machine.</summary>
    public static string Own
    {
        get => Store.Text(Key);
        set => Store.Set(Key, value);
    }

    /// <summary>Its digits from 0 to 9, as one dials them here.</summary>
    public static string Read(string text)
    {
        var digits = Digits(text);
        var national = digits.TrimStart('0');
        if (national.StartsWith(Country, StringComparison.Ordinal) && national.Length >= Length + 1)
        {
            digits = "0" + national[Country.Length..];
        }
        return digits.Length > Length && !digits.StartsWith("00", StringComparison.Ordinal) && !digits.StartsWith(Country, StringComparison.Ordinal) ? digits[..Length] : digits;
    }

    /// <summary>Has this machine ring somebody, where something on it can.</summary>
    public static void Dial(string number)
    {
        if (number.Trim().Length == 0)
        {
            Log.Warn("There is no number to call");
        }
        else if (!Desktop.OpenLink("tel:" + number.Replace(" ", "")))
        {
            Log.Warn("Nothing on this machine can make a call");
        }
    }

    public static bool IsWhole(string number) => number.Length == Length && number.StartsWith("09", StringComparison.Ordinal);

    /// <summary>All digits of any script, from 0 to 9.</summary>
    public static string Digits(string text) =>
        string.Concat(text.Where(char.IsDigit).Select(digit => (char)('0' + (int)char.GetNumericValue(digit))));
}
