/*
 * Drives the panels, the bar and the sounds for the steps of the launch. ShowPanel clears an
 * earlier error before a wait, SetBar shows how far it has come, and failures end in ShowError,
 * which takes the waiting panel down again.
 */
namespace Velundra.App;

/// <summary>What the child sees and hears meanwhile.</summary>
public sealed partial class SceneManagerCustom
{
    public void ShowInternetError() => ShowError("");

    public void PlaySound(int index)
    {
        if (index == 2 && Sounds.Said?.Name.StartsWith("end/", StringComparison.Ordinal) == true)
        {
            // Zumi has just said "let's go" to the card that was chosen.
            return;
        }
        if (index < 0 || index >= soundList.Count)
        {
            Log.Warn($"The launcher has no sound {index}");
            return;
        }
        audioSource?.Play(soundList[index]);
    }

    /// <summary>
    /// OpenStored passes null after a fresh download; the alert is then switched on without being
    /// given a game again.
    /// </summary>
    private void ShowPanel(GamePurchaseData? data)
    {
        noInternetPanel.Switch(false);
        if (data is not null && downloadAlert?.Get<panelDownloadManager>() is { } panel)
        {
            panel.Show(data);
        }
        else
        {
            downloadAlert.Switch(true);
        }
        _ObjectProgressbar.Switch(true);
    }

    private void SetBar(float share, string text)
    {
        if (progressbar is not null)
        {
            progressbar.FillAmount = Math.Clamp(share, 0, 1);
        }
        if (downloadTxt is not null)
        {
            downloadTxt.Text = text;
        }
    }

    /// <summary>
    /// An empty reason stands for no connection, and a call that was never made counts as that,
    /// too.
    /// </summary>
    private void ShowFailure(WebCall? call) => ShowError(call?.Error switch
    {
        null or Web.NotReachable => "",
        Web.NoRoom => "حافظهٔ دستگاه پر است.",
        _ => "بازی کامل نرسید.",
    });

    /// <summary>
    /// The fixed message and the text take turns: an empty reason switches the message on, any
    /// other hides it and is written out instead.
    /// </summary>
    private void ShowError(string reason)
    {
        isOpening = false;
        downloadAlert.Switch(false);
        noInternetPanel.Switch(true);
        RetryDownloadObject.Switch(true);
        noInternetMessage.Switch(reason.Length == 0);
        if (noInternetText is not null)
        {
            noInternetText.Object.ActiveSelf = true;
            noInternetText.Text = reason;
        }
        PlaySound(1);
    }
}
