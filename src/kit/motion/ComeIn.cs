namespace Velundra.Kit;

/// <summary>A new thing pops up from 80 to 104 to 100 %; its neighbours follow one another.</summary>
[InBundles]
public sealed class ComeIn : Component
{
    public float delay;

    private Vector2 scale;

    /// <summary>It has its full size.</summary>
    [NotInScene]
    public bool IsHere { get; private set; }

    protected override void OnStart()
    {
        scale = Object.LocalScale;
        Object.LocalScale = Vector2.Zero;
        CallLater(Pop, delay);
    }

    private void Pop() => Object.ScaleTo(scale, 0.32f).From(scale * 0.8f).Ease(Ease.OutBack).Then(() => IsHere = true);
}
