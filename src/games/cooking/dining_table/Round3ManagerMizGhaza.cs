namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Round 3: something sweet. By now Zumi's face is a sight.</summary>
public sealed class Round3ManagerMizGhaza : EatingRound
{
    public void StartRound3() => Start(Serve());

    private IEnumerator<Wait> Serve()
    {
        yield return Run(EatFood());
        cleaningManager.SpawnAllRemainingDirt(SelectedFood!.color);
        gameManager.FinishRound3AndStartRound4();
    }
}
