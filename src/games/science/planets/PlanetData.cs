namespace Velundra.Games.Science.Planets;

/// <summary>From the sun outwards. Voices and pictures have the same names.</summary>
public enum PlanetType
{
    Mercury,
    Venus,
    Earth,
    Mars,
    Jupiter,
    Saturn,
    Uranus,
    Neptune,
}

/// <summary>What is known of a planet.</summary>
public sealed class PlanetData
{
    public PlanetType planetType;

    /// <summary>For who reads along.</summary>
    public string planetName = "";

    public SceneObject planetPrefab = null!;

    /// <summary>Its size in the tray.</summary>
    public float trayScale = 0.5f;

    public Picture? infoPhoto;

    /// <summary>Its glow in the dark.</summary>
    public Color glow = new(1, 1, 1);

    /// <summary>Those that can be seen from here with a small telescope, or nearly.</summary>
    public int moons;

    /// <summary>How it answers a finger.</summary>
    public SoundClip? sound;

    public SoundClip Voice => Content.Sound($"planets/{planetType}");

    public SoundClip Fact => Content.Sound($"planets/{planetType}-fact");

    /// <summary>After whom it comes.</summary>
    public SoundClip Place => Content.Sound($"planets/{planetType}-place");

    /// <summary>In the mode of the tune, higher with each step away from the sun.</summary>
    public float Pitch => MathF.Pow(2, (planetType switch
    {
        PlanetType.Mercury => -7,
        PlanetType.Venus => -5,
        PlanetType.Earth => -3.5f,
        PlanetType.Mars => -2,
        PlanetType.Jupiter => 0,
        PlanetType.Saturn => 2,
        PlanetType.Uranus => 3.5f,
        _ => 5,
    }) / 12f);
}
