namespace Velundra.Games.Science.Planets;

/// <summary>Draws a golden ring round the sun through the place of each planet.</summary>
public sealed class SolarOrbitGenerator : Component
{
    public Color ringColor = new(1, 1, 1, 0.25f);
    public float lineThickness = 0.035f;
    public int segments = 120;
    public OrbitSlot[] orbits = [];
    public SoundClip? hum;

    /// <summary>Rings that are there already go.</summary>
    public void GenerateOrbits()
    {
        foreach (var ring in Object.Children.ToArray())
        {
            ring.Destroy();
        }
        foreach (var slot in orbits)
        {
            var ring = new SceneObject($"Ring_{slot.planetType}", Object).Add<UIRingRenderer>();
            (ring.segments, ring.thickness, ring.color, ring.hum) = (segments, lineThickness, ringColor, hum);
            ring.pitch = MathF.Pow(2, (7 - (int)slot.planetType) / 8f);
            ring.SetRadius(slot.LocalPosition.Length());
        }
    }

    protected override void OnCreate() => GenerateOrbits();
}
