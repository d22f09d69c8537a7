namespace Velundra.Ui;

/// <summary>On a line to write in: whoever is called away in the middle finds it as it was, also after the app was closed.</summary>
public sealed class KeepsDraft : Component
{
    private InputField field = null!;
    private string sent = "";

    private string Key => "Draft_" + Object.Name;

    /// <summary>What stands there now has gone where it should, and is nobody's draft any more.</summary>
    public void Forget() => sent = field.Value;

    protected override void OnCreate() => field = Need<InputField>();

    protected override void OnStart()
    {
        if (field.Value.Length == 0)
        {
            field.Value = Store.Text(Key);
        }
    }

    protected override void OnDisable() => Keep();

    protected override void OnQuit() => Keep();

    private void Keep()
    {
        if (field.Value.Length > 0 && field.Value != sent)
        {
            Store.Set(Key, field.Value);
        }
        else
        {
            Store.Delete(Key);
        }
    }
}
