namespace Velundra.Games.Skill.Shadows;

/// <summary>A food that looks for its shadow. Laid on it, it stays there and moves with it.</summary>
public sealed class MoveSystem : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<Shade>()?.Stand();
        Object.SetParent(place.Object);
        Object.MoveLocalTo(Vector2.Zero, 0.2f).Ease(Ease.OutCubic);
        Object.TurnShortTo(0, 0.2f);
        Object.ScaleTo(1, 0.2f);
    }
}
