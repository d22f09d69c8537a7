namespace Velundra.Games.Skill.Shapes;

/// <summary>A place in the picture: pale until its piece lies there, then it pops up in full colour.</summary>
public sealed class ShapesScaleUp : Component
{
    private static readonly Color Pale = new(1, 1, 1, 0.4f);
    private static readonly Color Colourless = new(0.12f, 0.25f, 0.45f, 0.4f);

    public void Wait(bool hasColour) => Need<SpriteRenderer>().Tint = hasColour ? Pale : Colourless;

    public void ScaleUp()
    {
        Get<DropPlace>()?.Destroy();
        Need<SpriteRenderer>().Tint = new Color(1, 1, 1);
        Object.ScaleTo(1, 0.25f).From(Vector2.Zero).Ease(Ease.OutBack);
    }
}
