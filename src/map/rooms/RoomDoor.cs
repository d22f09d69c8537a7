namespace Velundra.Map;

/// <summary>Beside the games of a house: the way into its room, where it has one.</summary>
public sealed class RoomDoor : Component
{
    public SceneObject button = null!;

    public void Enter() => TownFlow.Instance?.VisitRoom();

    protected override void OnEnable() => button.ActiveSelf = TownFlow.Instance is { HasRoom: true };
}
