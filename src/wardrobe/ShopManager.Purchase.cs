namespace Velundra.Wardrobe;

/// <summary>A purchase: the jar opens, stars fly into the shop, and what is left is counted down.</summary>
public sealed partial class ShopManager
{
    /// <summary>From one star of the count to the next.</summary>
    private const float CountTime = 0.05f;
    private const float SlideTime = 1;

    /// <summary>From where the bar stands to where it makes way.</summary>
    private static readonly Vector2 Aside = new(500, 0);

    private Vector2? barPlace;
    private Routine? jar;

    public StarContainer starContainer = null!;

    /// <summary>Keeps fingers off while stars are counted.</summary>
    public SceneObject? spamPanel;

    /// <summary>Makes way for the jar.</summary>
    public SceneObject? starBar;
    public SceneObject[] star = [];
    public float moveDuration = 1;
    public float curveHeight = 1;
    public SceneObject point1 = null!;
    public SceneObject point2 = null!;
    public Label? starCounterTxt;
    public AudioSource? soundOFMusic;

    private void Buy(int index, int balance)
    {
        var cost = shopItems[index].cost;
        Clothes.Purchase(index, cost);
        // Who buys once more before the jar has closed finds it open.
        Stop(jar);
        jar = Run(OpenJar(cost));
        Run(CountDown(index, balance, cost));
    }

    private IEnumerator<Wait> CountDown(int index, int balance, int cost)
    {
        starContainer.updateMode = false;
        playParticllShop?.Play();
        PlaySoundParticll?.Play();
        PlayRandomVoice(voiceClips_GiftUnlock, interrupt: true, avoidRepeat: true);
        scrollControllerAnimator?.MoveToIndex(0, false);
        ShowNew(shopItems[index]);
        if (fittingRoom?.Tried == Clothes.InShop(index))
        {
            // He has it on already, and keeps it on.
            playerTShirt.SetShirt(index);
        }
        else
        {
            Store.Set(LastNewUnlockIndex, index);
        }
        starCounterTxt?.Text = "";
        spamPanel.Switch(true);
        yield return Wait.Seconds(3);
        for (var left = balance; left >= balance - cost; left--)
        {
            starCounterTxt?.Text = $"{left}";
            if (left < balance)
            {
                starContainer.InBuyFillSprite();
            }
            yield return Wait.Seconds(CountTime);
        }
        yield return Wait.Seconds(1);
        starCounterTxt?.Text = "";
        spamPanel.Switch(false);
        starContainer.updateMode = true;
    }

    private IEnumerator<Wait> OpenJar(int cost)
    {
        barPlace ??= starBar?.LocalPosition;
        SlideBar(Aside);
        starContainer.ShowContainer();
        yield return Wait.Until(() => starContainer.IsReady, 5, "the jar");
        starContainer.OpenLid();
        yield return Wait.Seconds(0.1f);
        soundOFMusic?.Play();
        yield return Wait.Seconds(0.9f);
        foreach (var one in star.Take(cost))
        {
            one.Need<SpriteRenderer>().Alpha = 1;
            Run(Fly(one));
            yield return Wait.Seconds(0.3f);
        }
        yield return Wait.Seconds(cost * CountTime + 1);
        starContainer.StartCloseDelay();
        yield return Wait.Seconds(3);
        SlideBar(Vector2.Zero);
    }

    private void SlideBar(Vector2 way)
    {
        if (barPlace is { } place)
        {
            starBar?.MoveLocalTo(place + way, SlideTime).Ease(Ease.Linear);
        }
    }

    private IEnumerator<Wait> Fly(SceneObject one)
    {
        one.Get<Animator>()?.Enabled = false;
        one.TurnBy(180, moveDuration).Ease(Ease.Linear);
        one.FadeTo(0, 1).After(moveDuration * 0.8f).Ease(Ease.Linear);
        for (var elapsed = 0f; elapsed < moveDuration;)
        {
            yield return Wait.Frame;
            elapsed += Clock.Delta;
            var t = Math.Min(1, elapsed / moveDuration);
            one.Position = Vector2.Lerp(point1.Position, point2.Position, t) + new Vector2(0, t < 1 ? MathF.Sin(MathF.PI * t) * curveHeight : 0);
        }
    }
}
