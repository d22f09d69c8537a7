namespace Velundra.Games.Daily.Dentist;

/// <summary>Zumi says what he ate, and opens his mouth while he is still telling, or at a touch.</summary>
public sealed class HelloStep : DentistGame_TaskManager
{
    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        GameSounds.Narrator?.Play(Line($"entrance-{gameManager.Food.ToString().ToLowerInvariant()}"));
        ShowToTouch(gameManager.zumi.Object);
        yield return new Impatience().Quiet(1.8f);
        HandTutorial.Here?.PauseTutorial();
        gameManager.StepCompleted();
    }
}
