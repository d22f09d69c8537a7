namespace Velundra.Games.Science.Picnic;

/// <summary>A photo of the laid mat, with nothing of the interface on it: it shows itself for a while and goes into the family's album.</summary>
public sealed class PicnicScreenshot : Component
{
    private const int Interface = 5;

    /// <summary>The paper that shows the photo, and its picture.</summary>
    public Group previewPanel = null!;
    public ImageView previewRawImage = null!;
    public float autoClosePreviewDelay = 2.2f;

    /// <summary>Only in the photo.</summary>
    public SceneObject watermark = null!;

    /// <summary>Not in the photo.</summary>
    public SceneObject[] buttons = [];
    public SoundClip? shutter;
    public ParticleSystem? flashParticle;

    [NotInScene]
    public bool IsCapturing { get; private set; }

    public void TakeScreenshot()
    {
        if (!IsCapturing)
        {
            IsCapturing = true;
            GameSounds.Effects?.PlayOneShot(shutter);
            flashParticle?.Play();
            Run(CaptureRoutine());
        }
    }

    protected override void OnCreate() => previewPanel.Alpha = 0;

    private IEnumerator<Wait> CaptureRoutine()
    {
        yield return Wait.EndOfFrame;
        var photo = Shoot();
        previewRawImage.Picture = Content.MakePicture(photo);
        previewPanel.FadeTo(1, 0.2f);
        yield return previewPanel.Object.ScaleTo(1, 0.4f).From(new Vector2(0.3f)).Ease(Ease.OutBack);
        var saving = PictureSaving.Keep(photo, FamilyAlbum.NewFile(time: "yyyyMMdd_HHmmss"));
        yield return Wait.Seconds(autoClosePreviewDelay);
        yield return previewPanel.FadeTo(0, 0.25f);
        IsCapturing = false;
        yield return Wait.On(saving);
        photo.Dispose();
    }

    private SKBitmap Shoot()
    {
        var hidden = Find.All<Canvas>().SelectMany(canvas => canvas.Object.GetBelow<Renderer>()).Concat(buttons.SelectMany(button => button.GetBelow<Renderer>()))
            .Select(renderer => renderer.Object).Distinct().Select(thing => (Thing: thing, thing.Layer)).ToList();
        hidden.ForEach(one => one.Thing.Layer = Interface);
        watermark.ActiveSelf = true;
        var camera = new SceneObject("PhotoCamera") { Position = Camera.Main.Position }.Add<OffScreenCamera>();
        (camera.Size, camera.Sees) = (Camera.Main.HalfHeight, Layers.All & ~Layers.Mask(Interface));
        try
        {
            return camera.Shoot((int)Screen.Width, (int)Screen.Height);
        }
        finally
        {
            camera.Object.Destroy();
            watermark.ActiveSelf = false;
            hidden.ForEach(one => one.Thing.Layer = one.Layer);
        }
    }
}
