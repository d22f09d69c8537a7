namespace Velundra.Hub;

/// <summary>For grown-ups: every kind of games has a card that tells what a child learns there.</summary>
public sealed class textLerningGame : Component
{
    public List<Button> clickLoadText = [];

    /// <summary>In the order of their buttons.</summary>
    public List<SceneObject> LoadText = [];
    public SceneObject? panelDark;
    public Button? buttonDark;
    public Button? exit;

    /// <summary>Brings a card in by its trigger "Login", and away by "Exit".</summary>
    public Animator? animator;

    public void ButtonClicked(int index)
    {
        for (var i = 0; i < LoadText.Count; i++)
        {
            LoadText[i].ActiveSelf = i == index;
        }
        panelDark.Switch(true);
        animator?.Trigger("Login");
    }

    protected override void OnStart()
    {
        for (var i = 0; i < clickLoadText.Count; i++)
        {
            var number = i;
            clickLoadText[i].Clicked += () => ButtonClicked(number);
        }
        buttonDark?.Clicked += () =>
        {
            animator?.Trigger("Exit");
            panelDark.Switch(false);
        };
        exit?.Clicked += () => Scenes.Load("Map");
    }
}

/// <summary>Letters to the family that the app has written as reminders, to be read again.</summary>
public sealed class TextSubmit : Component
{
    public List<Button> buttons = [];
    public SceneObject? bacckPanelDarck;
    public Button? Exit;
    public Label? letter;

    private List<NotificationContent> letters = [];

    public void OnButtonClicked(int index)
    {
        if (letters.ElementAtOrDefault(index) is { } chosen)
        {
            letter?.Text = Notification_Manager.Personalize(chosen.body);
            bacckPanelDarck.Switch(true);
        }
    }

    protected override void OnStart()
    {
        letters = [.. NoticeTexts.Contents().Where(content => content.categories.Contains(NotificationCategory.EducationalTips)).Take(buttons.Count)];
        for (var i = 0; i < buttons.Count; i++)
        {
            var number = i;
            buttons[i].Object.ActiveSelf = i < letters.Count;
            buttons[i].Object.GetBelow<Label>(inactive: true).FirstOrDefault()?.Text = letters.ElementAtOrDefault(i)?.title ?? "";
            buttons[i].Clicked += () => OnButtonClicked(number);
        }
        Exit?.Clicked += () => bacckPanelDarck.Switch(false);
    }
}
