namespace Velundra.Map;

/// <summary>Keeps a few clouds over a part of the town. One that was tapped away comes back elsewhere.</summary>
public sealed class CloudSpawner : Component
{
    public SceneObject cloudPrefab = null!;
    public SceneObject? cloudParent;
    public Vector2 zoneCenterOffset;
    public float zoneWidth = 5;
    public float zoneHeight = 3;
    public float isometricYRatio = 0.5f;
    public int initialSpawnCount = 5;
    public float minDistanceBetweenClouds = 1.5f;
    public float respawnDelay = 4;
    public int maxSpawnAttempts = 30;
    public float minCloudScale = 0.85f;
    public float maxCloudScale = 1.2f;

    private readonly List<CloudInteraction> activeClouds = [];

    public void SpawnInitialClouds()
    {
        for (var i = 0; i < initialSpawnCount; i++)
        {
            TrySpawnCloud();
        }
    }

    protected override void OnStart() => SpawnInitialClouds();

    private void TrySpawnCloud()
    {
        for (var i = 0; i < maxSpawnAttempts; i++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
            var reach = MathF.Sqrt(Chance.Range(0, 1f)) / 2;
            var place = Position + zoneCenterOffset + new Vector2(cos * zoneWidth, sin * zoneHeight * isometricYRatio) * reach;
            if (activeClouds.TrueForAll(cloud => Vector2.Distance(cloud.Position, place) >= minDistanceBetweenClouds))
            {
                Spawn(place);
                return;
            }
        }
    }

    private void Spawn(Vector2 place)
    {
        var cloud = cloudPrefab.Copy(cloudParent);
        cloud.Position = place;
        cloud.LocalScale *= Chance.Range(minCloudScale, maxCloudScale);
        cloud.Get<MapInteractable>()?.originalScale = cloud.LocalScale;
        var life = cloud.Need<CloudInteraction>();
        life.OnCloudRemoved += Removed;
        activeClouds.Add(life);
    }

    private void Removed(CloudInteraction cloud)
    {
        activeClouds.Remove(cloud);
        CallLater(TrySpawnCloud, respawnDelay);
    }
}

/// <summary>A cloud that sways on the spot and dissolves when it is tapped.</summary>
public sealed class CloudInteraction : Component
{
    public SceneObject? cloudVisual;
    public float floatDistanceX = 0.15f;
    public float floatDistanceY = 0.2f;
    public float floatDurationX = 3;
    public float floatDurationY = 3.5f;
    public float fadeDelay = 0.2f;
    public float fadeDuration = 0.5f;

    private bool isDisappearing;

    public event Action<CloudInteraction>? OnCloudRemoved;

    protected override void OnStart()
    {
        Get<MapInteractable>()?.OnInteractionComplete += Disappear;
        var visual = cloudVisual ?? Object;
        var place = visual.LocalPosition;
        visual.MoveLocalXTo(place.X + floatDistanceX, floatDurationX).Ease(Ease.InOutSine).BackAndForth();
        visual.MoveLocalYTo(place.Y + floatDistanceY, floatDurationY).Ease(Ease.InOutSine).BackAndForth();
    }

    private void Disappear()
    {
        if (!isDisappearing)
        {
            isDisappearing = true;
            Get<Collider>()?.Enabled = false;
            (cloudVisual ?? Object).StopTweens();
            Run(Fade());
        }
    }

    private IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(fadeDelay);
        yield return (cloudVisual ?? Object).FadeTo(0, fadeDuration).Ease(Ease.OutSine);
        OnCloudRemoved?.Invoke(this);
        Object.Destroy();
    }
}
