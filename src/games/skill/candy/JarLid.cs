namespace Velundra.Games.Skill.Candy;

/// <summary>Lies beside the jar until that is full.</summary>
public sealed class JarLid : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.SetParent(place.Object);
        Object.MoveLocalTo(Vector2.Zero, 0.2f).Ease(Ease.OutCubic);
        Object.TurnTo(0, 0.2f);
        Need<Collider>().Enabled = false;
    }
}
