using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>Also hands out the gumdrops' forms, one after the other.</summary>
public sealed class JellyGame_SliceAngle : PizzaGame_SliceAngle
{
    public int[] gumdropIndexes = [0, 1, 2, 3, 4];

    private int gumdropIndex = -1;

    public int GetGumdropIndex() => gumdropIndexes[gumdropIndex = (gumdropIndex + 1) % gumdropIndexes.Length];
}
