namespace Velundra.Wardrobe;

/// <summary>A price for those who can't read: so many stars, in rows of five, no higher than its element. As many shine as the child has.</summary>
public sealed class StarPrice : Component
{
    private const int InRow = 5;
    private static readonly Color Shining = new(1, 1, 1);
    private static readonly Color Missing = new(0.23f, 0.17f, 0.37f, 0.28f);

    private readonly List<ImageView> stars = [];
    private int shown = -1;

    /// <summary>One star, to copy.</summary>
    public ImageView star = null!;

    /// <summary>From one star to the next, and from row to row.</summary>
    public Vector2 step = new(40, 38);
    public int price;

    public void Show(int stars)
    {
        price = stars;
        foreach (var old in this.stars)
        {
            old.Object.Destroy();
        }
        this.stars.Clear();
        var rows = (price + InRow - 1) / InRow;
        // A high price stays within its place, too.
        var height = Math.Max(0, rows - 1) * step.Y + star.Need<Element>().Size.Y;
        Object.LocalScale = new Vector2(Math.Min(1, Need<Element>().Size.Y / height));
        for (var i = 0; i < price; i++)
        {
            var (row, column) = (i / InRow, i % InRow);
            var inThisRow = Math.Min(InRow, price - row * InRow);
            var copy = star.Object.Copy(Object);
            copy.ActiveSelf = true;
            // From right to left, as one counts here.
            copy.Need<Element>().AnchoredPosition = new Vector2(((inThisRow - 1) / 2f - column) * step.X, ((rows - 1) / 2f - row) * step.Y);
            this.stars.Add(copy.Need<ImageView>());
        }
        shown = -1;
    }

    protected override void OnStart()
    {
        star.Object.ActiveSelf = false;
        if (stars.Count == 0)
        {
            Show(price);
        }
    }

    protected override void OnFrame()
    {
        var owned = Math.Min(Store.Int(ReturnProtocol.Coins), price);
        if (owned != shown)
        {
            shown = owned;
            for (var i = 0; i < stars.Count; i++)
            {
                stars[i].Color = i < owned ? Shining : Missing;
            }
        }
    }
}
