namespace Velundra.Map;

/// <summary>A tree that bears fruit. What was picked grows back while nobody looks.</summary>
public sealed class FruitSource : Component
{
    public List<SceneObject> spawnPoints = [];
    public List<SceneObject> fruitPrefabs = [];
    public ParticleSystem? successEffect;
    public float completionDelay = 0.5f;
    public SoundClip? SFX;
    public float Volume = 1;
    public float punchAmount = 0.12f;
    public float duration = 0.25f;
    public float respawnCheckInterval = 0.5f;
    public float respawnDelay = 0.2f;
    public Vector2 randomScaleRange = new(0.85f, 1.15f);
    public Vector2 randomZRotationRange = new(-15, 15);

    private readonly List<FruitItem> spawnedFruits = [];
    private bool isEffectScheduled;

    /// <summary>Nothing was picked here of late.</summary>
    public bool IsFull => spawnedFruits.Count == spawnPoints.Count;

    public void SpawnAll()
    {
        StopAll();
        CancelCalls();
        spawnedFruits.ForEach(fruit => fruit.Object.Destroy());
        spawnedFruits.Clear();
        spawnPoints.ForEach(SpawnFruitAtPoint);
    }

    public void OnFruitCollected(FruitItem fruit)
    {
        spawnedFruits.Remove(fruit);
        if (spawnedFruits.Count == 0 && !isEffectScheduled)
        {
            isEffectScheduled = true;
            CallLater(PlayFinalSuccessEffect, completionDelay);
        }
        if (fruit.Object.Parent is { } point)
        {
            Run(GrowBack(point));
        }
    }

    public void PlayFinalSuccessEffect()
    {
        successEffect?.Play();
        AudioManager_Map.Instance?.PlayOneShot2(SFX, Volume, 0.95f, 1.05f);
        Object.Hop(punchAmount);
    }

    protected override void OnStart() => SpawnAll();

    private void SpawnFruitAtPoint(SceneObject point)
    {
        var fruit = Chance.Pick(fruitPrefabs).Copy(point);
        fruit.LocalPosition = Vector2.Zero;
        fruit.LocalScale *= Chance.Range(randomScaleRange.X, randomScaleRange.Y);
        fruit.LocalAngle = Chance.Range(randomZRotationRange.X, randomZRotationRange.Y);
        var item = fruit.Need<FruitItem>();
        item.Initialize(this);
        spawnedFruits.Add(item);
        isEffectScheduled = false;
    }

    private IEnumerator<Wait> GrowBack(SceneObject point)
    {
        while (IsSeen(point.Position))
        {
            yield return Wait.Seconds(respawnCheckInterval);
        }
        yield return Wait.Seconds(respawnDelay);
        SpawnFruitAtPoint(point);
    }

    private static bool IsSeen(Vector2 place)
    {
        var screen = Camera.Main.ToScreen(place);
        return screen.X >= 0 && screen.X <= Screen.Width && screen.Y >= 0 && screen.Y <= Screen.Height;
    }
}

/// <summary>One fruit on its tree. A tap picks it.</summary>
public sealed class FruitItem : Component, IInteractable
{
    public SceneObject? collectEffect;

    private FruitSource? parentSource;

    public bool IsCollected { get; private set; }

    public Picture? Sprite => Get<SpriteRenderer>()?.Picture;

    public void Initialize(FruitSource source) => parentSource = source;

    public bool TryInteract()
    {
        FruitCollectSystem.Instance?.Collect(this);
        return true;
    }

    public bool TryCollect()
    {
        if (IsCollected)
        {
            return false;
        }
        IsCollected = true;
        VoiceManager_Map.Instance?.PlayFruitClickVoice();
        parentSource?.OnFruitCollected(this);
        Get<Collider>()?.Enabled = false;
        Get<SpriteRenderer>()?.Visible = false;
        if (collectEffect is not null)
        {
            var burst = collectEffect.Copy(Object);
            burst.Position = Position;
            burst.Get<ParticleSystem>()?.Play();
        }
        Object.Destroy(after: 1);
        return true;
    }
}

/// <summary>A picked fruit jumps up and flies into the basket; from there a heart flies on.</summary>
public sealed class FruitCollectSystem : Component
{
    public SceneObject rootCanvas = null!;
    public SceneObject flyingFruit = null!;
    public BasketUIReceiver basketUI = null!;
    public SoundClip? fruitClickSfx;
    public float F_sfxVolume = 1;
    public SoundClip? fruitBasketSfx;
    public float B_sfxVolume = 1;
    public float happinessPerFruit = 1;
    public float flyDuration = 0.85f;
    public float arcPower = 150;
    public float endScale = 0.5f;
    public float pushDistance = 60;
    public float pushDuration = 0.12f;
    public float randomPushX = 35;

    [NotInScene]
    public static FruitCollectSystem? Instance { get => Only<FruitCollectSystem>.Here; private set => Only<FruitCollectSystem>.Here = value; }

    public void Collect(FruitItem fruit)
    {
        var (place, picture) = (fruit.Position, fruit.Sprite);
        if (fruit.TryCollect())
        {
            AudioManager_Map.Instance?.PlayFruitClickPitchShifted(fruitClickSfx, F_sfxVolume);
            basketUI.RequestShow();
            SpawnAndFlyFruit(place, picture);
        }
    }

    protected override void OnCreate() => Instance = this;

    private void SpawnAndFlyFruit(Vector2 place, Picture? picture)
    {
        var fruit = flyingFruit.Copy(rootCanvas);
        fruit.Need<ImageView>().Picture = picture;
        var start = rootCanvas.ToLocal(place);
        var top = start + new Vector2(Chance.Range(-randomPushX, randomPushX), pushDistance);
        fruit.LocalPosition = start;
        fruit.LocalAngle = Chance.Range(-20f, 20f);
        var tilt = fruit.LocalAngle;
        Tweens.Sequence(fruit.Need<ImageView>())
            .Append(fruit.MoveLocalTo(top, pushDuration).Ease(Ease.OutQuad))
            .Append(this.Change(0, 1, flyDuration, t =>
            {
                fruit.LocalPosition = Bow.At(top, rootCanvas.ToLocal(basketUI.TargetPoint.Position), arcPower, t);
                var share = Math.Clamp(t, 0, 1);
                fruit.LocalAngle = tilt * (1 - share);
                fruit.LocalScale = new Vector2(1 + (endScale - 1) * share);
            }).Ease(Ease.InBack))
            .Then(() =>
            {
                fruit.Destroy();
                basketUI.PlayCollectFeedback();
                AudioManager_Map.Instance?.PlayFruitBasketPitchShifted(fruitBasketSfx, B_sfxVolume);
                RewardFlyToUIManager.Instance?.PlayFruitBasketHeartReward(basketUI.TargetPoint.Position, happinessPerFruit);
            });
    }
}

/// <summary>The basket: comes in from below when something is picked, and goes again after a while.</summary>
public sealed class BasketUIReceiver : Component
{
    public Element basketRoot = null!;
    public SceneObject basketVisual = null!;
    public SceneObject targetPoint = null!;
    public ParticleSystem? pa;
    public float showDuration = 0.4f;
    public float hideDuration = 0.5f;
    public float idleWaitTime = 1.5f;
    public Vector2 hiddenPosition = new(0, -300);
    public Vector2 visiblePosition;
    public SoundClip? sfxbasket;
    public float volume = 1;

    private Tween? move;
    private Routine? hide;
    private bool isVisible;

    public SceneObject TargetPoint => targetPoint;

    public void RequestShow()
    {
        HideLater();
        if (!isVisible)
        {
            isVisible = true;
            Slide(visiblePosition, showDuration, Ease.OutBack);
            AudioManager_Map.Instance?.PlayOneShot(sfxbasket, volume, 0.95f, 1.05f);
        }
    }

    public void PlayCollectFeedback()
    {
        HideLater();
        basketVisual.Hop(0.25f);
        pa?.Play();
    }

    public void HideBasket()
    {
        isVisible = false;
        Slide(hiddenPosition, hideDuration, Ease.InBack);
    }

    protected override void OnCreate() => basketRoot.AnchoredPosition = hiddenPosition;

    private void Slide(Vector2 place, float seconds, Ease ease)
    {
        move?.Stop();
        move = basketRoot.MoveTo(place, seconds).Ease(ease);
    }

    private void HideLater()
    {
        Stop(hide);
        hide = Run(Wait());
    }

    private IEnumerator<Engine.Wait> Wait()
    {
        yield return Engine.Wait.RealSeconds(idleWaitTime);
        HideBasket();
    }
}

/// <summary>Zumi comes to a tree full of fruit and has something to say to it.</summary>
public sealed class FruitProximityZone : Component
{
    public string playerTag = "Player";

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == playerTag && Get<FruitSource>() is { IsFull: true })
        {
            VoiceManager_Map.Instance?.PlayFruitProximityVoice();
        }
    }
}
