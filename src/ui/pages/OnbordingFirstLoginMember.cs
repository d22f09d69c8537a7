namespace Velundra.Ui;

/// <summary>The few slides by which a new family is greeted. Once they have been seen, every later start goes on with the panels.</summary>
public sealed class OnbordingFirstLoginMember : Component
{
    private const string DoneKey = "OnboardingDone";
    private const string IndexKey = "OnboardingIndex";
    private const int LastTold = 2;

    public List<SceneObject> ListObjectPanel = [];
    public AppSectionObject? appSectionObject;

    [NotInScene]
    public int currentIndex { get; private set; }

    /// <summary>On the last slide the button leads to the panels besides.</summary>
    public void Next()
    {
        if (Store.Int(DoneKey) == 1)
        {
            return;
        }
        PostHogClient.Track("onboarding_intro_next_clicked", ("step_index", currentIndex), ("total_steps", ListObjectPanel.Count));
        currentIndex++;
        if (currentIndex < ListObjectPanel.Count)
        {
            Show();
            return;
        }
        Hide();
        Store.Set(DoneKey, 1);
    }

    protected override void OnCreate()
    {
        if (Store.Int(DoneKey) == 1)
        {
            Hide();
            appSectionObject?.LoadApplictinfamily();
            return;
        }
        currentIndex = Math.Clamp(Store.Int(IndexKey), 0, Math.Max(0, ListObjectPanel.Count - 1));
        Show();
    }

    private void Hide()
    {
        foreach (var slide in ListObjectPanel)
        {
            slide.ActiveSelf = false;
        }
    }

    private void Show()
    {
        for (var i = 0; i < ListObjectPanel.Count; i++)
        {
            ListObjectPanel[i].ActiveSelf = i == currentIndex;
        }
        if (currentIndex <= LastTold && currentIndex < ListObjectPanel.Count)
        {
            AnalyticsClient.TrackEvent("onboarding_step_view", ("step_index", currentIndex), ("step_name", ListObjectPanel[currentIndex].Name));
        }
        Store.Set(IndexKey, currentIndex);
    }
}
