namespace Velundra.App;

/// <summary>Shows its first notice as long as the machine has no network.</summary>
public sealed class PopUpManagerFamily : Component
{
    public List<SceneObject> popUp = [];

    protected override void OnFrame()
    {
        if (popUp.Count > 0)
        {
            popUp[0].ActiveSelf = !Web.IsConnected;
        }
    }
}
