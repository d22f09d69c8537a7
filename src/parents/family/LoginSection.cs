using Velundra.Ui;

namespace Velundra.Parents.Family;

/// <summary>
/// A few steps in which grown-ups describe their child: boy or girl, name, age, what it shall learn, their number. Each can
/// wait; what was told before stands there again.
/// </summary>
public sealed class LoginSection : Component, IOutlastsTurn
{
    private const int NameStep = 2, PhoneStep = 5, ThanksStep = 6, GivingStep = 7, LastStep = 8;
    private const string Age = "ChildAge";

    public SceneObject[] LoginSections = [];
    public Button? childNameNext;

    /// <summary>The area that shows again after the last step.</summary>
    public SceneObject? home;
    public SceneObject? navBar;

    private bool isChanging;

    /// <summary>From the home, where what was changed is seen at once: nobody is thanked and sent off to play.</summary>
    public void Change()
    {
        isChanging = true;
        Object.ActiveSelf = true;
        NextSection(1);
    }

    public void NextSection(int index)
    {
        if (index == PhoneStep && !OneTimeCode.CanBeSent)
        {
            index++;
        }
        if (index == ThanksStep && isChanging)
        {
            index = LastStep;
        }
        for (var i = 0; i < LoginSections.Length; i++)
        {
            LoginSections[i].ActiveSelf = i == index;
        }
        home.Switch(index == LastStep);
        if (index is GivingStep or LastStep)
        {
            navBar.Switch(index == LastStep);
        }
        if (index == LastStep)
        {
            ChildProfile.Begin();
            Object.ActiveSelf = false;
        }
    }

    /// <summary>At the same step.</summary>
    public Action? ComeBack()
    {
        if (!Object.IsActive)
        {
            return null;
        }
        var (step, changes) = (Array.FindIndex(LoginSections, one => one.ActiveSelf), isChanging);
        return () =>
        {
            var same = Find.First<LoginSection>(inactive: true)!;
            (same.isChanging, same.Object.ActiveSelf) = (changes, true);
            same.navBar.Switch(false);
            same.NextSection(step);
        };
    }

    /// <summary>The field's name is the number of the step that follows it.</summary>
    public void NextSectionWithInputCondition(InputField field)
    {
        if (!string.IsNullOrWhiteSpace(field.Value) && int.TryParse(field.Object.Name, out var next))
        {
            NextSection(next);
        }
    }

    public void NextSectionWithRadioCondition(VelundraRadioSelection radio)
    {
        if (Chosen(radio).Any())
        {
            NextSection(radio.sceneIndex);
        }
    }

    /// <summary>It stays on this machine.</summary>
    public void SaveChildName(InputField field) => ChildProfile.Name = field.Value;

    public void CheckNexButton(InputField field) => childNameNext?.Interactable = NameCheck.IsName(field.Value);

    public void SaveRadioData(VelundraRadioSelection selection)
    {
        var chosen = Chosen(selection).ToArray();
        if (chosen.Length == 0)
        {
            Log.Info("Nothing is chosen");
            return;
        }
        Store.Set(selection.key, string.Concat(chosen.Select(option => $"{option}|")));
        if (selection.key == Age)
        {
            ChildProfile.AgeGroup = chosen[0];
            Find.First<UserDataSender>()?.SendScore(chosen[0] == ChildProfile.Oldest - ChildProfile.Youngest ? "+7" : $"{chosen[0] + ChildProfile.Youngest}");
        }
    }

    public void EnableNavBar() => navBar.Switch(true);

    /// <summary>The child's first game is the balloon that brings it to the town.</summary>
    public void OpenGame()
    {
        ChildProfile.Begin();
        CallLater(() => LoadinManagerParentC.LeadTo("CutScene"), 0.1f);
    }

    public void ChangeScene() => OpenGame();

    protected override void OnStart()
    {
        foreach (var radio in Object.GetBelow<VelundraRadioSelection>(inactive: true))
        {
            radio.nextPageB?.Interactable = false;
            // The first visit asks for the age as well. Before a family has chosen, "Sex" only says that it was here.
            var known = radio.key == Age && ChildProfile.AgeGroup is { } group ? $"{group}|" : Store.Text(radio.key);
            foreach (var option in known.Split('|')[..^1])
            {
                if (int.TryParse(option, out var index))
                {
                    Choose(radio, index);
                }
            }
        }
        if (LoginSections.ElementAtOrDefault(NameStep)?.GetBelow<InputField>(inactive: true).FirstOrDefault() is { } name)
        {
            name.Changed += text =>
            {
                CheckNexButton(name);
                NameCheck.Tell(name);
            };
            name.Value = ChildProfile.Name;
            CheckNexButton(name);
        }
        if (!LoginSections.Any(step => step.ActiveSelf))
        {
            NextSection(0);
        }
    }

    private static void Choose(VelundraRadioSelection radio, int index)
    {
        if (radio.maxMultiSelectionNumber > 0)
        {
            radio.SelectButtonMultiSelection(index);
        }
        else
        {
            radio.SelectButton(index);
        }
    }

    private static IEnumerable<int> Chosen(VelundraRadioSelection radio) =>
        Enumerable.Range(0, radio.RadioButtons.Length).Where(i => radio.RadioButtons[i].Enabled);
}
