using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Shop;

/// <summary>A place of the fridge with what stands on it. The child carries it to the customer.</summary>
public sealed class ProductDragger : Carried
{
    private const string Wanted = "Wanted";

    /// <summary>Which of the six places it is.</summary>
    public int spot;

    public FridgeManager manager = null!;
    public ProductView view = null!;

    [NotInScene]
    public Product? Product => view.Product;

    /// <summary>It looks like what the customer has asked for.</summary>
    [NotInScene]
    public bool IsWanted
    {
        get => Object.Tag == Wanted;
        set => Object.Tag = value ? Wanted : "";
    }

    public void Show(Product? product)
    {
        view.Show(product);
        Object.ActiveSelf = product is not null;
        if (product is null)
        {
            return;
        }
        // All stand on their feet, and an ice-cream in a stand of its own.
        var (size, foot) = product.Kind switch
        {
            Product.Cake => (0.46f, 150),
            Product.Icecream => (0.4f, 272),
            _ => (0.48f, 198),
        };
        view.Object.LocalScale = new Vector2(size);
        view.LocalPosition = new Vector2(0, foot * size / Screen.PixelsPerUnit);
    }

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        view.Juice?.Splash(0.5f);
    }

    protected override void BeTaken(DropPlace place)
    {
        manager.ProductChecked(this);
        // Its place is ready for the next thing.
        IsAtHome = false;
        Position = StartPosition;
    }
}
