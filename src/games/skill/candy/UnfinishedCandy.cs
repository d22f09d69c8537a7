namespace Velundra.Games.Skill.Candy;

/// <summary>A sweet that lacks a part, until it is brought. Then sugar may fall on it, and it may get a face.</summary>
public sealed class UnfinishedCandy : Component
{
    /// <summary>How it looks when it is complete.</summary>
    public SpriteRenderer whole = null!;

    /// <summary>Where the part is missing.</summary>
    public DropPlace candyPiecePos = null!;

    public SpriteRenderer sugar = null!;
    public DropPlace facePlace = null!;

    protected override void OnStart() => candyPiecePos.Refused += _ => Object.Refuse();

    public void Complete()
    {
        whole.Object.ActiveSelf = true;
        Object.PunchScale(0.12f, 0.6f, 3);
    }

    public void Sugar(Color color)
    {
        sugar.Object.ActiveSelf = true;
        sugar.Tint = color;
        sugar.Object.ScaleTo(1, 0.5f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
    }
}
