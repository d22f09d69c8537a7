namespace Velundra.Games.Daily.Balloon;

/// <summary>The end of the minute, the paper, and once more from the start.</summary>
public sealed partial class ButtonManager
{
    /// <summary>So long the paper waits for somebody who can't decide.</summary>
    private const float Patience = 14;

    /// <summary>Now and then the way on shows itself.</summary>
    private const float Beckoning = 2;

    /// <summary>Holds the airship in the end, on the side of its hosts.</summary>
    public RopePhysic mooring = null!;
    public SceneObject[] bollards = [];

    private bool hasParty;
    private bool goesOn;

    /// <summary>The paper's way on: the party, and then the question what to play next.</summary>
    public void LoadSavedScene()
    {
        if (hasParty && !goesOn)
        {
            goesOn = true;
            result.Hide();
            camFollow.Change(5.4f, 0);
        }
    }

    /// <summary>The paper's way back: the same minute again, from the ground.</summary>
    public void RestartGame()
    {
        if (!gameOver || !hasParty || goesOn)
        {
            return;
        }
        StopAll();
        Clear();
        (currentScore, totalScore, allHonks, balloonCount, countDown, idleBtnTimer) = (0, 0, 0, 0, Minute, 0);
        firstRound = gameOver = last10Sec = last3Sec = isBeginning = false;
        idleAnimation = true;
        timeTxt.Text = "60";
        timeTxt.Color = Calm;
        timer.ActiveSelf = false;
        zeppelin.Position = new Vector2(0, 1);
        zeppelinStartY = 1;
        camFollow.Set(zeppelin, 5, -1);
        Darken();
        CreateBalloon();
        HangRibbon();
        measureManager.ResetMeasure();
        result.Hide();
        report = PlayReport.Begin(this, "BalloonGame", 4, holdButton);
        Hand?.ResetValues();
        GameSetUp(0);
    }

    public void OnRewardCompleted()
    {
        report?.Finish();
        Store.Set(LastHeight, balloonCount);
        // Of all presses, those of somebody who was awake.
        SkillRecords.AppendFor("BalloonGame", MathF.Round(100f * totalScore / Math.Max(1, totalScore + allHonks)));
        SkillRecords.CountPlay();
        if (hasParty)
        {
            // The party still waits; the play counts like any other.
            Plays.Earn();
        }
        else
        {
            hasParty = true;
            Find.Named<WinHandler>("WinManager")?.OnWin(Wait.Until(() => goesOn));
        }
    }

    private void EndPlay()
    {
        gameOver = true;
        StopBeckoning();
        Stop(nextBalloon);
        Hand?.PauseTutorial();
        audioManager.PlaySFX("GameOver");
        audioManager.SetEndMusic();
        audioManager.PlayVoiceLine("GameOver");
        timeTxt.Text = "0";
        Darken();
        buttons.ActiveSelf = false;
        zumiAnim.Cheer();
        camFollow.SmoothCameraZoomOut();
        dwellers.Wave(filled);
        Moor();
        Run(ShowResult());
    }

    private IEnumerator<Wait> ShowResult()
    {
        Log.Info("Game Finished");
        yield return Wait.Seconds(4);
        yield return Wait.Until(() => !audioManager.IsSpeaking);
        timer.ActiveSelf = false;
        yield return Run(result.Show(filled, measureManager.Height));
        audioManager.PlayVoiceLine("Record");
        OnRewardCompleted();
        for (var waited = 0f; waited < Patience; waited += Beckoning)
        {
            yield return Wait.Seconds(Beckoning);
            result.onward.PunchScale(0.2f, 0.7f, 3);
        }
        LoadSavedScene();
    }

    /// <summary>Those to whose branch it has come throw a rope over.</summary>
    private void Moor()
    {
        if (dwellers.Hosts(balloonCount) is { } host)
        {
            mooring.startPoint = host;
            mooring.endPoint = bollards.MinBy(bollard => Vector2.Distance(bollard.Position, host.Position));
            mooring.ropeSegLen = 1.12f * Vector2.Distance(host.Position, mooring.endPoint!.Position) / mooring.segmentLength;
            mooring.Object.ActiveSelf = true;
        }
    }

    /// <summary>Only what this game has made.</summary>
    private void Clear()
    {
        foreach (var rope in _rope.Append(mooring))
        {
            rope.ResetRope();
            rope.Object.ActiveSelf = false;
        }
        foreach (var one in released)
        {
            one.Destroy();
        }
        released.Clear();
        filled.Clear();
        currentBalloon?.Destroy();
        dwellers.TakeBack();
    }
}
