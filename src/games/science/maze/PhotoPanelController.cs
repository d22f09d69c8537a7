namespace Velundra.Games.Science.Maze;

/// <summary>Takes the photos, and holds them up when they are ready.</summary>
public sealed class PhotoPanelController : Component
{
    /// <summary>Pixels of a photo, and how many units of the world are in it from top to bottom.</summary>
    private const int Width = 520, Height = 420;
    private const float Seen = 2.3f;

    /// <summary>The layer of the world that is in the picture: no hand, no clouds, no buttons.</summary>
    private const int Layer = 9;

    /// <summary>The maze and all that stands in it.</summary>
    public SceneObject? world;
    public SceneObject? cameraSpawnPoint;
    public SceneObject? cameraTemplate;

    private SceneObject? currentCamera;

    [NotInScene]
    public static PhotoPanelController? Instance => Find.First<PhotoPanelController>();

    /// <summary>Click! What is there just now is in the picture.</summary>
    public void Shoot(string itemName, Vector2 place)
    {
        if (world is null)
        {
            return;
        }
        var layers = new Dictionary<SceneObject, int>();
        Show(world, layers);
        var camera = new SceneObject("PhotoCamera") { Position = place + new Vector2(0, 0.5f) }.Add<OffScreenCamera>();
        (camera.Sees, camera.Size, camera.Background) = (Layers.Mask(Layer), Seen / 2, Camera.Main.Background);
        AlbumManager.Instance?.Keep(itemName, Content.MakePicture(camera.Shoot(Width, Height), itemName));
        camera.Object.Destroy();
        foreach (var (thing, layer) in layers)
        {
            thing.Layer = layer;
        }
    }

    public void OpenPhoto(string itemName)
    {
        ClosePhoto();
        currentCamera = cameraTemplate?.Copy(cameraSpawnPoint);
        currentCamera?.Get<CameraPhotoDisplay>()?.SetPhoto(itemName);
    }

    public void ClosePhoto()
    {
        if (currentCamera.Exists())
        {
            currentCamera.Destroy();
        }
        currentCamera = null;
    }

    private static void Show(SceneObject thing, Dictionary<SceneObject, int> layers)
    {
        layers[thing] = thing.Layer;
        thing.Layer = Layer;
        foreach (var child in thing.Children)
        {
            Show(child, layers);
        }
    }
}
