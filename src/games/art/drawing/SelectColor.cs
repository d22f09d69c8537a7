/*
 * Gives one fixed colour to the shared brush whenever ApplyColor is called.
 */
namespace Velundra.Games.Art.Drawing;

/// <summary>A cup of paint.</summary>
public sealed class SelectColor : Component
{
    public BrushController brush = null!;
    public Color color;

    public void ApplyColor() => brush.SetColor(color);
}
