namespace Velundra.Engine;

/// <summary>Takes one value of its owner to another.</summary>
public sealed class Tween<T> : Tween
{
    private readonly Func<T>? read;
    private readonly Action<T> write;
    private readonly T to;
    private readonly Func<T, T, float, T> mix;
    private readonly Func<T, T, T>? reach;
    private T from = default!;
    private T end = default!;
    private bool startIsGiven;

    /// <param name="reach">For a way relative to where it starts: the end, from the start and <paramref name="to"/>.</param>
    internal Tween(
        object? owner,
        Func<T>? read,
        Action<T> write,
        T to,
        float seconds,
        Func<T, T, float, T> mix,
        Func<T, T, T>? reach = null)
    {
        (Owner, Length) = (owner, Math.Max(0, seconds));
        (this.read, this.write, this.to, this.mix, this.reach) = (read, write, to, mix, reach);
        Tweens.Add(this);
    }

    /// <summary>Puts the value there at once; from there it goes where the sentence says. Stands right behind the movement.</summary>
    public Tween<T> From(T start)
    {
        (from, startIsGiven) = (start, true);
        write(start);
        return this;
    }

    internal Tween<T> StartingAt(T start)
    {
        (from, startIsGiven) = (start, true);
        return this;
    }

    private protected override void Begin()
    {
        if (!startIsGiven)
        {
            from = read!();
        }
        end = reach is null ? to : reach(from, to);
    }

    private protected override void Show(int round, float part, bool isBackwards) =>
        write(mix(from, end, Curve is null ? Engine.Ease.OutQuad.At(part) : Curve(part)));
}
