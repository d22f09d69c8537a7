namespace Velundra.Kit;

/// <summary>Stands on a sheet above a scene: as long as it is open, nobody below it calls a child to what can't be touched.</summary>
public sealed class Covers : Component
{
    private static readonly List<Covers> open = [];

    /// <summary>Something covers the scene.</summary>
    public static bool Scene => open.Exists(one => one.Exists());

    protected override void OnEnable() => open.Add(this);

    protected override void OnDisable() => open.Remove(this);
}
