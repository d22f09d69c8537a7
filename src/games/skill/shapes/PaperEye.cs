namespace Velundra.Games.Skill.Shapes;

/// <summary>An eye of paper. It sticks wherever the child lets it go, and whoever has two of them can see.</summary>
public sealed class PaperEye : ReturningItem
{
    private const int OnPicture = 28;

    /// <summary>One doesn't stick on the other.</summary>
    private const float Apart = 1.2f;

    /// <summary>Where it goes by itself after a tap, seen from the picture's middle.</summary>
    public Vector2 usual;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        if (Position == place.Position)
        {
            Object.MoveTo(place.Position + usual, 0.15f);
        }
        else if (Find.All<PaperEye>().FirstOrDefault(eye => eye != this && eye.IsAtHome && Vector2.Distance(eye.Position, Position) < Apart) is { } other)
        {
            Object.MoveTo(other.Position + new Vector2(Position.X < other.Position.X ? -Apart : Apart, 0), 0.15f);
        }
        Need<SortingGroup>().Order = OnPicture;
    }
}
