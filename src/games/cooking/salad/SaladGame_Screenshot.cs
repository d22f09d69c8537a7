namespace Velundra.Games.Cooking.Salad;

/// <summary>The photo of the salad.</summary>
public sealed class SaladGame_Screenshot : GalleryScreenshot
{
    public SaladGame_Screenshot() => gameName = "SaladGame";
}
