namespace Velundra.Parents;

/// <summary>On the door of a test: says how far the family has got with it.</summary>
public sealed class TestState : Component
{
    public Label hint = null!;

    /// <summary>What is stored once there is a result, and while some questions still wait.</summary>
    public string result = "";
    public string answers = "";

    private string about = "";
    private string? shown;

    protected override void OnCreate() => about = hint.Text;

    protected override void OnFrame()
    {
        var given = Store.Text(answers);
        var state = given.Length > 0 ? given : Store.Has(result) ? result : "";
        if (state != shown)
        {
            shown = state;
            hint.Text = given.Length > 0 ? $"از سوال {given.Count(letter => letter == '|') + 2} ادامه دهید" : state.Length > 0 ? "نتیجه آماده است" : about;
        }
    }
}
