namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>Moves the swimmers: they bob and wait, hop when chosen, and get on by one stroke with each answer.</summary>
public sealed class SwimCharacterController : Component
{
    /// <summary>Between two who begin to bob, and until the winner is glad.</summary>
    private const float Apart = 0.2f, UntilGlad = 0.35f;

    /// <summary>In the order of the buttons by which they are chosen.</summary>
    public List<SwimmerData> swimmers = [];
    public string idleTrigger = "Idle";
    public string runTrigger = "Run";
    public string happyTrigger = "Happy";

    /// <summary>For whoever has no place from which to begin.</summary>
    public float defaultPushBackDistance = 2.5f;
    public float pushBackDuration = 1.2f;
    public Ease pushBackEase = Ease.OutQuad;
    public float selectJumpHeight = 0.35f;
    public float selectJumpDuration = 0.4f;
    public bool enableBobbing = true;
    public float bobbingAmount = 0.08f;
    public float bobbingDuration = 0.8f;

    /// <summary>Units of a stroke.</summary>
    public float playerCorrectStep = 1.2f;
    public float playerWrongPushback = -0.3f;
    public float opponentStepMin = 0.4f;
    public float opponentStepMax = 1;
    public float moveStepDuration = 0.7f;
    public Ease moveStepEase = Ease.OutBack;
    public float sprintAnimSpeed = 1.6f;

    private Tween? hop;

    [NotInScene]
    public int SelectedCharacterIndex { get; private set; } = -1;

    /// <summary>The one that the child has chosen.</summary>
    public SwimmerData? PlayerSwimmer => GetSwimmer(SelectedCharacterIndex);

    public IReadOnlyList<SwimmerData> GetAllSwimmers() => swimmers;

    public SwimmerData? GetSwimmer(int index) => index >= 0 && index < swimmers.Count ? swimmers[index] : null;

    /// <summary>Who is furthest; of two side by side, the first of the list.</summary>
    public SwimmerData? GetWinner() => swimmers.Where(swimmer => swimmer.swimmerTransform is not null).MaxBy(swimmer => swimmer.swimmerTransform!.Position.X);

    public bool IsPlayerWinner() => GetWinner() is { isPlayer: true };

    public void SelectCharacter(int index)
    {
        if (GetSwimmer(index) is not { } chosen)
        {
            return;
        }
        SelectedCharacterIndex = index;
        swimmers.ForEach(swimmer => swimmer.isPlayer = swimmer == chosen);
        if (chosen.swimmerTransform is { } thing)
        {
            chosen.bobbingTween?.Stop();
            hop?.Stop();
            hop = thing.MoveYTo(thing.Position.Y + selectJumpHeight, selectJumpDuration / 2).Ease(Ease.OutQuad).BackAndForth(2).Then(() => Bob(chosen, 0));
        }
    }

    public void StartRace()
    {
        foreach (var swimmer in swimmers)
        {
            if (swimmer.swimmerTransform is { } thing)
            {
                SetAnimationTrigger(swimmer, runTrigger);
                swimmer.swimParticle?.Play();
                var x = swimmer.racePoint?.Position.X ?? swimmer.initialPosition.X - defaultPushBackDistance;
                Move(swimmer, thing.MoveXTo(x, pushBackDuration).Ease(pushBackEase));
            }
        }
    }

    public void SetAnimationTrigger(SwimmerData swimmer, string trigger)
    {
        if (swimmer.animator is not { Object.IsActive: true } animator || trigger == "")
        {
            return;
        }
        TakeBackTriggers(animator);
        if (animator.HasValue(trigger))
        {
            animator.Trigger(trigger);
        }
        else
        {
            animator.Play(trigger, 0);
        }
    }

    /// <summary>An answer is a stroke: a mighty one of the child's swimmer, or a little one back; the others swim on.</summary>
    public void UpdateRaceProgress(bool isPlayerCorrect)
    {
        if (isPlayerCorrect && PlayerSwimmer?.correctAnswerParticle is { } splash)
        {
            splash.Stop();
            splash.Clear();
            splash.Play();
        }
        foreach (var swimmer in swimmers)
        {
            if (swimmer.swimmerTransform is not { } thing)
            {
                continue;
            }
            var step = swimmer.isPlayer
                ? isPlayerCorrect ? playerCorrectStep : playerWrongPushback
                : isPlayerCorrect ? Chance.Range(opponentStepMin * 0.5f, opponentStepMax * 0.6f) : Chance.Range(opponentStepMin, opponentStepMax);
            Hurry(swimmer);
            Move(swimmer, thing.MoveXTo(thing.Position.X + step, moveStepDuration).Ease(moveStepEase));
        }
    }

    public void OnRaceFinished(SwimmerData? winner)
    {
        foreach (var swimmer in swimmers)
        {
            swimmer.animSpeedTween?.Stop();
            swimmer.animator?.Speed = 1;
            swimmer.swimParticle?.Stop();
            swimmer.correctAnswerParticle?.Stop();
            SetAnimationTrigger(swimmer, idleTrigger);
        }
        if (winner is not null)
        {
            Run(BeGlad(winner));
        }
    }

    /// <summary>By then whoever swims today is in the water.</summary>
    protected override void OnStart()
    {
        for (var i = 0; i < swimmers.Count; i++)
        {
            var swimmer = swimmers[i];
            if (swimmer.swimmerTransform is not { } thing)
            {
                continue;
            }
            swimmer.animator ??= thing.GetBelow<Animator>().FirstOrDefault();
            swimmer.swimParticle ??= thing.GetBelow<ParticleSystem>().FirstOrDefault();
            foreach (var particles in new[] { swimmer.swimParticle, swimmer.correctAnswerParticle })
            {
                particles?.Stop();
                particles?.Clear();
            }
            if (swimmer.startPoint is { } start)
            {
                thing.Position = start.Position;
            }
            swimmer.initialPosition = thing.Position;
            if (swimmer.animator is { Object.IsActive: true } animator)
            {
                TakeBackTriggers(animator);
                animator.Play(idleTrigger, 0);
            }
            Bob(swimmer, Apart * i);
        }
    }

    private void Bob(SwimmerData swimmer, float delay)
    {
        if (!enableBobbing || swimmer.swimmerTransform is not { } thing)
        {
            return;
        }
        swimmer.bobbingTween?.Stop();
        swimmer.bobbingTween = thing.MoveYTo(swimmer.initialPosition.Y + bobbingAmount, bobbingDuration).After(delay).Ease(Ease.InOutSine).BackAndForth();
    }

    private static void Move(SwimmerData swimmer, Tween move)
    {
        swimmer.moveTween?.Stop();
        swimmer.moveTween = move;
    }

    private void Hurry(SwimmerData swimmer)
    {
        swimmer.animSpeedTween?.Stop();
        if (swimmer.animator is { } animator)
        {
            animator.Speed = sprintAnimSpeed;
            swimmer.animSpeedTween = this.Change(sprintAnimSpeed, 1, 0.35f, speed => animator.Speed = speed).After(moveStepDuration * 0.7f);
        }
    }

    private IEnumerator<Wait> BeGlad(SwimmerData winner)
    {
        yield return Wait.RealSeconds(UntilGlad);
        SetAnimationTrigger(winner, happyTrigger);
    }

    private void TakeBackTriggers(Animator animator)
    {
        foreach (var trigger in new[] { idleTrigger, runTrigger, happyTrigger }.Where(animator.HasValue))
        {
            animator.TakeBack(trigger);
        }
    }
}
