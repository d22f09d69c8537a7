namespace Velundra.Games.Science.Maze;

/// <summary>
/// One journey: Zumi drives into the maze, two sights appear in it, the child brings him to both and to the gate, and his track
/// lies there for somebody to use.
/// </summary>
public sealed partial class MazeStageController : Component
{
    /// <summary>Seconds to remember a maze before the cloud comes.</summary>
    private const float LongestLook = 2.5f;
    private const float ShownSoon = 2;

    /// <summary>Half the height of a view in which the child sees the whole maze all the time: the first ones are so small.</summary>
    private const float SmallMaze = 4.2f;

    /// <summary>So far outside of the maze he comes from.</summary>
    private const float Outside = 2.2f;

    public int stageNumber = 1;
    public MoveMechanic moveMechanic;
    public SceneObject? startPoint;

    /// <summary>Carries the trigger of the way out, which is off until the gate has opened.</summary>
    public SceneObject? exitPoint;
    public Gate? exitObject;

    /// <summary>Shuts behind him.</summary>
    public Gate? Door;
    public SceneObject? stageFocusPoint;

    /// <summary>The mazes that there are. Once the scene begins, only the one that is due.</summary>
    public List<SceneObject> wallTilemapRoots = [];

    /// <summary>Every other tide the mazes lie the other way round.</summary>
    public bool hasTide;

    /// <summary>The sights, and who lives where one might stand.</summary>
    public Inhabitants inhabitants = null!;
    public TutorialHandController? tutorialHandController;
    public float playerZoomSize = 3;
    public float mazeZoomSize = 5;
    public float zoomDuration = 0.8f;

    /// <summary>After the first look a cloud climbs into the maze.</summary>
    public bool enableFogAndLightning;
    public ParticleSystem? Lightning;

    private readonly List<SceneObject> activeMandatoryObjects = [];
    private readonly List<SceneObject> collected = [];
    private PlayerController player = null!;
    private Routine? lightningRoutine;

    [NotInScene]
    public MazeLayout layout { get; private set; } = null!;

    [NotInScene]
    public StageState currentState { get; private set; }

    public int totalMandatoryPoints { get; private set; }

    public int collectedPoints => collected.Count;

    /// <summary>The sights that are still to be found.</summary>
    public IReadOnlyList<SceneObject> Sights => activeMandatoryObjects;

    private static ObjectiveArrowController? Arrow => ObjectiveArrowController.Instance;

    private static VoiceManager? Voice => VoiceManager.Instance;

    public void StartStage(PlayerController player)
    {
        this.player = player;
        DisableDrag();
        CallLater(() => Maze_SFXManager.Instance?.PlayLoop($"stage_{stageNumber}"), 1.5f);
        TilemapTrail.Instance?.currentStage = stageNumber;
        Arrow?.player = player.Object;
        if (Voice is { } voice)
        {
            voice.currentStage = stageNumber;
            voice.PrepareForNewStage();
            voice.UnlockIdleGlobal();
            Run(voice.PlayStartGameVoiceRoutine());
        }
        if (!ChooseLayout())
        {
            return;
        }
        currentState = StageState.MovingToStart;
        player.SetStage(this);
        Run(Enter());
    }

    public bool IsAllCollected() => activeMandatoryObjects.Count == 0;

    public bool HasCollected(SceneObject sight) => collected.Contains(sight);

    public float GetStageProgressPercent() =>
        currentState == StageState.Finished ? 100 : totalMandatoryPoints == 0 ? 0 : 90f * collectedPoints / totalMandatoryPoints;

    /// <summary>Zumi is at a sight. Before the play has begun that doesn't count yet, and each counts once.</summary>
    public void CollectPoint(SceneObject collectedObject)
    {
        if (currentState != StageState.Playing || !activeMandatoryObjects.Remove(collectedObject))
        {
            return;
        }
        collected.Add(collectedObject);
        Arrow?.ResetHint();
        if (activeMandatoryObjects.Count > 0)
        {
            return;
        }
        if (enableFogAndLightning)
        {
            Stop(lightningRoutine);
            Lightning?.Object.Destroy();
            Find.First<GridFogController>()?.ClearFogCompletely();
        }
        Arrow?.ClearTargets();
        if (exitObject is not null && Arrow is { } arrow)
        {
            arrow.currentTargets = [exitObject.Object];
            arrow.forceShowArrow = true;
        }
        currentState = StageState.ExitUnlocked;
    }

    /// <summary>Lets the child steer, in the ways that this stage has.</summary>
    public void EnableDrag() => Steer(moveMechanic is MoveMechanic.Drag or MoveMechanic.Hybrid, moveMechanic is MoveMechanic.ClickToMove or MoveMechanic.Hybrid);

    public void DisableDrag() => Steer(false, false);

    protected override void OnCreate()
    {
        useAlbumAtEnd |= Plays.Bring(3);
        if (wallTilemapRoots.Count > 0)
        {
            wallTilemapRoots = [MazeLayout.Deal(wallTilemapRoots, hasTide)];
        }
    }

    private static void Steer(bool drag, bool click)
    {
        foreach (var control in Find.All<Drag>())
        {
            control.canDrag = drag;
        }
        foreach (var control in Find.All<ClickToMove>())
        {
            control.canDrag = click;
        }
    }

    private bool ChooseLayout()
    {
        if (wallTilemapRoots.Count == 0)
        {
            Log.Error("❌ No wallTilemapRoots assigned!");
            return false;
        }
        var chosen = Chance.Pick(wallTilemapRoots);
        foreach (var root in wallTilemapRoots)
        {
            root.ActiveSelf = root == chosen;
        }
        layout = chosen.Need<MazeLayout>();
        Find.First<StagePathfinder>()?.AssignStage(layout.Ground, [.. chosen.GetBelow<TileMap>().Where(map => map != layout.Ground)]);
        mazeZoomSize = Math.Max(layout.WholeView, playerZoomSize);
        playerZoomSize = mazeZoomSize <= SmallMaze ? mazeZoomSize : playerZoomSize;
        Find.First<MazePicture>()?.Paint(layout, playerZoomSize);
        stageFocusPoint?.Position = layout.Position + new Vector2(0, CameraController.Headroom);
        exitObject?.PutInto(layout, layout.Exit);
        exitPoint?.Position = layout.Ground.CenterOf(layout.Exit);
        var (start, outwards) = (layout.Ground.CenterOf(layout.Start), layout.Outwards(layout.Start));
        startPoint?.Position = start;
        Door?.Position = start + outwards;
        player.Position = start + outwards * Outside;
        player.ShowMovement(-outwards);
        return true;
    }

    private IEnumerator<Wait> Enter()
    {
        inhabitants.PlaceObstacles(stageNumber, layout);
        if (stageFocusPoint is not null && CameraController.Instance is { } view)
        {
            view.FitTo(layout, mazeZoomSize, Rim);
            view.LookAt(stageFocusPoint, mazeZoomSize);
        }
        if (startPoint is not null)
        {
            var isThere = false;
            player.MoveTo(startPoint.Position, () => isThere = true);
            yield return Wait.Until(() => isThere, 5, "Zumi to drive in");
        }
        yield return Wait.Seconds(0.2f);
        Run(Spawn());
    }

    private IEnumerator<Wait> Spawn()
    {
        currentState = StageState.SpawningPoints;
        Find.First<MazePicture>()?.Finish();
        yield return Wait.Seconds(0.2f);
        Door?.Close();
        yield return Run(inhabitants.Spawn(stageNumber, layout, activeMandatoryObjects));
        totalMandatoryPoints = activeMandatoryObjects.Count;
        yield return Wait.Seconds(0.3f);
        exitObject?.Close();
        Run(enableFogAndLightning ? BeginInFog() : Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        // Whoever can't wait drives off while they are still said.
        yield return new Impatience().Until(() => Voice is not { startGameVoiceFinished: false }, 4);
        yield return ZoomToPlayer();
        Play();
        Voice?.PlayStageIntro(stageNumber, () => Voice?.PlayTutorialVoice());
        EnableDrag();
        tutorialHandController?.Show(player);
    }

    /// <summary>The child sees the whole maze, and remembers it or doesn't; then the cloud comes.</summary>
    private IEnumerator<Wait> BeginInFog()
    {
        DisableDrag();
        var child = new Impatience();
        yield return ZoomToPlayer();
        if (Voice is not null)
        {
            // The cloud doesn't wait for the last word.
            var isSaid = false;
            Voice.PlayStageIntro(stageNumber, () => isSaid = true);
            yield return child.Until(() => isSaid, LongestLook);
        }
        yield return ReturnToMazeView();
        var fog = Find.First<GridFogController>();
        fog?.EnableFogGradually(0);
        lightningRoutine = Lightning is null ? null : Run(Flash());
        yield return child.Seconds(1.2f);
        Voice?.PlayFogOfWarVoice();
        yield return Wait.Until(() => fog is not { isFogActive: false }, 5, "the cloud");
        yield return ZoomToPlayer();
        EnableDrag();
        tutorialHandController?.ResetWrongClickCounter();
        tutorialHandController?.Show(player);
        Play();
        // Who has waited for the cloud to come is shown the right road soon.
        yield return Wait.Seconds(ShownSoon);
        if (!player.IsMoving)
        {
            HandTutorial.Here?.SetTutorial("click");
            Voice?.PlayTutorialVoice();
        }
    }

    private void Play()
    {
        currentState = StageState.Playing;
        Arrow?.currentTargets = activeMandatoryObjects;
    }

    private IEnumerator<Wait> Flash()
    {
        while (true)
        {
            Maze_SFXManager.Instance?.Play("lightning");
            Lightning?.Play();
            yield return Wait.Seconds((Lightning?.Duration ?? 1) + Chance.Range(2f, 3.5f));
        }
    }
}
