/*
 * Keeps support conversations in memory, in variables that the registered handlers capture, so
 * they last no longer than the server. Sending adds to a family's list and fetching returns it; a
 * separate pair of paths remembers just the last message.
 */
using System.Globalization;
using System.Text.Json;

namespace Velundra.StandIn;

/// <summary>A conversation for each family. Somebody always answers.</summary>
internal static class Support
{
    public static void AddTo(Server server)
    {
        // Shared by both homes, so a letter sent under one shows up under the other. It needs no
        // lock, as the server answers one request at a time.
        var letters = new Dictionary<string, List<object>>();
        foreach (var home in (string[])["/userdata/", "/ApplicationFamily/userdata/"])
        {
            server.Add(home + "New/support_send_message.php", request =>
            {
                var conversation = Of(request);
                // The count is read before each Add, so the first two letters get 0 and 1 and
                // their times differ.
                conversation.Add(Letter("user", request["message"], conversation.Count));
                conversation.Add(Letter("admin", "سلام! پیام شما رسید. به‌زودی جواب می‌دهیم.", conversation.Count));
                return Answer.Text("success");
            });
            server.Add(home + "New/support_get_messages.php", request => Answer.Json(Of(request)));
        }
        server.Add("/support/savedatachat.php", _ => Answer.Text("success"));
        var last = "";
        server.Add("/support/sendmessage.php", request =>
        {
            last = $"number:{request["number"]},message:{request["message"]}";
            return Answer.Text("success");
        });
        server.Add("/support/loadmessages.php", _ => Answer.Text(last));

        server.Add("/userdata/addUser/addUser.php", request => IsWhole(request.Body) ? Answer.Json(new { status = "success" }) : new Answer(400, "text/plain", []));

        // Fetching also creates the list, so an unknown family gets an empty array.
        List<object> Of(Request request)
        {
            letters.TryAdd(request["userID"], []);
            return letters[request["userID"]];
        }
    }

    /// <summary>Somebody asks to be called.</summary>
    private static bool IsWhole(string body)
    {
        // Broken JSON or a missing member throws here, which the server's AnswerTo turns into a
        // 400.
        using var json = JsonDocument.Parse(body);
        return ((string[])["userId", "userName", "ClinicORCourse"]).All(member => json.RootElement.GetProperty(member).GetString() is { Length: > 0 });
    }

    /// <summary>Two letters of one second are told apart by their number.</summary>
    private static object Letter(string sender, string message, int number) => new
    {
        sender,
        message,
        created_at = DateTime.Now.AddMilliseconds(number).ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture),
    };
}
