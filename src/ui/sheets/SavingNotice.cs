namespace Velundra.Ui;

/// <summary>Stands in the hubs: where stars can't be written down, it tells the grown-ups once, in time to do something.</summary>
public sealed class SavingNotice : Component
{
    private const float Patience = 8;

    private static bool isTold;

    protected override void OnStart()
    {
        if (!isTold)
        {
            Run(Watch());
        }
    }

    private static IEnumerator<Wait> Watch()
    {
        yield return Wait.Seconds(Patience);
        if (Store.IsWaiting)
        {
            isTold = true;
            Scenes.Put("SavingTrouble");
        }
    }
}
