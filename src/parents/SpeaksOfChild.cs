namespace Velundra.Parents;

/// <summary>On a label that speaks of "your child": it says the child's name, as soon as the family has told it.</summary>
public sealed class SpeaksOfChild : Component
{
    private string template = "", called = "";

    protected override void OnCreate() => template = Need<Label>().Text;

    protected override void OnEnable() => Speak();

    protected override void OnFrame()
    {
        if (called != ChildProfile.Name)
        {
            Speak();
        }
    }

    private void Speak()
    {
        called = ChildProfile.Name;
        var label = Need<Label>();
        label.Markup = false;
        label.Text = ChildProfile.SpeakOf(template);
    }
}
