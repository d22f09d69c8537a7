namespace Velundra.Games.Cooking.DiningTable;

/// <summary>What Zumi's animations call while he eats and drinks, handed on to the round that is being played.</summary>
public sealed class ZumiAnimations : Component
{
    public Round1ManagerMizGhaza round1Manager = null!;
    public Round2ManagerMizGhaza round2Manager = null!;
    public Round3ManagerMizGhaza round3Manager = null!;

    public void MoveMugToDrinkPlace() => round1Manager.MoveMugToDrinkPlace();

    public void EmptyMug() => round1Manager.EmptyMug();

    public void ReturnMugToOriginalPlace() => round1Manager.ReturnMugToOriginalPlace();

    public void RemoveFoodFromSpoon()
    {
        if (round3Manager.roundStarted)
        {
            round3Manager.RemoveFoodFromSpoon();
        }
        else
        {
            round2Manager.RemoveFoodFromSpoon();
        }
    }

    public void SpawnPasta() => round2Manager.SpawnPasta();

    public void ChangePastaSprite2() => round2Manager.ChangePastaSprite2();

    public void ChangePastaSprite3() => round2Manager.ChangePastaSprite3();

    public void ChangePastaSprite4() => round2Manager.ChangePastaSprite4();

    public void RemovePasta() => round2Manager.RemovePasta();
}
