namespace Velundra.Games.Science.Planets;

/// <summary>Three planets hide in the dark, and the telescope finds one of them: by its glow, and by its hum.</summary>
public sealed class Step2SearchManager : Component
{
    private const int Hidden = 3;

    /// <summary>From the third vain look on the telescope finds from farther off, each time by so much of its reach.</summary>
    private const int VainLooks = 2;
    private const float Farther = 0.7f;

    public PlanetVoiceManager voices = null!;
    public TelescopeController telescopeController = null!;
    public List<SceneObject> randomSpawnPoints = [];
    public SceneObject glimmer = null!;
    public float detectionThresholdDistance = 1.02f;
    public ParticleSystem? pa;
    public float delayBeforeStep3 = 1.6f;

    private readonly List<TelescopeTargetPlanet> spawnedPlanets = [];
    private int vainLooks;
    private bool isStep2Active;

    /// <summary>Whom the child has found.</summary>
    [NotInScene]
    public TelescopeTargetPlanet? Found { get; private set; }

    /// <summary>To the same planet all the time, wherever the telescope goes meanwhile: who errs hasn't got on by that.</summary>
    public (SceneObject? Thing, SceneObject? Place)? NextMove => isStep2Active ? (telescopeController.Object, spawnedPlanets[0].Object) : null;

    public SoundClip? Task => isStep2Active ? PlanetVoiceManager.Line("telescope") : null;

    /// <summary>The hidden planet that is nearest to a place, while one is to be found.</summary>
    public TelescopeTargetPlanet? NearestHidden(Vector2 place) => isStep2Active ? spawnedPlanets.MinBy(planet => Vector2.Distance(planet.Position, place)) : null;

    /// <summary>Those who haven't hidden for long, far from the telescope and from each other.</summary>
    public void SpawnStep2Planets(IReadOnlyList<PlanetData> planetDataList)
    {
        var places = randomSpawnPoints.ToList();
        places.Shuffle();
        foreach (var type in Deck.Draw("PlanetGame.hidden", Enum.GetValues<PlanetType>(), Hidden))
        {
            spawnedPlanets.Add(Hide(planetDataList.First(data => data.planetType == type), places[spawnedPlanets.Count].Position));
        }
    }

    /// <summary>Runs until one has been found, and everybody has seen it.</summary>
    public IEnumerator<Wait> Search()
    {
        voices.PlayStep2StartVoice(() => Found is not null);
        telescopeController.AnimateIntro(Vector2.Zero, () =>
        {
            isStep2Active = true;
            HandTutorial.Here?.SetTutorial("drag");
        });
        yield return Wait.Until(() => Found is not null);
        yield return Wait.Seconds(delayBeforeStep3);
    }

    /// <summary>The telescope rests: is there anybody?</summary>
    public void CheckTelescopeOverlap()
    {
        if (!FindsHere() && NearestHidden(telescopeController.Position) is { } nearest)
        {
            vainLooks++;
            nearest.Flash();
            voices.SayNobodyThere();
        }
    }

    /// <returns>Whether somebody was in the lens.</returns>
    public bool FindsHere()
    {
        var lens = telescopeController.Position;
        if (NearestHidden(lens) is not { } nearest
            || Vector2.Distance(nearest.Position, lens) > detectionThresholdDistance * (1 + Farther * Math.Max(0, vainLooks - VainLooks + 1)))
        {
            return false;
        }
        OnPlanetDiscoveredByTelescope(nearest);
        return true;
    }

    private TelescopeTargetPlanet Hide(PlanetData data, Vector2 place)
    {
        var copy = data.planetPrefab.Copy(Object, place);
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
        planet.Setup(data, glimmer.Copy(Object, place));
        return planet;
    }

    private void OnPlanetDiscoveredByTelescope(TelescopeTargetPlanet planet)
    {
        (isStep2Active, Found) = (false, planet);
        telescopeController.SetInteractable(false);
        HandTutorial.Here?.Succeed();
        telescopeController.Object.MoveTo(planet.Position, 0.3f).Ease(Ease.OutCubic);
        pa?.Position = planet.Position;
        pa?.Play();
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/right"));
        voices.PlayPlanetFoundVoice();
        planet.Object.ScaleTo(planet.Object.LocalScale * 1.3f, 0.4f).BackAndForth(2);
    }
}
