namespace Velundra.Games.Science.SpaceStation;

/// <summary>A room of the station.</summary>
public sealed class SpaceStationMap : Component
{
    /// <summary>Where letters may land.</summary>
    public List<SceneObject> spawnPoints = [];

    /// <summary>Where the cat dozes.</summary>
    public SceneObject cat = null!;

    /// <summary>The light of the room.</summary>
    public Color light = new(1, 1, 1);

    public SoundClip? welcome;
}
