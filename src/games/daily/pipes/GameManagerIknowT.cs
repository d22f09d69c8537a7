namespace Velundra.Games.Daily.Pipes;

/// <summary>
/// A lagoon in the morning, and four friends who want tea. The child taps jetties, which turn on their leaves; as far as the way is
/// open it shines, and when it is whole, Zumi runs along it with his tray.
/// </summary>
public sealed class GameManagerIknowT : StageGame, IKeepsScore
{
    /// <summary>
    /// After so many taps in a row that led nowhere the hand helps; after so many on one way somebody does it for the child, and then ever
    /// sooner.
    /// </summary>
    private const int VainTaps = 3, LostTaps = 4;

    /// <summary>Who touches a jetty again so soon means it once, unless it wants more: else it lies as before.</summary>
    private const float Twice = 0.4f;

    private static readonly string[] Friends = ["heron", "coot", "turtle", "otter"];

    /// <summary>What is special on the way to each of them.</summary>
    private static readonly string?[] Twists = [null, "bend", "fork", null];

    public Lagoon lagoon = null!;
    public TeaWaiter waiter = null!;
    public LotusWay flowers = null!;
    public float manualRotationDuration = 0.2f;
    public float goalMarkerFadeDuration = 0.4f;
    public float goalReachedDelay = 0.5f;
    public float goalMarkerFadeOutDuration = 0.5f;
    public ParticleSystem? goalAppearParticle;
    public ParticleSystem? goalReachedParticle;
    public GoalDiscoveryUI goalDiscoveryUI = null!;
    public Camera mainCamera = null!;

    /// <summary>The view after the first round.</summary>
    public SceneObject nextRoundCameraPosition = null!;

    /// <summary>Half the height of the first view: a short way is seen from nearer.</summary>
    public float firstViewSize = 3.4f;

    /// <summary>Each jetty that shines adds one; the farther the way is open, the higher.</summary>
    public SoundClip? note;

    private PipeRoundSettings currentRound = null!;
    private bool isMoving;
    private bool isRotating;
    private bool roundCompleted;
    private int needed;
    private int made;
    private int vain;
    private int lost;
    private int helped;
    private (PipeTile? Tile, double Time) turned;

    /// <summary>So many turns the jetty wants that turns now, and so many of them were tapped meanwhile.</summary>
    private int wanted, owed;

    /// <summary>Taps are accepted.</summary>
    public bool CanInteract { get; private set; }

    bool IKeepsScore.KeepsScore => true;

    private Jetties Jetties => lagoon.Jetties;

    private int Round => lagoon.Rounds.IndexOf(currentRound);

    public void RotateTile(PipeTile tile)
    {
        var needed = TapsLeft()?.Find(tap => tap.Tile == tile).Taps ?? 0;
        var isSameTouch = turned.Tile == tile && Clock.Now < turned.Time + Twice && needed == 0;
        if (CanInteract && !isRotating && !isMoving && !roundCompleted && !isSameTouch && tile is { IsVisible: true, IsHeld: false })
        {
            (turned, wanted) = ((tile, Clock.Now), needed);
            Run(ManualRotateRoutine(tile));
        }
        else if (!isRotating)
        {
            owed = 0;
            tile.Bob();
        }
        else if (turned.Tile == tile && owed + 1 < wanted)
        {
            // "Tap it three times": a hand is quicker than a jetty.
            owed++;
        }
    }

    /// <summary>The one under Zumi.</summary>
    public PipeTile? GetPlayerTile() => Jetties.Under(waiter.player.Position);

    /// <summary>The fewest taps that open the way, in its order; null when nothing can open it.</summary>
    public List<(PipeTile Tile, int Taps)>? TapsLeft() =>
        GetPlayerTile() is { } start ? new FewestTaps(Jetties, currentRound.goalTile).From(start) : null;

    protected override void OnStart()
    {
        base.OnStart();
        lagoon.Lay(Lagoon.Choose());
        mainCamera.Size = firstViewSize;
        waiter.player.ActiveSelf = lagoon.marker.Object.ActiveSelf = false;
        Find.First<Reminder>()?.Task = Task;
        Hint?.PauseTutorial();
        Run(RunRounds());
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100f * needed / Math.Max(needed, made)));
        SkillRecords.CountPlay();
    }

    protected override void PointHint() => Hint?.GetObject(TapsLeft()?.Find(tap => tap.Taps > 0).Tile?.Object, null);

    protected override float Finale()
    {
        Run(Bloom());
        ZumiVoice.SayWhenQuiet(Line("end1"));
        ZumiVoice.SayWhenQuiet(Line("end2"));
        return 6.2f;
    }

    private static SoundClip Line(string name) => Content.Sound($"pipes/{name}");

    private IEnumerator<Wait> Bloom()
    {
        lagoon.Wake();
        yield return Run(flowers.Bloom(lagoon.friends));
        waiter.playerAnimation.PlayHappy();
    }

    private IEnumerator<Wait> RunRounds()
    {
        foreach (var (i, round) in lagoon.Rounds.Index())
        {
            currentRound = round;
            (roundCompleted, CanInteract) = (false, false);
            yield return Run(ShowWay());
            BeginTurn();
            yield return Wait.Until(() => roundCompleted);
            CanInteract = false;
            if (i == 0 && TransitionManager.Instance is { } transition)
            {
                yield return Run(transition.PlayTransitionRoutine(() => (mainCamera.Position, mainCamera.Size) = (nextRoundCameraPosition.Position, 0)));
            }
        }
        Win();
    }

    /// <summary>Who waits comes up, and the jetties to him; otters may turn some of them.</summary>
    private IEnumerator<Wait> ShowWay()
    {
        currentRound.friend.Come(currentRound.friend.Position);
        currentRound.frogs.ForEach(frog => frog.Object.ActiveSelf = true);
        yield return Run(lagoon.Spawn(currentRound));
        if (Round == 0)
        {
            waiter.Come(lagoon.Start);
            ZumiVoice.SayWhenQuiet(Line(Deck.Draw("Pipes.start", ["start1", "start2", "start3"])));
        }
        yield return Run(FadeInGoalMarker());
        ShowOpenWay();
        yield return Wait.Seconds(currentRound.pauseBeforeRotation);
        yield return Run(TurnByOtters());
    }

    private IEnumerator<Wait> TurnByOtters()
    {
        var turns = currentRound.Turns.ToList();
        if (turns.Count == 0)
        {
            yield break;
        }
        isRotating = true;
        (turns.Count == 3 ? GameSounds.Narrator : ZumiVoice).SayWhenQuiet(Line(turns.Count == 3 ? "otters2" : "otters1"), () => isMoving);
        yield return Run(lagoon.Turn(turns));
        isRotating = false;
    }

    /// <summary>The jetties lie as they should: now the child may tap.</summary>
    private void BeginTurn()
    {
        ShowOpenWay();
        currentRound.frogs.ForEach(frog => frog.Settle());
        (CanInteract, vain, lost, helped, owed) = (true, 0, 0, 0, 0);
        needed += TapsLeft()?.Sum(tap => tap.Taps) ?? 0;
        Hint?.ResetValues();
        PointHint();
        if (Round == 0 && Plays.Number == 1)
        {
            Hint?.SetTutorial("click");
        }
        Introduce(Round);
    }

    private void Introduce(int round)
    {
        bool IsDone() => roundCompleted || Round != round || isMoving;
        if (Twists[round] is { } twist && Plays.Number < 3)
        {
            ZumiVoice.SayWhenQuiet(Line(twist), IsDone);
        }
        if (currentRound.roundName.StartsWith("forks", StringComparison.Ordinal))
        {
            ZumiVoice.SayWhenQuiet(Line("forks"), IsDone);
        }
        GameSounds.Narrator.SayWhenQuiet(Line($"to-{Friends[round]}"), IsDone);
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
        (isRotating, wanted) = (false, 0);
        ShowOpenWay();
        if (GetPlayerTile() is { } start && Jetties.FindPath(start, currentRound.goalTile) is { } path)
        {
            yield return Run(BringTea(path));
            roundCompleted = true;
            yield break;
        }
        CanInteract = true;
        Answer();
        if (owed > 0)
        {
            owed--;
            RotateTile(tile);
        }
    }

    /// <summary>An otter turns a jetty as it should lie, and a flower holds it there.</summary>
    private IEnumerator<Wait> PutRight(PipeTile tile, int taps)
    {
        GameSounds.Narrator.Remark(Line("helped"));
        tile.IsHeld = true;
        yield return Run(lagoon.Turn([new TileRoundAction { tile = tile, targetDirection = tile.CurrentDirection.Turned(taps) }]));
        flowers.OpenFlower(tile);
    }

    /// <summary>After a tap that didn't open the way yet.</summary>
    private void Answer()
    {
        if (vain == 0)
        {
            Hint?.Succeed();
        }
        PointHint();
        if (currentRound.frogs.Exists(frog => frog.Answers()))
        {
            ZumiVoice.SayWhenQuiet(Line("dead-end"), () => isMoving);
        }
        if (vain >= VainTaps)
        {
            vain = 0;
            Hint?.SetTutorial("click");
            Find.First<Reminder>()?.AskAgain();
        }
    }

    /// <summary>What there is to do now: the last crooked jetty, or the way as a whole.</summary>
    private SoundClip? Task()
    {
        if (!CanInteract)
        {
            return null;
        }
        var crooked = TapsLeft()?.FindAll(tap => tap.Taps > 0) ?? [];
        return Line(crooked switch
        {
            [{ Taps: 3 }] => "thrice",
            [_] => "nearly",
            _ => Deck.Draw("Pipes.asks", [$"to-{Friends[Round]}", "turn1", "turn2"]),
        });
    }

    /// <summary>As far as one could walk now, the jetties shine; each that is new adds its note.</summary>
    private void ShowOpenWay()
    {
        if (GetPlayerTile() is not { } start)
        {
            return;
        }
        var open = Jetties.Explore(start);
        foreach (var (i, tile) in open.Keys.Where(tile => !tile.IsReached).ToList().Index())
        {
            var (place, delay) = (tile.Position, 0.07f * i);
            tile.Shine(true, delay);
            CallLater(() => Sounds.PlayAt(note, place, 0.7f, Scale.Pitch(Math.Min(i, Scale.Count - 1))), delay);
        }
        foreach (var tile in Jetties.All.Where(tile => !open.ContainsKey(tile)))
        {
            tile.Shine(false);
        }
    }

    /// <summary>The way is whole: Zumi runs.</summary>
    private IEnumerator<Wait> BringTea(List<PipeTile> path)
    {
        (isMoving, CanInteract) = (true, false);
        Hint?.Point(waiter.player);
        flowers.Remember(path);
        (Round % 2 == 0 ? ZumiVoice : GameSounds.Narrator).Remark(Line(Round % 2 == 0 ? "run1" : "run2"));
        yield return Run(waiter.RunAlong(path));
        yield return Run(waiter.Serve(currentRound.friend));
        Run(goalDiscoveryUI.RevealNextGoal());
        yield return Run(PlayGoalReachedSequence());
        isMoving = false;
    }

    private IEnumerator<Wait> FadeInGoalMarker()
    {
        var marker = lagoon.marker;
        marker.Position = currentRound.goalTile.Position;
        marker.Object.ActiveSelf = true;
        marker.Alpha = 0;
        yield return marker.FadeTo(1, goalMarkerFadeDuration).Ease(Ease.Smooth);
        PlayAt(goalAppearParticle, marker.Position);
    }

    private IEnumerator<Wait> PlayGoalReachedSequence()
    {
        yield return Wait.Seconds(goalReachedDelay);
        PlayAt(goalReachedParticle, currentRound.goalTile.Position);
        yield return lagoon.marker.FadeTo(0, goalMarkerFadeOutDuration).Ease(Ease.Smooth);
        lagoon.marker.Object.ActiveSelf = false;
    }

    private static void PlayAt(ParticleSystem? particles, Vector2 place)
    {
        particles?.Position = place;
        particles?.Clear();
        particles?.Play();
    }
}
