namespace Velundra.Kit;

/// <summary>Is there only where the desktop shows short messages: what can't be kept isn't promised.</summary>
public sealed class OnlyWithNotices : Component
{
    protected override void OnCreate() => Object.ActiveSelf &= DesktopNotices.AreOffered;
}
