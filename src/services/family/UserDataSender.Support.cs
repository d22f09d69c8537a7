namespace Velundra.Services;

/// <summary>Letters to and from the makers, and who invited this family.</summary>
public sealed partial class UserDataSender
{
    internal const string ReferralSent = "ReferralSent";
    private const string NumberField = "phoneNumber";

    /// <summary>The conversation as the server keeps it, for the screen that shows it.</summary>
    public static event Action<string>? MessagesReceived;

    /// <returns>The call, which also knows whether the server could be reached at all.</returns>
    public WebCall SendSupportMessage(string message, Action<bool>? onResult = null)
    {
        var call = DataServer.Letter("New/support_send_message.php", this, ("message", message));
        Run(Hear(call, onResult));
        return call;
    }

    public void GetSupportMessages() => Run(Fetch());

    /// <summary>Once for each installation; nobody invites himself.</summary>
    public void SendReferral(string refId)
    {
        if (refId != "" && refId != UserIdentityService.UserId && refId != UserIdentityService.DeviceId && !Store.Has(ReferralSent))
        {
            DataServer.Queue.Add(DataServer.Form(UpdatePath, ("referred_by_user_id", refId)) with { Mark = ReferralSent });
        }
    }

    public void RegisterReferralClick() => SendFieldAlways("referral_click", "1");

    /// <summary>A link has brought it.</summary>
    private void TrySendStoredReferrer()
    {
        if (Store.Int(WayMarks.HasReferrer) == 1 && DataServer.Queue.IsOn)
        {
            SendReferral(Store.Text(WayMarks.Referrer));
            Store.Delete(WayMarks.Referrer);
            Store.Delete(WayMarks.HasReferrer);
        }
    }

    private IEnumerator<Wait> Hear(WebCall call, Action<bool>? onResult)
    {
        yield return Wait.On(call);
        var isTaken = call.Ok && IsTaken(call.Text);
        onResult?.Invoke(isTaken);
        if (isTaken && PhoneNumber.Own is { Length: > 0 } number && Store.Text(SentMark + NumberField) != number)
        {
            yield return Run(SendPhoneNumber(number));
        }
    }

    /// <summary>With its first letter goes the number that a family has confirmed, as it was told: so the makers know who asks.</summary>
    private IEnumerator<Wait> SendPhoneNumber(string number)
    {
        var call = DataServer.Letter(UpdatePath, this, (NumberField, number));
        yield return Wait.On(call);
        if (call.Ok && call.Text.Trim() == "success")
        {
            Store.Set(SentMark + NumberField, number);
        }
    }

    /// <summary>Any words are a yes, but not a page that stands in between or the server's own trouble.</summary>
    private static bool IsTaken(string answer) =>
        answer.Trim() is { Length: > 0 } words && words[0] != '<' && !words.Contains("error", StringComparison.OrdinalIgnoreCase) && !words.Contains("fail", StringComparison.OrdinalIgnoreCase);

    private IEnumerator<Wait> Fetch()
    {
        var call = DataServer.Letter("New/support_get_messages.php", this);
        yield return Wait.On(call);
        if (call.Ok && call.Text != "")
        {
            MessagesReceived?.Invoke(call.Text);
        }
    }
}
