using System.Globalization;
using System.Text.Json;

namespace Velundra.Map;

/// <summary>
/// What the child has in the town besides its tasks: happiness, the furniture it was given, and where that stands. Every
/// change is stored at once.
/// </summary>
public sealed class PlayerDataManager : Component
{
    public const float MaxHappiness = 200;

    private const float FirstHappiness = 50;
    private const string KEY_HAPPINESS = "PlayerHappiness";
    private const string KEY_UNLOCKED_REWARDS = "UnlockedRewards";
    private const string LAYOUT_KEY_PREFIX = "LayoutData_";
    private const string LEGACY_KEY_FLOOR_ORDER = "LayoutOrder_Floor";
    private const string LEGACY_KEY_WALL_ORDER = "LayoutOrder_Wall";
    private const string KEY_STARS = "PlayerStars";

    /// <summary>Happiness that goes in an hour away from the app.</summary>
    public float decayPerHour = 10;

    private readonly SortedSet<int> unlockedRewards = [];
    private float currentHappiness;
    private float owedHappiness;
    private int currentStars;
    private int owedStars;
    private string? loadedSceneName;
    private SceneLayoutSaveData cachedSceneLayoutData = new();

    [NotInScene]
    public static PlayerDataManager? Instance { get => Only<PlayerDataManager>.Here; private set => Only<PlayerDataManager>.Here = value; }

    /// <summary>With what the heart bar shows from now on.</summary>
    public event Action<float>? OnHappinessChanged;

    public event Action<int>? OnStarsChanged;

    /// <summary>Stars in the wallet whose flight into the jar the child has not seen yet.</summary>
    public int OwedStars => owedStars;

    /// <summary>What the heart bar shows: hearts that are still to fly don't count yet.</summary>
    public float ShownHappiness => currentHappiness - owedHappiness;

    public float GetCurrentHappiness() => currentHappiness;

    public void AddHappiness(float amount) => SetHappiness(currentHappiness + amount);

    public void SubtractHappiness(float amount) => SetHappiness(currentHappiness - amount);

    public void ResetHappiness()
    {
        owedHappiness = 0;
        SetHappiness(0);
    }

    public void SetHappiness(float value)
    {
        currentHappiness = Math.Clamp(value, 0, MaxHappiness);
        Store.Set(KEY_HAPPINESS, currentHappiness);
        OnHappinessChanged?.Invoke(ShownHappiness);
    }

    /// <summary>The child has earned this. It is stored at once, and shows when hearts and stars arrive.</summary>
    public void BookReward(int stars, float happiness)
    {
        Store.Set(ReturnProtocol.Coins, Store.Int(ReturnProtocol.Coins) + stars);
        owedStars += stars;
        var before = currentHappiness;
        currentHappiness = Math.Min(MaxHappiness, currentHappiness + happiness);
        Store.Set(KEY_HAPPINESS, currentHappiness);
        owedHappiness += currentHappiness - before;
    }

    /// <summary>A heart of an earned reward has reached the bar.</summary>
    public void ArriveHappiness(float amount)
    {
        owedHappiness = Math.Max(0, owedHappiness - amount);
        OnHappinessChanged?.Invoke(ShownHappiness);
    }

    /// <summary>A star has reached the jar.</summary>
    /// <returns>Whether it was in the wallet already.</returns>
    public bool ArriveStar()
    {
        var wasOwed = owedStars > 0;
        owedStars = Math.Max(0, owedStars - 1);
        return wasOwed;
    }

    /// <summary>Nobody can show the flight: everything counts at once.</summary>
    public void ShowAll()
    {
        (owedHappiness, owedStars) = (0, 0);
        OnHappinessChanged?.Invoke(ShownHappiness);
    }

    public bool IsRewardUnlocked(int rewardId) => unlockedRewards.Contains(rewardId);

    public void UnlockReward(int rewardId)
    {
        if (unlockedRewards.Add(rewardId))
        {
            Store.Set(KEY_UNLOCKED_REWARDS, string.Join(',', unlockedRewards.Select(id => id.ToString(CultureInfo.InvariantCulture))));
        }
    }

    public List<SavedLayoutSlot> LoadLayout(EnvironmentCategory category)
    {
        LoadSceneLayout();
        return [.. Find(category)?.Slots.Select(slot => slot with { MicroOffset = slot.MicroOffset with { } }) ?? []];
    }

    public void SaveLayout(EnvironmentCategory category, IEnumerable<IFurnishing> orderedItems)
    {
        LoadSceneLayout();
        var present = orderedItems.Where(item => item is not Component component || component.Exists());
        FindOrAdd(category).Slots = [.. present.Select(item => new SavedLayoutSlot
        {
            RewardId = item.RewardId,
            MicroOffset = new SavedOffset { X = item.MicroOffset.X, Y = item.MicroOffset.Y },
        })];
        SaveSceneLayout();
    }

    public int GetCurrentStars() => currentStars;

    public void AddStars(int amount)
    {
        if (amount != 0)
        {
            currentStars = Math.Max(0, currentStars + amount);
            Store.Set(KEY_STARS, currentStars);
            OnStarsChanged?.Invoke(currentStars);
        }
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
        currentStars = Store.Int(KEY_STARS);
        currentHappiness = Math.Clamp(Store.Number(KEY_HAPPINESS, FirstHappiness), 0, MaxHappiness);
        foreach (var part in Store.Text(KEY_UNLOCKED_REWARDS).Split(','))
        {
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
            {
                unlockedRewards.Add(id);
            }
        }
        ApplyOfflineDecay();
        Scenes.ActiveChanged += CountWhatNobodyShows;
    }

    protected override void OnDestroy() => Scenes.ActiveChanged -= CountWhatNobodyShows;

    /// <summary>Whoever leaves in the middle of a flight has all of it. What the town has yet to show stays owed until then.</summary>
    private void CountWhatNobodyShows(Scene scene)
    {
        owedStars = Math.Min(owedStars, TaskManager.Instance?.PendingReward?.StarsReward ?? 0);
        owedHappiness = Math.Min(
            owedHappiness, (TaskManager.Instance?.PendingReward?.HeartHappinessReward ?? 0) + (SideTaskManager.Instance?.PendingReward?.heartHappiness_Reward ?? 0));
    }

    private void ApplyOfflineDecay()
    {
        var hours = Absence.TakeHours();
        if (!Store.Has(KEY_HAPPINESS))
        {
            // The first visit: nobody here has missed the child yet.
            Store.Set(KEY_HAPPINESS, currentHappiness);
        }
        else if (hours > 0 && currentHappiness < MaxHappiness)
        {
            // A full bar has earned its box, which waits.
            SubtractHappiness(hours * decayPerHour);
        }
    }

    private void LoadSceneLayout()
    {
        var scene = Scenes.Active.Name;
        if (loadedSceneName == scene)
        {
            return;
        }
        loadedSceneName = scene;
        cachedSceneLayoutData = Json.Read(Store.Text(LAYOUT_KEY_PREFIX + scene), Json.Default.SceneLayoutSaveData) ?? new SceneLayoutSaveData();
        cachedSceneLayoutData.Categories = [.. (cachedSceneLayoutData.Categories ?? []).OfType<SavedCategoryLayout>()];
        cachedSceneLayoutData.Categories.ForEach(category => category.Slots = [.. (category.Slots ?? []).OfType<SavedLayoutSlot>()]);
        if (cachedSceneLayoutData.Categories.TrueForAll(category => category.Slots.Count == 0))
        {
            var hasFloor = Migrate(EnvironmentCategory.Floor, LEGACY_KEY_FLOOR_ORDER);
            if (Migrate(EnvironmentCategory.Wall, LEGACY_KEY_WALL_ORDER) || hasFloor)
            {
                SaveSceneLayout();
            }
        }
    }

    private bool Migrate(EnvironmentCategory category, string key)
    {
        if (Json.Read(Store.Text(key), Json.Default.LegacySavedCategoryOrder) is not { RewardIds: { Count: > 0 } ids })
        {
            return false;
        }
        FindOrAdd(category).Slots = ids.ConvertAll(id => new SavedLayoutSlot { RewardId = id });
        return true;
    }

    private SavedCategoryLayout? Find(EnvironmentCategory category) =>
        cachedSceneLayoutData.Categories.Find(saved => saved.CategoryName == category.ToString());

    private SavedCategoryLayout FindOrAdd(EnvironmentCategory category)
    {
        if (Find(category) is { } known)
        {
            return known;
        }
        var added = new SavedCategoryLayout { CategoryName = category.ToString() };
        cachedSceneLayoutData.Categories.Add(added);
        return added;
    }

    private void SaveSceneLayout() => Store.Set(LAYOUT_KEY_PREFIX + loadedSceneName, JsonSerializer.Serialize(cachedSceneLayoutData, Json.Default.SceneLayoutSaveData));
}
