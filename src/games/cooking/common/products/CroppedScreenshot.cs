namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// A photo of what the child has made, and of nothing else: into the family's pictures, into the app's folder, and for a moment
/// onto the screen. It tells the kitchen, which then points at the bell.
/// </summary>
public sealed class CroppedScreenshot : Component
{
    private const float Shown = 1.5f;

    public OffScreenCamera captureCamera = null!;
    public SceneObject targetObject = null!;

    /// <summary>In pixels; what is larger than the screen is cut to it.</summary>
    public Vector2 cropSize = new(720, 1600);

    /// <summary>Shows the photo; its parent is the frame.</summary>
    public ImageView screenShotImage = null!;
    public Group frame = null!;

    public Button screenShotButton = null!;
    public float fadeDuration = 0.4f;
    public SoundClip? _clip;

    /// <summary>From the press until the photo has left the screen.</summary>
    [NotInScene]
    public bool IsTaking { get; private set; }

    /// <summary>The block of the screen that lies around a point, as far as the screen allows.</summary>
    /// <param name="screen">Its size.</param>
    /// <param name="crop">How large the block would like to be.</param>
    /// <param name="target">From the lower left corner.</param>
    public static SKRectI Block(Vector2 screen, Vector2 crop, Vector2 target)
    {
        var (width, height) = ((int)Math.Min(crop.X, screen.X), (int)Math.Min(crop.Y, screen.Y));
        var left = Math.Clamp((int)(target.X - width / 2), 0, (int)screen.X - width);
        var bottom = Math.Clamp((int)(target.Y - height / 2), 0, (int)screen.Y - height);
        return new SKRectI(left, bottom, left + width, bottom + height);
    }

    public void TakeCroppedScreenshot()
    {
        if (!IsTaking)
        {
            IsTaking = true;
            screenShotButton.Interactable = false;
            GameSounds.Effects?.PlayOneShot(_clip);
            Run(CaptureRegion());
        }
    }

    protected override void OnCreate() => frame.Object.ActiveSelf = false;

    private IEnumerator<Wait> CaptureRegion()
    {
        yield return Wait.EndOfFrame;
        var camera = Camera.Main;
        var block = Block(Screen.Size, cropSize, camera.ToScreen(targetObject.Position));
        captureCamera.Position = camera.ToWorld(new Vector2(block.MidX, block.MidY));
        captureCamera.Size = block.Height / Screen.Height * camera.HalfHeight;
        var photo = captureCamera.Shoot(block.Width, block.Height);
        screenShotImage.Picture = Content.MakePicture(photo);
        var file = FamilyAlbum.NewFile("Cropped_", "yyyyMMdd_HHmmss");
        var saving = PictureSaving.Begin(photo, Path.Combine(Folders.Data, Path.GetFileName(file)), file);
        Run(ScreenShotFadeIn());
        yield return Wait.On(saving);
        if (saving.Error is { } error)
        {
            Log.Warn($"The photo {file} is not saved everywhere: {error}");
        }
        photo.Dispose();
    }

    private IEnumerator<Wait> ScreenShotFadeIn()
    {
        var kitchen = Find.First<ProductKitchen>();
        kitchen?.PhotoTaken();
        frame.Object.ActiveSelf = true;
        frame.Alpha = 0;
        frame.Object.ScaleTo(1, fadeDuration).From(new Vector2(0.7f)).Ease(Ease.OutBack);
        yield return frame.FadeTo(1, fadeDuration);
        // Everybody wants to see how the product itself goes.
        var until = Clock.Now + Shown;
        yield return Wait.Until(() => Clock.Now >= until || kitchen is { IsFinished: true });
        frame.Object.ActiveSelf = false;
        screenShotButton.Interactable = true;
        IsTaking = false;
    }
}
