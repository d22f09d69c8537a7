namespace Velundra.Kit;

/// <summary>Why a game does not open.</summary>
internal enum LaunchTrouble
{
    NoNetwork,
    NoRoom,
    Incomplete,

    /// <summary>It is nowhere, or what there is of it can't be played.</summary>
    Broken,
}

/// <summary>What the child sees and hears while a game is fetched, and when it can't come.</summary>
public sealed class LaunchPanel : Component
{
    /// <summary>Covers everything meanwhile; it may carry a panelDownloadManager.</summary>
    public SceneObject? downloadAlert;
    public Label? downloadTxt;
    public ImageView? progressbar;
    public SceneObject? _ObjectProgressbar;

    public AudioSource? audioSource;

    /// <summary>When a download starts, when it fails, when the game is being opened, when it can't be, when there is no room.</summary>
    public List<SoundClip> soundList = [];

    public SceneObject? noInternetPanel;
    public SceneObject? RetryDownloadObject;

    /// <summary>Why it failed, for grown-ups. Empty, the panel's own words show: that there is no connection.</summary>
    public Label? noInternetText;
    public SceneObject? noInternetMessage;

    public bool IsShown => downloadAlert is { ActiveSelf: true } || noInternetPanel is { ActiveSelf: true };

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

    public void Show(GamePurchaseData? data)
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

    public void SetBar(float share, string text)
    {
        progressbar?.FillAmount = Math.Clamp(share, 0, 1);
        downloadTxt?.Text = text;
    }

    internal void ShowError(LaunchTrouble trouble)
    {
        downloadAlert.Switch(false);
        noInternetPanel.Switch(true);
        RetryDownloadObject.Switch(trouble != LaunchTrouble.Broken);
        noInternetMessage.Switch(trouble == LaunchTrouble.NoNetwork);
        noInternetText?.Object.ActiveSelf = true;
        noInternetText?.Text = trouble switch
        {
            LaunchTrouble.NoRoom => "حافظهٔ دستگاه پر است.",
            LaunchTrouble.Incomplete => "بازی کامل نرسید.",
            LaunchTrouble.Broken => "این بازی باز نمی‌شود.",
            _ => "",
        };
        PlaySound(trouble switch
        {
            LaunchTrouble.Broken => 3,
            LaunchTrouble.NoRoom => 4,
            _ => 1,
        });
    }

    /// <summary>The bad news are read, and it is tried again.</summary>
    public void HideError()
    {
        noInternetPanel.Switch(false);
        RetryDownloadObject.Switch(false);
    }

    /// <summary>At once, without sliding out.</summary>
    public void Hide()
    {
        downloadAlert.Switch(false);
        _ObjectProgressbar.Switch(false);
    }

    public void Close()
    {
        audioSource?.Stop();
        if (downloadAlert?.Get<panelDownloadManager>() is { } panel)
        {
            panel.PlayBackGroundExitAnimation();
        }
        else
        {
            downloadAlert.Switch(false);
        }
        noInternetPanel.Switch(false);
    }
}
