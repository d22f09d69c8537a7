namespace Velundra.Ui;

/// <summary>Says below a field what is wrong with what stands in it, until somebody writes on.</summary>
public sealed class FieldFault : Component
{
    public InputField field = null!;
    public SceneObject ring = null!;
    public Label sentence = null!;

    public void Tell(string fault)
    {
        sentence.Text = fault;
        Show(true);
    }

    protected override void OnStart() => field.Changed += _ => Show(false);

    private void Show(bool isWrong)
    {
        ring.ActiveSelf = isWrong;
        sentence.Object.ActiveSelf = isWrong;
    }
}
