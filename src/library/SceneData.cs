namespace Velundra.Library;

/// <summary>What a book on the shelf shows of itself.</summary>
public sealed class SceneData
{
    /// <summary>How much of it has been fetched.</summary>
    public ImageView? fillAmountBar;

    /// <summary>It is not on the machine yet.</summary>
    public SceneObject? downloadSprite;
    public Button? loadAndDownload;
}
