namespace Velundra.Map;

/// <summary>
/// Where the stars of the town arrive. A jar comes up and opens for them, each one falls in and is counted, and the jar leaves
/// soon after the last.
/// </summary>
public sealed class StarContainer_Map : Component
{
    private const float LidCloses = 0.7f;

    public Label? starCountText;

    /// <summary>Over the place, and in it.</summary>
    public SceneObject point1 = null!;
    public SceneObject point2 = null!;
    public float jumpPower = 120;
    public float jumpDuration = 0.45f;
    public float enterDuration = 0.2f;
    public float popScaleMultiplier = 1.2f;
    public ParticleSystem? reward;
    public SoundClip? arrival;

    public StarContainer? jar;

    /// <summary>What holds the jar, and where it waits and shows.</summary>
    public Element? jarPlace;
    public Vector2 jarHidden;
    public Vector2 jarShown;
    public float showDuration = 0.4f;

    private int flyingStarsCount;
    private bool isVisible;

    /// <summary>Stars are on their way.</summary>
    public void PrepareContainer()
    {
        CancelCalls(Leave);
        if (jar is null)
        {
            return;
        }
        if (!isVisible)
        {
            isVisible = true;
            jarPlace?.Object.ActiveSelf = true;
            jarPlace?.MoveTo(jarShown, showDuration).Ease(Ease.OutBack);
        }
        CallLater(jar.PrepareContainer, showDuration);
    }

    /// <summary>A finished star flies in.</summary>
    public void QueueStar(SceneObject star, SceneObject layer)
    {
        flyingStarsCount++;
        PrepareContainer();
        Tweens.Sequence(star.Need<ImageView>())
            .Append(star.JumpLocalTo(layer.ToLocal(point1.Position), jumpPower, jumpDuration))
            .Join(star.ScaleTo(0.45f, jumpDuration).Ease(Ease.InQuad))
            .Append(star.MoveLocalTo(layer.ToLocal(point2.Position), enterDuration).Ease(Ease.InQuad))
            .Join(star.ScaleTo(0, enterDuration).Ease(Ease.InBack))
            .Then(() =>
            {
                star.Destroy();
                AddStar(1);
                if (--flyingStarsCount == 0 && jar is not null)
                {
                    jar.StartCloseDelay();
                    CallLater(Leave, jar.closeDelay + LidCloses);
                }
            });
    }

    /// <summary>Into the wallet, unless the child has it already and only sees it arrive.</summary>
    public void AddStar(int amount)
    {
        if (PlayerDataManager.Instance?.ArriveStar() != true)
        {
            Store.Set(ReturnProtocol.Coins, Store.Int(ReturnProtocol.Coins) + amount);
        }
        ShowCount();
        Object.Hop(popScaleMultiplier - 1);
        reward?.Play();
        AudioManager_Map.Instance?.PlayOneShot(arrival, 1, 0.95f, 1.05f);
    }

    protected override void OnStart()
    {
        jarPlace?.AnchoredPosition = jarHidden;
        Hide();
        ShowCount();
    }

    /// <summary>What the child hasn't seen arrive isn't in the jar yet.</summary>
    protected override void OnFrame() => jar?.Elsewhere = PlayerDataManager.Instance?.OwedStars ?? 0;

    private void Leave()
    {
        isVisible = false;
        jarPlace?.MoveTo(jarHidden, showDuration).Ease(Ease.InBack).Then(Hide);
    }

    /// <summary>In an upright window the town goes on below its place.</summary>
    private void Hide()
    {
        if (!isVisible)
        {
            jarPlace?.Object.ActiveSelf = false;
        }
    }

    private void ShowCount() => starCountText?.Text = $"{Store.Int(ReturnProtocol.Coins) - (PlayerDataManager.Instance?.OwedStars ?? 0)}";
}
