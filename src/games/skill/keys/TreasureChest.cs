namespace Velundra.Games.Skill.Keys;

/// <summary>A locked chest. Its own key opens it, at any other it shakes its head.</summary>
public sealed class TreasureChest : Component
{
    /// <summary>The same chest with its treasure, which stays until the next stage comes.</summary>
    public SceneObject? opened;

    public void Open(SceneObject key) => opened?.Copy<OpenChest>(Object.Parent, Position).Unlock(key);

    public void Refuse() => Object.PunchTurn(3.5f, 0.5f, 5);
}
