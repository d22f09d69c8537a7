namespace Velundra.Kit;

/// <summary>The end of games that celebrate in their own way: a star, paid once, and after a while the way on.</summary>
[InBundles]
public sealed class targetFrameRate : Component
{
    private bool coinRewarded;

    /// <summary>At the moment of the win. Later calls pay nothing.</summary>
    public void GrantWinReward()
    {
        if (!coinRewarded && Plays.Earn())
        {
            coinRewarded = true;
            StarloomAnalytics.TrackGameCompleted();
        }
    }

    /// <param name="timeWin">Seconds that the game's own celebration takes.</param>
    public void LoadSavedScene(float timeWin)
    {
        GrantWinReward();
        if (coinRewarded)
        {
            GameEnd.Begin();
        }
        CallLater(GameEnd.ShowWhatIsNext, timeWin);
    }

    protected override void OnStart() => Desktop.KeepAwake = true;

    protected override void OnDestroy() => Desktop.KeepAwake = false;
}
