namespace Velundra.Games.Daily.Pipes;

/// <summary>
/// A lagoon in the morning, and four friends who want tea. The child taps jetties, which turn on their leaves; as far as the way is
/// open it shines, and when it is whole, Zumi runs along it with his tray. In the end lotus flowers open along all the child's ways.
/// </summary>
public sealed partial class GameManagerIknowT : StageGame, IKeepsScore
{
    /// <summary>
    /// After so many taps in a row that led nowhere the hand helps; after so many on one way somebody does it for the child, and then ever
    /// sooner.
    /// </summary>
    private const int VainTaps = 3, LostTaps = 4;

    /// <summary>Who touches a jetty again so soon means it once: else it lies as before.</summary>
    private const float Twice = 0.4f;

    /// <summary>Where Zumi's place is, above the middle of his jetty.</summary>
    private static readonly Vector2 Stands = new(0, 0.6f);

    public Lagoon lagoon = null!;
    public SceneObject? player;
    public SceneObject? playerObject;
    public PlayerAnimationControllerIknowT? playerAnimation;
    public float moveSpeed = 3;
    public float manualRotationDuration = 0.2f;
    public float spawnDuration = 0.25f;
    public float spawnScaleMultiplier = 1.2f;
    public float delayBetweenSpawns = 0.1f;
    public ParticleSystem? goalAppearParticle;
    public ParticleSystem? goalReachedParticle;
    public GoalDiscoveryUI? goalDiscoveryUI;
    public float goalMarkerFadeDuration = 0.4f;
    public float goalReachedDelay = 0.5f;
    public float goalMarkerFadeOutDuration = 0.5f;
    public Camera? mainCamera;

    /// <summary>The view after the first round.</summary>
    public SceneObject? nextRoundCameraPosition;

    /// <summary>Half the height of the first view: a short way is seen from nearer.</summary>
    public float firstViewSize = 3.4f;

    /// <summary>The glasses on Zumi's tray, one for each friend.</summary>
    public List<SceneObject> glasses = [];

    /// <summary>A lotus flower that opens.</summary>
    public SceneObject bloom = null!;

    public SoundClip? appears;
    public SoundClip? note;
    public SoundClip? clatter;
    public SoundClip? bloomSound;

    private readonly Dictionary<Cell, PipeTile> tileMap = [];
    private readonly List<List<PipeTile>> walked = [];

    /// <summary>How they lay when he ran over them.</summary>
    private readonly Dictionary<PipeTile, Direction> trodden = [];
    private PipeRoundSettings? currentRound;
    private bool isMoving;
    private bool isRotating;
    private bool roundCompleted;
    private int needed;
    private int made;
    private int vain;
    private int lost;
    private int helped;
    private (PipeTile? Tile, float Time) turned;

    [NotInScene]
    public List<PipeTile> allTiles { get; } = [];

    [NotInScene]
    public List<PipeRoundSettings> rounds { get; } = [];

    [NotInScene]
    public PipeTile? initialPlayerTile { get; set; }

    /// <summary>Taps are accepted.</summary>
    public bool CanInteract { get; private set; }

    bool IKeepsScore.KeepsScore => true;

    public void RotateTile(PipeTile? tile)
    {
        var isSameTouch = tile is not null && turned.Tile == tile && Clock.Now < turned.Time + Twice;
        if (CanInteract && !isRotating && !isMoving && !roundCompleted && !isSameTouch && tile is { IsVisible: true, IsHeld: false })
        {
            turned = (tile, Clock.Now);
            Run(ManualRotateRoutine(tile));
        }
        else if (!isRotating)
        {
            tile?.Bob();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        lagoon.Lay(this, Lagoon.Choose());
        foreach (var tile in allTiles)
        {
            tile.gameManager = this;
            tile.InitializeTile(tile.startsVisible);
            if (!tileMap.TryAdd(tile.gridPosition, tile))
            {
                Log.Error($"Duplicate tile grid position: ({tile.gridPosition.X}, {tile.gridPosition.Y})");
            }
        }
        mainCamera?.Size = firstViewSize;
        playerObject.Switch(false);
        foreach (var round in rounds)
        {
            round.goalMarker?.Alpha = 0;
            round.goalMarker?.Object.Switch(false);
        }
        Find.First<Reminder>()?.Task = Task;
        Hint?.PauseTutorial();
        Run(RunRounds());
    }

    protected override void OnWon()
    {
        SkillRecords.AppendFor(Catalogue.ResolveSceneName(Scenes.Active.Name), MathF.Round(100f * needed / Math.Max(needed, made)));
        SkillRecords.CountPlay();
    }

    private static SoundClip Line(string name) => Content.Sound($"pipes/{name}");

    private IEnumerator<Wait> RunRounds()
    {
        if (rounds.Count == 0)
        {
            Log.Warn("No rounds configured.");
            yield break;
        }
        ZumiVoice.SayWhenQuiet(Line(Deck.Draw("Pipes.start", ["start1", "start2", "start3"])));
        for (var i = 0; i < rounds.Count; i++)
        {
            currentRound = rounds[i];
            (roundCompleted, CanInteract) = (false, false);
            Log.Info($"Starting: {currentRound.roundName}");
            currentRound.friend?.Come(currentRound.friend.Position);
            currentRound.frogs.ForEach(frog => frog.Object.ActiveSelf = true);
            yield return Run(SpawnRoundTiles(currentRound));
            if (i == 0 && playerObject is not null)
            {
                if (initialPlayerTile is not null)
                {
                    playerObject.Position = initialPlayerTile.Position + Stands;
                }
                playerObject.ActiveSelf = true;
                playerAnimation?.PlayHi();
            }
            yield return Run(FadeInGoalMarker());
            ShowOpenWay();
            yield return Wait.Seconds(currentRound.pauseBeforeRotation);
            yield return Run(RotateRoundTiles(currentRound));
            BeginTurn(i);
            yield return Wait.Until(() => roundCompleted);
            CanInteract = false;
            Log.Info($"Round completed: {currentRound.roundName}");
            if (i == 0 && mainCamera is not null && nextRoundCameraPosition is not null && TransitionManager.Instance is { } transition)
            {
                yield return Run(transition.PlayTransitionRoutine(() => (mainCamera.Position, mainCamera.Size) = (nextRoundCameraPosition.Position, 0)));
            }
            if (currentRound.isLastRound)
            {
                Log.Info("Last round completed.");
                Win();
                yield break;
            }
        }
    }

    /// <summary>The jetties lie as they should: now the child may tap.</summary>
    private void BeginTurn(int round)
    {
        ShowOpenWay();
        currentRound!.frogs.ForEach(frog => frog.Settle());
        (CanInteract, vain, lost, helped) = (true, 0, 0, 0);
        needed += TapsLeft()?.Sum(tap => tap.Taps) ?? 0;
        Hint?.ResetValues();
        PointHint();
        if (round == 0 && Plays.Number == 1)
        {
            Hint?.SetTutorial("click");
        }
        Introduce(round);
    }

    private IEnumerator<Wait> SpawnRoundTiles(PipeRoundSettings round)
    {
        var coming = round.tileActions.Where(action => action is { spawnTile: true, tile.IsVisible: false }).Select(action => action.tile!).ToList();
        coming.Shuffle();
        var duration = Math.Max(0.01f, spawnDuration);
        foreach (var tile in coming)
        {
            var peak = tile.OriginalScale * spawnScaleMultiplier;
            tile.Object.LocalScale = Vector2.Zero;
            tile.SetVisible(true);
            Sounds.PlayAt(appears, tile.Position, 0.6f);
            yield return tile.Object.ScaleTo(peak, duration).Ease(Ease.Smooth);
            yield return tile.Object.ScaleTo(tile.OriginalScale, duration * 0.4f).Ease(Ease.Smooth);
            yield return Wait.Seconds(delayBetweenSpawns);
        }
    }

    /// <summary>Otters turn jetties, all at once.</summary>
    private IEnumerator<Wait> RotateRoundTiles(PipeRoundSettings round)
    {
        var turns = new List<TileRoundAction>();
        foreach (var action in round.tileActions)
        {
            if (action is { rotateTile: true, tile: { IsVisible: true } tile })
            {
                tile.eventTargetDirection = action.targetDirection;
                if (tile.CurrentDirection != action.targetDirection)
                {
                    turns.Add(action);
                }
            }
        }
        if (turns.Count == 0)
        {
            yield break;
        }
        isRotating = true;
        if (turns.Count == 3)
        {
            GameSounds.Narrator.SayWhenQuiet(Line("otters2"), () => isMoving);
        }
        else
        {
            ZumiVoice.SayWhenQuiet(Line("otters1"), () => isMoving);
        }
        var left = turns.Count;
        turns.ForEach(action => Run(RotateOneTile(action, () => left--)));
        yield return Wait.Until(() => left < 1);
        isRotating = false;
    }

    private IEnumerator<Wait> RotateOneTile(TileRoundAction action, Action? onComplete = null)
    {
        lagoon.Splash(action.tile!.Position);
        yield return Run(action.tile.RotateToEventTarget(action.spinDirection, action.rotationDuration));
        onComplete?.Invoke();
    }

    private IEnumerator<Wait> ManualRotateRoutine(PipeTile tile)
    {
        (CanInteract, isRotating) = (false, true);
        var before = TapsLeft()?.Sum(tap => tap.Taps) ?? 0;
        made++;
        if (tile == GetPlayerTile())
        {
            zumi?.Wonder();
            ZumiVoice.Remark(Line("own"));
        }
        yield return Run(tile.RotateClockwise(manualRotationDuration));
        var left = TapsLeft() ?? [];
        vain = left.Sum(tap => tap.Taps) < before ? 0 : vain + 1;
        lost += vain > 0 ? 1 : 0;
        if (lost >= Math.Max(1, LostTaps - helped) && left.Find(tap => tap.Taps > 0) is { Tile: { } crooked, Taps: var taps })
        {
            lost = 0;
            helped++;
            yield return Run(PutRight(crooked, taps));
        }
        isRotating = false;
        ShowOpenWay();
        if (FindPath() is { } path)
        {
            Log.Info($"PATH FOUND: {path.Count} tiles");
            yield return Run(MovePlayer(path));
            roundCompleted = true;
            yield break;
        }
        Log.Info("PATH NOT FOUND");
        CanInteract = true;
        Answer();
    }

    /// <summary>An otter turns a jetty as it should lie, and a flower holds it there.</summary>
    private IEnumerator<Wait> PutRight(PipeTile tile, int taps)
    {
        GameSounds.Narrator.Remark(Line("helped"));
        tile.IsHeld = true;
        tile.eventTargetDirection = tile.CurrentDirection.Turned(taps);
        yield return Run(RotateOneTile(new TileRoundAction { tile = tile }));
        OpenFlower(tile);
    }
}
