namespace Velundra.Games.Skill.Prison;

/// <summary>One of the eyes, moustaches, hairs or noses from which the child chooses.</summary>
public sealed class FaceChoice : ReturningItem
{
    /// <summary>Its number among the pictures of its part.</summary>
    public int Number { get; private set; }

    public void Show(FacePart part, int number)
    {
        Number = number;
        Need<SpriteRenderer>().Picture = part.pictures[number];
        Object.Tag = number == part.Correct ? part.part : "";
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.Destroy();
    }
}
