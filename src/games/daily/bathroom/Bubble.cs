namespace Velundra.Games.Daily.Bathroom;

/// <summary>Bursts as soon as a finger touches it.</summary>
public sealed class Bubble : Component
{
    public ParticleSystem splash = null!;

    protected override void OnPress(Touch touch)
    {
        splash.Position = Position;
        splash.Play();
        Sounds.PlayAt(Content.Sound("effects/pop"), Position, 0.7f, Chance.Range(0.9f, 1.4f));
        Object.Destroy();
    }
}
