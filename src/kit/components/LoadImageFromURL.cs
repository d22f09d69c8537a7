using System.Text.Json;

namespace Velundra.Kit;

/// <summary>One picture of a screen that the app's makers can change from afar. Until their server says so, the usual one shows.</summary>
public sealed class LoadImageFromURL : Component
{
    public string imageUrl = Settings.Text("picture.address");
    public string checkUrl = Settings.Text("picture.gate");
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
        else if (MayChange(gate.Text) is not { } may)
        {
            Log.Warn("The answer whether a picture may change can't be read");
        }
        else if (may)
        {
            yield return Run(DownloadImage());
        }
        else
        {
            ShowDefault("it stays as it is");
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

    /// <summary>Null where the answer makes no sense.</summary>
    private static bool? MayChange(string answer)
    {
        try
        {
            using var json = JsonDocument.Parse(answer);
            return json.RootElement.ValueKind != JsonValueKind.Object
                ? null
                : json.RootElement.TryGetProperty("canChangeImage", out var may) && may.ValueKind == JsonValueKind.True;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void ShowDefault(string why)
    {
        Log.Info($"The picture from the web does not show: {why}");
        targetImage.Picture = defaultSprite;
    }
}
