/*
 * Creates star images, lets them appear with a small movement, and hands them to
 * StarContainer_Map, which flies them into the jar, counts and destroys them. StarSpawnManager
 * raises one star from a place in the town, as a coroutine that waits for each stage.
 * RewardStarSpawner throws a fan of stars, one after another, and passes each on when its own
 * movement ends. Both call PrepareContainer early, so that the jar is on its way up before the
 * first star is queued.
 */
namespace Velundra.Map;

/// <summary>Lets a star rise from a place in the town and sends it on.</summary>
public sealed class StarSpawnManager : Component
{
    public StarContainer_Map starContainer = null!;
    public SceneObject starPrefabUI = null!;
    public SceneObject canvasLayer = null!;
    public float startYOffset = 55;
    public float spawnMoveDistance = 45;
    public float spawnDuration = 0.35f;
    public float pauseBeforeQueue = 0.05f;
    public float spawnScaleMultiplier = 1;

    [NotInScene]
    public static StarSpawnManager? Instance { get => Only<StarSpawnManager>.Here; private set => Only<StarSpawnManager>.Here = value; }

    public void SpawnStarAndSendToJar(Vector2 place) => Run(Spawn(place));

    protected override void OnCreate() => Instance = this;

    private IEnumerator<Wait> Spawn(Vector2 place)
    {
        // Called ahead of the one-second wait to give the jar time to come up. QueueStar calls it
        // again, which does no harm to a jar that already shows.
        starContainer.PrepareContainer();
        yield return Wait.Seconds(1);
        VoiceManager_Map.Instance?.PlayRewardVoice(true);
        var star = starPrefabUI.Copy(canvasLayer);
        star.LocalPosition = canvasLayer.ToLocal(place) + new Vector2(0, startYOffset);
        star.LocalScale = Vector2.Zero;
        star.LocalAngle = Chance.Range(-12f, 12f);
        star.ScaleTo(spawnScaleMultiplier, 0.45f * spawnDuration).Ease(Ease.OutBack);
        // Yielding the movement holds the routine until the star has risen. The scaling above runs
        // beside it and is done sooner, after 0.45 of the same time.
        yield return star.MoveLocalBy(new Vector2(0, spawnMoveDistance), spawnDuration).Ease(Ease.OutCubic);
        yield return Wait.Seconds(pauseBeforeQueue);
        starContainer.QueueStar(star, canvasLayer);
    }
}

/// <summary>Stars burst out of a place on the screen, as from a box that was opened.</summary>
public sealed class RewardStarSpawner : Component
{
    public StarContainer_Map starContainer = null!;
    public SceneObject flightCanvasLayer = null!;
    public SceneObject starPrefab = null!;
    public SceneObject starSpawnPoint = null!;
    public int starCount = 5;
    public float spawnDelay = 0.08f;
    public float spawnDuration = 0.5f;
    public float randomRotation = 25;
    public Vector2 horizontalSpread = new(100, 220);
    public Vector2 verticalSpread = new(120, 200);
    public float randomJitter = 25;
    public Vector2 starScale = new(0.85f, 1.35f);
    public SoundClip? openGift;
    public float volume = 1;

    /// <summary>
    /// The burst that is running, kept so that a new one can stop it. Stars already out fly on,
    /// since their tweens don't depend on this routine.
    /// </summary>
    private Routine? burst;

    public void SpawnRewardStars()
    {
        playSFX();
        starContainer.PrepareContainer();
        VoiceManager_Map.Instance?.PlayRewardVoice(true);
        Stop(burst);
        burst = Run(Burst());
    }

    public void playSFX() => AudioManager_Map.Instance?.PlayOneShot(openGift, volume, 0.95f, 1.05f);

    private IEnumerator<Wait> Burst()
    {
        for (var i = 0; i < starCount; i++)
        {
            Spawn(i);
            yield return Wait.Seconds(spawnDelay);
        }
    }

    private void Spawn(int number)
    {
        // What stands before that place hides them until they are out.
        var star = starPrefab.Copy(starSpawnPoint);
        star.LocalPosition = Vector2.Zero;
        star.LocalScale = Vector2.Zero;
        star.LocalAngle = Chance.Range(-randomRotation, randomRotation);
        // Spreads the stars evenly from -1 to 1: five of them get -1, -0.5, 0, 0.5 and 1. A single
        // star goes to the middle, as the division would be 0 / 0.
        var side = starCount < 2 ? 0 : number / (starCount - 1f) * 2 - 1;
        // Side scales the sideways reach, so with a spread of 100 to 220 a star at 0.5 lands 50 to
        // 110 to the right, and the middle one moves aside by its jitter alone.
        var way = new Vector2(side * Chance.Range(horizontalSpread.X, horizontalSpread.Y), Chance.Range(verticalSpread.X, verticalSpread.Y))
            + new Vector2(Chance.Range(-randomJitter, randomJitter), Chance.Range(-randomJitter, randomJitter));
        star.ScaleTo(Chance.Range(starScale.X, starScale.Y), 0.75f * spawnDuration).Ease(Ease.OutBack);
        star.MoveLocalTo(way, spawnDuration).Ease(Ease.OutBack).Then(() =>
        {
            // Has to come before QueueStar, which reckons its goals in the local space of the
            // layer it is given. Under the old parent the star would head for the wrong place.
            star.SetParent(flightCanvasLayer);
            starContainer.QueueStar(star, flightCanvasLayer);
        });
    }
}
