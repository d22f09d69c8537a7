namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The question who plays, and how a round begins after it.</summary>
public sealed partial class CarStacking_GameManager
{
    /// <summary>Seconds after which the hand taps one of the two ways.</summary>
    private const float Wondering = 5;

    /// <summary>Asks whether one child plays or two.</summary>
    public SceneObject tutorialPanel = null!;
    public Animator? tutorialAnim;
    public Animator? backAnim;
    public Animator? btn1Anim;
    public Animator? btn2Anim;
    public SoundClip? tutorialClip;

    /// <summary>Who begins and who comes next, said once.</summary>
    public SoundClip? turnsClip;

    /// <summary>The kit's hand, which taps one of the two ways when the child waits.</summary>
    public HandTutorial? hint;

    private bool spamClick = true;

    public void SoloPlayer() => Choose(false, btn1Anim);

    public void MultiPlayer() => Choose(true, btn2Anim);

    private void Choose(bool multi, Animator? button)
    {
        if (!spamClick)
        {
            return;
        }
        spamClick = false;
        hint?.PauseTutorial();
        button?.Trigger("Click");
        SFXAudioSource.PlayOneShot(blockSpawner.dropSpund);
        backgroundGradient?.UpdateColors(multi ? multiTop : soloTop, multi ? multiBottom : soloBottom);
        PlayMusic(loopMusic, true);
        multiPlayer = multi;
        if (multi)
        {
            players?.Appear();
        }
        if (restart)
        {
            Begin();
        }
        else
        {
            Run(StartSequence());
        }
    }

    private void ShowChoice()
    {
        if (spamClick)
        {
            hint?.SetTutorial("");
        }
    }

    private IEnumerator<Wait> StartSequence()
    {
        if (multiPlayer)
        {
            narratorAudioSource.Play(turnsClip);
        }
        else
        {
            narratorAudioSource.Stop();
        }
        yield return Wait.Seconds(0.5f);
        tutorialAnim?.Play("Tutorial_MoveDown");
        yield return Wait.Seconds(1.1f);
        backAnim?.Enabled = true;
        yield return Wait.Seconds(1);
        tutorialPanel.ActiveSelf = false;
        Begin();
        spamClick = true;
    }

    private void Begin()
    {
        Find.First<Reminder>()?.Forget();
        plates?.FadeTo(1, 0.4f);
        controls?.FadeTo(1, 0.4f);
        blockSpawner.StartGame();
    }
}
