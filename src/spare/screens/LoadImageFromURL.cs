namespace Velundra.Spare;

/// <summary>One picture of a screen that the app's makers can change from afar. Until their server says so, the usual one shows.</summary>
public sealed class LoadImageFromURL : Component
{
    public string imageUrl = "";

    /// <summary>Says whether it may: {"canChangeImage":true}.</summary>
    public string checkUrl = "";
    public ImageView targetImage = null!;
    public Picture? defaultSprite;

    public IEnumerator<Wait> CheckPermissionAndDownload()
    {
        var gate = Web.Get(checkUrl, owner: this);
        yield return Wait.On(gate);
        if (!gate.Ok)
        {
            ShowDefault(gate.Error);
        }
        else if (gate.Read(json => new BoolResponse(json.TryGetProperty("canChangeImage", out var may) && may.GetBoolean())) is { } answer)
        {
            if (answer.canChangeImage)
            {
                yield return Run(DownloadImage());
            }
            else
            {
                ShowDefault("it stays as it is");
            }
        }
    }

    public IEnumerator<Wait> DownloadImage()
    {
        var call = Web.Picture(imageUrl, owner: this);
        yield return Wait.On(call);
        if (call is { Ok: true, Picture: { } picture })
        {
            targetImage.Picture = picture;
            targetImage.PreserveShape = true;
        }
        else
        {
            ShowDefault(call.Error);
        }
    }

    protected override void OnStart() => Run(CheckPermissionAndDownload());

    private void ShowDefault(string why)
    {
        Log.Info($"The picture from the web does not show: {why}");
        targetImage.Picture = defaultSprite;
    }

    private sealed record BoolResponse(bool canChangeImage);
}
