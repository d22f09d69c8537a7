namespace Velundra.Engine;

/// <summary>One value of one object, as animations read and write it: numbers that can be mixed, or a whole thing.</summary>
public sealed class AnimatedValue
{
    private readonly Func<Sample> read;
    private readonly Action<Sample> write;
    private readonly Func<string, Sample> parse;

    private AnimatedValue(Func<Sample> read, Action<Sample> write, Func<string, Sample> parse)
    {
        (this.read, this.write, this.parse) = (read, write, parse);
    }

    /// <summary>What the value was before an animation took it over.</summary>
    internal Sample Rest { get; set; }

    /// <summary>An animation may hide its own object for good.</summary>
    internal bool StaysWhenHidden { get; set; }

    /// <summary>How many layers move it now.</summary>
    internal int Users { get; set; }

    /// <summary>What this frame's layers have made of it so far.</summary>
    internal Sample Mixed { get; set; }

    internal bool IsMixed { get; set; }

    public static AnimatedValue Of(Func<float> read, Action<float> write) =>
        new(() => new Sample(new Vector4(read())), value => write(value.Numbers.X), text => new Sample(new Vector4((float)SceneValues.Read(typeof(float), text)!)));

    public static AnimatedValue Of(Func<Vector2> read, Action<Vector2> write) => new(
        () => new Sample(new Vector4(read(), 0, 0)),
        value => write(new Vector2(value.Numbers.X, value.Numbers.Y)),
        text => new Sample(new Vector4((Vector2)SceneValues.Read(typeof(Vector2), text.Replace(',', ' '))!, 0, 0)));

    public static AnimatedValue Of(Func<Color> read, Action<Color> write) => new(
        () => Of(read()),
        value => write(new Color(value.Numbers.X, value.Numbers.Y, value.Numbers.Z, value.Numbers.W)),
        text => Of((Color)SceneValues.Read(typeof(Color), text)!));

    /// <summary>A picture, a word, a switch: nothing lies between two of them.</summary>
    public static AnimatedValue OfThing<T>(Func<T> read, Action<T> write) => OfThing(typeof(T), () => read(), value => write((T)value!));

    internal static AnimatedValue Of(object owner, Member member)
    {
        var type = member.Type;
        if (type == typeof(int))
        {
            return Of(() => (int)member.Get(owner)!, value => member.Set(owner, (int)MathF.Round(value)));
        }
        return type == typeof(float) ? Of(Reader<float>(owner, member), Writer<float>(owner, member))
            : type == typeof(Vector2) ? Of(Reader<Vector2>(owner, member), Writer<Vector2>(owner, member))
            : type == typeof(Color) ? Of(Reader<Color>(owner, member), Writer<Color>(owner, member))
            : OfThing(type, () => member.Get(owner), value => member.Set(owner, value));
    }

    internal Sample Read() => read();

    internal void Write(in Sample value) => write(value);

    /// <exception cref="FormatException">Says what is wrong.</exception>
    internal Sample Parse(string text) => parse(text);

    /// <summary>A property's own getter spares the boxes that a detour over reflection would fill every frame.</summary>
    private static Func<T> Reader<T>(object owner, Member member) =>
        owner.GetType().GetProperty(member.Name)?.GetMethod?.CreateDelegate<Func<T>>(owner) ?? (() => (T)member.Get(owner)!);

    private static Action<T> Writer<T>(object owner, Member member) =>
        owner.GetType().GetProperty(member.Name)?.SetMethod?.CreateDelegate<Action<T>>(owner) ?? (value => member.Set(owner, value));

    private static AnimatedValue OfThing(Type type, Func<object?> read, Action<object?> write) => new(
        () => new Sample(read()),
        value =>
        {
            // Nothing happens while the same thing stays.
            if (!Equals(value.Thing, read()))
            {
                write(value.Thing);
            }
        },
        text => new Sample(SceneValues.Read(type, text)));

    private static Sample Of(Color color) => new(new Vector4(color.Red, color.Green, color.Blue, color.Alpha));
}

/// <summary>An animated value at one moment.</summary>
internal readonly struct Sample
{
    public Sample(Vector4 numbers) => Numbers = numbers;

    public Sample(object? thing) => Thing = thing;

    public Vector4 Numbers { get; }

    public object? Thing { get; }

    public static Sample Between(in Sample a, in Sample b, float t) => new(a.Numbers + (b.Numbers - a.Numbers) * t);

    /// <summary>Numbers meet on the way; of things, the second counts as soon as it has any weight.</summary>
    public static Sample Mix(in Sample a, in Sample b, float t) => t switch
    {
        <= 0 => a,
        >= 1 => b,
        _ => b.Thing is not null ? b : Between(a, b, t),
    };
}

/// <summary>A component with values of its own for animations, by names that are not members: a puppet's joints.</summary>
public interface IAnimated
{
    /// <summary>Null where it has no value of that name.</summary>
    AnimatedValue? Animated(string name);
}
