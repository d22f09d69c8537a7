namespace Velundra.Engine;

/// <summary>A place on a <see cref="TileMap"/>: so many columns from the left and rows from below.</summary>
public readonly record struct Cell(int X, int Y)
{
    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public static Cell At(Vector2 point) => new((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));

    public Vector2 Center => new(X + 0.5f, Y + 0.5f);
}
