namespace Velundra.Services;

/// <summary>A family's own link, by which it invites others.</summary>
public sealed class ReferralUI : Component
{
    public Label? referralLinkText;

    /// <summary>Says that the link is copied.</summary>
    public Label? said;

    public void CopyLink()
    {
        Desktop.Clipboard = referralLinkText?.Text ?? "";
        said?.Text = "کپی شد. حالا آن را برای دوستان بفرستید.";
    }

    public void RegisterReferralClick() => UserDataSender.Instance?.RegisterReferralClick();

    protected override void OnStart() =>
        referralLinkText?.Text = $"{DataServer.Address}/userdata/invite.php?ref={UserIdentityService.DeviceId}";
}

/// <summary>Asks the makers who invited this family, where no link has said so.</summary>
public sealed class ReferralLoader : Component
{
    protected override void OnStart()
    {
        if (DataServer.Queue.IsOn && !Store.Has(UserDataSender.ReferralSent))
        {
            Run(Ask());
        }
    }

    private IEnumerator<Wait> Ask()
    {
        var call = Web.Get(DataServer.Address + "/userdata/get_referrer.php", owner: this);
        yield return Wait.On(call);
        if (call.Read(json => new RefData(json.Word("referrer"))) is { referrer.Length: > 0 } data)
        {
            UserDataSender.Instance?.SendReferral(data.referrer);
        }
        else
        {
            Log.Info("[ReferralLoader] No referrer ID found in response.");
        }
    }

    private sealed record RefData(string referrer);
}
