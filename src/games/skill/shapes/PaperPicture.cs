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
            place.Need<BoxCollider>().Enabled = false;
            place.Need<DropPlace>().Destroy();
            place.Destroy();
        }
    }

    /// <summary>Behind a lit screen one sees nothing but the forms, and the eyes.</summary>
    public void BeShadow(Color dark)
    {
        foreach (var part in Object.GetBelow<SpriteRenderer>().Where(part => part.Object.Get<PaperEye>() is null && part.Object.Name != "Pupil"))
        {
            part.Tint = dark;
        }
    }

    /// <summary>It hops, as if it couldn't wait.</summary>
    public void ComeAlive()
    {
        Object.JumpTo(Position, 0.7f, 1.2f, 3);
        GameSounds.Narrator.SayWhenQuiet(voice);
    }
}
