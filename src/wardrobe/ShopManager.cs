using Velundra.Ui;

namespace Velundra.Wardrobe;

/// <summary>
/// The tailor's shop: what costs stars is bought with them, out of the jar and before the child's eyes; everything else is
/// put on at a touch. Gifts from home hang here, too.
/// </summary>
public sealed partial class ShopManager : Component
{
    private const string LastNewUnlockIndex = "LastNewUnlockIndex";

    /// <summary>Seconds after which gifts from home are hung up.</summary>
    private const float GiftsCome = 0.1f;

    private readonly HashSet<ShopItem> movedToTop = [];
    private readonly HashSet<ShopItem> pulsingItems = [];
    private readonly HashSet<ShopItem> lockedKeyAnimating = [];
    private double nextPulseTime;
    private SoundClip? lastPlayedClip;

    public Label? coinText;

    /// <summary>Without it nothing shows what could be bought.</summary>
    public StarManger? starManager;
    public PlayerTShirt playerTShirt = null!;
    public ScrollControllerAnimator? scrollControllerAnimator;
    public AudioSource? sfxSource;
    public List<SoundClip> voiceClips_Locked = [];
    public List<SoundClip> voiceClips_GiftUnlock = [];
    public List<SoundClip> voiceClips_Unlocked = [];
    public List<SoundClip> voiceClips_CoinPurchased = [];
    public List<SoundClip> voiceClips_OpenPurchased = [];
    public ParticleSystem? playParticllShop;
    public AudioSource? PlaySoundParticll;
    public List<ShopItem> shopItems = [];
    public SelectProw? selectProw;
    public bool animateOnAnyVoice = true;

    /// <summary>Where Zumi tries things on; without it, a tap buys at once.</summary>
    public FittingRoom? fittingRoom;

    private static int Newest => Store.Int(LastNewUnlockIndex, -1);

    private static int Selected => Store.Int(Clothes.Selected, -1);

    private int Balance => starManager?.GetCoins() ?? Store.Int(ReturnProtocol.Coins);

    /// <summary>Waits for a caller: a purchase does all at once, with <see cref="Clothes.Purchase"/>.</summary>
    public static void AddCollectedShirt(int index) => Clothes.Buy(index);

    public void ClickItem(int index)
    {
        if (shopItems.ElementAtOrDefault(index) is not { } item || index == Selected)
        {
            return;
        }
        if (item.IsUnlocked)
        {
            Wear(index);
        }
        else if (Balance >= item.cost)
        {
            Buy(index, Balance);
        }
        else
        {
            PlayRandomVoice(voiceClips_Locked, interrupt: true, avoidRepeat: true);
            PunchKey(item);
            fittingRoom?.ShowWhereStarsAre();
        }
    }

    public void PlayVoice(SoundClip? clip, bool interrupt)
    {
        if (sfxSource is null || clip is null)
        {
            return;
        }
        if (interrupt)
        {
            sfxSource.Stop();
        }
        sfxSource.PlayOneShot(clip);
        if (animateOnAnyVoice)
        {
            selectProw?.PlayVoiceAnim(clip.Length);
        }
    }

    public void PlayRandomVoice(IReadOnlyList<SoundClip> clips, bool interrupt, bool avoidRepeat)
    {
        var others = avoidRepeat && clips.Count > 1 ? [.. clips.Where(clip => clip != lastPlayedClip)] : clips;
        if (others.Count > 0)
        {
            lastPlayedClip = Chance.Pick(others);
            PlayVoice(lastPlayedClip, interrupt);
        }
    }

    protected override void OnStart()
    {
        for (var i = 0; i < shopItems.Count; i++)
        {
            var (index, item) = (i, shopItems[i]);
            item.FindParts(i);
            item.btn?.Click = null;
            item.btn?.Clicked += () => Touch(index);
            if (!item.key)
            {
                item.IsUnlocked = true;
            }
        }
        UnlockFreeItems();
        ShowItems();
        scrollControllerAnimator?.MoveToIndex(0, false);
        CallLater(ProcessCollectedShirts, GiftsCome);
    }

    protected override void OnFrame()
    {
        ForgetNewest();
        ShowItems();
        UnlockFreeItems();
        foreach (var item in shopItems)
        {
            if (item is { IsThere: true, IsUnlocked: true } && !movedToTop.Contains(item))
            {
                MoveToTop(item);
            }
        }
        ShowWhatCanBeBought();
    }

    /// <summary>What isn't the child's yet is tried on first; touched once more, when its price was seen, it is bought.</summary>
    private void Touch(int index)
    {
        var outfit = Clothes.InShop(index);
        if (fittingRoom is not null && fittingRoom.Tried is { } tried && index == Selected)
        {
            // Back into his own.
            fittingRoom.Change(outfit, isTrial: false);
        }
        else if (fittingRoom is null || shopItems[index].IsUnlocked)
        {
            ClickItem(index);
        }
        else if (fittingRoom.Tried == outfit)
        {
            fittingRoom.TouchAgain();
        }
        else
        {
            fittingRoom.Change(outfit, isTrial: true);
            fittingRoom.Offer(shopItems[index].cost, () => ClickItem(index));
            PlayVoice(shopItems[index].words, interrupt: true);
        }
    }

    private void Wear(int index)
    {
        var item = shopItems[index];
        var isBought = item.key && Store.Int(Clothes.BoughtKey(index)) == 1;
        PlayRandomVoice(isBought ? voiceClips_CoinPurchased : voiceClips_Unlocked, interrupt: true, avoidRepeat: true);
        playerTShirt.SetShirt(index);
    }

    private void UnlockFreeItems()
    {
        foreach (var item in shopItems)
        {
            if (item is { key: true, cost: 0, IsUnlocked: false })
            {
                item.IsUnlocked = true;
            }
        }
    }

    /// <summary>Gifts from home hang here from now on, the newest in front.</summary>
    private void ProcessCollectedShirts()
    {
        var processed = Clothes.Ids(Clothes.Processed);
        var newest = -1;
        foreach (var id in Clothes.Ids(Clothes.Collected).Where(id => !processed.Contains(id)).Distinct().ToArray())
        {
            newest = Clothes.ShopIndexOfGift(id);
            shopItems.ElementAtOrDefault(newest)?.IsUnlocked = true;
            processed.Add(id);
        }
        Store.Set(Clothes.Processed, string.Concat(processed));
        if (shopItems.ElementAtOrDefault(newest) is { IsThere: true } item)
        {
            MoveToTop(item);
            scrollControllerAnimator?.MoveToIndex(0, false);
            Store.Set(LastNewUnlockIndex, newest);
            ShowNew(item);
            // That it is a gift is news before he has it on.
            sfxSource.SayWhenQuiet(Deck.Draw(voiceClips_OpenPurchased), () => Selected == newest);
        }
    }

    /// <summary>What he wears is new no more, wherever he has put it on.</summary>
    private void ForgetNewest()
    {
        if (Newest >= 0 && Newest == Selected)
        {
            shopItems.ElementAtOrDefault(Newest)?.peObj.Switch(false);
            Store.Delete(LastNewUnlockIndex);
        }
    }

    private void MoveToTop(ShopItem item)
    {
        item.item!.SiblingIndex = 0;
        movedToTop.Add(item);
    }
}
