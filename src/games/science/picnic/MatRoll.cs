namespace Velundra.Games.Science.Picnic;

/// <summary>The mat as it was chosen: before it is time to unroll it, it says its name.</summary>
public sealed class MatRoll : Component
{
    public MatUnrollController mat = null!;

    protected override void OnPress(Touch touch)
    {
        mat.Take(touch);
        if (!mat.CanUnroll)
        {
            Object.Hop(0.06f);
        }
    }

    protected override void OnDrag(Touch touch) => mat.Draw(touch);

    protected override void OnRelease(Touch touch) => mat.LetGo(touch);
}
