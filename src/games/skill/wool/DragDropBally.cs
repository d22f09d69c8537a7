namespace Velundra.Games.Skill.Wool;

/// <summary>A ball of wool on its way to the vat of its colour.</summary>
public sealed class DragDropBally : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<Movablegarbagecan>()?.Take(Object);
    }
}
