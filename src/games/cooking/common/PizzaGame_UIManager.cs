namespace Velundra.Games.Cooking.Common;

/// <summary>The caption of the cooking games, which can colour its banner instead of its word.</summary>
public sealed class PizzaGame_UIManager : Caption
{
    /// <param name="colorBack">The colour is the background's, not the text's.</param>
    public void TitlePopUp(string name, Color color, bool colorBack)
    {
        if (!colorBack)
        {
            Show(name, color);
            return;
        }
        titleTxt.Text = name;
        title.Object.Get<ImageView>()?.Color = color;
        Open();
    }

    public void TitleShrink(bool immediate) => Close(immediate);
}
