/*
 * Makes the pot it is dropped on grow its sprout, then shrinks away and is switched off.
 */
namespace Velundra.Games.Skill.Vases;

/// <summary>A seed for grandmother's empty pot.</summary>
public sealed class Seed : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Need<Sprout>().Grow();
        Object.ScaleTo(0, 0.2f).Then(() => Object.ActiveSelf = false);
    }
}
