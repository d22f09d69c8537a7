namespace Velundra.Games.Science.OceanAnimals;

/// <summary>One way down through the reef.</summary>
public sealed class RouteData
{
    /// <summary>All of it; the others are switched off.</summary>
    public SceneObject routeRoot = null!;
    public SceneObject startPoint = null!;

    /// <summary>Where friends may live.</summary>
    public SceneObject[] spawnPoints = [];

    /// <summary>Whose home it is, as in animals.tsv.</summary>
    public string sea = "Gulf";

    /// <summary>All hide in the dark until light falls on them.</summary>
    public bool hides;
}
