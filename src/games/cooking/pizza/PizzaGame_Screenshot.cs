namespace Velundra.Games.Cooking.Pizza;

/// <summary>The photo of the pizza, whole as it came out of the oven.</summary>
public sealed class PizzaGame_Screenshot : GalleryScreenshot
{
    public PizzaGame_Screenshot() => gameName = "PizzaGame";
}
