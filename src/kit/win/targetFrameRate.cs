namespace Velundra.Kit;

/// <summary>
/// The end of games that celebrate in their own way: a star, paid once, and after a while the way on. The screen stays on while
/// somebody plays.
/// </summary>
[InBundles]
public sealed class targetFrameRate : Component
{
    /// <summary>Seconds without a touch after which nobody is there any more.</summary>
    private const float Alone = 300;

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

    protected override void OnFrame()
    {
        var isPlayed = Touches.Idle < Alone;
        if (Desktop.KeepAwake != isPlayed)
        {
            Desktop.KeepAwake = isPlayed;
        }
    }

    protected override void OnDestroy() => Desktop.KeepAwake = false;
}
