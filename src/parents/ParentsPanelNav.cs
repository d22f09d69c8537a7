namespace Velundra.Parents;

/// <summary>One of the area's places: its button, and the page that it shows.</summary>
public sealed record NavButton
{
    public ImageView? buttonImage;
    public Picture? activeSprite;
    public Picture? deActiveSprite;
    public Label? text;
    public Element? content;

    /// <summary>Lies behind the button of the page that is open.</summary>
    public SceneObject? mark;

    /// <summary>Stands over the page in a wide window.</summary>
    public string heading = "";
}

/// <summary>The bar with the area's places. They share one scroll view, which begins at its top on each of them.</summary>
public sealed class ParentsPanelNav : Component
{
    private const string Pressed = "NavBarPress";
    private const float PopupLeaves = 0.5f;

    public NavButton[] navButtons = [];
    public Color activeNavColor;
    public Color deaciveNavColor;
    public ScrollView? scroller;

    /// <summary>Whatever lies open over the pages; every step to a place closes it.</summary>
    public SceneObject[] hoverPanels = [];

    /// <summary>Asks for an opinion at the foot of the page.</summary>
    public Animator? Playpupap;
    public Label? heading;

    public void UpdateButtonActivation(int buttonIndex)
    {
        if (navButtons.ElementAtOrDefault(buttonIndex) is not { } chosen)
        {
            return;
        }
        ParentsSide.Place = buttonIndex;
        OpenedPage.CloseAll();
        foreach (var panel in hoverPanels)
        {
            panel.Switch(false);
        }
        foreach (var button in navButtons)
        {
            Show(button, button == chosen);
        }
        heading?.Text = chosen.heading;
        if (chosen.buttonImage is { } image && InParents<Animator>(image.Object) is { } press)
        {
            press.FadeTo(Pressed, 0.05f);
        }
        if (scroller is not null)
        {
            scroller.Content = chosen.content;
            scroller.NormalizedPosition = Vector2.One;
        }
    }

    public void startPlayPupop()
    {
        if (Playpupap is { } popup)
        {
            popup.Trigger("RatePopUpfooter");
            CallLater(() => popup.Object.ActiveSelf = false, PopupLeaves);
        }
    }

    protected override void OnStart() => UpdateButtonActivation(ParentsSide.Place);

    private void Show(NavButton button, bool isChosen)
    {
        var color = isChosen ? activeNavColor : deaciveNavColor;
        if (button.buttonImage is { } image)
        {
            (image.Picture, image.Color) = (isChosen ? button.activeSprite : button.deActiveSprite, color);
        }
        button.text?.Color = color;
        button.mark.Switch(isChosen);
        button.content?.Object.ActiveSelf = isChosen;
    }

    private static T? InParents<T>(SceneObject thing)
        where T : Component => thing.Get<T>() ?? (thing.Parent is { } parent ? InParents<T>(parent) : null);
}
