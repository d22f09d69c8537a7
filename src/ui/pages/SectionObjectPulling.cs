namespace Velundra.Ui;

/// <summary>
/// The long questionnaire for grown-ups, one page at a time. A request for a page goes to <see cref="SetSectionActive"/>; the
/// way back to <see cref="exitPanel"/>. What the answers do stands in SectionObjectPulling.Answers.cs.
/// </summary>
public sealed partial class SectionObjectPulling : Component, IOutlastsTurn
{
    private const int Number = 1, Code = 2, AfterCode = 3, FirstIdea = 7, BeforeMore = 10, More = 20, Gender = 23, Age = 24, LastQuestion = 34, WayBack = 37, Thanks = 38, End = 39;
    private const float SplashTime = 0.5f, PreparingTime = 10;
    private const string LastKey = "LastActiveSectionIndexnewScene";
    private const string RestrictKey = "RestrictSections";

    public List<SceneObject> Sections = [];

    /// <summary>Two beginnings of the first page: for who has been here, and for who has not.</summary>
    public SceneObject? family;
    public SceneObject? firstfamuily;

    /// <summary>Covers the first moment.</summary>
    public SceneObject? Splash;

    public InputField? userPhoneNumber;

    /// <summary>What it does is done at the end.</summary>
    public Button? autoContinueButton;

    public InternetChecker? internetChecker;

    /// <summary>The family is at home and has asked for more questions; see <see cref="MoreQuestions"/>.</summary>
    [NotInScene]
    public static bool AsksMore { get; private set; }

    /// <summary>The next scene of this kind begins with them.</summary>
    [NotInScene]
    internal static bool WillAskMore { get; set; }

    private ChildNameTexts? names;

    /// <summary>The last page that was opened here; below 0 none yet.</summary>
    [NotInScene]
    public int previousActiveIndex { get; private set; } = -1;

    /// <summary>The telephone number is asked for once the net has been looked for.</summary>
    public void SetSectionActive(int index)
    {
        if (index == Number && internetChecker.Exists())
        {
            internetChecker.OnCheckButtonClicked();
        }
        else
        {
            ActivateSection(index);
        }
    }

    public void ActivateSection(int index)
    {
        var isConfirmed = Store.Int(RestrictKey) == 1;
        if (isConfirmed && index is Number or Code && !(index == Code && previousActiveIndex == Number))
        {
            index = AfterCode;
        }
        else if (index == WayBack)
        {
            index = End;
        }
        if (!Show(index))
        {
            return;
        }
        Store.Set(LastKey, index);
        if (index == End)
        {
            ChildProfile.Begin();
            Finish();
        }
    }

    /// <summary>The way back; it changes nothing of where a family goes on the next time.</summary>
    public void exitPanel(int index)
    {
        if (AsksMore && index == BeforeMore)
        {
            Finish();
            return;
        }
        index = index == Thanks ? WayBack : index;
        if (!Show(index))
        {
            return;
        }
        PostHogClient.Track("onboarding_back_clicked", ("from_step", index switch
        {
            0 => "enter_number",
            1 => "target_expectation",
            3 => "enter_name",
            4 => "enter_age",
            5 => "target_skill",
            6 => "enter_role",
            _ => "",
        }));
    }

    /// <summary>Where the family was the last time. Nobody begins with a code that was sent long ago.</summary>
    public void LoadLastActiveSection()
    {
        var last = Store.Int(LastKey, -1);
        if (last < 0 || last >= Sections.Count)
        {
            Log.Info("There is no page to go on with");
            return;
        }
        SetSectionActive(last == Code ? Number : last);
    }

    /// <summary>At the same page, also after a way back. A code has to be sent anew: nobody knows any more which one it was.</summary>
    public Action? ComeBack()
    {
        var page = previousActiveIndex == Code ? Number : previousActiveIndex;
        return page < 0 ? null : () => Find.First<SectionObjectPulling>()!.Show(page);
    }

    /// <summary>The number is confirmed: its pages open no more.</summary>
    public void RestrictSections(bool restrict) => Store.Set(RestrictKey, restrict ? 1 : 0);

    /// <summary>Fills a bar, for a page on which something is made ready. A question has none: nobody would know what it waits for.</summary>
    public void startAnimationTimer() => Run(Prepare());

    /// <summary>Nothing here trembles.</summary>
    public void VibratePhone()
    {
    }

    protected override void OnCreate()
    {
        (AsksMore, WillAskMore) = (WillAskMore || (AsksMore && TurnsWithWindow.IsTurning), false);
        names = new ChildNameTexts(Sections);
        foreach (var section in Sections)
        {
            section.ActiveSelf = false;
        }
    }

    protected override void OnStart()
    {
        BeginAnswers();
        if (AsksMore)
        {
            ActivateSection(Store.Int(LastKey) is var last && IsAmongMore(last) ? last : More);
        }
        var wasHere = Store.Int(LastKey) != 0;
        family.Switch(wasHere);
        firstfamuily.Switch(!wasHere);
        CallLater(
            () =>
            {
                Splash.Switch(false);
                // Somebody may have been quicker. Behind the short panels it would hear their keys.
                if (previousActiveIndex < 0 && Find.First<AppSectionObject>() is null)
                {
                    Sections.FirstOrDefault().Switch(true);
                }
            },
            SplashTime);
    }

    protected override void OnEnable() => Typing.Pressed += PressKey;

    protected override void OnDisable() => Typing.Pressed -= PressKey;

    protected override void OnFrame() => names?.Refresh();

    /// <summary>Whoever left one of these pages, a question or an idea, goes on there.</summary>
    private static bool IsAmongMore(int page) => page is >= FirstIdea and <= LastQuestion and not (BeforeMore or Gender or Age);

    /// <summary>Escape is the page's own way back.</summary>
    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && InputField.Focused is null && !LeavesWithEscape.IsAny && Sections.Find(page => page.IsActive) is { } page)
        {
            page.Child(page.Name + "Back")?.Get<Button>()?.Push();
        }
    }

    private void Finish()
    {
        AsksMore = false;
        autoContinueButton?.Push();
    }

    /// <summary>A number that no page has changes nothing.</summary>
    private bool Show(int index)
    {
        if (index < 0 || index >= Sections.Count)
        {
            Log.Warn($"There is no page {index}");
            return false;
        }
        for (var i = 0; i < Sections.Count; i++)
        {
            Sections[i].ActiveSelf = i == index;
        }
        previousActiveIndex = index;
        return true;
    }

    private IEnumerator<Wait> Prepare()
    {
        for (var elapsed = 0f; elapsed < PreparingTime;)
        {
            yield return Wait.Frame;
            elapsed += Clock.Delta;
            var share = Math.Clamp(elapsed / PreparingTime, 0, 1);
            _babyproduction.filltimer?.Value = share;
            _babyproduction.texttimer?.Text = share < 1 ? $"{(int)(share * 99 + 1)}%" : "تکمیل شد!";
        }
    }
}
