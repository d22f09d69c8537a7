namespace Velundra.Games.Cooking.Salad;

/// <summary>The salad in the pot: every press takes a scoop of it, which belongs into the bowl.</summary>
public sealed class SaladPortions : SaladGame_Drag
{
    /// <summary>Carries a portion.</summary>
    public SceneObject scoop = null!;

    private FillStep step = null!;
    private SceneObject? portion;
    private List<(SceneObject Bit, Vector2 Size)> carried = [];

    protected override void OnStart()
    {
        base.OnStart();
        step = Find.First<FillStep>()!;
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        if (portion.Exists())
        {
            return;
        }
        Bank?.PlaySFX("Scoop");
        portion = scoop.Copy(null, finger);
        dragOffset = Vector2.Zero;
        // The last scoop takes all that is left.
        carried = Design.potHeap.Take(FillStep.Portions - step.fillIndex).ConvertAll(bit => (bit, bit.LocalScale));
        foreach (var (bit, _) in carried)
        {
            bit.StopTweens();
            bit.SetParent(portion);
            var (sin, cos) = MathF.SinCos(Chance.Range(0f, 6.28f));
            bit.MoveLocalTo(new Vector2(cos, sin) * 0.72f * MathF.Sqrt(Chance.Range(0f, 1)) + new Vector2(0, -0.65f), 0.15f);
        }
    }

    protected override void HandleDrag(Vector2 place)
    {
        if (portion.Exists())
        {
            portion.Position = place;
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        if (portion.Exists())
        {
            var isThere = isTap || Vector2.Distance(portion.Position, Design.served.Position) < Reach || SmallHand.GetsThere();
            portion.JumpTo((isThere ? Design.served : Design.pot).Position, isTap ? 1.2f : 0.2f, isTap ? 0.5f : 0.15f).Then(() => Empty(isThere));
        }
    }

    private void Empty(bool isThere)
    {
        Bank?.PlaySFX("IntoPot");
        foreach (var (bit, size) in carried)
        {
            (isThere ? Design.servedHeap : Design.potHeap).Receive(bit, size);
        }
        portion!.Destroy();
        portion = null;
        step.fillIndex += isThere ? 1 : 0;
    }
}
