namespace Velundra.Games.Skill.Candy;

/// <summary>A sweet that lacks a part, until it is brought.</summary>
public sealed class UnfinishedCandy : Component
{
    /// <summary>How it looks when it is complete.</summary>
    public SpriteRenderer whole = null!;

    /// <summary>Where the part is missing.</summary>
    public DropPlace candyPiecePos = null!;

    protected override void OnStart() => candyPiecePos.Refused += _ => Object.Refuse();

    public void Complete()
    {
        whole.Object.ActiveSelf = true;
        Object.PunchScale(0.12f, 0.6f, 3);
    }
}
