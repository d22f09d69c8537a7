namespace Velundra.Kit;

/// <summary>Is there only where the service behind it has an address.</summary>
public sealed class OnlyWithSetting : Component
{
    public string setting = "";

    protected override void OnCreate() => Object.ActiveSelf = Settings.Has(setting);
}
