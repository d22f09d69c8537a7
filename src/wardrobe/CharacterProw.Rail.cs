namespace Velundra.Wardrobe;

/// <summary>What hangs on the rail, whose it is, and in which order.</summary>
public sealed partial class CharacterProw
{
    private const string Unlocked = "Outfit_Unlocked_";
    private const string ShopUnlocked = "ShopUnlocked_";

    /// <summary>How much is seen of what isn't the child's yet.</summary>
    private const float LockedAlpha = 128 / 255f;

    private readonly HashSet<Button> bound = [];

    /// <param name="record">One of the clothes.</param>
    /// <param name="stableIndex">Below 0 is its own.</param>
    public static bool IsOutfitUnlocked(ItemProw? record, int stableIndex)
    {
        if (record is null)
        {
            return false;
        }
        if (record.key || record.cost <= 0 || IsSet($"{Unlocked}{record.outfitType}")
            || (record.itemName.Length > 0 && (IsSet(Unlocked + record.itemName) || IsSet(ShopUnlocked + record.itemName))))
        {
            return true;
        }
        var index = stableIndex < 0 ? record.stableIndex : stableIndex;
        return index >= 0 && (IsSet(Clothes.UnlockedKey(index)) || IsSet(Clothes.BoughtKey(index)));
    }

    /// <summary>Gifts from home hang here from now on, the newest in front.</summary>
    public void ProcessCollectedShirtsGift()
    {
        var processed = Clothes.Ids(Clothes.Processed);
        ItemProw? newest = null;
        foreach (var id in Clothes.Ids(Clothes.Collected))
        {
            var index = Clothes.ShopIndexOfGift(id);
            var isNew = !processed.Contains(id);
            if (itemProw.Find(record => record.stableIndex == index || record.IsCalled(Clothes.OfGift(id).ToString())) is { } found)
            {
                UnlockOutfitPermanently(found, index);
                newest = isNew ? found : newest;
            }
            Store.Set(Clothes.UnlockedKey(index), 1);
            if (isNew)
            {
                processed.Add(id);
            }
        }
        if (newest is not null)
        {
            Store.Set(Clothes.Processed, string.Join(',', processed));
            Store.Set(LatestGift, newest.outfitType.ToString());
            BringItemToFront(newest);
            AnimateScrollToTarget(endIntroPosX, equipScrollDuration);
        }
    }

    /// <summary>Waits for a caller, as <see cref="SpendCoins"/>.</summary>
    public void RegisterCollectedShirtByItem(ItemProw record) => Clothes.Buy(Clothes.ShopIndex(record.outfitType));

    /// <summary>Waits for a caller, as <see cref="SpendCoins"/>.</summary>
    public static void AddCollectedShirt(int shopIndex)
    {
        Clothes.Buy(shopIndex);
        Store.Set(Clothes.UnlockedKey(shopIndex), 1);
    }

    public void BringTopPriorityItemToFront()
    {
        if (Store.Text(LatestGift) is { Length: > 0 } latest && itemProw.Find(record => record.IsCalled(latest)) is { } gift)
        {
            BringItemToFront(gift);
        }
        else
        {
            BringEquippedOutfitToFront();
        }
    }

    public void BringEquippedOutfitToFront() => BringItemToFront(itemProw.Find(record => record.outfitType == currentEquippedOutfit));

    public void BringItemToFront(ItemProw? record)
    {
        if (record?.item is not { } tile || !tile.Exists())
        {
            return;
        }
        tile.SiblingIndex = 0;
        itemProw = [.. itemProw.OrderBy(other => other == record ? -1 : other.item?.SiblingIndex ?? 0)];
        SetupChildButtons();
    }

    /// <summary>All the clothes pass by once.</summary>
    public void PlayIntroScrollAnimation()
    {
        if (scrollRect?.Content is { } content)
        {
            content.AnchoredPosition = content.AnchoredPosition with { X = startIntroPosX };
            AnimateScrollToTarget(endIntroPosX, introScrollDuration);
        }
    }

    public void AnimateScrollToTarget(float targetX, float duration)
    {
        if (scrollRect?.Content is { } content)
        {
            Stop(scrollRoutine);
            scrollRoutine = Run(ScrollTo(scrollRect, content, targetX, duration));
        }
    }

    public void SetupChildButtons()
    {
        foreach (var record in itemProw)
        {
            if (record.btn is { } button)
            {
                Bind(button, record);
            }
        }
    }

    public void RefreshAllPriceUI()
    {
        for (var i = 0; i < itemProw.Count; i++)
        {
            RefreshItemPriceUI(i);
        }
    }

    public void RefreshItemPriceUI(int index)
    {
        if (itemProw.ElementAtOrDefault(index) is not { item: { } tile } record)
        {
            return;
        }
        var isUnlocked = IsOutfitUnlocked(record, record.stableIndex);
        foreach (var name in new[] { "Clothing", "cap" })
        {
            if (FindDeepChild(tile, name)?.Get<ImageView>() is { } image)
            {
                image.Color = image.Color.WithAlpha(isUnlocked ? 1 : LockedAlpha);
            }
        }
        record.keyStarObj.Switch(!isUnlocked);
        if (!isUnlocked)
        {
            record.keyStarText?.Text = $"{record.cost}";
        }
    }

    private static bool IsSet(string key) => Store.Int(key) == 1;

    private static void UnlockOutfitPermanently(ItemProw record, int stableIndex)
    {
        Store.Set($"{Unlocked}{record.outfitType}", 1);
        if (record.itemName.Length > 0)
        {
            Store.Set(Unlocked + record.itemName, 1);
            Store.Set(ShopUnlocked + record.itemName, 1);
        }
        if (stableIndex >= 0)
        {
            Store.Set(Clothes.UnlockedKey(stableIndex), 1);
            Store.Set(Clothes.BoughtKey(stableIndex), 1);
        }
    }

    private static SceneObject? FindDeepChild(SceneObject parent, string name) =>
        parent.Children.Select(child => child.Name == name ? child : FindDeepChild(child, name)).FirstOrDefault(found => found is not null);

    private void Bind(Button button, ItemProw record)
    {
        button.Click = null;
        if (bound.Add(button))
        {
            button.Clicked += () => Touch(record);
        }
    }

    private void AssignStableIndexes()
    {
        for (var i = 0; i < itemProw.Count; i++)
        {
            if (itemProw[i].stableIndex < 0)
            {
                itemProw[i].stableIndex = i;
            }
        }
    }

    private void CacheItemChildren()
    {
        foreach (var record in itemProw)
        {
            if (record.item is { } tile)
            {
                record.btn ??= tile.GetBelow<Button>(inactive: true).FirstOrDefault();
                record.keyStarObj ??= FindDeepChild(tile, "keyStar");
                record.keyStarText ??= record.keyStarObj?.GetBelow<Label>(inactive: true).FirstOrDefault();
            }
        }
    }

    private IEnumerator<Wait> ScrollTo(ScrollView rail, Element content, float x, float duration)
    {
        yield return Wait.Frame;
        rail.Velocity = Vector2.Zero;
        var from = content.AnchoredPosition.X;
        // A finger that takes hold of the rail has the last word.
        for (var elapsed = 0f; elapsed < duration && !rail.IsDragged;)
        {
            elapsed += Clock.UnscaledDelta;
            var share = elapsed >= duration ? 1 : scrollAnimationCurve.At(elapsed / duration);
            content.AnchoredPosition = content.AnchoredPosition with { X = from + (x - from) * share };
            yield return Wait.Frame;
        }
    }
}
