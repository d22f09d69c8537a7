namespace Velundra.Parents.Contact;

/// <summary>On the door to the help: it promises ways to the makers only where there are some.</summary>
public sealed class HelpDoor : Component
{
    public Label text = null!;
    public Label hint = null!;

    protected override void OnCreate()
    {
        if (ReadyAnswers.CanWrite)
        {
            (text.Text, hint.Text) = ("کمک و تماس", "جواب پرسش‌های پرتکرار، و راه‌های تماس");
        }
    }
}
