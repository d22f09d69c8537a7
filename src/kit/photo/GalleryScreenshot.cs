namespace Velundra.Kit;

/// <summary>
/// A photo of what the child has made: into the user's own pictures, into the app's folder, and for a moment onto the screen.
/// Beside the last step's script it asks that for the end.
/// </summary>
[InBundles]
public class GalleryScreenshot : Component
{
    private const float EndDelay = 1.5f;
    private const float StarHeight = 3.4f;

    public StepScript? taskManager;
    public Animator? btnAnim;
    [NotInBundles]
    public string gameName = "";

    /// <summary>The photo shows the place around this, and nothing else; without it, the whole screen.</summary>
    public SceneObject? studio;

    /// <summary>The photo on the screen.</summary>
    public Group? screenshotCanvasGroup;
    public ImageView? screenshotDisplayImage;

    /// <summary>Not in the photo, and not needed after it.</summary>
    public SceneObject? objectToHide1;

    /// <summary>Not in the photo; without another, the way out.</summary>
    public SceneObject? objectToHide2;

    /// <summary>A frame: in the photo, and about it as long as it is seen. Where it is a group, they fade together.</summary>
    public SceneObject? objectToShow;

    /// <summary>Shines above the dish when the photo has gone.</summary>
    public SceneObject? starReward;

    private Routine? popUp;
    private bool taking;

    /// <summary>From the press until the photo has left the screen.</summary>
    public bool IsTaking => taking || popUp is { IsDone: false };

    public void TakeScreenshot()
    {
        // Small fingers press twice and mean one photo.
        if (taking)
        {
            return;
        }
        Run(CaptureScreenshot());
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/camera"));
        if (btnAnim is not null)
        {
            btnAnim.Enabled = true;
            btnAnim.Trigger("Click");
        }
    }

    /// <summary>The celebration has a star of its own.</summary>
    public void HideReward() => starReward.Switch(false);

    protected override void OnCreate()
    {
        objectToHide2 = Find.Tagged("Finish") ?? objectToHide2 ?? Find.Named("ExitePrefabs");
        screenshotCanvasGroup?.Alpha = 0;
    }

    private static SKBitmap ShootAt(Vector2 place)
    {
        var camera = new SceneObject("PhotoCamera") { Position = place }.Add<OffScreenCamera>();
        camera.Size = Screen.Height / Screen.PixelsPerUnit / 2;
        var photo = camera.Shoot((int)Screen.Width, (int)Screen.Height);
        camera.Object.Destroy();
        return photo;
    }

    private IEnumerator<Wait> CaptureScreenshot()
    {
        taking = true;
        yield return Wait.Seconds(0.5f);
        if (objectToHide1 is not null && objectToHide2 is not null)
        {
            objectToHide1.Switch(false);
            objectToHide2.Switch(false);
        }
        objectToShow.Switch(true);
        objectToShow?.Get<Group>()?.Alpha = 1;
        if (screenshotCanvasGroup is not null)
        {
            // A second photo does not show the first one.
            Stop(popUp);
            screenshotCanvasGroup.StopTweens();
            screenshotCanvasGroup.Alpha = 0;
        }
        yield return Wait.EndOfFrame;
        var texture = studio is null ? Screen.Capture() : ShootAt(studio.Position);
        if (screenshotCanvasGroup is not null && screenshotDisplayImage is not null)
        {
            popUp = Run(ShowScreenshotAnimation(Content.MakePicture(texture), screenshotCanvasGroup, screenshotDisplayImage));
        }
        taking = false;
        var file = FamilyAlbum.NewFile(Folders.FileName(gameName) + "_", "yyyyMMdd_HHmmss");
        var saving = PictureSaving.Begin(texture, Folders.DataFile("photos", Path.GetFileName(file)), file);
        yield return Wait.On(saving);
        if (saving.Error is { } error)
        {
            Log.Warn($"The photo {file} is not saved everywhere: {error}");
        }
        texture.Dispose();
    }

    private IEnumerator<Wait> ShowScreenshotAnimation(Picture photo, Group group, ImageView image)
    {
        yield return Wait.Frame;
        image.Picture = photo;
        var paper = group.Object;
        group.FadeTo(1, 0.25f).Ease(Ease.Linear);
        yield return paper.ScaleTo(1.1f, 0.25f).From(new Vector2(0.7f)).Ease(Ease.InOutSine);
        yield return paper.ScaleTo(1, 0.1f).Ease(Ease.Linear);
        yield return Wait.Seconds(2);
        objectToShow?.Get<Group>()?.FadeTo(0, 0.25f).Ease(Ease.Linear);
        yield return group.FadeTo(0, 0.25f).Ease(Ease.Linear);
        objectToShow.Switch(false);
        objectToHide2.Switch(true);
        if (starReward is not null)
        {
            starReward.ActiveSelf = true;
            starReward.Position = Camera.Main.Position + new Vector2(0, StarHeight);
        }
        taskManager?.GameIsFinished(EndDelay);
    }
}
