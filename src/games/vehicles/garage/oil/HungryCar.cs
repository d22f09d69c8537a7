namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>What of a car can be opened and fed.</summary>
public sealed class HungryCar : Component
{
    public CarLid lid = null!;
    public SceneObject engine = null!;

    /// <summary>Of the engine: it drinks the oil.</summary>
    public SceneObject mouth = null!;
    public SceneObject filler = null!;
    public SceneObject cap = null!;

    /// <summary>Where a glass can stand.</summary>
    public SceneObject roof = null!;

    /// <summary>The tank is open.</summary>
    public void Uncap() => cap.JumpLocalTo(cap.LocalPosition + new Vector2(0, -0.75f), 0.5f, 0.4f);
}
