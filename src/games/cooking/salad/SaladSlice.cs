namespace Velundra.Games.Cooking.Salad;

/// <summary>Gives slices for the decoration, as many as the child likes.</summary>
public sealed class SaladSlice : SaladGame_Drag
{
    /// <summary>Where the ladybirds let go what nobody has asked for.</summary>
    private static readonly Vector2 Outside = new(-6, 7);

    public SceneObject slicePrefab = null!;

    private DecorateStep step = null!;

    protected override void OnStart()
    {
        base.OnStart();
        step = Find.First<DecorateStep>()!;
        SmoothScaleUp(0.5f);
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        Name();
        TakePiece(slicePrefab, Object.Parent, InHand, finger);
    }

    protected override void HandleDrag(Vector2 place) => CarryPiece(place);

    protected override void HandleDrop(bool isTap) => DropPiece(isTap);

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, Design.served);

    protected override Vector2 FreePlace() => step.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        if (!step.IsWelcome(this))
        {
            step.CarryOff(piece, Outside, () =>
            {
                piece.Destroy();
                step.BeTiredOf(this);
            });
            return;
        }
        step.PlaceSlice(piece);
        Bank?.PlaySFX("ItemPlaced");
        var rest = piece.LocalScale;
        piece.ScaleTo(rest * 1.2f, 0.15f).Ease(Ease.InOutSine).Then(() => piece.ScaleTo(rest, 0.2f).Ease(Ease.InOutSine));
    }
}
