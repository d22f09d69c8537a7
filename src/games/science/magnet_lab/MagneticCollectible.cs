namespace Velundra.Games.Science.MagnetLab;

/// <summary>Something of iron that the storm has thrown into the sand: it leaps to the magnet. A tap on it calls the magnet.</summary>
public sealed class MagneticCollectible : Component
{
    /// <summary>Lies over it until it leaps.</summary>
    public SceneObject? heap;

    public ParticleSystem? sand;

    private bool isPulled;

    [NotInScene]
    public bool IsCollected { get; private set; }

    [NotInScene]
    public LabThing Thing { get; set; } = null!;

    /// <summary>Where its iron is: a magnet takes a hammer by the head.</summary>
    public Vector2 Head => Position + Thing.Head;

    /// <summary>Slides towards the magnet; the first time it bursts out of the sand.</summary>
    /// <param name="to">The magnet's poles.</param>
    /// <param name="way">So far at most.</param>
    public void BePulled(Vector2 to, float way)
    {
        if (!isPulled)
        {
            isPulled = true;
            heap?.ScaleTo(new Vector2(1.15f, 0.3f), 0.25f);
            heap?.SetParent(Object.Parent);
            sand?.Play();
            Need<SpriteRenderer>().Order = 12;
        }
        var left = to - Head;
        Position += left.Length() <= way ? left : Vector2.Normalize(left) * way;
    }

    public void Collect()
    {
        IsCollected = true;
        Object.Destroy();
    }

    protected override void OnClick(Touch touch) => Find.First<MagnetController>()?.GoTo(Head);
}
