using System.Text.Json;

namespace Velundra.Services;

/// <summary>A family's own link, by which it invites others.</summary>
public sealed class ReferralUI : Component
{
    public Label? referralLinkText;
    public Label? invitedCountText;

    /// <summary>Says that the link is copied.</summary>
    public Label? said;

    public void UpdateInviteCount() => invitedCountText?.Text = $"{Store.Int("invited_count")} / 3";

    public void CopyLink()
    {
        Desktop.Clipboard = referralLinkText?.Text ?? "";
        said?.Text = "کپی شد. حالا آن را برای دوستان بفرستید.";
    }

    public void RegisterReferralClick() => UserDataSender.Instance?.RegisterReferralClick();

    protected override void OnStart()
    {
        referralLinkText?.Text = $"{DataServer.Address}/userdata/invite.php?ref={UserIdentityService.DeviceId}";
        UpdateInviteCount();
    }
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
        if (call.Ok && Referrer(call.Text) is { Length: > 0 } referrer)
        {
            UserDataSender.Instance?.SendReferral(referrer);
        }
    }

    private static string? Referrer(string answer)
    {
        try
        {
            using var json = JsonDocument.Parse(answer);
            return json.RootElement.GetProperty("referrer").GetString();
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Warn($"Who invited this family can't be read: {fault.Message}");
            return null;
        }
    }
}
