namespace Velundra.Games.Cooking.DiningTable;

/// <summary>A thing that belongs on the table: where it waits, and the outline where it is to lie.</summary>
public sealed class ItemSpawn
{
    public SceneObject prefab = null!;
    public SceneObject spawnPoint = null!;
    public DropPlace placementPoint = null!;
}

/// <summary>
/// Lunch in grandmother's garden: the child lays the table, gives Zumi to drink and to eat, wipes his face and washes the
/// dishes. This is the frame, which lays the table and leads from round to round; each round has a manager of its own.
/// </summary>
public sealed class GameManagerMizGhaza : Component
{
    /// <summary>The play that brings a flower for the table.</summary>
    private const int Festive = 2;
    private const float CloseUp = 3;
    private const float WashingSize = 4.525675f;
    private static readonly Vector2 ZumiFace = new(0.04f, 3.12f);

    public List<ItemSpawn> items = [];

    /// <summary>From one thing to the next.</summary>
    public float delayBetweenItems = 0.25f;

    /// <summary>Where the camera stands until the drinks come.</summary>
    public Vector2 tableView;

    /// <summary>Half the height that it sees there.</summary>
    public float tableSize = 5;

    public SceneObject? tray;
    public CharacterOutfitSwapper? characterOutfitSwapper;
    public ParticleSystem? celebration;
    public SoundClip[] gameStartVoices = [];
    public SoundClip? laidVoice;
    public SoundClip? laidSound;

    public Round1ManagerMizGhaza round1Manager = null!;
    public Round4ManagerMizGhaza cleaningManager = null!;
    public Round5ManagerMizGhaza round5Manager = null!;
    public SceneObject round5CameraPosition = null!;

    /// <summary>Only one of the two places is there at a time.</summary>
    public SceneObject? terrace;
    public SceneObject? pool;

    private readonly List<DraggableItem> spawnedItems = [];

    private static HandTutorial? Hand => HandTutorial.Here;

    /// <summary>The one that the child has laid.</summary>
    public DraggableItem Laid(TableItemType type) => spawnedItems.Find(item => item.itemType == type)!;

    /// <summary>What the hand shows from now on to whoever waits.</summary>
    /// <param name="thing">What is taken.</param>
    /// <param name="place">Where it goes.</param>
    /// <param name="asks">What is said for it.</param>
    /// <param name="isNew">The child hasn't done anything like it before: it is shown at once.</param>
    public static void ShowMove(SceneObject thing, SceneObject place, SoundClip?[] asks, bool isNew = false)
    {
        Hand?.ResetValues();
        Hand?.GetObject(thing, place, () => Deck.Draw(asks));
        if (isNew)
        {
            Hand?.SetTutorial("drag");
        }
    }

    /// <summary>There is nothing to do just now.</summary>
    public static void ShowNoMove() => Hand?.PauseTutorial();

    public void PlayEatParticle() => celebration?.Play();

    public void FinishRound3AndStartRound4() => Run(ComeNear());

    /// <summary>While the screen is covered.</summary>
    public void FinishRound4AndStartRound5()
    {
        terrace.Switch(false);
        foreach (var item in spawnedItems)
        {
            item.Object.ActiveSelf = false;
        }
        pool.Switch(true);
        round5Manager.helper?.Need<CharacterOutfitSwapper>().ApplyOutfit(OutfitType.Default);
        Camera.Main.Position = round5CameraPosition.Position;
        Camera.Main.Size = WashingSize;
        round5Manager.StartRound5(cleaningManager.Eaten);
    }

    protected override void OnStart()
    {
        Camera.Main.Position = tableView;
        Camera.Main.Size = tableSize;
        characterOutfitSwapper?.ApplyOutfit(OutfitType.Default);
        GameSounds.Narrator?.Play(Deck.Draw(gameStartVoices));
        if (!Plays.Bring(Festive) && items.Find(item => item.prefab.Tag == nameof(TableItemType.Flower)) is { } flower)
        {
            items.Remove(flower);
            flower.placementPoint.Object.Destroy();
        }
        Run(LayTable());
    }

    private IEnumerator<Wait> LayTable()
    {
        foreach (var entry in items)
        {
            var item = entry.prefab.Copy(null, entry.spawnPoint.Position).Need<DraggableItem>();
            item.Need<ComeIn>().delay = spawnedItems.Count * delayBetweenItems;
            item.SetTargetPlacement(entry.placementPoint);
            spawnedItems.Add(item);
        }
        yield return Wait.Seconds(items.Count * delayBetweenItems);
        while (spawnedItems.Find(item => !item.IsAtHome) is { } next)
        {
            ShowMove(next.Object, next.TargetPlacement.Object, gameStartVoices, isNew: next == spawnedItems[0]);
            yield return Wait.Until(() => next.IsAtHome);
        }
        ShowNoMove();
        GameSounds.Effects?.PlayOneShot(laidSound);
        GameSounds.Narrator.Remark(laidVoice);
        PlayEatParticle();
        foreach (var entry in items)
        {
            entry.placementPoint.Object.Destroy();
        }
        tray?.MoveYTo(tray.Position.Y - 4, 0.5f).Ease(Ease.InBack).Then(() => tray.Destroy());
        round1Manager.StartRound1();
    }

    private IEnumerator<Wait> ComeNear()
    {
        Camera.Main.Object.MoveTo(ZumiFace, 0.6f).Ease(Ease.InOutSine);
        yield return Camera.Main.SizeTo(CloseUp, 0.6f).Ease(Ease.InOutSine);
        cleaningManager.StartCleaning();
    }
}
