using Velundra.Games.Art.Common;

namespace Velundra.Games.Art.PhotoBooth;

/// <summary>Something to be, with the whole body.</summary>
public sealed class Pose
{
    /// <summary>What Zumi does to show it.</summary>
    public string name = "";
    public SoundClip? voice;
}

/// <summary>
/// The old photographer's salon: the child sees itself in a mirror with a frame that it chose, presses the rubber ball, and is
/// photographed three times, each time as something else. The photos stay on this machine, and nobody else hears of them.
/// </summary>
public sealed partial class CameraManager : Component
{
    private const string BorderIndex = "BorderIndex";
    private const string Visited = "Executedshot";
    private const int FirstBorders = 4;

    /// <summary>Everything that the living mirror needs; switched off, so is the camera.</summary>
    public SceneObject mirror = null!;
    public LiveCamera rawImage = null!;
    public ImageView border = null!;
    public Label countdownText = null!;
    public ImageView flash = null!;

    /// <summary>Where the child should stand.</summary>
    public ImageView outline = null!;
    public ImageView moth = null!;

    public PhotoCord cord = null!;

    /// <summary>Three photos in their frames, open like a folding screen.</summary>
    public SceneObject finall = null!;
    public List<SpriteRenderer> oreImages = [];
    public List<SpriteRenderer> oreBorders = [];

    public List<Picture> borderShot = [];
    public List<Pose> poses = [];
    public SceneObject StartScenarioButton = null!;
    public SceneObject exitButton = null!;
    public SceneObject screenshotButton = null!;
    public SceneObject backdrop = null!;
    public ParticleSystem? powder;
    public AudioSource? music;

    /// <summary>He sits under the black cloth, and comes out to show what to do.</summary>
    public Figure zumi = null!;
    public SceneObject tail = null!;
    public FallenStar star = null!;

    public SoundClip? intro;
    public SoundClip? frame;
    public SoundClip? startAgain;

    /// <summary>By turns, before a shoot.</summary>
    public SoundClip[] shoot = [];
    public SoundClip? place;
    public SoundClip? noCamera;
    public SoundClip? saved;
    public SoundClip? notSaved;
    public SoundClip? end;
    public SoundClip? leave;
    public SoundClip? mothVoice;
    public SoundClip? lateVoice;
    public SoundClip? backdropVoice;
    public SoundClip[] audios = [];
    public SoundClip? shutter;
    public SoundClip? puff;

    private int borderIndex;

    /// <summary>The backdrop's place.</summary>
    private Vector2 hangs;
    private bool isMissing;

    /// <summary>Once more, in the middle of a count: the child is ready.</summary>
    private bool isPressed;

    [NotInScene]
    public bool isScenarioRunning { get; private set; }

    /// <summary>Four frames at first; the others come with the next visits.</summary>
    private int Borders => Math.Min(borderShot.Count, Plays.Number == 1 ? FirstBorders : borderShot.Count);

    /// <summary>For the ball.</summary>
    public void StartScenario()
    {
        GameSounds.Effects?.PlayOneShot(puff);
        if (isMissing)
        {
            GameSounds.Narrator.SayNext(noCamera);
        }
        else if (!isScenarioRunning)
        {
            Run(Shoot());
        }
        isPressed = true;
    }

    public void ChangeBorders()
    {
        borderIndex = (borderIndex + 1) % Borders;
        Store.Set(BorderIndex, borderIndex);
        ShowBorder();
        border.Object.PunchScale(0.06f, 0.4f, 3);
    }

    /// <summary>What is on the screen, for the family's own pictures.</summary>
    public void TakeScreenshot() => Run(KeepScreen());

    /// <summary>The folding screen is put away, and the child sees itself in the mirror again.</summary>
    public void ResetAll()
    {
        if (!isScenarioRunning)
        {
            finall.ActiveSelf = false;
            mirror.ActiveSelf = true;
        }
    }

    /// <summary>Out through the door, to where the child came from.</summary>
    public void ExitButton()
    {
        if (!isScenarioRunning)
        {
            ReturnProtocol.LoadSavedScene();
        }
    }

    /// <summary>The kept photos are deleted, and the cord is empty.</summary>
    public void ClearSavedPhotos()
    {
        KeptPhotos.Clear();
        cord.Reload();
    }

    protected override void OnStart()
    {
        hangs = backdrop.Position;
        borderIndex = Math.Clamp(Store.Int(BorderIndex), 0, Borders - 1);
        ShowBorder();
        ResetAll();
        zumi.Object.ActiveSelf = false;
        (countdownText.Text, flash.Alpha, outline.Alpha, moth.Alpha) = ("", 0, 0, 0);
        HandTutorial.Here?.Show(StartScenarioButton, () => startAgain);
        GameSounds.Narrator.SayWhenQuiet(Store.Int(Visited) == 0 ? intro : startAgain, () => isScenarioRunning || isMissing);
        Store.Set(Visited, 1);
        GameSounds.Narrator.SayWhenQuiet(frame, () => isScenarioRunning || isMissing);
    }

    protected override void OnFrame()
    {
        if (rawImage.IsMissing && !isMissing)
        {
            isMissing = true;
            Day.SetAside(Scenes.Active.Name);
            GameSounds.Narrator.SayNext(noCamera);
            HandTutorial.Here?.Show(exitButton, () => noCamera);
        }
    }

    /// <summary>Nobody is filmed while the window is away.</summary>
    protected override void OnPause(bool paused) => rawImage.Object.ActiveSelf = !paused;

    private void ShowBorder()
    {
        border.Picture = borderShot[borderIndex];
        foreach (var one in oreBorders)
        {
            one.Picture = borderShot[borderIndex];
        }
    }

    private IEnumerator<Wait> KeepScreen()
    {
        GameSounds.Effects?.PlayOneShot(shutter);
        yield return Wait.EndOfFrame;
        using var screen = Screen.Capture();
        var saving = FamilyAlbum.Save(screen, "screenshot_", "yyyyMMdd_HHmmss");
        yield return Wait.On(saving);
        if (saving.Error is not null)
        {
            Log.Warn("A photo is not in the family's pictures");
        }
        GameSounds.Narrator.SayNext(saving.Error is null ? saved : notSaved);
    }
}
