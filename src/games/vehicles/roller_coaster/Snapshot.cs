namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>A picture from the loop, with Zumi upside down and the cars that the child has sorted. Next time it hangs at the booth.</summary>
public sealed class Snapshot : Component
{
    private const int Width = 500, Height = 340;

    /// <summary>Half of the height that it shows.</summary>
    private const float Near = 1.9f;

    public SpriteRenderer picture = null!;

    /// <summary>The photo on its paper, shown large in the end.</summary>
    public SceneObject frame = null!;

    /// <summary>The window of the booth where last time's picture hangs.</summary>
    public SpriteRenderer window = null!;

    /// <summary>Covers the view for a moment.</summary>
    public SpriteRenderer flash = null!;
    public SoundClip? shutter;
    public SoundClip? voice;

    /// <summary>Zumi's first words when he sees the old picture.</summary>
    public Common.CarCrossing_AudioManager voices = null!;
    public SoundClip? aboutOld;

    private static string File => Folders.DataFile("snapshots", "roller-coaster.png");

    public void Take(Vector2 place) => Run(Shoot(place));

    public IEnumerator<Wait> Show()
    {
        if (picture.Picture is null)
        {
            yield break;
        }
        frame.ActiveSelf = true;
        frame.Position = Camera.Main.Position - new Vector2(0, 7);
        frame.TurnTo(-4, 0.8f).From(24).Ease(Ease.OutBack);
        GameSounds.Narrator.SayWhenQuiet(voice);
        yield return frame.MoveTo(Camera.Main.Position + new Vector2(0, 0.4f), 0.8f).Ease(Ease.OutBack);
    }

    protected override void OnCreate()
    {
        PictureSaving.Finish(File);
        if (Plays.Number > 1 && System.IO.File.Exists(File) && SKBitmap.Decode(File) is { } old)
        {
            window.Picture = Content.MakePicture(old, "snapshot");
            window.Object.LocalScale = new Vector2(190f / old.Width);
            if (aboutOld is not null)
            {
                voices.startupNarration = [aboutOld];
            }
        }
    }

    private IEnumerator<Wait> Shoot(Vector2 place)
    {
        yield return Wait.EndOfFrame;
        var camera = new SceneObject("LoopCamera") { Position = place + new Vector2(-0.4f, -1) }.Add<OffScreenCamera>();
        (camera.Size, camera.Background) = (Near, new Color(0.23f, 0.08f, 0.25f));
        var shot = camera.Shoot(Width, Height);
        camera.Object.Destroy();
        picture.Picture = Content.MakePicture(shot, "snapshot");
        PictureSaving.Begin(shot, File).WarnIfItFails("The picture from the loop is not kept");
        Sounds.PlayAt(shutter, place);
        flash.Object.ActiveSelf = true;
        flash.Alpha = 0.85f;
        yield return flash.FadeTo(0, 0.45f);
        flash.Object.ActiveSelf = false;
    }
}
