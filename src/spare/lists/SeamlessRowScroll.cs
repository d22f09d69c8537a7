namespace Velundra.Spare;

/// <summary>Equally wide pictures that pass by to the left for ever, such as clouds.</summary>
public sealed class SeamlessRowScroll : Component
{
    public Element[] images = [];

    /// <summary>Design pixels a second.</summary>
    public float scrollSpeed = 50;

    private float imageWidth;

    public float GetMaxX()
    {
        var furthest = float.MinValue;
        foreach (var image in images)
        {
            furthest = Math.Max(furthest, image.AnchoredPosition.X);
        }
        return furthest;
    }

    protected override void OnStart()
    {
        if (images is [])
        {
            Log.Warn("No images assigned!");
            return;
        }
        imageWidth = images[0].Width;
    }

    protected override void OnFrame()
    {
        // All move before one goes to the end, or a gap would grow there.
        foreach (var image in images)
        {
            image.AnchoredPosition -= new Vector2(scrollSpeed * Clock.Delta, 0);
        }
        foreach (var image in images)
        {
            if (image.AnchoredPosition.X <= -imageWidth)
            {
                image.AnchoredPosition = image.AnchoredPosition with { X = GetMaxX() + imageWidth };
            }
        }
    }
}
