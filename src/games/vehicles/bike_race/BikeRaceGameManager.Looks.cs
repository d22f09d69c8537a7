namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>What is seen of question, countdown and answers.</summary>
public sealed partial class BikeRaceGameManager
{
    /// <summary>Played when the reward appears, and when it has arrived.</summary>
    public ParticleSystem? Spawn;
    public ParticleSystem? target;

    /// <summary>The drink on its way to the basket.</summary>
    public SceneObject? correctFlyPrefab;
    public SceneObject? flySpawnPoint;
    public SceneObject? flyTargetPoint;
    public float flySpawnDuration = 0.45f;
    public Ease flySpawnEase = Ease.OutBack;
    public float flyBeforeMoveDelay = 0.2f;
    public float flyMoveDuration = 0.7f;
    public Ease flyMoveEase = Ease.InOutCubic;
    public float flyTargetScaleMultiplier = 0.35f;
    public float flyAfterReachDelay = 0.2f;

    /// <summary>Wind from behind, and wind in his face.</summary>
    public SceneObject? correctFlashPrefab;
    public SceneObject? correctFlashSpawnPoint;
    public float correctFlashMoveDistance = 2;
    public float correctFlashDuration = 0.4f;
    public SceneObject? wrongFlashPrefab;
    public SceneObject? flashSpawnPoint;
    public float flashMoveDistance = 2;
    public float flashDuration = 0.4f;

    /// <summary>Comes from above with the question.</summary>
    public Element? questionBar;
    public Label? countdownText;
    public SceneObject? quizButtonsContainer;

    /// <summary>How far above its place it waits, in design pixels.</summary>
    public float questionBarStartOffset = 350;
    public float questionBarDropDuration = 0.6f;
    public Ease questionBarDropEase = Ease.OutBack;
    public float questionBarHideDuration = 0.4f;
    public Ease questionBarHideEase = Ease.InSine;
    public List<string> countdownSteps = ["3", "2", "1"];
    public string goText = "برو!";

    /// <summary>Says the last word of the countdown.</summary>
    public AudioSource? zumi;
    public SoundClip? goVoice;

    private Vector2 questionBarPlayPosition;
    private Tween? barTween;

    private Vector2 AbovePlayPosition => questionBarPlayPosition + new Vector2(0, questionBarStartOffset);

    public void ShowQuestionUI()
    {
        quizButtonsContainer?.StopTweens();
        quizButtonsContainer?.ActiveSelf = true;
        quizButtonsContainer?.LocalScale = Vector2.One;
        barTween?.Stop();
        barTween = questionBar?.MoveTo(questionBarPlayPosition, questionBarDropDuration).Ease(questionBarDropEase);
    }

    public void HideQuestionUI()
    {
        barTween?.Stop();
        barTween = questionBar?.MoveTo(AbovePlayPosition, questionBarHideDuration).Ease(questionBarHideEase);
        quizButtonsContainer?.StopTweens();
        quizButtonsContainer?.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(quizManager.ClearAnswerButtons);
    }

    private void HideBar()
    {
        questionBarPlayPosition = questionBar?.AnchoredPosition ?? Vector2.Zero;
        questionBar?.AnchoredPosition = AbovePlayPosition;
        countdownText?.Text = "";
        countdownText?.Object.ActiveSelf = false;
    }

    private IEnumerator<Wait> PlayIntroSequence()
    {
        ShowQuestionUI();
        yield return Wait.Seconds(questionBarDropDuration);
        // Zumi is still saying something.
        yield return Speech.Silence(3);
        if (countdownText is not null)
        {
            countdownText.Object.ActiveSelf = true;
            for (var i = 0; i < countdownSteps.Count; i++)
            {
                GameSounds.Narrator?.Play(Content.Sound($"Audio/Numbers/{countdownSteps.Count - i}"));
                yield return Count(countdownSteps[i], 1);
                yield return Wait.Seconds(0.5f);
            }
            zumi?.Play(goVoice);
            yield return Count(goText, 1.1f);
            yield return Wait.Seconds(0.45f);
            countdownText.Object.ActiveSelf = false;
        }
        yield return Run(Ride());
    }

    private Tween Count(string text, float size)
    {
        countdownText!.Text = text;
        return countdownText.Object.ScaleTo(size, 0.3f).From(new Vector2(0.7f)).Ease(Ease.OutBack);
    }

    private void PlayMotionParticles()
    {
        foreach (var particles in Motion.Where(particles => !particles.IsPlaying))
        {
            particles.Play();
        }
    }

    private void StopMotionParticles()
    {
        foreach (var particles in Motion.Where(particles => particles.IsPlaying))
        {
            particles.Stop();
        }
    }

    private IEnumerable<ParticleSystem> Motion => new[] { pa1, pa2, pa3, pa4 }.OfType<ParticleSystem>();

    private void PlayWrongParticles() => Restart(wrongParticles);

    private void StopWrongParticles()
    {
        foreach (var particles in wrongParticles)
        {
            particles.Stop();
            particles.Clear();
        }
    }

    private void PlayFinishParticles() => Restart(finishParticles);

    private static void Restart(List<ParticleSystem> all)
    {
        foreach (var particles in all)
        {
            particles.Stop();
            particles.Clear();
            particles.Play();
        }
    }

    private void PlayCorrectSingleEffect() => Flash(correctFlashPrefab, correctFlashSpawnPoint, correctFlashMoveDistance, correctFlashDuration);

    private void PlayWrongSingleEffect() => Flash(wrongFlashPrefab, flashSpawnPoint, -flashMoveDistance, flashDuration);

    private static void Flash(SceneObject? prefab, SceneObject? from, float distance, float duration)
    {
        if (prefab is null || from is null)
        {
            return;
        }
        var flash = prefab.Copy(null, from.Position);
        flash.Angle = from.Angle;
        foreach (var shown in flash.GetBelow<SpriteRenderer>())
        {
            shown.FadeTo(0, duration);
        }
        flash.MoveBy(new Vector2(distance, 0), duration).Ease(Ease.OutQuad).Then(() => flash.Destroy());
    }

    private IEnumerator<Wait> Fly(Picture? drink)
    {
        if (correctFlyPrefab is null || flySpawnPoint is null || flyTargetPoint is null)
        {
            yield break;
        }
        var flying = correctFlyPrefab.Copy(null, flySpawnPoint.Position);
        flying.Need<SpriteRenderer>().Picture = drink;
        Spawn?.Play();
        var size = flying.LocalScale;
        yield return flying.ScaleTo(size, flySpawnDuration).From(Vector2.Zero).Ease(flySpawnEase);
        yield return Wait.Seconds(flyBeforeMoveDelay);
        flying.ScaleTo(size * flyTargetScaleMultiplier, flyMoveDuration).Ease(Ease.InOutSine);
        flying.TurnTo(-15.002f, flyMoveDuration).Ease(flyMoveEase);
        yield return flying.MoveTo(flyTargetPoint.Position, flyMoveDuration).Ease(flyMoveEase);
        target?.Play();
        flying.Destroy();
        yield return Wait.Seconds(flyAfterReachDelay);
    }

    private Routine PlayCorrectFlyRewardEffect(Picture? drink) => Run(Fly(drink));
}
