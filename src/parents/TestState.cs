namespace Velundra.Parents;

/// <summary>On the door of a test: says how far the family has got with it.</summary>
public sealed class TestState : Component
{
    public Label hint = null!;

    /// <summary>What is stored once there is a result, and while some questions still wait; on a door to several tests, of each.</summary>
    public string result = "";
    public string[] answers = [];

    private string about = "";
    private string? shown;

    protected override void OnCreate() => about = hint.Text;

    protected override void OnFrame()
    {
        var given = answers.Select(key => Store.Text(key)).FirstOrDefault(text => text.Length > 0) ?? "";
        var state = given.Length > 0 ? given : Store.Has(result) ? result : "";
        if (state != shown)
        {
            shown = state;
            hint.Text = given.Length > 0 ? GoOn(given) : state.Length > 0 ? "نتیجه آماده است" : about;
        }
    }

    private string GoOn(string given) => answers.Length > 1 ? "یکی نیمه‌کاره مانده است" : $"از سوال {given.Count(letter => letter == '|') + 2} ادامه دهید";
}
