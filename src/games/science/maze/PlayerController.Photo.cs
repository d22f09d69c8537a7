namespace Velundra.Games.Science.Maze;

/// <summary>What he does at a sight: he gets off, hops around it with his camera, and the child is the shutter.</summary>
public sealed partial class PlayerController
{
    /// <summary>So long he holds still where nobody releases the shutter.</summary>
    private const float Pose = 0.85f;

    /// <summary>So far from the sight he leaves what he rides.</summary>
    private const float Parked = 0.6f;

    /// <summary>From where a sight stands to what it hides.</summary>
    private static readonly Vector2 Hidden = new(0, 0.3f);

    private static readonly Vector2[] Hops = [new(1, 0.2f), new(0, 0.8f), new(-1, 0.2f)];

    /// <summary>Sparkles where a sight was reached.</summary>
    public SceneObject? Reward;

    /// <summary>What covers the maze while a photo is looked at.</summary>
    public Group? TakePhoto;

    /// <summary>The flash.</summary>
    public ParticleSystem? Pa_TakePhoto;

    private readonly HashSet<SceneObject> photographed = [];
    private SceneObject? sight;
    private Routine? pose;
    private Routine? thaw;

    /// <summary>The sight that is being photographed: a touch is the shutter.</summary>
    [NotInScene]
    public SceneObject? Posing => pose is { IsDone: false } ? sight : null;

    /// <summary>What a finger is for at a sight: it frees that from its snow, is the shutter, and puts the photo away.</summary>
    [NotInScene]
    public SceneObject? ToTouch => thaw is { IsDone: false } ? sight : Posing ?? (TakePhoto is { CatchesTouches: true } photo ? photo.Object : null);

    /// <summary>He takes his photos. The voice manager says when.</summary>
    public void Zumi_TakePhoto() => pose = Run(HopAround());

    /// <summary>What a thing is called, however often it was copied.</summary>
    public static string IdOf(string name) => name.Replace("(Clone)", "").Trim();

    protected override void OnContactEnter(Collider other)
    {
        if (currentStage is null)
        {
            return;
        }
        if (other.Object.Tag == "Collectable")
        {
            Reach(other.Object);
        }
        else if (other.Object.Tag == "Exit")
        {
            currentStage.PlayerReachedExit();
            clickToMove?.CancelMove();
        }
    }

    /// <summary>Who stood there before it counted hasn't come in vain.</summary>
    protected override void OnContactStay(Collider other) => OnContactEnter(other);

    private void Reach(SceneObject landmark)
    {
        currentStage!.CollectPoint(landmark);
        if (!currentStage.HasCollected(landmark) || !photographed.Add(landmark))
        {
            return;
        }
        sight = landmark;
        StopMovement();
        clickToMove?.CancelMove();
        currentStage.DisableDrag();
        landmark.Hop(0.2f);
        Burst(landmark);
        Run(Photograph(landmark));
    }

    private void Burst(SceneObject landmark)
    {
        Maze_SFXManager.Instance?.Play("StartParticle");
        if (Reward?.Copy<ParticleSystem>(null, landmark.Position) is { } burst)
        {
            burst.Play();
            burst.Object.Destroy(burst.Duration + burst.LongestLifetime);
        }
    }

    private IEnumerator<Wait> Photograph(SceneObject landmark)
    {
        var (voice, id) = (VoiceManager.Instance, IdOf(landmark.Name));
        if (landmark.GetBelow<SnowCover>().FirstOrDefault() is { } snow)
        {
            thaw = snow.Run(snow.Clear());
            yield return thaw;
        }
        if (voice is not null)
        {
            yield return Run(voice.PlayCollectVoice());
            yield return Run(voice.PhotoCaptureRoutine());
            voice.globalIdleLock++;
            voice.StopMusicParticle();
            voice.Run(voice.PlayVoice(voice.photoVoices));
        }
        yield return Wait.On(pose);
        TakePhoto?.Interactable = true;
        TakePhoto?.CatchesTouches = true;
        PhotoPanelController.Instance?.OpenPhoto(id);
        AlbumManager.Instance?.AddPhoto(id);
        yield return Wait.On(TakePhoto?.FadeTo(1, 0.4f));
        var child = new Impatience();
        yield return child.Seconds(1);
        yield return child.Quiet(3);
        foreach (var wait in TapOrNarrationEnd(voice, id))
        {
            yield return wait;
        }
        yield return Wait.On(TakePhoto?.FadeTo(0, 0.4f));
        PhotoPanelController.Instance?.ClosePhoto();
        TakePhoto?.Interactable = false;
        TakePhoto?.CatchesTouches = false;
        voice?.globalIdleLock = Math.Max(0, voice.globalIdleLock - 1);
        landmark.Hop();
        if (currentStage!.HandlePhotoPanelClosed())
        {
            Maze_SFXManager.Instance?.Play("StartParticle2");
            currentStage.EnableDrag();
            voice?.PlayNextStepVoice();
        }
    }

    private IEnumerable<Wait> TapOrNarrationEnd(VoiceManager? voice, string id)
    {
        if (voice is null)
        {
            yield break;
        }
        voice.Run(voice.PlayPhotoItemVoice(id));
        while (voice.IsPhotoItemVoicePlaying)
        {
            if (Touches.All.Any(touch => touch.Phase == TouchPhase.Began))
            {
                voice.StopVoice();
                break;
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>He alone hops about; what he rides waits where it is, and the trail doesn't notice.</summary>
    private IEnumerator<Wait> HopAround()
    {
        var mode = currentMode;
        Switch(PlayerMode.Take_Photo);
        var back = Position - sight!.Position;
        back = back == Vector2.Zero ? back : Vector2.Normalize(back);
        // Whoever comes from beyond leaves it behind the sight, not on its roof.
        var isBeyond = back.Y > 0.5f;
        ride.Park(isBeyond ? sight.Position + Hidden - Position : back * Parked, isBeyond);
        var child = new Impatience();
        foreach (var hop in Hops)
        {
            yield return ride.Zumi.Object.JumpTo(sight.Position + hop - new Vector2(0, 0.3f), 0.4f, 0.3f);
            ride.LookBackAt(sight.Position);
            yield return child.Next(0, Pose);
            Maze_SFXManager.Instance?.Play("TakePhoto");
            PhotoPanelController.Instance?.Shoot(IdOf(sight.Name), sight.Position);
            Pa_TakePhoto?.Position = ride.Zumi.Position + new Vector2(0, 0.6f);
            Pa_TakePhoto?.Play();
            yield return Wait.Seconds(0.15f);
        }
        ride.Park(Vector2.Zero);
        yield return ride.Zumi.Object.JumpTo(ride.Seat, 0.5f, 0.35f);
        Switch(mode);
    }
}
