namespace Velundra.Map;

/// <summary>Where the stars of the town arrive: each one that falls in is counted, and the place hops.</summary>
public sealed class StarContainer_Map : Component
{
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

    /// <summary>A finished star flies in.</summary>
    public void QueueStar(SceneObject star, SceneObject layer) => Tweens.Sequence(star.Need<ImageView>())
        .Append(star.JumpLocalTo(layer.ToLocal(point1.Position), jumpPower, jumpDuration))
        .Join(star.ScaleTo(0.45f, jumpDuration).Ease(Ease.InQuad))
        .Append(star.MoveLocalTo(layer.ToLocal(point2.Position), enterDuration).Ease(Ease.InQuad))
        .Join(star.ScaleTo(0, enterDuration).Ease(Ease.InBack))
        .Then(() =>
        {
            star.Destroy();
            AddStar(1);
        });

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

    protected override void OnStart() => ShowCount();

    private void ShowCount() => starCountText?.Text = $"{Store.Int(ReturnProtocol.Coins) - (PlayerDataManager.Instance?.OwedStars ?? 0)}";
}
