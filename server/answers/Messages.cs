/*
 * Registers two paths: one takes a code out of a message request and hands it to the server's Sent
 * callback, the other checks a registration.
 */
using System.Text.Json;

namespace Velundra.StandIn;

/// <summary>The relay for short messages. It sends none, and shows what would have been in them.</summary>
internal static class Messages
{
    public static void AddTo(Server server)
    {
        server.Add("/test5/send_sms.php", request =>
        {
            // An unreadable code or a number that isn't 11 characters long gives 400, and Sent
            // isn't called.
            if (Code(request["parameters"]) is not { } code || request["mobile"].Length != 11)
            {
                return new Answer(400, "text/plain", []);
            }
            server.Sent?.Invoke(request["mobile"], code);
            return Answer.Json(new { status = 1 });
        });
        server.Add("/gamekid/register.php", request => Answer.Text(request["phone"].Length == 11 && request["name"] != "" ? "success" : "missing"));
    }

    /// <summary>
    /// Looks at the first element only: [{"name":"Code","value":"12"}] gives 12. Broken JSON, an
    /// empty array or a missing member gives null.
    /// </summary>
    private static string? Code(string parameters)
    {
        try
        {
            using var json = JsonDocument.Parse(parameters);
            return json.RootElement[0].GetProperty("name").GetString() == "Code" ? json.RootElement[0].GetProperty("value").GetString() : null;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException)
        {
            return null;
        }
    }
}
