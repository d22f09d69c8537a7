using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Velundra.Engine;

/// <summary>Reads the words of a scene file as values of a field's type.</summary>
internal static class SceneValues
{
    /// <summary>Values that name other objects of the scene and are read when all of them are there.</summary>
    public static bool IsReference(Type type)
    {
        var item = ItemOf(type) ?? type;
        return item == typeof(SceneObject) || item == typeof(Operation) || typeof(Component).IsAssignableFrom(item);
    }

    public static Type? ItemOf(Type type)
    {
        if (type.IsArray)
        {
            return type.GetElementType();
        }
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
            ? type.GetGenericArguments()[0]
            : null;
    }

    /// <summary>Items stand behind one another with spaces, or with "|" where they hold spaces themselves.</summary>
    public static string[] Items(string text) => text.Contains('|')
        ? text.Split('|', StringSplitOptions.TrimEntries)
        : text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static object Collect(Type type, Type item, IReadOnlyList<object?> values)
    {
        IList list = type.IsArray
            ? Array.CreateInstance(item, values.Count)
            : (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < values.Count; i++)
        {
            if (type.IsArray)
            {
                list[i] = values[i];
            }
            else
            {
                list.Add(values[i]);
            }
        }
        return list;
    }

    /// <exception cref="FormatException">Says what is wrong, for the person who wrote the file.</exception>
    /// <param name="type">Of the field.</param>
    /// <param name="text">As written, its {places} filled.</param>
    /// <param name="from">The folder whose pictures and sounds are meant; that of the present scene if none is given.</param>
    public static object? Read(Type type, string text, string? from = null)
    {
        if (ItemOf(type) is { } item)
        {
            // A point holds a space itself, also where it is the only one.
            var items = item == typeof(Vector2) ? text.Split('|') : Items(text);
            return Collect(type, item, [.. items.Select(one => Read(item, one, from))]);
        }
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
        {
            return text;
        }
        if (type == typeof(bool))
        {
            return text switch
            {
                "true" or "yes" => true,
                "false" or "no" => false,
                _ => throw new FormatException($"\"{text}\" is neither true nor false"),
            };
        }
        if (type == typeof(Vector2))
        {
            var numbers = Numbers(text);
            return numbers.Length switch
            {
                1 => new Vector2(numbers[0]),
                2 => new Vector2(numbers[0], numbers[1]),
                _ => throw new FormatException($"\"{text}\" is not a point like \"1 2\""),
            };
        }
        if (type == typeof(TimeSpan))
        {
            return TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var time)
                ? time
                : throw new FormatException($"\"{text}\" is not a time like 12:00:00");
        }
        if (type == typeof(Color))
        {
            return ReadColor(text);
        }
        if (type == typeof(Picture))
        {
            return Content.HasPicture(text, from)
                ? Content.Picture(text, from)
                : throw new FormatException(Content.Missing(ContentKind.Picture, text, from));
        }
        if (type == typeof(SoundClip))
        {
            return Content.HasSound(text, from)
                ? Content.Sound(text, from)
                : throw new FormatException(Content.Missing(ContentKind.Sound, text, from));
        }
        if (type == typeof(Film))
        {
            return Content.HasFilm(text, from)
                ? Content.Film(text, from)
                : throw new FormatException(Content.Missing(ContentKind.Film, text, from));
        }
        if (type == typeof(AnimationSet))
        {
            return AnimationSet.Named(text, from) ?? throw new FormatException($"There are no animations {text}.anim.xml");
        }
        if (type.IsEnum)
        {
            return Enum.TryParse(type, text, ignoreCase: true, out var value)
                ? value
                : throw new FormatException($"{type.Name} is one of {string.Join(", ", Enum.GetNames(type))}, not {text}");
        }
        if (type == typeof(float))
        {
            return Number(text);
        }
        if (!type.IsPrimitive)
        {
            return Parse(type, text);
        }
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new FormatException($"\"{text}\" is not a number that fits");
        }
    }

    /// <summary>The app's own types read themselves: a game by its name in the catalogue, for example.</summary>
    private static object? Parse(Type type, string text) => Parser(type) is { } parse
        ? parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text, CultureInfo.InvariantCulture], null)
        : throw new FormatException($"A scene file can't set a {type.Name}");

    /// <summary>Whether a scene can only name it, because it is kept elsewhere.</summary>
    public static bool IsNamed(Type type) => !type.IsPrimitive && Parser(type) is not null;

    private static MethodInfo? Parser(Type type) => type.GetMethod("Parse", [typeof(string), typeof(IFormatProvider)]);

    public static float[] Numbers(string text) => [.. Items(text).Select(Number)];

    /// <summary>With a point; "0,5" is a mistake, not 5.</summary>
    private static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"\"{text}\" is not a number like 0.5");

    private static Color ReadColor(string text)
    {
        // Written #RRGGBB or #RRGGBBAA; the library wants the alpha first.
        var digits = text.Length == 9 ? $"#{text[7..]}{text[1..7]}" : text;
        return SKColor.TryParse(digits, out var color) && text.StartsWith('#')
            ? (Color)color
            : throw new FormatException($"\"{text}\" is not a colour like #1BAFAA");
    }
}
