namespace Velundra.Games.Daily.Boxes;

/// <summary>What is in a box.</summary>
public enum Material
{
    Liquid,
    Plastic,
    Metal,
}

/// <summary>How a box moves with what is in it: it sways, it hops, or it trembles.</summary>
public static class Shaking
{
    public const float Length = 1.4f;

    /// <param name="material">What is in it.</param>
    /// <param name="time">Seconds since it began; it ends at rest.</param>
    public static (Vector2 Way, float Turn) At(Material material, float time)
    {
        var strength = Math.Clamp((Length - time) * 4, 0, 1);
        return material switch
        {
            Material.Liquid => (new Vector2(MathF.Sin(time * 8.5f) * 0.3f, 0) * strength, -MathF.Sin(time * 8.5f) * 15 * strength),
            Material.Plastic => (new Vector2(0, MathF.Abs(MathF.Sin(time * 9)) * 0.8f) * strength, 0),
            _ => (new Vector2(MathF.Sin(time * 71) * 0.1f, MathF.Sin(time * 53) * 0.05f) * strength, MathF.Sin(time * 61) * 3 * strength),
        };
    }
}
