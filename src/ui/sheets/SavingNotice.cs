namespace Velundra.Ui;

/// <summary>
/// Where stars and settings can't be written down, it tells the grown-ups in time to do something: in the child's hubs once, and once
/// on their own side, also when it happens while they are there.
/// </summary>
public sealed class SavingNotice : Component
{
    private const float Patience = 8, Pace = 1;

    private static readonly HashSet<bool> Told = [];

    /// <summary>This is their own side.</summary>
    public bool isForGrownUps;

    protected override void OnStart()
    {
        if (!Told.Contains(isForGrownUps))
        {
            Run(Watch());
        }
    }

    private IEnumerator<Wait> Watch()
    {
        yield return Wait.Seconds(isForGrownUps ? Pace : Patience);
        while (isForGrownUps && !Store.IsWaiting)
        {
            yield return Wait.Seconds(Pace);
        }
        if (Store.IsWaiting)
        {
            Told.Add(isForGrownUps);
            Scenes.Put("SavingTrouble");
        }
    }
}
