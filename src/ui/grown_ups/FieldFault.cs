namespace Velundra.Ui;

/// <summary>Says below a field what is wrong with what stands in it, until somebody writes on.</summary>
public sealed class FieldFault : Component
{
    public InputField field = null!;
    public SceneObject ring = null!;
    public Label sentence = null!;

    private string wrong = "";

    public void Tell(string fault)
    {
        wrong = field.Value;
        sentence.Text = fault;
        Show(true);
    }

    /// <summary>Somebody wanted on with it: it can be mended at once.</summary>
    public void Ask(string fault)
    {
        Tell(fault);
        field.Focus();
    }

    protected override void OnStart() => field.Changed += text =>
    {
        if (text != wrong)
        {
            Show(false);
        }
    };

    private void Show(bool isWrong)
    {
        ring.ActiveSelf = isWrong;
        sentence.Object.ActiveSelf = isWrong;
    }
}
