namespace Velundra.Ui;

/// <summary>On a field: Enter does what the page's own button does, once that can be pressed; before that it says what is missing.</summary>
public sealed class EntersWith : Component
{
    public Button button = null!;

    /// <summary>What a <see cref="FieldFault"/> beside it says; empty says nothing.</summary>
    public string fault = "";

    protected override void OnStart() => Need<InputField>().Submitted += _ => Enter();

    private void Enter()
    {
        if (button.IsUsable)
        {
            button.Push();
        }
        else if (fault.Length > 0)
        {
            Get<FieldFault>()?.Ask(fault);
        }
    }
}
