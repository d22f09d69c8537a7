namespace Velundra.Games.Science.Maze;

/// <summary>From the last photo to the star.</summary>
public sealed partial class MazeStageController
{
    public float finalMoveSpeedMultiplier = 1.5f;

    /// <summary>The journey ends with its photos; from the third play on it does in any case.</summary>
    public bool useAlbumAtEnd;
    public Group? albumPanel;
    public AlbumUIController? albumController;

    /// <summary>Where he drives from the gate.</summary>
    public SceneObject? finalEndPoint;

    /// <summary>Where he goes on foot at the very end.</summary>
    public SceneObject? finalEndgamePoint;
    public AudioSource? playaudiosource;
    public List<SoundClip> happyClip = [];
    public ParticleSystem? p_win;

    /// <summary>Who uses the child's track.</summary>
    public TrackParade? parade;

    private const float Party = 5;

    /// <summary>Units beyond the maze that can be seen.</summary>
    private const float Rim = 0.6f;

    private bool isRevealing;

    /// <summary>A photo was put away.</summary>
    /// <returns>Whether the child steers on. After the last one, the gate opens first.</returns>
    public bool HandlePhotoPanelClosed()
    {
        if (!IsAllCollected())
        {
            return true;
        }
        OnLastCollectPanelClosed();
        return false;
    }

    public void OnLastCollectPanelClosed()
    {
        DisableDrag();
        if (!isRevealing)
        {
            isRevealing = true;
            Run(RevealExit());
        }
    }

    public void PlayerReachedExit()
    {
        if (currentState != StageState.ExitUnlocked)
        {
            return;
        }
        Arrow?.forceShowArrow = false;
        Maze_SFXManager.Instance?.Stop($"stage_{stageNumber}");
        DisableDrag();
        currentState = StageState.Finished;
        Arrow?.ClearTargets();
        Voice?.LockIdleGlobal();
        LoadSavedScene(Run(Complete()));
    }

    /// <summary>The star is earned now. The party, and what comes next, wait for the end of the journey.</summary>
    public void LoadSavedScene(Wait end) => Find.Named<WinHandler>("WinManager")?.OnWin(end);

    private IEnumerator<Wait> RevealExit()
    {
        yield return Wait.Seconds(0.3f);
        var view = CameraController.Instance;
        view?.StopFollow();
        view?.Enabled = false;
        if (view?.mainCamera is { } camera && exitObject is not null && view.GetClampedPosition(exitObject.Position) is var gate && gate != camera.Position)
        {
            yield return camera.Object.MoveTo(gate, zoomDuration).Ease(Ease.Smooth);
        }
        Voice?.PlayExitRevealVoice();
        var child = new Impatience();
        yield return child.Seconds(0.5f);
        exitObject?.Open();
        Maze_SFXManager.Instance?.Play("gate");
        yield return child.Seconds(1);
        yield return ZoomToPlayer();
        view?.Enabled = true;
        exitPoint?.Get<BoxCollider>()?.Enabled = true;
        EnableDrag();
    }

    private IEnumerator<Wait> Complete()
    {
        player.StopMovement();
        if (finalEndPoint is not null)
        {
            finalEndPoint.Position = layout.Ground.CenterOf(layout.Exit) + layout.Outwards(layout.Exit) * 1.4f;
            player.SetTemporarySpeed(player.speed * finalMoveSpeedMultiplier);
            player.MoveTo(finalEndPoint.Position, player.ResetSpeed);
        }
        yield return ReturnToMazeView();
        player.Happy();
        var march = parade?.March();
        yield return Cheer();
        yield return Wait.On(march);
        if (useAlbumAtEnd && albumController is not null)
        {
            yield return Run(LookThroughAlbum(albumController));
        }
        if (finalEndgamePoint is not null)
        {
            var isThere = false;
            player.MoveTo(finalEndgamePoint.Position, () => isThere = true);
            yield return Wait.Until(() => isThere, 5, "Zumi to walk off");
        }
        MazeGameManager.Instance?.OnStageCompleted();
        p_win?.Play();
        Maze_SFXManager.Instance?.Play("end");
        // The party is made for a view of this size.
        yield return Run(Zoom(stageFocusPoint, Party, view => view.FocusOn(stageFocusPoint!)));
    }

    private Wait Cheer()
    {
        Voice?.StopAllVoices();
        playaudiosource?.Play(Deck.Draw(happyClip));
        return Wait.Until(() => playaudiosource is not { IsPlaying: true }, 8, "the cheer");
    }

    private IEnumerator<Wait> LookThroughAlbum(AlbumUIController album)
    {
        var isClosed = false;
        album.OnAlbumClosed = () => isClosed = true;
        albumPanel?.Object.Switch(true);
        albumPanel?.Alpha = 0;
        yield return Wait.On(albumPanel?.FadeTo(1, 0.5f));
        albumPanel?.Interactable = true;
        albumPanel?.CatchesTouches = true;
        album.Show();
        yield return Wait.Until(() => isClosed);
        albumPanel?.Alpha = 0;
        albumPanel?.Object.Switch(false);
    }

    /// <summary>Near to Zumi, and after him from there.</summary>
    private Routine ZoomToPlayer() => Run(Zoom(player.Object, playerZoomSize, view => view.Follow(player.Object)));

    private Routine ReturnToMazeView() => Run(Zoom(stageFocusPoint, mazeZoomSize, view => view.FocusOn(stageFocusPoint!)));

    private IEnumerator<Wait> Zoom(SceneObject? target, float size, Action<CameraController> then)
    {
        if (CameraController.Instance is { } view && target is not null)
        {
            view.FitTo(layout, size, Rim);
            yield return Run(view.ZoomTo(target, size, zoomDuration));
            then(view);
        }
    }
}
