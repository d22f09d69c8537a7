namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>A bud beside the road. A touch opens it, and so does the road's song.</summary>
public sealed class Rose : Component
{
    public Picture bud = null!;
    public Picture flower = null!;
    public ParticleSystem petals = null!;
    public SoundClip? bloom;

    [NotInScene]
    public bool IsOpen { get; private set; }

    public void Open()
    {
        if (IsOpen)
        {
            Dance();
            return;
        }
        IsOpen = true;
        Need<SpriteRenderer>().Picture = flower;
        Object.Hop(0.25f);
        Sounds.PlayAt(bloom, Position, 0.8f, 0.85f + 0.04f * (Object.SiblingIndex % 8));
        petals.Position = Position + new Vector2(0, 0.5f);
        petals.Play();
    }

    public void Dance() => Object.Hop(0.12f);

    public void Close()
    {
        IsOpen = false;
        Need<SpriteRenderer>().Picture = bud;
    }

    protected override void OnPress(Touch touch) => Open();
}
