namespace Velundra.Wardrobe;

/// <summary>
/// A gift box that stands by itself: it drops down, opens at a touch and shows three shirts; when one is chosen, all slide
/// away and the day's gift is taken. Its scene begins it with <see cref="PlayGiftAnimation"/>.
/// </summary>
public sealed class ShirtAndRewardManager : Component
{
    private const int Offered = 3;
    private const float SlideTime = 0.5f;

    private static readonly Vector2 Below = new(0, -10);

    public SceneObject? giftPanel;

    /// <summary>Where the shirts are shown.</summary>
    public SceneObject[] shirtObj = [];

    /// <summary>All that may be in the box.</summary>
    public Picture[] shirtSp = [];
    public Animator? giftAnimator;
    public Animator? shirtAnimator;
    public ParticleSystem? rewardParticles;
    public SoundClip[] outfitChoiceClips = [];
    public SoundClip[] outfitSelectedClips = [];

    /// <summary>What is in the box now, by its place among all.</summary>
    [NotInScene]
    public List<int> shirtIndex { get; } = [];

    public void PlayGiftAnimation()
    {
        giftAnimator?.Trigger("GiftMoveDown");
        giftAnimator?.Trigger("ShirtIsSpawned");
        rewardParticles?.Play();
    }

    public void OnGiftClicked()
    {
        PlayGiftAnimation();
        ShirtRandomizer();
    }

    /// <summary>No two alike; where there are fewer shirts than places, the others stay empty.</summary>
    public void ShirtRandomizer()
    {
        var all = Enumerable.Range(0, shirtSp.Length).ToList();
        all.Shuffle();
        shirtIndex.Clear();
        shirtIndex.AddRange(all.Take(Offered));
        for (var i = 0; i < shirtObj.Length; i++)
        {
            shirtObj[i].ActiveSelf = i < shirtIndex.Count;
            if (i < shirtIndex.Count)
            {
                shirtObj[i].Need<SpriteRenderer>().Picture = shirtSp[shirtIndex[i]];
            }
        }
    }

    public void OnShirtButtonClicked(int _shirtIndex)
    {
        if (Day.CollectGift() is > 0 and var given)
        {
            // At home they fly out of their row into the jar.
            Day.LeaveStars(given);
        }
        shirtAnimator?.Trigger("Shirt_OnClick");
        PlayWardrobeAnimation(_shirtIndex);
    }

    /// <summary>All slide away alike, whichever was chosen.</summary>
    public void PlayWardrobeAnimation(int _shirtIndex)
    {
        foreach (var shirt in shirtObj)
        {
            shirt.MoveTo(Below, SlideTime).Ease(Ease.Linear);
        }
        CallLater(ShowChosen, SlideTime);
    }

    private void ShowChosen() => shirtAnimator?.Trigger("ShirtSelected");
}
