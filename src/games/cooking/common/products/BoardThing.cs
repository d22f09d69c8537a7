namespace Velundra.Games.Cooking.Common.Products;

/// <summary>A thing on the belt of a <see cref="DecorationBoard"/>: a tap sends it to the product, and a finger can draw it out.</summary>
public sealed class BoardThing : Component, IDragChooser, IDragBegun, IDragMoved, IDragEnded
{
    public ImageView image = null!;

    private DecorationBoard board = null!;
    private SceneObject? inHand;

    [NotInScene]
    public int number { get; private set; }

    public void Show(DecorationBoard owner, int itsNumber, Picture picture)
    {
        (board, number) = (owner, itsNumber);
        image.Picture = picture;
    }

    public void Choose() => board.Choose(number, image.Picture, Position);

    /// <summary>Up and down the finger moves the belt.</summary>
    public bool WantsDrag(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        return Math.Abs(way.X) > Math.Abs(way.Y);
    }

    public void OnDragBegun(PointerEvent pointer)
    {
        inHand = board.flying.Object.Copy(null, pointer.World);
        inHand.ActiveSelf = true;
        inHand.Need<SpriteRenderer>().Picture = image.Picture;
    }

    public void OnDragMoved(PointerEvent pointer) => inHand?.Position = pointer.World;

    public void OnDragEnded(PointerEvent pointer)
    {
        inHand?.Destroy();
        inHand = null;
        // Whoever puts it back on the board didn't want it.
        if (!board.Need<Element>().Contains(pointer.World))
        {
            board.Choose(number, image.Picture, pointer.World);
        }
    }

    protected override void OnDisable() => inHand?.Destroy();
}
