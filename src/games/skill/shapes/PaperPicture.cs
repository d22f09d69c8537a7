namespace Velundra.Games.Skill.Shapes;

/// <summary>One of the pictures that are put together: a sheet with a place for each piece, and later a thing that moves.</summary>
public sealed class PaperPicture : Component
{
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
            place.Need<DropPlace>().Enabled = false;
            place.Need<BoxCollider>().Enabled = false;
        }
    }

    /// <summary>It hops, as if it couldn't wait.</summary>
    public void ComeAlive()
    {
        Object.JumpTo(Position, 0.7f, 1.2f, 3);
        GameSounds.Narrator.SayWhenQuiet(voice);
    }
}
