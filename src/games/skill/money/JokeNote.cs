namespace Velundra.Games.Skill.Money;

/// <summary>No money at all: somebody has drawn a face on it. Zumi folds a hat of it.</summary>
public sealed class JokeNote : ReturningItem
{
    public PaperHat hat = null!;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        hat.Object.ActiveSelf = true;
        hat.Object.ScaleTo(1, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
        Object.Destroy();
    }
}
