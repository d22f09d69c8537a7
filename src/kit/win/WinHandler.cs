namespace Velundra.Kit;

/// <summary>
/// What every won game ends with: a star in the wallet, a celebration, Zumi's cheer, and the question what to play
/// next. Games find it by the object's name "WinManager".
/// </summary>
[InBundles]
public sealed class WinHandler : Component
{
    /// <summary>Celebrations, switched off until one is drawn.</summary>
    public List<SceneObject> categoryWin = [];

    /// <summary>What all celebrations have in common: Zumi, and the star on its way to the wallet.</summary>
    public SceneObject? stage;

    public AudioSource? winZumy;

    /// <summary>The last one speaks of another star: it isn't for the first.</summary>
    public List<SoundClip> allVoiceZumy = [];

    /// <summary>Hidden when the celebration comes.</summary>
    public List<SceneObject> loadMain = [];

    /// <summary>Every call pays a star, so games call it once for each win.</summary>
    /// <param name="finale">Seconds of the game's own surprise, after which the party begins; the star is safe before it.</param>
    public void OnWin(float finale = 0) => OnWin(Wait.Seconds(finale));

    /// <summary>The same where the child decides how long the game's own surprise takes: an album to look through.</summary>
    public void OnWin(Wait finale)
    {
        if (Plays.Earn())
        {
            GameEnd.Begin();
            Run(Sequence(finale));
        }
        else
        {
            Run(GoOn(finale));
        }
    }

    /// <summary>Nobody has played: there is nothing to celebrate.</summary>
    private static IEnumerator<Wait> GoOn(Wait finale)
    {
        yield return finale;
        GameEnd.ShowWhatIsNext();
    }

    private IEnumerator<Wait> Sequence(Wait finale)
    {
        yield return finale;
        Run(Celebrate());
        yield return Wait.Seconds(4.5f);
        StarloomAnalytics.TrackGameCompleted();
        yield return Wait.Seconds(4.5f);
        GameEnd.ShowWhatIsNext();
        // By then the evening has come over the party.
        yield return Wait.Seconds(1);
        foreach (var celebration in categoryWin.Append(stage))
        {
            celebration.Switch(false);
        }
    }

    private IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(0.5f);
        // The party is where the child looks by now, not where the game began.
        Position = Camera.Main.Position;
        foreach (var image in loadMain)
        {
            image.Switch(false);
        }
        if (categoryWin.Count == 0)
        {
            yield break;
        }
        stage.Switch(true);
        var celebration = Chance.Pick(categoryWin);
        celebration.ActiveSelf = true;
        var particles = celebration.GetBelow<ParticleSystem>().FirstOrDefault();
        particles?.Play();
        yield return Wait.Seconds(particles is null ? 0.5f : particles.Duration + particles.LongestLifetime);
        if (winZumy is not null && allVoiceZumy.Count > 0)
        {
            winZumy.SayWhenQuiet(Deck.Draw(Store.Int(ReturnProtocol.Coins) > 1 ? allVoiceZumy : allVoiceZumy[..^1]));
        }
    }
}
