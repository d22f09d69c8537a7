namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>A place that goes along with another one.</summary>
public sealed class BesideOf : Component
{
    public SceneObject thing = null!;
    public Vector2 offset;

    protected override void OnStart() => Position = thing.Position + offset;

    protected override void OnFrame() => Position = thing.Position + offset;
}
