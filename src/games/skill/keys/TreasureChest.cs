namespace Velundra.Games.Skill.Keys;

/// <summary>A locked chest: opened, it shows its treasure until the next stage comes.</summary>
public sealed class TreasureChest : Component
{
    public SceneObject? opened;

    public void Open() => opened?.Copy(Object.Parent, Position);
}
