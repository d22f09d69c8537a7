namespace Velundra.Games.Skill.Freezer;

/// <summary>A place on the shelf, where a food stands pale until the child brings it: then it fills with colour.</summary>
public sealed class freezerFoodScaleUp : Component
{
    private const float Growth = 0.2f;
    private static readonly Color Shadow = new(0.07f, 0.24f, 0.4f);

    public SceneObject? crust;

    /// <param name="food">What belongs here.</param>
    /// <param name="isFull">It stands here already.</param>
    /// <param name="isShadow">Only its outline is to be seen.</param>
    /// <param name="isFrozen">Ice has grown over it.</param>
    public void Await(SceneObject food, bool isFull, bool isShadow, bool isFrozen)
    {
        var sprite = Need<SpriteRenderer>();
        sprite.Picture = food.Need<SpriteRenderer>().Picture;
        if (isFull)
        {
            Need<DropPlace>().Destroy();
            return;
        }
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([food.Tag], 1);
        sprite.Tint = isShadow ? Shadow : new Color(1, 1, 1);
        sprite.Alpha = isShadow ? 0.6f : 0.4f;
        crust.Switch(isFrozen);
    }

    public void ScaleUp()
    {
        Get<DropPlace>()?.Destroy();
        crust?.Get<Cover>()?.Break();
        var sprite = Need<SpriteRenderer>();
        sprite.Tint = new Color(1, 1, 1);
        sprite.Alpha = 1;
        var scale = Object.LocalScale;
        Object.LocalScale = Vector2.Zero;
        Object.ScaleTo(scale, Growth).Ease(Ease.OutBack);
    }
}
