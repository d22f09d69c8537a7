using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>Which piece of the pizza this slice is.</summary>
public sealed class PizzaPortion : Component
{
    [NotInScene]
    public CutPiece? piece;
}
