namespace Velundra.Ui;

/// <summary>On a page with buttons: Tab and the arrows go from answer to answer, Enter presses what leads on.</summary>
public sealed class AnswersByKeys : Component, ITakesTab
{
    public Button[] answers = [];

    /// <summary>The first of them that can be seen and pressed.</summary>
    public Button[] go = [];

    public bool TakesTab => answers.Length > 0;

    protected override void OnEnable() => Typing.Pressed += PressKey;

    protected override void OnDisable() => Typing.Pressed -= PressKey;

    private void PressKey(EditKey key, bool shift)
    {
        // Whoever writes has these keys for the text, and what lies on top has them for itself.
        if (InputField.Focused is not null || LeavesWithEscape.IsAbove(this))
        {
            return;
        }
        switch (key)
        {
            case EditKey.Tab:
                Choose(shift ? -1 : 1);
                break;
            case EditKey.Down or EditKey.Left:
                Choose(1);
                break;
            case EditKey.Up or EditKey.Right:
                Choose(-1);
                break;
            case EditKey.Enter when !WalksByKeys.HasChosen:
                go.FirstOrDefault(button => button.Object.IsActive && button.IsUsable)?.Push();
                break;
        }
    }

    private void Choose(int step)
    {
        var usable = answers.Where(answer => answer.Object.IsActive && answer.IsUsable).ToArray();
        if (usable.Length > 0)
        {
            var chosen = Array.FindIndex(usable, answer => answer.Get<AnswerCard>() is { IsChosen: true });
            usable[chosen < 0 ? (step > 0 ? 0 : usable.Length - 1) : (chosen + step + usable.Length) % usable.Length].Push();
        }
    }
}
