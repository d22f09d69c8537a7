using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>
/// Makes one picture of all that the child has put on its pizza, raw and as the fire leaves it; that is carried, baked and
/// cut. Each cut goes through every piece it meets, and what it has parted falls apart.
/// </summary>
public sealed class PizzaGame_PizzaSlicer : Component
{
    private const int Resolution = 720;
    private const float Gap = 0.07f;

    private static readonly Color Toasted = new(1, 0.9f, 0.76f);
    private static readonly Color Golden = new(1, 0.83f, 0.56f);

    /// <summary>The pizza, and below it all that the child works with.</summary>
    public SceneObject pizza = null!;
    public SceneObject making = null!;

    /// <summary>The dough that is still to be seen.</summary>
    public PaintSurface bare = null!;
    public SpriteRenderer sauce = null!;
    public Strewing cheese = null!;

    /// <summary>Blisters on the rim.</summary>
    public SceneObject crust = null!;

    /// <summary>Over the raw pizza.</summary>
    public SpriteRenderer baked = null!;

    private SKImage? whole;

    private CutThing? cut;

    /// <summary>What the pizza is in now, with the thing that shows each piece.</summary>
    public IReadOnlyList<(CutPiece Piece, SceneObject Thing)> Slices => cut?.Pieces ?? [];

    /// <summary>While nobody sees it.</summary>
    public IEnumerator<Wait> Portray()
    {
        yield return Wait.EndOfFrame;
        pizza.Need<SpriteRenderer>().Picture = Take(out _);
        Toast();
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;
        baked.Picture = Take(out whole);
        baked.Alpha = 0;
        making.Destroy();
    }

    /// <param name="through">A place on the cut, from the pizza's middle.</param>
    /// <param name="along">The way of the knife.</param>
    public void Cut(Vector2 through, Vector2 along)
    {
        cut ??= new CutThing(pizza, whole!, new Vector2(Resolution / Screen.PixelsPerUnit));
        cut.Cut(pizza.Position + through, along, Gap);
    }

    protected override void OnDestroy() => whole?.Dispose();

    private Picture Take(out SKImage image)
    {
        using var pixels = Portraits.Take(making, Resolution, Resolution / Screen.PixelsPerUnit / 2);
        image = SKImage.FromBitmap(pixels);
        return Content.MakePicture(pixels, "pizza");
    }

    private void Toast()
    {
        bare.Tint = Golden;
        sauce.Tint = Toasted;
        crust.ActiveSelf = true;
        var melted = new SceneObject("Melted", making) { Position = cheese.Position }.Add<SpriteRenderer>();
        (melted.Picture, melted.Order) = (cheese.Melt(), cheese.Need<PaintSurface>().Order);
        cheese.Object.ActiveSelf = false;
        foreach (var topping in making.GetBelow<SpriteRenderer>().Where(sprite => sprite.Object.Tag == "Topping"))
        {
            topping.Tint = Toasted;
        }
    }
}
