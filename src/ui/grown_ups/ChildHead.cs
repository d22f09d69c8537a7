namespace Velundra.Ui;

/// <summary>Shows the child's name and age, as far as the family has told them.</summary>
public sealed class ChildHead : Component
{
    public Label childName = null!;
    public Label age = null!;

    protected override void OnEnable()
    {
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
