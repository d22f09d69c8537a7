namespace Velundra.Services;

/// <summary>The makers' own server. What has to arrive waits in the queue; what only counts now is posted at once.</summary>
public static class DataServer
{
    private const string Service = "server";
    private const string Home = "/userdata/";
    private const string FamilyHome = "/ApplicationFamily/userdata/";
    private const string FamilyScene = "Zodiridador Ovivez";

    internal static EventQueue Queue { get; } = new("data_server_queue", Service);

    public static string Address => Settings.Text(Service + ".address").TrimEnd('/');

    /// <summary>The family's entry has a branch of its own there.</summary>
    internal static string BuildUrl(string relative) => (Scenes.Active.Name == FamilyScene ? FamilyHome : Home) + relative;

    /// <summary>Every form begins with who the family is.</summary>
    internal static Report Form(string relative, params (string Name, string Value)[] fields) =>
        Report.Form(BuildUrl(relative), [("userID", UserIdentityService.UserId), .. fields]);

    /// <summary>What somebody writes and sends, and the answer to it. That is no report: it goes whether those are allowed or not.</summary>
    internal static WebCall Letter(string relative, Component? owner = null, params (string Name, string Value)[] fields) =>
        Form(relative, fields).Send(Address, owner);

    /// <summary>Done at once where the server or reports are off.</summary>
    internal static WebCall Post(string relative, Component? owner = null, params (string Name, string Value)[] fields) =>
        Form(relative, fields).Send(Queue.IsOn ? Address : "", owner);
}
