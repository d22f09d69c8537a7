using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>The copper tray with places for four toppings.</summary>
public sealed class PizzaGame_Tray : IngredientTray;
