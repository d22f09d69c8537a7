using Velundra.Kit;

namespace Velundra.Games.Cooking.Common;

/// <summary>The round curtain between two steps: it closes or opens whenever it is switched on.</summary>
public sealed class StepCover : Component
{
    private const float Open = 3.5f;

    /// <summary>Seconds; less than the step's change takes, so that there is a moment of rest in the dark.</summary>
    public float duration = 0.7f;

    public bool opens;

    protected override void OnEnable()
    {
        var iris = Need<Iris>();
        var (from, to) = opens ? (0f, Open) : (Open, 0f);
        iris.MaskScale = from;
        this.Change(from, to, duration, scale => iris.MaskScale = scale).Ease(opens ? Ease.InQuad : Ease.OutQuad);
    }
}
