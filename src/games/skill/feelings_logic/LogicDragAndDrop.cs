/*
 * Slides a taken card onto its place in 0.2 seconds while it shrinks away, then destroys it.
 */
namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>The card of a feeling.</summary>
public sealed class LogicDragAndDrop : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.MoveTo(place.Position, 0.2f);
        Object.ScaleTo(0, 0.5f).Ease(Ease.InBack).Then(() => Object.Destroy());
    }
}
