/*
 * Registers the replies about families with the server; only the user data and the invitation look
 * at the request.
 */
using System.Net;

namespace Velundra.StandIn;

/// <summary>What families tell of themselves, when they are there, what they touch, and who invited whom.</summary>
internal static class Families
{
    public static void AddTo(Server server)
    {
        foreach (var home in (string[])["/userdata/", "/ApplicationFamily/userdata/"])
        {
            // An absent userID reads as empty too, and even "no user" goes out with status 200.
            server.Add(home + "update_user_data.php", request => Answer.Text(request["userID"] == "" ? "no user" : "success"));
            server.Add(home + "ping.php", _ => Answer.Text("pong"));
            server.Add(home + "New/api/heatmap_click.php", _ => Answer.Text("""{"ok":true}"""));
        }
        server.Add("/userdata/get_referrer.php", _ => Answer.Json(new { referrer = "" }));
        // Escaped for the link first, then for the HTML around it: a&b becomes a%26b and stays one
        // value.
        server.Add("/userdata/invite.php", request => Answer.Text(
            $"<!doctype html><meta charset=utf-8><a href='velundra://open?ref={WebUtility.HtmlEncode(Uri.EscapeDataString(request["ref"]))}'>ولوندرا</a>", "text/html; charset=utf-8"));
        server.Add("/ApplicationFamily/update_user_data.php/api/user/register", _ => Answer.Json(new { status = "success" }));
    }
}
