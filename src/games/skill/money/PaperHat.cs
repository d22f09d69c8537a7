namespace Velundra.Games.Skill.Money;

/// <summary>Sits on top of everything that he wears, whatever he does.</summary>
public sealed class PaperHat : Component
{
    public Puppet wearer = null!;

    /// <summary>From the middle of his head.</summary>
    public Vector2 above = new(0, 1.32f);

    protected override void OnLateFrame()
    {
        Position = wearer.PlaceOf("head") + above;
        // It goes with him when he leaves for the celebration.
        Need<SpriteRenderer>().Alpha = wearer.Alpha;
    }
}
