namespace Velundra.Games.Skill.Shapes;

/// <summary>One of the pictures that are put together: a sheet with a place for each piece, and later a thing that moves.</summary>
public sealed class PaperPicture : Component
{
    private const int BeforeTheatre = 54;

    /// <summary>What it shows.</summary>
    public SoundClip? voice;

    /// <summary>From back to front.</summary>
    public List<ShapesScaleUp> Places => Object.GetBelow<ShapesScaleUp>(inactive: true).ToList();

    /// <summary>Small and finished, so that the child knows what it will be.</summary>
    public void BePreview(float scale)
    {
        Object.LocalScale = new Vector2(scale);
        foreach (var place in Places)
        {
            place.Need<BoxCollider>().Enabled = false;
            place.Need<DropPlace>().Destroy();
            place.Destroy();
        }
    }

    /// <summary>It has left the stage: nothing of the theatre stands before it.</summary>
    public void BeInHall()
    {
        foreach (var part in Object.GetBelow<SpriteRenderer>(inactive: true).Where(part => part.Object.Get<PaperEye>() is null))
        {
            part.Order += BeforeTheatre;
        }
        foreach (var eye in Object.GetBelow<SortingGroup>(inactive: true))
        {
            eye.Order += BeforeTheatre;
        }
    }

    /// <summary>It hops, as if it couldn't wait.</summary>
    public void ComeAlive()
    {
        Object.JumpTo(Position, 0.7f, 1.2f, 3);
        GameSounds.Narrator.SayWhenQuiet(voice);
    }
}
