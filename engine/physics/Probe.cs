namespace Velundra.Engine;

/// <summary>Forms to ask questions with. Each is good until the next question.</summary>
internal static class Probe
{
    private static readonly Form Point = new([Vector2.Zero], 0);
    private static readonly Form Round = new([Vector2.Zero], 1);
    private static readonly Form Box = new([new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(-0.5f, 0.5f)], 0);

    public static Form At(Vector2 point) => Placed(Point, Matrix3x2.CreateTranslation(point), 0);

    public static Form Circle(Vector2 center, float radius) =>
        Placed(Round, Matrix3x2.CreateTranslation(center), radius);

    public static Form Rectangle(Vector2 center, Vector2 size, float angle) => Placed(
        Box,
        Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(center),
        1);

    private static Form Placed(Form form, Matrix3x2 place, float radius)
    {
        form.Place(place, radius);
        return form;
    }
}
