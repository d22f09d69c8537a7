namespace Velundra.Games.Skill.HealthyTable;

/// <summary>A food that the child gives to Zumi. Wherever it is let go, somebody says what it does for us.</summary>
public sealed class MoveSysteTable : ReturningItem
{
    /// <summary>Its number among the foods.</summary>
    public int indexFme;

    protected override void PickUp()
    {
        base.PickUp();
        ItsGame?.zumi?.Wonder();
    }

    protected override void PutDown()
    {
        base.PutDown();
        Find.First<TableRandomizer>()?.Comment(indexFme);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.MoveTo(place.Position, 0.2f);
        Object.ScaleTo(0, 0.5f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }
}
