namespace Velundra.Games.Science.Planets;

/// <summary>What is said among the planets: the narrator tells what there is to do and to know, Zumi remarks on what the child does.</summary>
public sealed class PlanetVoiceManager : Component
{
    public Zumi zumi = null!;

    private bool hasAskedToWake;

    private static AudioSource? Narrator => GameSounds.Narrator;

    private AudioSource Zumis => zumi.Need<AudioSource>();

    public static SoundClip Line(string name) => Content.Sound($"planets/{name}");

    public void PlayRandomIntroVoice() => Narrator.SayWhenQuiet(Deck.Draw([Line("intro1"), Line("intro2")]));

    /// <summary>Says what has been taken; where the shadows sleep, after whom it comes.</summary>
    public void PlayPlanetVoice(PlanetData planet)
    {
        Narrator.SayName(Plays.Bring(Step1OrbitManager.NoShadows) ? planet.Place : planet.Voice, true);
        Find.First<Caption>()?.Show(planet.planetName, new Color(0.29f, 0.22f, 0.4f));
    }

    public void PlaySecondBatchVoice() => Narrator.SayWhenQuiet(Line("second"));

    public void PlayOverviewVoice(Func<bool> isLate) => Narrator.SayWhenQuiet(Line("overview"), isLate);

    public void PlayStep2StartVoice(Func<bool> isLate) => Narrator.SayWhenQuiet(Line("telescope"), isLate);

    public void PlayPlanetFoundVoice()
    {
        Zumis.SayNext(Line("found1"));
        zumi.Cheer();
    }

    /// <summary>What there is to do, and something to marvel at while the hands are busy.</summary>
    public IEnumerator<Wait> PlayStep3IntroThenFact(PlanetData planet, Func<bool> isLate)
    {
        Narrator.SayWhenQuiet(Line("puzzle"), isLate);
        yield return Wait.Seconds(0.5f);
        Narrator.SayWhenQuiet(planet.Fact, isLate);
    }

    public void PlayWinVoice()
    {
        zumi.Cheer();
        Zumis.SayWhenQuiet(Line("win2"));
    }

    public void SayMended()
    {
        zumi.Cheer();
        Zumis.SayWhenQuiet(Line("win1"));
    }

    /// <summary>The shadow is too tight for it; where none is seen any more, one hears once more where it belongs.</summary>
    public void SayMissed(PlanetData planet)
    {
        zumi.Think();
        if (Plays.Bring(Step1OrbitManager.NoShadows))
        {
            Narrator.Remark(planet.Place);
        }
        else
        {
            Zumis.Remark(Line("miss1"));
        }
    }

    public void SayPlaced()
    {
        if (Chance.OneIn(2))
        {
            Zumis.Remark(Line("placed1"), Line("placed4"));
        }
    }

    /// <summary>It has flown home in its sleep. That is said once.</summary>
    public void SayAsleep(PlanetItem planet)
    {
        Narrator.SayWhenQuiet(hasAskedToWake ? null : Line("wake"), () => planet.IsPlaced);
        hasAskedToWake = true;
    }

    public void SayStolen(Func<bool> isLate)
    {
        zumi.Wonder();
        Zumis.SayWhenQuiet(Line("comet"), isLate);
    }

    public void SayShadowsFade() => Zumis.SayWhenQuiet(Line("fade"));

    public void SayNobodyThere() => Zumis.Remark(Line("empty1"));

    public void SayPieceFits() => Zumis.Remark(Line("piece1"));

    public void SayPieceTickles() => Zumis.Remark(Line("piece-miss"));
}
