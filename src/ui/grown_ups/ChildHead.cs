namespace Velundra.Ui;

/// <summary>Shows the child's name and age, as far as the family has told them.</summary>
public sealed class ChildHead : Component
{
    public Label childName = null!;
    public Label age = null!;

    private (string, int?) shown;

    protected override void OnEnable() => Show();

    /// <summary>A name that is changed on this very page is seen at once.</summary>
    protected override void OnFrame()
    {
        if (shown != (ChildProfile.Name, ChildProfile.Age))
        {
            Show();
        }
    }

    private void Show()
    {
        shown = (ChildProfile.Name, ChildProfile.Age);
        childName.Markup = false;
        childName.Text = ChildProfile.Name is { Length: > 0 } name ? name : "فرزند شما";
        age.Text = ChildProfile.Age switch
        {
            null => "",
            ChildProfile.Youngest => "تا ۲ سال",
            ChildProfile.Oldest => "۷ سال یا بیشتر",
            { } years => $"{years} ساله",
        };
    }
}
