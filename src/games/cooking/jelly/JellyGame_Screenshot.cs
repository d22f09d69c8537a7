namespace Velundra.Games.Cooking.Jelly;

/// <summary>The photo of the jelly.</summary>
public sealed class JellyGame_Screenshot : GalleryScreenshot
{
    public JellyGame_Screenshot() => gameName = "JellyGame";
}
