namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>An empty bottle: who touches it blows on it.</summary>
public sealed class OrganBottle : Component
{
    public SoundClip? sound;

    /// <summary>Blown out of it.</summary>
    public ParticleSystem? breath;

    [NotInScene]
    public float pitch = 1;

    /// <summary>By the child.</summary>
    public event Action? Played;

    public void Blow()
    {
        Sounds.PlayAt(sound, Position, 1, pitch);
        Object.Hop(0.14f);
        breath?.Play();
    }

    protected override void OnPress(Touch touch)
    {
        Blow();
        Played?.Invoke();
    }
}
