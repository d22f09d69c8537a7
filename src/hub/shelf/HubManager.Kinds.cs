/*
 * Builds a strip of buttons from dasthbandyList and, after a tap, fills the page of the tapped
 * kind. CreateSimpleCategories makes the buttons; a tap runs PlayCategoryButtonAnim, which hands
 * its category to PopulateDataAcrossScrollRects once the pulse is over. That fills three rows
 * through PopulateSingleScrollRect and only then starts loadCategories, which switches the page on
 * after a short wait. A tap on a game in a row goes on to Open.
 */
namespace Velundra.Hub;

/// <summary>A strip of pictures, one for each kind of games; a touch opens its page.</summary>
public abstract partial class HubManager
{
    /// <summary>
    /// Limits places in the list, not buttons: entries from index 23 on are not looked at, even
    /// when earlier ones were skipped.
    /// </summary>
    private const int MostCategories = 23;
    private const float PulseTime = 0.2f;

    public List<dasthbandySimpleCategories> dasthbandyList = [];
    public ScrollView? simpleCategoryScrollRect;
    public SceneObject? _buttioniUiPrefab1;

    /// <summary>A tile on a category's page; without it, that of the other rows.</summary>
    public SceneObject? _buttioniUiPrefab0;
    public ScrollView? ScrollRectPopulateData;
    public Label? categoryTitle;
    public SceneObject? Categories;
    public Button? closeCategories;

    /// <summary>A page with fewer games than this would only repeat what the shelf shows anyway.</summary>
    public int fewestGames = 1;

    public void CreateSimpleCategories()
    {
        if (simpleCategoryScrollRect?.Content is not { } content || _buttioniUiPrefab1 is null)
        {
            return;
        }
        GameTile.ClearContent(content.Object);
        for (var i = 0; i < Math.Min(dasthbandyList.Count, MostCategories); i++)
        {
            var category = dasthbandyList[i];
            // Counted over the three rows together, so with fewestGames at 1 only a kind without a
            // single game is skipped.
            if (category.Rows.Sum(row => row.Count) < fewestGames)
            {
                continue;
            }
            var button = _buttioniUiPrefab1.Copy(content.Object);
            // The number is the place in the list, so a skipped kind leaves a gap: if the second
            // has no games, the buttons are CategoryButton_0 and CategoryButton_2, labelled 1 and
            // 3.
            button.Name = $"CategoryButton_{i}";
            Show(button.Get<ImageView>(), category.sp1);
            Show(button.Child("_category")?.Get<ImageView>(), category.sp2);
            button.GetBelow<Label>(inactive: true).FirstOrDefault()?.Text = $"دسته {i + 1}";
            GameTile.OnTap(button, () => Run(PlayCategoryButtonAnim(button, category, PulseTime)));
        }
        // Without an active button in it, the whole strip is hidden.
        simpleCategoryScrollRect.Object.Switch(content.Object.Children.Any(child => child.ActiveSelf));
    }

    /// <summary>The button pulses, then its page opens.</summary>
    public IEnumerator<Wait> PlayCategoryButtonAnim(SceneObject button, dasthbandySimpleCategories category, float duration)
    {
        DesignEvents.Send($"CategoryEntered_{category.namedasthbandy}");
        var control = button.Get<Button>();
        SetUsable(false);
        // Read while the button is at rest, because the second half of the pulse must end on
        // exactly this value. Each half takes the full duration, so at 0.2 the page is filled
        // after about 0.4 seconds.
        var scale = button.LocalScale;
        yield return button.ScaleTo(scale * 1.15f, duration).Ease(Ease.Linear);
        yield return button.ScaleTo(scale, duration).Ease(Ease.Linear);
        PopulateDataAcrossScrollRects(category);
        SetUsable(true);

        void SetUsable(bool can)
        {
            control?.Interactable = can;
        }
    }

    public void PopulateDataAcrossScrollRects(dasthbandySimpleCategories? category)
    {
        if (category is null)
        {
            Log.Warn("There is no such category");
            return;
        }
        ScrollRectPopulateData?.VerticalPosition = 1;
        ScrollView?[] areas = [category.st1, category.st2, category.st3];
        string[] titles = [category.nameDasthbamdy1, category.nameDasthbamdy2, category.nameDasthbamdy3];
        for (var i = 0; i < areas.Length; i++)
        {
            PopulateSingleScrollRect(areas[i], category.Rows[i]);
            areas[i]?.Object.Parent?.Child("textTitle")?.Get<Label>()?.Text = titles[i];
        }
        categoryTitle?.Text = category.namedasthbandy;
        // A category that isn't in the list has index -1 and is sent as 0, the same number as the
        // first one.
        DesignEvents.Send($"dasthbandy_category_clicked:{Math.Max(0, dasthbandyList.IndexOf(category))}:Plus");
        Report("category_button_clicked");
        Run(loadCategories(true));
    }

    public void loadCategoriesexit() => Run(loadCategories(false));

    /// <summary>
    /// True shows the page and false hides it, whatever the parameter's name suggests. Runs don't
    /// cancel each other: of two started within the wait, the later has the last word.
    /// </summary>
    public IEnumerator<Wait> loadCategories(bool exit)
    {
        yield return Wait.Seconds(0.2f);
        Categories.Switch(exit);
    }

    /// <summary>
    /// A missing picture leaves the one that the copied button came with.
    /// </summary>
    private static void Show(ImageView? image, Picture? picture)
    {
        if (image is not null && picture is not null)
        {
            image.Picture = picture;
        }
    }

    /// <summary>A row without games leaves its room to the others.</summary>
    private void PopulateSingleScrollRect(ScrollView? area, List<GamePurchaseData> games)
    {
        if (area?.Content is not { } content || (_buttioniUiPrefab0 ?? rowTilePrefab) is not { } template)
        {
            return;
        }
        GameTile.ClearContent(content.Object);
        // Where a section is shared out, later rows can stay empty: 4 games give a share of 3, so
        // the rows get 3, 1 and 0, and the third is hidden.
        area.Object.Parent.Switch(games.Count > 0);
        for (var i = 0; i < games.Count; i++)
        {
            var game = games[i];
            var tile = GameTile.Create(template, content.Object, $"CategoryGame_{i}_{game.nameScene}", game, game.imagepanel);
            tile.Child("BackGroundImage/Play").Switch(false);
            GameTile.OnTap(tile, () => Run(PlayAnimThenLoadScenePopulateSingle(tile, game, 0.5f)));
        }
        area.HorizontalPosition = 1;
    }

    private IEnumerator<Wait> PlayAnimThenLoadScenePopulateSingle(SceneObject tile, GamePurchaseData game, float delay) =>
        Open(tile, game, delay, isOnPath: false, () => Store.Set(ReturnProtocol.LastPlayedScene, game.nameScene));
}
