namespace Velundra.Games.Skill.FishFeeding;

/// <summary>The child puts it on whichever fish it likes, and that one keeps it to the end.</summary>
public sealed class PartyHat : ReturningItem
{
    public Picture? picture;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Need<FoodChecker>().Wear(Object);
    }
}
