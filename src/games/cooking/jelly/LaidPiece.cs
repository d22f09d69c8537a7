namespace Velundra.Games.Cooking.Jelly;

/// <summary>A piece as the child laid it into the bowl.</summary>
/// <param name="Picture">What it is.</param>
/// <param name="Place">From the bowl's middle, whose radius is 1.</param>
/// <param name="Angle">How it lies.</param>
/// <param name="Size">As a share of its picture's.</param>
public readonly record struct LaidPiece(Picture? Picture, Vector2 Place, float Angle, float Size);
