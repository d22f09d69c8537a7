namespace Velundra.Games.Skill.Donuts;

/// <summary>A donut that is dipped here comes out with this icing, whatever it had before.</summary>
public sealed class IcingPot : Component
{
    /// <summary>Shows what is in it.</summary>
    public SpriteRenderer sign = null!;

    [NotInScene]
    public SceneObject Kind { get; private set; } = null!;

    public void Hold(SceneObject kind, SceneObject other)
    {
        Kind = kind;
        sign.Picture = kind.Need<SpriteRenderer>().Picture;
        Need<DropPlace>().takes = [DonutDragger.Plain, other.Tag];
        Object.ActiveSelf = true;
    }
}
