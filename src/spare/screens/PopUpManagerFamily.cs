namespace Velundra.Spare;

/// <summary>Shows its first notice as long as the machine has no network.</summary>
public sealed class PopUpManagerFamily : Component
{
    public List<SceneObject> popUp = [];

    protected override void OnEnable() => Run(Watch());

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            popUp.FirstOrDefault().Switch(!Web.IsConnected);
            // Asking the system takes too long for every frame.
            yield return Wait.Seconds(1);
        }
    }
}
