namespace Velundra.Games.Science.Planets;

/// <summary>
/// The sun and its rings. Four planets lie in the tray, then the other four, and each has its own place; nobody learns the order
/// by the tray. A comet may steal one, moons may come along, and the shadows may go to sleep.
/// </summary>
public sealed class Step1OrbitManager : Component
{
    /// <summary>The play from which on one has to know who belongs where.</summary>
    public const int NoShadows = 5;

    /// <summary>What each of these plays brings.</summary>
    private const int Thief = 2, Moons = 3;

    private const int BatchSize = 4;

    public PlanetVoiceManager voices = null!;
    public SceneObject sunTransform = null!;
    public SceneObject orbitsContainer = null!;
    public SceneObject tryContainer = null!;
    public List<SceneObject> trayHolders = [];
    public Vector2 trayHiddenPos;
    public Vector2 trayShownPos;
    public float trayMoveDuration = 0.7f;
    public List<OrbitSlot> allOrbitSlots = [];
    public SceneObject moon = null!;
    public Comet comet = null!;
    public float overviewScale = 0.54f;
    public float focusScale = 1;
    public Vector2 overviewPos;
    public Vector2 innerFocusPos;
    public Vector2 outerFocusPos;
    public float zoomDuration = 1;

    private readonly List<PlanetItem> planets = [];
    private int currentBatch;
    private bool isPlacing;

    /// <summary>All that have come so far.</summary>
    public IReadOnlyList<PlanetItem> Planets => planets;

    /// <summary>Wake one, bring one home, or call the thief; nothing while they come and go.</summary>
    public (SceneObject? Thing, SceneObject? Place)? NextMove =>
        !isPlacing ? null
        : Sleeper is { } sleeper ? (sleeper.Object, null)
        : NextToPlace is { } next ? (next.Object, next.Slot.Object)
        : comet.Loot is not null ? (comet.Object, null)
        : null;

    public SoundClip? Task =>
        !isPlacing ? null
        : Sleeper is not null ? PlanetVoiceManager.Line("wake")
        : NextToPlace is { } next ? next.Data.Place
        : comet.Loot is not null ? PlanetVoiceManager.Line("comet")
        : null;

    private PlanetItem? Sleeper => planets.Find(planet => planet.IsAsleep);

    private PlanetItem? NextToPlace => planets.Find(planet => !planet.IsAtHome && comet.Loot != planet);

    private IEnumerable<OrbitSlot> SlotsOfBatch => allOrbitSlots.Skip(currentBatch * BatchSize).Take(BatchSize);

    /// <summary>Runs until all eight are at home.</summary>
    public IEnumerator<Wait> IntroGameFlowRoutine(IReadOnlyList<PlanetData> planetDataList)
    {
        (Object.Position, Object.LocalScale) = (innerFocusPos, new Vector2(focusScale));
        tryContainer.Position = trayHiddenPos;
        sunTransform.LocalScale = orbitsContainer.LocalScale = Vector2.Zero;
        foreach (var slot in allOrbitSlots)
        {
            slot.Object.LocalScale = Vector2.Zero;
        }
        voices.PlayRandomIntroVoice();
        sunTransform.ScaleTo(2, 1.1f).Ease(Ease.OutBack);
        tryContainer.MoveTo(trayShownPos, trayMoveDuration).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.3f);
        orbitsContainer.ScaleTo(1, 1.2f).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.4f);
        yield return Run(PlaceBatch(0, planetDataList));
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"));
        Focus(outerFocusPos, focusScale, zoomDuration);
        voices.PlaySecondBatchVoice();
        yield return Wait.Seconds(zoomDuration);
        yield return Run(PlaceBatch(1, planetDataList));
    }

    /// <summary>From afar all can be seen.</summary>
    public IEnumerator<Wait> CompleteSolarSystem()
    {
        tryContainer.MoveTo(trayHiddenPos, 0.5f).Ease(Ease.InQuad);
        Focus(overviewPos, overviewScale, 1.2f);
        voices.zumi.Cheer();
        yield return Wait.Seconds(1.2f);
    }

    public void OnPlanetPlacedSuccessfully(PlanetItem planet)
    {
        HandTutorial.Here?.Succeed();
        voices.zumi.Clap();
        if (Plays.Bring(Moons))
        {
            AddMoons(planet);
        }
        if (planets.Exists(other => !other.IsPlaced))
        {
            voices.SayPlaced();
        }
    }

    protected override void OnCreate() => comet.Object.ActiveSelf = false;

    private OrbitSlot GetSlotByType(PlanetType type) => allOrbitSlots.First(slot => slot.planetType == type);

    private IEnumerator<Wait> PlaceBatch(int batch, IReadOnlyList<PlanetData> planetDataList)
    {
        currentBatch = batch;
        Run(AnimateSlotsInBatchRoutine());
        var comers = planetDataList.Skip(batch * BatchSize).Take(BatchSize).ToList();
        comers.Shuffle();
        for (var i = 0; i < comers.Count; i++)
        {
            planets.Add(Bring(comers[i], trayHolders[i]));
            yield return Wait.Seconds(0.08f);
        }
        yield return Wait.Seconds(0.4f);
        isPlacing = true;
        HandTutorial.Here?.SetTutorial("drag");
        if (Plays.Bring(NoShadows))
        {
            CallLater(FadeShadows, 2.5f);
        }
        if (Plays.Bring(Thief) && batch == 1)
        {
            CallLater(SendComet, 1.4f);
        }
        yield return Wait.Until(() => planets.TrueForAll(planet => planet.IsPlaced));
        isPlacing = false;
        yield return Wait.Seconds(0.8f);
    }

    private PlanetItem Bring(PlanetData data, SceneObject holder)
    {
        var planet = data.planetPrefab.Copy(null, holder.Position).Need<PlanetItem>();
        planet.Object.Name = $"PlanetItem_{data.planetName}";
        planet.Setup(data, GetSlotByType(data.planetType), this);
        planet.Object.ScaleTo(data.trayScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
        return planet;
    }

    private IEnumerator<Wait> AnimateSlotsInBatchRoutine()
    {
        foreach (var slot in SlotsOfBatch)
        {
            slot.Object.ScaleTo(slot.DefaultScale, 0.4f).Ease(Ease.OutBack);
            yield return Wait.Seconds(0.12f);
        }
    }

    private void FadeShadows()
    {
        foreach (var slot in SlotsOfBatch)
        {
            slot.Fade();
        }
        if (currentBatch == 0)
        {
            voices.SayShadowsFade();
        }
    }

    private void SendComet()
    {
        if (planets.FindLast(planet => planet.IsInTray) is { } loot)
        {
            comet.Steal(loot);
            voices.SayStolen(() => comet.Loot is null);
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
        Object.MoveTo(place, seconds).Ease(Ease.InOutQuad);
        Object.ScaleTo(scale, seconds).Ease(Ease.InOutQuad);
    }
}
