namespace Velundra.Map;

/// <summary>What the mascot says on its way, and how it asks to be moved.</summary>
public sealed partial class Map_PlayerController
{
    /// <summary>Shows how to lead the mascot.</summary>
    public Animator? tutorialAnimator;
    public float idleTutorialDelay = 5;
    public string tutorialStateName = "Tutorial_Move";
    public string tutorialOpenTrigger = "Hide";
    public string tutorialCloseTrigger = "Close";

    public float idleVoiceDelay = 4.5f;
    public float idleVoiceChancePercent = 50;
    public float movingVoiceIntervalMin = 7;
    public float movingVoiceIntervalMax = 14;
    public float movingVoiceChancePercent = 40;

    /// <summary>Whoever is led from light to light stands so long between them, and is still on the way.</summary>
    private const float Step = 1;

    private Patience? patience;
    private float movingVoiceTimer;
    private float nextMovingVoiceTime;
    private double lastMoved;
    private float tutorialIdleTimer;
    private Routine? tutorialWaitRoutine;
    private Routine? laugh;

    /// <summary>Games are on offer, a box wants to be opened, or a hand shows a button: nobody asks to be led meanwhile.</summary>
    private static bool IsAboutSomethingElse =>
        CategorizedGameSuggestionManager.IsOpen || RewardFlyToUIManager.Instance?.heartBarUI is { HasBox: true } || Find.First<TappingHand>() is not null;

    private void PlanNextRemark() => nextMovingVoiceTime = Chance.Range(movingVoiceIntervalMin, movingVoiceIntervalMax);

    private void Remark()
    {
        if (rb.Velocity.Length() > 0.1f)
        {
            if (Clock.Now - lastMoved > Step)
            {
                movingVoiceTimer = 0;
                PlanNextRemark();
            }
            lastMoved = Clock.Now;
            movingVoiceTimer += Clock.Delta;
            if (movingVoiceTimer >= nextMovingVoiceTime)
            {
                movingVoiceTimer = 0;
                PlanNextRemark();
                if (Chance.Range(0, 100f) <= movingVoiceChancePercent && VoiceManager_Map.Instance is { IsPlaying: false } voice)
                {
                    voice.PlayMovingPoem();
                }
            }
            return;
        }
        patience ??= new Patience(idleVoiceDelay);
        if (patience.IsOver(IsAboutSomethingElse) && Chance.Range(0, 100f) <= idleVoiceChancePercent)
        {
            VoiceManager_Map.Instance?.PlayIdlePoem();
        }
    }

    /// <summary>A finger on the mascot itself.</summary>
    private void Tickle()
    {
        if (Get<PlayerAnimatorController>() is { IsLocked: false } body)
        {
            laugh = Run(Laugh(body));
        }
    }

    private IEnumerator<Wait> Laugh(PlayerAnimatorController body)
    {
        body.SetAnimationLocked(true);
        VoiceManager_Map.Instance?.PlayIdlePoem();
        var end = Clock.Now + body.PlayHappy("Happy");
        // Led on, he runs and doesn't glide.
        yield return Wait.Until(() => IsLed || Clock.Now >= end);
        body.SetAnimationLocked(false);
    }

    /// <summary>Before somebody else has him do something.</summary>
    private void EndLaugh()
    {
        if (laugh is { IsDone: false })
        {
            Stop(laugh);
            Get<PlayerAnimatorController>()?.SetAnimationLocked(false);
        }
    }

    private void InviteToMove()
    {
        if (tutorialAnimator is null)
        {
            return;
        }
        if (IsLed || IsAboutSomethingElse)
        {
            EndInvitation();
        }
        else if (tutorialWaitRoutine is null)
        {
            tutorialIdleTimer += Clock.Delta;
            if (tutorialIdleTimer >= idleTutorialDelay)
            {
                tutorialIdleTimer = 0;
                tutorialWaitRoutine = Run(PlayIdleTutorial(tutorialAnimator));
            }
        }
    }

    /// <summary>The mascot is led, or can't be: the hand is gone.</summary>
    private void EndInvitation()
    {
        tutorialIdleTimer = 0;
        if (tutorialWaitRoutine is not null || tutorialAnimator?.State.Name == tutorialStateName)
        {
            Stop(tutorialWaitRoutine);
            CloseTutorialImmediate();
        }
    }

    private void CloseTutorialImmediate()
    {
        tutorialAnimator!.TakeBack(tutorialOpenTrigger);
        tutorialAnimator.Trigger(tutorialCloseTrigger);
        tutorialWaitRoutine = null;
    }

    private IEnumerator<Wait> PlayIdleTutorial(Animator animator)
    {
        animator.TakeBack(tutorialCloseTrigger);
        animator.Trigger(tutorialOpenTrigger);
        yield return Wait.Frame;
        yield return Wait.Until(() => animator.State.Name == tutorialStateName, 2, "the hint how to walk");
        yield return Wait.Until(() => animator.State.Name != tutorialStateName || animator.State.Progress >= 0.95f, 15, "the end of the hint how to walk");
        CloseTutorialImmediate();
    }
}
