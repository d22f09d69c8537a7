namespace Velundra.Games.Daily.Dentist;

/// <summary>Zumi says what he ate, and opens his mouth while he is still telling.</summary>
public sealed class HelloStep : DentistGame_TaskManager
{
    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        GameSounds.Narrator?.Play(Line($"entrance-{gameManager.Food.ToString().ToLowerInvariant()}"));
        yield return Speech.Silence(1.8f);
        gameManager.StepCompleted();
    }
}
