namespace Velundra.Games.Science.Planets;

/// <summary>
/// Eight planets find their rings round the sun, four and four. Then the child looks for one of them in the dark, with a
/// telescope, by its glow and its hum; it comes apart and is put together. In the end it rolls home past the seven others.
/// </summary>
public sealed class PlanetGameManager : Component
{
    /// <summary>What each of these plays brings.</summary>
    private const int Thief = 2, Moons = 3, NoShadows = 5;

    private const int BatchSize = 4;
    private const int Hidden = 3;

    /// <summary>After so many vain looks the telescope finds from farther off.</summary>
    private const int VainLooks = 2;

    /// <summary>The mended planet comes together, goes home, and all sing.</summary>
    private const float FinaleTime = 9.6f;

    public Zumi zumi = null!;

    /// <summary>Sun, rings and places; its middle is the sun's.</summary>
    public SceneObject solarContent = null!;
    public SceneObject sunTransform = null!;
    public SceneObject orbitsContainer = null!;

    public SceneObject tryContainer = null!;
    public List<SceneObject> trayHolders = [];
    public Vector2 trayHiddenPos;
    public Vector2 trayShownPos;
    public float trayMoveDuration = 0.7f;

    public List<OrbitSlot> allOrbitSlots = [];
    public List<PlanetData> planetDataList = [];
    public SceneObject moon = null!;
    public Comet comet = null!;

    public float overviewScale = 0.54f;
    public float focusScale = 1;
    public Vector2 overviewPos;
    public Vector2 innerFocusPos;
    public Vector2 outerFocusPos;
    public float zoomDuration = 1;

    public SceneObject planetInfoCardPrefab = null!;
    public float infoCardDisplayDuration = 3.5f;
    public SceneObject nextStepButton = null!;

    public SceneObject step2Root = null!;
    public TelescopeController telescopeController = null!;
    public List<SceneObject> randomSpawnPoints = [];
    public SceneObject glimmer = null!;
    public float detectionThresholdDistance = 1.02f;
    public ParticleSystem? pa;

    public SceneObject step3Root = null!;
    public Step3PuzzleManager step3PuzzleManager = null!;
    public float delayBeforeStep3 = 1.6f;
    public ParticleSystem? p_win;

    private readonly List<PlanetItem> planets = [];
    private readonly List<TelescopeTargetPlanet> spawnedPlanets = [];
    private Step step;
    private int currentBatch;
    private int vainLooks;
    private bool hasShownFirstInfoCard;
    private bool hasAskedToWake;
    private SceneObject? activeInfoCardInstance;
    private PlanetData? found;

    private enum Step
    {
        Intro,
        Placing,
        Overview,
        Searching,
        Puzzle,
        Won,
    }

    private AudioSource Voice => zumi.Need<AudioSource>();

    private int PlacedInCurrentBatch => planets.Skip(currentBatch * BatchSize).Count(planet => planet.IsPlaced);

    /// <summary>Says what has been taken; where the shadows sleep, after whom it comes.</summary>
    public void Name(PlanetItem planet)
    {
        GameSounds.Narrator.SayNext(Plays.Bring(NoShadows) ? planet.Data.Place : planet.Data.Voice);
        Find.First<Caption>()?.Show(planet.Data.planetName, new Color(0.29f, 0.22f, 0.4f));
    }

    public void Miss()
    {
        zumi.Think();
        Voice.Remark(Line("miss1"));
    }

    public void SayAsleep(PlanetItem planet)
    {
        GameSounds.Narrator.SayWhenQuiet(hasAskedToWake ? null : Line("wake"), () => planet.IsPlaced);
        hasAskedToWake = true;
    }

    public void OnPlanetPlacedSuccessfully(PlanetItem planet)
    {
        HandTutorial.Here?.Succeed();
        zumi.Clap();
        if (Plays.Bring(Moons))
        {
            AddMoons(planet);
        }
        if (PlacedInCurrentBatch == BatchSize)
        {
            CallLater(() => Run(currentBatch == 0 ? TransitionToNextBatchRoutine() : CompleteSolarSystem()), 0.8f);
        }
        else if (Chance.OneIn(2))
        {
            Voice.Remark(Line("placed1"), Line("placed4"));
        }
    }

    public void ShowPlanetInfoCard(PlanetItem planet)
    {
        if (step != Step.Overview)
        {
            return;
        }
        activeInfoCardInstance?.Destroy();
        // Below the planet, where the sky is free.
        var place = new Vector2(Math.Clamp(planet.Position.X, -2.8f, 3.9f), -2.1f);
        var card = activeInfoCardInstance = planetInfoCardPrefab.Copy(null, place);
        card.Need<PlanetInfoCard>().SetData(planet.Data.planetName, planet.Data.infoPhoto);
        card.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/camera"));
        GameSounds.Narrator.SayNext(planet.Data.Voice);
        Run(TellFact(planet.Data, card));
        if (!hasShownFirstInfoCard)
        {
            hasShownFirstInfoCard = true;
            HandTutorial.Here?.Succeed();
            CallLater(() => ComeIn(nextStepButton), 1);
        }
    }

    public void OnNextStepButtonClicked()
    {
        if (step == Step.Overview)
        {
            step = Step.Intro;
            Run(TransitionToStep2Routine());
        }
    }

    /// <summary>The hidden planet that is nearest to a place, while one is to be found.</summary>
    public TelescopeTargetPlanet? NearestHidden(Vector2 place) =>
        step == Step.Searching ? spawnedPlanets.MinBy(planet => Vector2.Distance(planet.Position, place)) : null;

    /// <summary>The telescope rests: is there anybody?</summary>
    public void CheckTelescopeOverlap()
    {
        var lens = telescopeController.Position;
        if (NearestHidden(lens) is not { } nearest)
        {
            return;
        }
        var near = detectionThresholdDistance * (vainLooks >= VainLooks ? 1.7f : 1);
        if (spawnedPlanets.Find(planet => Vector2.Distance(planet.Position, lens) <= near) is { } planet)
        {
            Run(OnPlanetDiscoveredByTelescope(planet));
            return;
        }
        vainLooks++;
        nearest.Flash();
        Voice.Remark(Line("empty1"));
    }

    /// <summary>The last piece is in: the star is won, and the planet goes home.</summary>
    public void Complete()
    {
        step = Step.Won;
        Find.Named<WinHandler>("WinManager")?.OnWin(FinaleTime);
        Run(WinRoutine());
    }

    protected override void OnStart()
    {
        Find.First<Reminder>()?.Task = Task;
        step2Root.ActiveSelf = step3Root.ActiveSelf = nextStepButton.ActiveSelf = comet.Object.ActiveSelf = false;
        // Nobody learns the order by the tray.
        planetDataList = [.. Shuffled(planetDataList.Take(BatchSize)), .. Shuffled(planetDataList.Skip(BatchSize))];
        Run(IntroGameFlowRoutine());
    }

    protected override void OnFrame()
    {
        if (HandTutorial.Here is { } hand && step is not Step.Won)
        {
            var (thing, place) = NextMove() ?? (null, null);
            hand.Point(thing, place);
        }
    }

    private static SoundClip Line(string name) => Content.Sound($"planets/{name}");

    private static List<PlanetData> Shuffled(IEnumerable<PlanetData> batch)
    {
        var list = batch.ToList();
        list.Shuffle();
        return list;
    }

    private static void ComeIn(SceneObject thing)
    {
        thing.ActiveSelf = true;
        thing.ScaleTo(1, 0.6f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    private OrbitSlot GetSlotByType(PlanetType type) => allOrbitSlots.First(slot => slot.planetType == type);

    /// <summary>What the child can do next.</summary>
    private (SceneObject? Thing, SceneObject? Place)? NextMove()
    {
        switch (step)
        {
            case Step.Placing:
                if (planets.Find(planet => planet.IsAsleep) is { } sleeper)
                {
                    return (sleeper.Object, null);
                }
                return planets.Find(planet => !planet.IsAtHome && comet.Loot != planet) is { } next ? (next.Object, next.Slot.Object)
                    : comet.Loot is not null ? (comet.Object, null)
                    : null;
            case Step.Overview:
                return (hasShownFirstInfoCard ? nextStepButton : planets[^1].Object, null);
            case Step.Searching:
                return (telescopeController.Object, NearestHidden(telescopeController.Position)?.Object);
            case Step.Puzzle:
                return step3PuzzleManager.NextMove;
            default:
                return null;
        }
    }

    /// <summary>The whole task as it stands now.</summary>
    private SoundClip? Task() => step switch
    {
        Step.Placing when planets.Exists(planet => planet.IsAsleep) => Line("wake"),
        Step.Placing when comet.Loot is not null && planets.TrueForAll(planet => planet.IsAtHome || planet == comet.Loot) => Line("comet"),
        Step.Placing when planets.Find(planet => !planet.IsAtHome) is { } next => next.Data.Place,
        Step.Overview => hasShownFirstInfoCard ? null : Line("cards"),
        Step.Searching => Line("telescope"),
        Step.Puzzle => Line("puzzle"),
        _ => null,
    };

    private IEnumerator<Wait> IntroGameFlowRoutine()
    {
        Focus(innerFocusPos, focusScale, 0);
        tryContainer.Position = trayHiddenPos;
        sunTransform.LocalScale = orbitsContainer.LocalScale = Vector2.Zero;
        foreach (var slot in allOrbitSlots)
        {
            slot.Object.LocalScale = Vector2.Zero;
        }
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw([Line("intro1"), Line("intro2")]));
        sunTransform.ScaleTo(2, 1.1f).Ease(Ease.OutBack);
        tryContainer.MoveTo(trayShownPos, trayMoveDuration).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.3f);
        orbitsContainer.ScaleTo(1, 1.2f).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.4f);
        yield return Run(ShowBatch(0));
        HandTutorial.Here?.SetTutorial("drag");
    }

    private IEnumerator<Wait> ShowBatch(int batch)
    {
        currentBatch = batch;
        Run(AnimateSlotsInBatchRoutine(batch));
        for (var i = 0; i < BatchSize; i++)
        {
            var data = planetDataList[batch * BatchSize + i];
            var planet = data.planetPrefab.Copy(null, trayHolders[i].Position).Need<PlanetItem>();
            planet.Object.Name = $"PlanetItem_{data.planetName}";
            planet.Setup(data, GetSlotByType(data.planetType));
            planets.Add(planet);
            planet.Object.ScaleTo(data.trayScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.08f);
        }
        yield return Wait.Seconds(0.4f);
        step = Step.Placing;
        if (Plays.Bring(NoShadows))
        {
            CallLater(FadeShadows, 2.5f);
        }
        if (Plays.Bring(Thief) && batch == 1)
        {
            CallLater(SendComet, 1.4f);
        }
    }

    private IEnumerator<Wait> AnimateSlotsInBatchRoutine(int batch)
    {
        foreach (var slot in allOrbitSlots.Skip(batch * BatchSize).Take(BatchSize))
        {
            slot.Object.ScaleTo(slot.DefaultScale, 0.4f).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.12f);
        }
    }

    private void FadeShadows()
    {
        foreach (var slot in allOrbitSlots.Skip(currentBatch * BatchSize).Take(BatchSize))
        {
            slot.Fade();
        }
        Voice.SayWhenQuiet(currentBatch == 0 ? Line("fade") : null);
    }

    private void SendComet()
    {
        if (planets.FindLast(planet => planet.IsInTray) is { } loot)
        {
            comet.Steal(loot);
            zumi.Wonder();
            Voice.SayWhenQuiet(Line("comet"), () => comet.Loot is null);
        }
    }

    private void AddMoons(PlanetItem planet)
    {
        for (var i = 0; i < planet.Data.moons; i++)
        {
            var copy = moon.Copy(planet.Object).Need<Moon>();
            // As large beside a small planet as beside a large one.
            copy.Object.LocalScale = new Vector2(0.42f / planet.Object.Scale.X);
            (copy.begin, copy.round, copy.way) = ((float)i / planet.Data.moons, 5 + 1.5f * i, new Vector2(2.8f + 0.25f * i, 0.7f + 0.12f * i));
        }
    }

    private void Focus(Vector2 place, float scale, float seconds)
    {
        if (seconds == 0)
        {
            (solarContent.Position, solarContent.LocalScale) = (place, new Vector2(scale));
            return;
        }
        solarContent.MoveTo(place, seconds).Ease(Ease.InOutQuad);
        solarContent.ScaleTo(scale, seconds).Ease(Ease.InOutQuad);
    }

    private IEnumerator<Wait> TransitionToNextBatchRoutine()
    {
        step = Step.Intro;
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"));
        Focus(outerFocusPos, focusScale, zoomDuration);
        GameSounds.Narrator.SayWhenQuiet(Line("second"));
        yield return Wait.Seconds(zoomDuration);
        yield return Run(ShowBatch(1));
    }

    private IEnumerator<Wait> CompleteSolarSystem()
    {
        step = Step.Intro;
        tryContainer.MoveTo(trayHiddenPos, 0.5f).Ease(Ease.InQuad);
        Focus(overviewPos, overviewScale, 1.2f);
        GameSounds.Narrator.SayWhenQuiet(Line("overview"), () => hasShownFirstInfoCard);
        zumi.Cheer();
        yield return Wait.Seconds(1.2f);
        step = Step.Overview;
    }

    private IEnumerator<Wait> TellFact(PlanetData data, SceneObject card)
    {
        yield return Wait.Seconds(0.9f);
        GameSounds.Narrator.SayWhenQuiet(data.Fact, () => activeInfoCardInstance != card || step != Step.Overview);
        yield return Wait.Seconds(infoCardDisplayDuration);
        yield return Speech.Silence();
        if (card.Exists())
        {
            card.StopTweens();
            card.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => card.Destroy());
        }
    }

    private IEnumerator<Wait> TransitionToStep2Routine()
    {
        activeInfoCardInstance?.Destroy();
        nextStepButton.ScaleTo(0, 0.25f).Ease(Ease.InBack);
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(() =>
        {
            solarContent.ActiveSelf = nextStepButton.ActiveSelf = false;
            step2Root.ActiveSelf = true;
            SpawnStep2Planets();
        }, () => GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"))));
        GameSounds.Narrator.SayWhenQuiet(Line("telescope"), () => step > Step.Searching);
        telescopeController.AnimateIntro(Vector2.Zero, () =>
        {
            step = Step.Searching;
            HandTutorial.Here?.SetTutorial("drag");
        });
    }

    /// <summary>Three who haven't hidden for long, far from the telescope and from each other.</summary>
    private void SpawnStep2Planets()
    {
        var places = randomSpawnPoints.ToList();
        places.Shuffle();
        foreach (var data in Deck.Draw("PlanetGame.hidden", Enum.GetValues<PlanetType>(), Hidden).Select(type => planetDataList.First(data => data.planetType == type)))
        {
            var copy = data.planetPrefab.Copy(step2Root, places[spawnedPlanets.Count].Position);
            copy.Name = $"Step2_Planet_{data.planetName}";
            copy.Get<PlanetItem>()!.Destroy();
            copy.Get<Collider>()!.Destroy();
            copy.LocalScale = new Vector2(data.trayScale * 1.1f);
            copy.Need<SortingGroup>().Order = 6;
            foreach (var part in copy.GetBelow<SpriteRenderer>())
            {
                part.Masking = Masking.Inside;
            }
            var planet = copy.Add<TelescopeTargetPlanet>();
            planet.Setup(data, glimmer.Copy(step2Root, copy.Position));
            spawnedPlanets.Add(planet);
        }
    }

    private IEnumerator<Wait> OnPlanetDiscoveredByTelescope(TelescopeTargetPlanet planet)
    {
        step = Step.Intro;
        found = planet.Data;
        telescopeController.SetInteractable(false);
        HandTutorial.Here?.Succeed();
        telescopeController.Object.MoveTo(planet.Position, 0.3f).Ease(Ease.OutCubic);
        pa?.Position = planet.Position;
        pa?.Play();
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/right"));
        Voice.SayNext(Line("found1"));
        zumi.Cheer();
        planet.Object.ScaleTo(planet.Object.LocalScale * 1.3f, 0.4f).BackAndForth(2);
        yield return Wait.Seconds(delayBeforeStep3);
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutineAt(planet.Object, () =>
        {
            step2Root.ActiveSelf = false;
            step3Root.ActiveSelf = true;
            step3PuzzleManager.StartPuzzle(found);
            step = Step.Puzzle;
        }, () => GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"))));
        GameSounds.Narrator.SayWhenQuiet(Line("puzzle"), () => step == Step.Won);
        HandTutorial.Here?.SetTutorial("drag");
        // Told while the hands are busy.
        yield return Wait.Seconds(0.5f);
        GameSounds.Narrator.SayWhenQuiet(found.Fact, () => step == Step.Won);
    }

    private IEnumerator<Wait> WinRoutine()
    {
        zumi.Cheer();
        Voice.SayWhenQuiet(Line("win1"));
        yield return Wait.Seconds(1.9f);
        var hero = planets.First(planet => planet.Data == found);
        yield return Run(TransitionManager.Instance!.PlayTransitionRoutine(() =>
        {
            step3Root.ActiveSelf = false;
            solarContent.ActiveSelf = true;
            hero.Object.SetParent(solarContent);
            hero.StopRolling();
            hero.Position = new Vector2(11, overviewPos.Y);
        }));
        yield return Run(RollHome(hero));
        foreach (var planet in planets)
        {
            planet.Laugh();
        }
        p_win?.Play();
        zumi.Cheer();
        Voice.SayWhenQuiet(Line("win2"));
    }

    /// <summary>It rolls along the whole row, from the last ring to the sun, and back to its own. Everybody makes way and sings.</summary>
    private IEnumerator<Wait> RollHome(PlanetItem hero)
    {
        const float time = 3.6f;
        var row = planets.Where(planet => planet != hero).OrderByDescending(planet => planet.Position.X).ToList();
        var (from, to) = (hero.Position, new Vector2(sunTransform.Position.X + 2.7f, overviewPos.Y));
        hero.Show(hero.glad);
        for (var part = 0f; part < 1;)
        {
            part = Math.Min(1, part + Clock.Delta / time);
            hero.Position = Vector2.Lerp(from, to, part);
            hero.Object.Angle = part * 1080;
            if (row.Count > 0 && row[0].Position.X > hero.Position.X - 1.5f)
            {
                row[0].StepAside(hero.Position.Y);
                row.RemoveAt(0);
            }
            yield return Wait.Frame;
        }
        hero.Object.SetParent(hero.Slot.Object);
        hero.Object.TurnBy(-360, 0.9f);
        yield return hero.Object.JumpTo(hero.Slot.Position, 1.6f, 0.9f);
        hero.Object.Angle = 0;
        hero.Sing();
        hero.Object.PunchScale(0.2f, 0.5f, 3);
    }
}
