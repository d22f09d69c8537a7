namespace Velundra.Games.Skill.Prison;

/// <summary>Eyes, moustache, hair or nose: what the raccoon wore on the photo, and what the child gives the face on the poster.</summary>
public sealed class FacePart : Component
{
    private static readonly Color Shadow = new(0.16f, 0.12f, 0.25f);

    /// <summary>Its name, and the tag of the choice that is right.</summary>
    public string part = "";

    public Picture[] pictures = [];
    public SpriteRenderer seen = null!;
    public SpriteRenderer laid = null!;

    /// <summary>"Which eyes?"</summary>
    public SoundClip? ask;

    /// <summary>Which of the pictures was seen.</summary>
    public int Correct { get; private set; } = -1;

    /// <summary>A new disguise; the poster is empty again.</summary>
    public void Draw(bool asShadow)
    {
        Correct = Deck.Draw($"Prison.{part}", pictures.Length);
        seen.Picture = pictures[Correct];
        seen.Tint = asShadow ? Shadow : new Color(1, 1, 1);
        laid.Picture = null;
    }

    public void Lay(int choice)
    {
        laid.Picture = pictures[choice];
        laid.Object.PunchScale(0.2f, 0.5f, 3);
    }

    public void Remove() => laid.Picture = null;
}
