namespace Velundra.Ui;

/// <summary>The pages of the parents' questionnaire, one at a time.</summary>
[NotInBundles]
public sealed class SectionObjectPulling : Component
{
    private const int CompletedPage = 8;
    private const string LastKey = "LastActiveSectionIndexnewScene";

    public List<SceneObject> Sections = [];

    public void SetSectionActive(int index)
    {
        foreach (var section in Sections)
        {
            section.ActiveSelf = false;
        }
        if (index < 0 || index >= Sections.Count)
        {
            Log.Warn("Index out of bounds");
            return;
        }
        Sections[index].ActiveSelf = true;
        Store.Set(LastKey, index);
    }

    public void PostHogEventSender(int pageNumber)
    {
        if (pageNumber == CompletedPage)
        {
            PostHogClient.Track("onboarding_completed", ("page", pageNumber), ("role", ""), ("child_age_group", ""));
        }
    }
}
