namespace Velundra.Games.Art.SlideRows;

/// <summary>Zumi on a wooden horse.</summary>
public sealed class Rider : Component
{
    public SpriteRenderer horse = null!;
    public Puppet puppet = null!;

    public void Face(bool isLeft) => (horse.FlipX, puppet.FacesLeft) = (!isLeft, isLeft);
}
