namespace Velundra.Ui;

/// <summary>What the makers are told of the way through the pages. What was written on them is not among it.</summary>
public sealed partial class SectionObjectPulling
{
    internal const int NumberStep = 1, CodeStep = 2;

    private const int TargetStep = 3, NameStep = 4, AgeStep = 5, SkillStep = 6, RoleStep = 7, Completed = 8;

    private const string FunnelKey = "VelundraParentFunnelPage";

    private static readonly string[] Targets =
        ["آموزش از طریق بازی", "سرگرم کردن فرزندتون", "فراهم کردن محیط امن از موبایل", "تقویت مهارت های فرزندتون", "همه موارد"];

    private static readonly string[] Ages = ["۲ سال یا کمتر", "۳ سال", "۴ سال", "۵ سال", "۶ سال", "۷ سال یا بیشتر"];

    private static readonly string[] SkillTitles = ["ریاضی", "مهارت های شناختی", "خواندن و نوشتن", "هنر و خلاقیت", "علم و دانش", "مهارت های زندگی"];

    private static readonly string[] Roles = ["بابا", "مامان", "سایر بستگان"];

    private string role = "";

    /// <summary>How many pages were passed, over all visits.</summary>
    [NotInScene]
    public int currentPage { get; private set; }

    /// <summary>The next step, where somebody counts them.</summary>
    [NotInScene]
    public int _pageNumber { get; private set; }

    /// <summary>Tells the makers that a step is done. What was written on it is not among it.</summary>
    public void PostHogEventSender(int step)
    {
        switch (step)
        {
            case 0:
                PostHogClient.Track("onboarding_role_selected", ("page", step), ("role", "parent"));
                break;
            case NumberStep:
                Complete(step, ("step_name", "phone_number"));
                break;
            case CodeStep:
                Complete(step);
                break;
            case TargetStep:
                Complete(step, ("step_name", "target_expectation"), ("question_title", "بیشتر از ولوندرا چه انتظاری دارید؟"),
                    ("option_index", _Onboarding6.page), ("option_title", Title(Targets, _Onboarding6.page)));
                break;
            case NameStep:
                Complete(step, ("step_name", "child_name"));
                break;
            case AgeStep:
                Complete(step, ("step_name", "child_age"), ("option_index", _Onboarding7.page), ("option_title", Title(Ages, _Onboarding7.page)));
                break;
            case SkillStep:
                Complete(step, ("step_name", "target_skill"), ("question_title", "دوست دارید فرزندتون با ولوندرا چه مهارت هایی رو کشف و تقویت کنه؟"),
                    ("option_index", string.Join('|', _Onboarding8.Chosen)), ("option_title", string.Join('|', _Onboarding8.Chosen.Select(one => Title(SkillTitles, one)))));
                break;
            case RoleStep:
                role = Title(Roles, _Onboarding9.page);
                Complete(step, ("role", role));
                break;
            case Completed:
                // The short panels ask for the age as well.
                PostHogClient.Track("onboarding_completed", ("page", step), ("role", role), ("child_age_group", Title(Ages, ChildProfile.AgeGroup ?? -1)));
                break;
            default:
                break;
        }
        _pageNumber++;
    }

    public void TrackParentOnboardingProgress()
    {
        PostHogEventSender(_pageNumber);
        currentPage++;
        Store.Set(FunnelKey, currentPage);
        DesignEvents.Send($"parent_onboarding:velundra:onboardingM_{currentPage}");
    }

    public void LogOnboardingStep(int stepNumber) => DesignEvents.Send("ParentPath:Step", stepNumber);

    public void TrackFunnelStepSendgameAnaliricts(string name) => DesignEvents.Send(name);

    /// <summary>Once for each step.</summary>
    public void TrackFunnelStep(int stepIndex)
    {
        if (!Store.Has($"FunnelStepO_{stepIndex}"))
        {
            Store.Set($"FunnelStepO_{stepIndex}", 1);
        }
    }

    private static void Complete(int step, params (string, object?)[] properties) =>
        PostHogClient.Track("onboarding_step_completed", [("page", step), .. properties]);

    private static string Title(string[] titles, int index) => titles.ElementAtOrDefault(index) ?? "";
}
