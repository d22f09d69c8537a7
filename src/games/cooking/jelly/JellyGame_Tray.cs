using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>The tray with places for three ingredients and a packet. Where nobody has a wish, any will do, and nothing flies away.</summary>
public sealed class JellyGame_Tray : IngredientTray
{
    public override bool TakesAway => Wanted.Count > 0;

    /// <summary>The last place is kept for the packet, however quickly other things come.</summary>
    public override bool HasRoomFor(int ingredient) =>
        slotIndex == slots.Length - 1 ? JellyGame_SpawnIngredients.IsPacket(ingredient) : base.HasRoomFor(ingredient);
}
