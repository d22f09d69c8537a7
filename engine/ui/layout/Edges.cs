namespace Velundra.Engine;

/// <summary>Four distances written as one number, as "x y" or as "left top right bottom".</summary>
internal readonly struct Edges(float[] numbers)
{
    public float Left { get; } = numbers.Length > 0 ? numbers[0] : 0;

    public float Top { get; } = numbers.Length > 1 ? numbers[1] : numbers.Length > 0 ? numbers[0] : 0;

    public float Right { get; } = numbers.Length > 2 ? numbers[2] : numbers.Length > 0 ? numbers[0] : 0;

    public float Bottom { get; } = numbers.Length > 3 ? numbers[3] : numbers.Length > 1 ? numbers[1] : numbers.Length > 0 ? numbers[0] : 0;

    /// <summary>Left and right together, or top and bottom.</summary>
    public float On(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    public float Before(int axis) => axis == 0 ? Left : Top;
}
