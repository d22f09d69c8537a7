namespace Velundra.Games.Skill.Tidy;

/// <summary>A toy or a thing on its way into a drawer.</summary>
public sealed class Draggable : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Object.GetAbove<Drawer>()?.heap?.Take(Need<SpriteRenderer>());
        Object.Destroy();
    }
}
