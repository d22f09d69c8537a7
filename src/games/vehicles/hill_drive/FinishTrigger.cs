namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>The end of the way: whoever arrives sees what waits there.</summary>
public sealed class FinishTrigger : Component
{
    public SceneObject? finishMenu;

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Player")
        {
            finishMenu.Switch(true);
        }
    }
}
