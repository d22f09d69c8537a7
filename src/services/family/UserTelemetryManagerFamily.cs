namespace Velundra.Services;

/// <summary>Stands in the family's scenes: tells the makers once that the app is installed, and as which version.</summary>
public sealed class UserTelemetryManagerFamily : Component
{
    private const string Route = "/ApplicationFamily/update_user_data.php/api/user/register";

    public void SendAppInfo(string version, string platform) => DataServer.Queue.Add(new Report(Route, EventJson.Write(new OrderedDictionary<string, object?>
    {
        ["data"] = new OrderedDictionary<string, object?> { ["userId"] = UserIdentityService.UserId, ["version"] = version, ["platform"] = platform },
    })));

    protected override void OnStart()
    {
        if (UserIdentityService.FirstLogin && DataServer.Queue.IsOn)
        {
            SendAppInfo(Edition.Version, Edition.Platform);
            UserIdentityService.MarkFirstLoginDone();
        }
    }
}
