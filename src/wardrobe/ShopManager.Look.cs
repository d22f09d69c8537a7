namespace Velundra.Wardrobe;

/// <summary>How the clothes on the rope show whose they are, what is new, and what the stars are enough for.</summary>
public sealed partial class ShopManager
{
    public float pulseScale = 1.12f;

    /// <summary>Seconds to grow, and as many to shrink.</summary>
    public float pulseTime = 0.18f;
    public float pulseCooldown = 1.2f;

    /// <summary>Degrees in a second.</summary>
    public float peRotateSpeed = 80;
    public float lockedKeyPunchScale = 1.8839f;
    public float lockedKeyPunchUpTime = 0.2f;
    public float lockedKeyPunchDownTime = 0.5f;
    public float lockedKeyMinRotZ = -22.072f;
    public float lockedKeyMaxRotZ = 23.487f;
    public float lockedKeyRotateSpeed = 12;

    private int shownBalance = -1;

    private void ShowItems()
    {
        foreach (var item in shopItems)
        {
            var isUnlocked = item.IsUnlocked;
            if (item.IsThere && item.LooksUnlocked != isUnlocked)
            {
                item.LooksUnlocked = isUnlocked;
                item.keyObj.Switch(!isUnlocked);
                item.clothesKeyObj.Switch(!isUnlocked);
                item.statusText?.Text = isUnlocked ? "انتخاب" : $"{item.cost} ستاره";
            }
        }
        var stars = Store.Int(ReturnProtocol.Coins);
        if (shownBalance != stars)
        {
            shownBalance = stars;
            coinText?.Text = $"{stars}";
        }
    }

    private void ShowWhatCanBeBought()
    {
        if (starManager is null)
        {
            return;
        }
        var pulses = Clock.Now >= nextPulseTime;
        foreach (var item in shopItems)
        {
            var canBeBought = item is { key: true, IsUnlocked: false } && Balance >= item.cost;
            if (canBeBought && pulses)
            {
                Pulse(item);
            }
            var isShown = canBeBought || item.Index == Newest;
            item.peObj.Switch(isShown);
            if (isShown)
            {
                item.peObj?.LocalAngle += peRotateSpeed * Clock.UnscaledDelta;
            }
        }
        if (pulses)
        {
            nextPulseTime = Clock.Now + pulseCooldown;
        }
    }

    private void ShowNew(ShopItem item)
    {
        item.peObj.Switch(true);
        Pulse(item);
        if (item.btn is { } button)
        {
            button.Object.ScaleTo(button.Object.LocalScale * 1.08f, 0.12f).Ease(Ease.Linear).InRealTime().BackAndForth(2);
        }
    }

    private void Pulse(ShopItem item)
    {
        if (item.textRoot is { } words && pulsingItems.Add(item))
        {
            words.ScaleTo(words.LocalScale * pulseScale, pulseTime).Ease(Ease.Linear).InRealTime().BackAndForth(2).Then(() => pulsingItems.Remove(item));
        }
    }

    private void PunchKey(ShopItem item)
    {
        if (item.clothesKeyObj is { } key && lockedKeyAnimating.Add(item))
        {
            Run(Punch(item, key));
        }
    }

    private IEnumerator<Wait> Punch(ShopItem item, SceneObject key)
    {
        var (scale, angle) = (key.LocalScale, key.LocalAngle);
        for (var elapsed = 0f; elapsed < lockedKeyPunchUpTime + lockedKeyPunchDownTime; elapsed += Clock.UnscaledDelta)
        {
            var grown = elapsed < lockedKeyPunchUpTime
                ? elapsed / lockedKeyPunchUpTime
                : 1 - (elapsed - lockedKeyPunchUpTime) / lockedKeyPunchDownTime;
            key.LocalScale = scale * (1 + (lockedKeyPunchScale - 1) * grown);
            var swing = 1 - Math.Abs((float)(Clock.UnscaledNow * lockedKeyRotateSpeed % 2) - 1);
            key.LocalAngle = lockedKeyMinRotZ + (lockedKeyMaxRotZ - lockedKeyMinRotZ) * swing;
            yield return Wait.Frame;
        }
        (key.LocalScale, key.LocalAngle) = (scale, angle);
        lockedKeyAnimating.Remove(item);
    }
}
