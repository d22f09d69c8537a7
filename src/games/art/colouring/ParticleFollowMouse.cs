namespace Velundra.Games.Art.Colouring;

/// <summary>A butterfly that comes along with the finger that has caught it, sparkling; each time in another colour.</summary>
public sealed class ParticleFollowMouse : Component
{
    public ParticleSystem particleSystem = null!;

    /// <summary>Of the sparks.</summary>
    public Color[] colorGradients = [];

    /// <summary>It goes no farther.</summary>
    public Vector2 reach = new(8, 4.6f);

    private int caught;

    protected override void OnPress(Touch touch)
    {
        ChangeParticleColor(caught++ % colorGradients.Length);
        particleSystem.Play();
    }

    protected override void OnDrag(Touch touch)
    {
        Position = Vector2.Clamp(touch.World, -reach, reach);
        Object.LocalAngle = 12 * (float)Math.Sin(Clock.Now * 14);
    }

    protected override void OnRelease(Touch touch)
    {
        particleSystem.Stop();
        Object.TurnTo(0, 0.3f);
    }

    private void ChangeParticleColor(int colorIndex) => particleSystem.Colors = [colorGradients[colorIndex]];
}
