namespace Velundra.Games.Science.Planets;

/// <summary>The one place in the sky where a planet belongs. Its shadow waits there.</summary>
public sealed class OrbitSlot : Component
{
    /// <summary>Of the shadow that is seen, and of one that has gone to sleep.</summary>
    private const float Seen = 0.36f, Gone = 0.04f;

    public PlanetType planetType;
    public SceneObject silhouetteImage = null!;
    public ParticleSystem? placeVFX;

    public Vector2 DefaultScale { get; private set; }

    [NotInScene]
    public bool IsOccupied { get; private set; }

    /// <summary>From now on one has to know who belongs here.</summary>
    public void Fade() => silhouetteImage.FadeTo(Gone, 1.4f);

    public void OnPlanetPlaced()
    {
        IsOccupied = true;
        silhouetteImage.ActiveSelf = false;
        placeVFX?.Play();
    }

    protected override void OnCreate()
    {
        DefaultScale = Object.LocalScale;
        silhouetteImage.Need<SpriteRenderer>().Alpha = Seen;
    }
}
