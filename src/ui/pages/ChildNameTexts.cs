namespace Velundra.Ui;

/// <summary>The labels of a page that speak of the child: they take its name as soon as it is told.</summary>
internal sealed class ChildNameTexts
{
    private readonly List<(Label Label, string Template)> texts;
    private string? name;

    public ChildNameTexts(IEnumerable<SceneObject> pages) => texts =
    [
        .. pages.SelectMany(page => page.GetBelow<Label>(inactive: true))
            .Where(label => label.Text.Contains("فرزندتون") || label.Text.Contains("فرزندتان")).Select(label => (label, label.Text)),
    ];

    /// <summary>Ask once a frame.</summary>
    public void Refresh()
    {
        if (name == ChildProfile.Name)
        {
            return;
        }
        name = ChildProfile.Name;
        foreach (var (label, template) in texts)
        {
            label.Text = ChildProfile.SpeakOf(template);
        }
    }
}
