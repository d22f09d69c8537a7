namespace Velundra.Games.Skill.Keys;

/// <summary>A locked chest, which its own key opens.</summary>
public sealed class TreasureChest : Component
{
    /// <summary>The same chest open, which stays until the next stage comes.</summary>
    public SceneObject? opened;

    /// <summary>How it looks when only the shape of its lock tells whose it is.</summary>
    public Picture? grey;

    /// <summary>What is in it.</summary>
    [NotInScene]
    public SceneObject? toy;

    public bool IsGrey => Need<SpriteRenderer>().Picture == grey;

    public void TurnGrey() => Need<SpriteRenderer>().Picture = grey;

    public void Open(SceneObject key) => opened?.Copy<OpenChest>(Object.Parent, Position).Unlock(key, toy);
}
