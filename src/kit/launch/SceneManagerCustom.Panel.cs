namespace Velundra.Kit;

/// <summary>What the child sees and hears meanwhile.</summary>
public sealed partial class SceneManagerCustom
{
    /// <summary>Until Zumi has said what is wrong.</summary>
    private const float BrokenTime = 6;

    private Routine? comingHome;

    public void ShowInternetError() => ShowError(LaunchTrouble.NoNetwork);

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

    private void ShowFailure(WebCall? call) => ShowError(call?.Error switch
    {
        null or Web.NotReachable => LaunchTrouble.NoNetwork,
        Web.NoRoom => LaunchTrouble.NoRoom,
        _ => LaunchTrouble.Incomplete,
    });

    private void ShowError(LaunchTrouble trouble)
    {
        isOpening = false;
        downloadAlert.Switch(false);
        noInternetPanel.Switch(true);
        RetryDownloadObject.Switch(trouble != LaunchTrouble.Broken);
        noInternetMessage.Switch(trouble == LaunchTrouble.NoNetwork);
        if (noInternetText is not null)
        {
            noInternetText.Object.ActiveSelf = true;
            noInternetText.Text = trouble switch
            {
                LaunchTrouble.NoRoom => "حافظهٔ دستگاه پر است.",
                LaunchTrouble.Incomplete => "بازی کامل نرسید.",
                LaunchTrouble.Broken => "این بازی باز نمی‌شود.",
                _ => "",
            };
        }
        PlaySound(trouble switch
        {
            LaunchTrouble.Broken => 3,
            LaunchTrouble.NoRoom => 4,
            _ => 1,
        });
        if (trouble == LaunchTrouble.Broken)
        {
            comingHome = Run(ComeHome());
        }
    }

    /// <summary>Trying again would not help, and nobody has to find the way back.</summary>
    private IEnumerator<Wait> ComeHome()
    {
        yield return Wait.Seconds(BrokenTime);
        comingHome = null;
        Close();
        if (!ReturnProtocol.IsHub(Scenes.Active.Name))
        {
            ReturnProtocol.LoadSavedScene();
        }
    }
}

/// <summary>Why a game does not open.</summary>
internal enum LaunchTrouble
{
    NoNetwork,
    NoRoom,
    Incomplete,

    /// <summary>It is nowhere, or what there is of it can't be played.</summary>
    Broken,
}
