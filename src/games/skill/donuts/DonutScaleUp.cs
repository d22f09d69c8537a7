namespace Velundra.Games.Skill.Donuts;

/// <summary>A donut that has come to a place pops up there, a little smaller on a plate.</summary>
public sealed class DonutScaleUp : Component
{
    public const float OnPlate = 0.62f;

    private const float Growth = 0.2f;

    public void ScaleUp() => Object.ScaleTo(OnPlate, Growth).From(Vector2.Zero).Ease(Ease.OutBack);
}
