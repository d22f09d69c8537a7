namespace Velundra.Parents.Support.Older;

/// <summary>
/// Shows the last thing that was written to the older support. That list knows every family by its number, so only what comes from
/// this family's own number shows.
/// </summary>
public sealed class SimpleChatManager : Component
{
    public Label messageText = null!;

    /// <summary>Behind the address of the makers' server.</summary>
    public string loadMessagesUrl = "/support/loadmessages.php";

    protected override void OnStart() => Run(Load());

    private IEnumerator<Wait> Load()
    {
        var call = Web.Get(DataServer.Address == "" ? "" : DataServer.Address + loadMessagesUrl, owner: this);
        yield return Wait.On(call);
        if (!call.Ok || call.Text == "")
        {
            Log.Info($"The last message did not come: {call.Error}");
            yield break;
        }
        if (call.Text.Split(';')[^1].Split(',') is not [var sender, var words, ..])
        {
            Log.Warn("The last message is none");
            yield break;
        }
        var number = sender.Replace("number:", "").Trim();
        if (PhoneNumber.Own != "" && number == PhoneNumber.Own)
        {
            messageText.Markup = false;
            messageText.Text = $"آخرین پیام:\n{number}: {words.Replace("message:", "").Trim()}";
        }
    }
}
