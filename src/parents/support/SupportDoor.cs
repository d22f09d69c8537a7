namespace Velundra.Parents.Support;

/// <summary>Opens the conversation, and later the same one again: what is on its way there must not get lost.</summary>
public sealed class SupportDoor : Component
{
    private SceneObject? page;

    public void Open()
    {
        if (page.Exists())
        {
            page.ActiveSelf = true;
        }
        else
        {
            page = Scenes.Put("SupportPage");
        }
    }
}
