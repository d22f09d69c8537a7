using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// The panels of a family's first visit, one at a time: how the child is called, how old it is, what it feels like today.
/// Every answer can wait, and the next start goes on where this one ended.
/// </summary>
public sealed class AppSectionObject : Component
{
    private const string PANEL_INDEX_KEY = "AppSelectedPanelIndex";
    private const string Wishes = "ChildFeelsLike";
    private const int CodePanel = 1, DayPanel = 5, HomePanel = 9;

    public List<SceneObject> listPanel = [];
    public NamePlayers namePlayer = new();
    public ageMember age = new();
    public QuestionSelect questionSelect = new();

    /// <summary>The grown-ups' side, to which the last panel leads.</summary>
    public ParentsPanelInitialize? parentsPanelInitialize;

    /// <summary>What <see cref="Open"/> and <see cref="Close"/> show and hide.</summary>
    public List<SceneObject> selection = [];

    /// <summary>Escape presses the last of them that is seen.</summary>
    public List<Button> backButtons = [];

    private ChildNameTexts? names;

    [NotInScene]
    public int _savedIndex { get; private set; }

    public void SetActivePanel(int index)
    {
        if (index < 0 || index >= listPanel.Count)
        {
            Log.Warn($"There is no panel {index}");
            return;
        }
        for (var i = 0; i < listPanel.Count; i++)
        {
            listPanel[i].ActiveSelf = i == index;
        }
        AnalyticsClient.TrackEvent("onboarding_step_view", ("step_index", index), ("step_name", listPanel[index].Name));
        Store.Set(PANEL_INDEX_KEY, index);
        _savedIndex = index;
        if (index == HomePanel)
        {
            ChildProfile.Begin();
            parentsPanelInitialize?.StartPanel();
        }
    }

    /// <summary>As if the last panel had been seen: the visit is done, and who comes back is at home.</summary>
    public void Finish()
    {
        Store.Set(PANEL_INDEX_KEY, HomePanel);
        ChildProfile.Begin();
    }

    /// <summary>Goes on where the family was, or at the play time for who comes because that is over. Nobody begins with a code that was sent long ago.</summary>
    public void LoadApplictinfamily()
    {
        var saved = Store.Int(WayMarks.IsTimeLimitActive) == 1 ? DayPanel : Store.Int(PANEL_INDEX_KEY);
        Store.Delete(WayMarks.IsTimeLimitActive);
        saved = saved == CodePanel ? 0 : saved;
        SetActivePanel(saved == 0 && !OneTimeCode.CanBeSent ? 2 : saved);
    }

    public void NameOFMember(string text)
    {
        var isName = NameCheck.IsName(text);
        namePlayer.nextSubmit?.Interactable = isName;
        if (isName)
        {
            namePlayer.memberName = text;
        }
        else
        {
            NameCheck.Tell(namePlayer.textInputName);
        }
    }

    public void nextPageNamePlayer()
    {
        ChildProfile.Name = namePlayer.memberName;
        SetActivePanel(3);
    }

    public void SelectOnboarding7(int index) => age.Choose(index);

    public void SendAgeBaby()
    {
        if (age.page >= 0)
        {
            ChildProfile.AgeGroup = age.page;
            UserDataSender.Instance?.SendScore(age.page.ToString(CultureInfo.InvariantCulture));
        }
        SetActivePanel(4);
    }

    public void SelectQuestionSelect(int index)
    {
        questionSelect.Toggle(index, int.MaxValue);
        Store.Set(Wishes, string.Concat(questionSelect.Chosen));
    }

    public void SendquestionSelectBaby() => SetActivePanel(5);

    public void Open(int index) => selection.ElementAtOrDefault(index).Switch(true);

    public void Close(int index) => selection.ElementAtOrDefault(index).Switch(false);

    protected override void OnCreate()
    {
        _savedIndex = Store.Int(PANEL_INDEX_KEY);
        questionSelect.Chosen.AddRange(Store.Text(Wishes).Where(char.IsAsciiDigit).Select(digit => digit - '0'));
        names = new ChildNameTexts(listPanel);
    }

    protected override void OnStart()
    {
        if (namePlayer.textInputName is { } field)
        {
            field.Changed += NameOFMember;
            field.Value = field.Value == "" ? ChildProfile.Name : field.Value;
            NameOFMember(field.Value);
        }
        if (ChildProfile.AgeGroup is { } group)
        {
            age.Choose(group);
        }
        age.Show();
        questionSelect.Show();
    }

    protected override void OnEnable() => Typing.Pressed += HandleKey;

    protected override void OnDisable() => Typing.Pressed -= HandleKey;

    protected override void OnFrame() => names?.Refresh();

    /// <summary>Escape leaves a field first.</summary>
    private void HandleKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && InputField.Focused is null && !LeavesWithEscape.IsAny)
        {
            HandleBack();
        }
    }

    private void HandleBack() => backButtons.FindLast(button => button.Exists() && button.Object.IsActive)?.Push();
}

/// <summary>How the child is called.</summary>
public sealed class NamePlayers
{
    public InputField? textInputName;
    public Button? nextSubmit;

    /// <summary>The last that could be a name.</summary>
    [NotInScene]
    public string memberName = "";
}

/// <summary>How old it is.</summary>
public sealed class ageMember : QuestionPage;

/// <summary>What it feels like today: as many as it likes.</summary>
public sealed class QuestionSelect : QuestionPage;
