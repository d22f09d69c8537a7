namespace Velundra.Games.Science.Maze;

/// <summary>A photo in the album. A touch brings it near, another one puts it back.</summary>
public sealed class PhotoItem : Component
{
    public ImageView img = null!;
    public Label titleText = null!;

    [NotInScene]
    public AlbumUIController album = null!;

    [NotInScene]
    public string id = "";

    /// <summary>Its place in the album.</summary>
    [NotInScene]
    public SceneObject originalParent = null!;

    [NotInScene]
    public bool hasBeenViewed;

    protected override void OnPress(Touch touch) => album.Touched(this);
}
