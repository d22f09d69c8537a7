namespace Velundra.Parents.Support;

/// <summary>Opens the conversation, and later the same one again: what is on its way there must not get lost.</summary>
public sealed class SupportDoor : Component
{
    public void Open() => OpenedPage.Show("SupportPage");
}
