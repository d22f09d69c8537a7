namespace Velundra.FirstVisit.Journey;

/// <summary>Before the flight Zumi tells of the little cloud. The bell hangs there meanwhile: whoever can't wait rings it, or taps twice.</summary>
public sealed partial class CutsceneHandler
{
    /// <summary>Begins the story, once.</summary>
    public void GoBackSenarioe()
    {
        if (isClickable)
        {
            isClickable = false;
            DublleClick.Switch(true);
            Run(Tell());
        }
    }

    /// <summary>A tap while the story is told; two in a row skip it.</summary>
    public void DetectDoubleClick()
    {
        var now = Clock.UnscaledNow;
        if (now - lastClickTime < catchTime && !gameStarted)
        {
            isStopped = true;
            BalloonPlayreclipsource.Stop();
            PlayAnimation("Happy_Cycle");
            BtnStart();
        }
        else if (!gameStarted)
        {
            // One tap is answered, and the story goes on.
            managerPlayer.ClickUp?.Play();
            PlayAnimation("Waving_cycle");
            if (falseFamily is { ActiveSelf: true } bell)
            {
                bell.Hop();
                HandTutorial.Here?.Show(bell);
            }
        }
        lastClickTime = now;
    }

    private IEnumerator<Wait> Tell()
    {
        ScaleBallon.ScaleTo(IntroScale, 0.5f).Ease(Ease.OutCubic);
        yield return Wait.Seconds(0.5f);
        (float Wait, Action Do)[] steps =
        [
            (2.5f, () =>
            {
                animator?.Trigger("balloon");
                PlayAnimation("Happy_Cycle");
            }),
            (0.2f, () =>
            {
                SetMusic(0.15f);
                PlayAnimation("Waving_cycle");
            }),
            (1.2f, () =>
            {
                PlaySpecificTrack(1);
                falseFamily.Switch(true);
            }),
            (18.5f, () =>
            {
                PlaySpecificTrack(0);
                PlayAnimation("Talk_Cycle_8seconds");
            }),
            (2.8f, () => PlaySpecificTrack(2)),
        ];
        foreach (var (wait, act) in steps)
        {
            if (isStopped || gameStarted)
            {
                yield break;
            }
            act();
            yield return Wait.Seconds(Math.Min(wait, 0.5f));
            // A wait that was made for a longer voice ends with the voice.
            var end = Clock.Now + wait - 0.5f;
            yield return Wait.Until(() => Clock.Now >= end || isStopped || (wait > 5 && !BalloonPlayreclipsource.IsPlaying));
        }
        if (isStopped || gameStarted)
        {
            yield break;
        }
        falseFamily.Switch(true);
        DublleClick.Switch(false);
        PlayAnimation("Happy_Cycle");
        SetMusic(0.5f);
        yield return Wait.Seconds(5);
        while (!gameStarted)
        {
            HandTutorial.Here?.Show(falseFamily!);
            yield return Wait.Seconds(7);
            if (!gameStarted)
            {
                PlaySpecificTrack(2);
            }
        }
    }
}
