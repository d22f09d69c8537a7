using System.Text.Json;

namespace Velundra.Ui;

/// <summary>Fills an announcement with what the makers have written, and shows it while they have it switched on.</summary>
public sealed class DataLoader : Component
{
    /// <summary>Behind the address of the makers' server.</summary>
    public string apiUrl = "/testServer/api.php";
    public string toggleStatusUrl = "/testServer/data.json";
    public string uploads = "/testServer/uploads/";

    public Label? textComponent;
    public ImageView? imageComponent;

    /// <summary>Put into the scene while the switch is on.</summary>
    public SceneObject? templateToInstantiate;
    public Vector2 instantiatePosition;

    protected override void OnStart() => Run(Load());

    private static string? Read(WebCall call, string member)
    {
        if (!call.Ok)
        {
            return null;
        }
        try
        {
            using var json = JsonDocument.Parse(call.Text);
            return json.RootElement.TryGetProperty(member, out var value) ? value.GetString() ?? "" : "";
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Warn($"The makers' announcement can't be read: {fault.Message}");
            return null;
        }
    }

    private IEnumerator<Wait> Load()
    {
        var toggle = Ask(toggleStatusUrl);
        yield return Wait.On(toggle);
        if (Read(toggle, "toggle_status") is not { } status)
        {
            yield break;
        }
        if (status == "on" && templateToInstantiate is not null)
        {
            var copy = templateToInstantiate.Copy(Object);
            copy.LocalPosition = instantiatePosition;
            copy.ActiveSelf = true;
            textComponent ??= copy.GetBelow<Label>().FirstOrDefault();
            imageComponent ??= copy.GetBelow<ImageView>().FirstOrDefault(image => image.Object.Name == "News");
        }
        var news = Ask(apiUrl);
        yield return Wait.On(news);
        if (Read(news, "text") is { Length: > 0 } text)
        {
            textComponent?.Text = text;
        }
        if (Read(news, "image") is { Length: > 0 } image && imageComponent is not null)
        {
            var picture = Web.Picture(DataServer.Address + uploads + image.Replace("uploads/", "").TrimStart('/'), owner: this);
            yield return Wait.On(picture);
            if (picture.Picture is { } shown)
            {
                imageComponent.Picture = shown;
                imageComponent.Object.ActiveSelf = true;
            }
        }
    }

    private WebCall Ask(string path) => Web.Get(DataServer.Address == "" ? "" : DataServer.Address + path, owner: this);
}
