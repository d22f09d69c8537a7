namespace Velundra.Kit;

/// <summary>A round curtain that closes or opens whenever it is switched on. StepCovers.xml has one of each.</summary>
[InBundles]
public sealed class StepCover : Component
{
    /// <summary>Seconds; less than the step's change takes, so that there is a moment of rest in the dark.</summary>
    public float duration = 0.7f;

    public bool opens;

    protected override void OnEnable()
    {
        var iris = Need<Iris>();
        if (opens)
        {
            iris.MaskScale = 0;
            this.Change(0, Iris.Open, duration, scale => iris.MaskScale = scale).Ease(Ease.InQuad).Then(() => Object.ActiveSelf = false);
        }
        else
        {
            iris.MaskScale = Iris.Open;
            this.Change(Iris.Open, 0, duration, scale => iris.MaskScale = scale).Ease(Ease.OutQuad);
        }
    }
}
