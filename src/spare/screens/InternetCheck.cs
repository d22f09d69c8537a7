namespace Velundra.Spare;

/// <summary>Shows a notice while the machine has no network.</summary>
public sealed class InternetCheck : Component
{
    public SceneObject? internetConction;

    public void CheckInternetConnection() => internetConction.Switch(!Web.IsConnected);

    public void PanelDisable() => internetConction.Switch(false);
}
