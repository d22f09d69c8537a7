/*
 * Fills the row of stars at once or one after the other, and opens the lock of the gift at its
 * end. Enabling it starts ShowSaved, which waits a frame and then reveals the saved count;
 * disabling it sets the count back to zero. Both ways of showing stop the routine in
 * currentAnimation before they draw, so the latest request wins. OnCreate has to run before a star
 * is shown, because it fills canvasGroupCache, on which Show and Reveal rely.
 */
namespace Velundra.Hub;

/// <summary>The day's stars in a row, and at its end the gift that five of them open.</summary>
public sealed class StarProgressUI : Component
{
    /// <summary>Shines behind the gift once five stars are there.</summary>
    private const int BonusStarIndex = 5;

    /// <summary>
    /// Show and Reveal look a star up without a check, so one that joins the list after OnCreate
    /// would throw.
    /// </summary>
    private readonly Dictionary<SceneObject, Group> canvasGroupCache = [];
    private Routine? currentAnimation;

    public List<SceneObject> stars = [];

    /// <summary>Where the gift leads before there are five stars.</summary>
    public string targetSceneName = "Prow";
    public Button? rewardButton;
    public SceneObject? lockIndicator;
    public float fadeDuration = 0.35f;
    public float delayBetweenStars = 0.12f;
    public bool showSavedOnEnable = true;
    public HubManager? managerCategoryOR;

    public void LoadSavedStarsAnimated() => ShowStarsAnimated(Day.Stars);

    public void LoadSavedStarsImmediately() => SetStarsImmediately(Day.Stars);

    /// <summary>One after the other; a request that comes meanwhile starts anew.</summary>
    public void ShowStarsAnimated(int count)
    {
        Stop(currentAnimation);
        UpdateRewardButtonState(count);
        currentAnimation = Run(RevealStarsRoutine(count));
    }

    public void SetStarsImmediately(int count)
    {
        Stop(currentAnimation);
        for (var i = 0; i < stars.Count; i++)
        {
            // The first five places follow the count, place 5 follows HasGift, and places beyond
            // it stay dark. With a count of 3, places 0 to 2 are lit, and place 5 as well if a
            // gift waits from another day.
            Show(stars[i], i < BonusStarIndex ? i < count : i == BonusStarIndex && HasGift(count));
        }
        UpdateRewardButtonState(count);
    }

    public void HideAll() => SetStarsImmediately(0);

    public void UpdateRewardButtonState(int count) => lockIndicator.Switch(!HasGift(count));

    public void OnRewardButtonClicked()
    {
        // While the hub is opening something, a tap must not start a second way.
        if (managerCategoryOR is { IsOpening: true })
        {
            return;
        }
        if (Day.HasGift)
        {
            PostHogClient.Track("on_category_gift_clicked");
            managerCategoryOR?.OnGiftButtonClicked();
        }
        else if (targetSceneName.Length > 0 && Scenes.CanLoad(targetSceneName))
        {
            OpenWardrobe();
        }
    }

    public void OpenWardrobe()
    {
        PostHogClient.Track("on_prow_button_clicked");
        // Saved before the load, while this scene is still the present one.
        managerCategoryOR?.SaveCurrentScene();
        Scenes.Load(targetSceneName);
    }

    /// <summary>With so many stars in the row; one that waits from another day needs none.</summary>
    private static bool HasGift(int count) => count >= Day.STARS_REQUIRED_FOR_GIFT || (Day.HasGift && !Day.HasFiveStars);

    protected override void OnCreate()
    {
        foreach (var star in stars)
        {
            var group = star.Get<Group>() ?? star.Add<Group>();
            (group.Interactable, group.CatchesTouches) = (false, false);
            canvasGroupCache[star] = group;
        }
        // Only now, since Show needs the group of each star.
        HideAll();
        rewardButton?.Clicked += OnRewardButtonClicked;
    }

    protected override void OnEnable()
    {
        Run(ShowSaved());
    }

    protected override void OnDisable() => HideAll();

    private IEnumerator<Wait> ShowSaved()
    {
        yield return Wait.Frame;
        // By now the hub has said whether a new star comes flying.
        if (showSavedOnEnable)
        {
            LoadSavedStarsAnimated();
        }
    }

    private IEnumerator<Wait> RevealStarsRoutine(int count)
    {
        // A run that was stopped halfway may have left stars lit, so the row starts dark.
        foreach (var star in stars)
        {
            Show(star, false);
        }
        // A count of 7 still lights five places, and a shorter list ends the loop sooner.
        for (var i = 0; i < Math.Min(count, Math.Min(BonusStarIndex, stars.Count)); i++)
        {
            yield return Reveal(stars[i]);
            yield return Wait.RealSeconds(delayBetweenStars);
        }
        if (HasGift(count) && stars.Count > BonusStarIndex)
        {
            yield return Reveal(stars[BonusStarIndex]);
        }
        // Reached only when the run was not stopped, so it can't clear the routine of a newer
        // request.
        currentAnimation = null;
    }

    private Tween Reveal(SceneObject star)
    {
        star.ActiveSelf = true;
        return canvasGroupCache[star].FadeTo(1, fadeDuration).From(0).Ease(Ease.Smooth).InRealTime();
    }

    private void Show(SceneObject star, bool on)
    {
        star.ActiveSelf = on;
        // A fade that is still running would overwrite the alpha set next.
        canvasGroupCache[star].StopTweens();
        canvasGroupCache[star].Alpha = on ? 1 : 0;
    }
}
