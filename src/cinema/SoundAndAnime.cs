namespace Velundra.Cinema;

/// <summary>The mascot beside a screen full of choices: now and then it says something, but never into a film.</summary>
public sealed class SoundAndAnime : Component
{
    private const string KnowsCinema = "setSoundOfZumyMorecinama";
    private const float BetweenLines = 30;

    public Zumi zumi = null!;
    public SoundClip[] BalloonPlayreclip = [];

    /// <summary>What it says on the very first visit.</summary>
    public SoundClip? playTutotiallCinama;

    /// <summary>A line now, and others from time to time.</summary>
    public void StatClickZumy()
    {
        StopClickZumy();
        CallEvery(clickzumy, 0, BetweenLines);
    }

    public void StopClickZumy() => CancelCalls(clickzumy);

    protected override void OnStart()
    {
        if (playTutotiallCinama is null || Store.Has(KnowsCinema))
        {
            CallEvery(clickzumy, 7, BetweenLines);
            return;
        }
        Store.Set(KnowsCinema, "1");
        if (!CinamaManager.IsVideoPlaying)
        {
            CallLater(() => zumi.Say(playTutotiallCinama), 0.5f);
            CallEvery(clickzumy, 16, BetweenLines);
        }
    }

    private void clickzumy()
    {
        if (Enabled && !CinamaManager.IsVideoPlaying && !zumi.IsTalking && BalloonPlayreclip.Length > 0)
        {
            zumi.Say(Deck.Draw(BalloonPlayreclip));
        }
    }
}
