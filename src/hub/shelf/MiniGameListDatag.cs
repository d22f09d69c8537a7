namespace Velundra.Hub;

/// <summary>A titled row of tiles.</summary>
public sealed class MiniGameListDatag
{
    private const float TitleHeight = 76;

    public string name = "";
    public ScrollView? scrollRect;

    /// <summary>Without any, the row holds what the catalogue has in these sections.</summary>
    public List<GamePurchaseData> dataMiniGame = [];
    public string[] sections = [];

    /// <summary>Of these, only what stands on some shelves: the hundreds of its order. None are all.</summary>
    public int[] shelves = [];

    /// <summary>Below the first, where one is too short for all.</summary>
    private readonly List<ScrollView> further = [];

    /// <summary>The row itself and, as far as needed, copies of it without a title.</summary>
    internal IEnumerable<ScrollView> Lines(int count)
    {
        var first = scrollRect!.Object.Parent!;
        while (further.Count + 1 < count)
        {
            var line = first.Copy(first.Parent);
            line.Name = $"{first.Name}{further.Count + 2}";
            line.SiblingIndex = first.SiblingIndex + further.Count + 1;
            line.Child("textTitle").Switch(false);
            line.Need<Element>().Size -= new Vector2(0, TitleHeight);
            further.Add(line.GetBelow<ScrollView>(inactive: true).First());
        }
        return further.Prepend(scrollRect);
    }

    /// <summary>Another row below it, with the title and the picture that the section's folder brings.</summary>
    internal MiniGameListDatag For(string section)
    {
        var own = scrollRect!.Object.Parent!;
        var row = own.Copy(own.Parent);
        row.Name = section + "Row";
        var said = Catalogue.Of(section);
        row.Child("textTitle")?.Get<Label>()?.Text = said?.titlegame ?? "";
        var sign = row.Child("textTitle/Sign");
        sign.Switch(said?._category is not null);
        sign?.Get<ImageView>()?.Picture = said?._category;
        return new MiniGameListDatag { name = section, sections = [section], scrollRect = row.GetBelow<ScrollView>(inactive: true).First() };
    }

    internal List<GamePurchaseData> Games => dataMiniGame.Count > 0
        ? dataMiniGame.FindAll(game => game is { CanOpen: true })
        : [.. sections.SelectMany(Catalogue.Section).Where(game => shelves.Length == 0 || shelves.Contains(game.order / 100))];
}

/// <summary>One of the tabs below the path.</summary>
public sealed class TabMenuNew
{
    public Element? image;

    /// <summary>The label while another tab is chosen.</summary>
    public SceneObject? rtlText;
    public string namePanel = "";
    public SceneObject? backgroundColor;

    /// <summary>The label while this one is chosen.</summary>
    public SceneObject? familly;
    public SceneObject? prowClick;
}

/// <summary>A kind of games with a page of its own: three titled rows.</summary>
public sealed class dasthbandySimpleCategories
{
    public string namedasthbandy = "";
    public List<GamePurchaseData> gamePurchaseDataListst1 = [];
    public List<GamePurchaseData> gamePurchaseDataListst2 = [];
    public List<GamePurchaseData> gamePurchaseDataListst3 = [];
    public ScrollView? st1;
    public ScrollView? st2;
    public ScrollView? st3;
    public Picture? sp1;
    public Picture? sp2;
    public string nameDasthbamdy1 = "";
    public string nameDasthbamdy2 = "";
    public string nameDasthbamdy3 = "";

    /// <summary>Where the rows name no games, they share what the catalogue has in this section.</summary>
    public string section = "";

    internal List<GamePurchaseData>[] Rows
    {
        get
        {
            List<GamePurchaseData>[] rows =
            [
                .. new[] { gamePurchaseDataListst1, gamePurchaseDataListst2, gamePurchaseDataListst3 }
                    .Select(row => row.FindAll(game => game is { CanOpen: true })),
            ];
            if (section.Length == 0 || rows.Any(row => row.Count > 0))
            {
                return rows;
            }
            var games = Catalogue.Section(section).ToList();
            var share = Math.Max(3, (games.Count + 2) / 3);
            return [.. rows.Select((_, i) => games.Skip(i * share).Take(share).ToList())];
        }
    }
}
