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

    private IEnumerator<Wait> Load()
    {
        var toggle = Ask(toggleStatusUrl);
        yield return Wait.On(toggle);
        if (toggle.Read(json => new ToggleData(json.Word("toggle_status"))) is not { } announcement)
        {
            yield break;
        }
        if (announcement.toggle_status == "on" && templateToInstantiate is not null)
        {
            var copy = templateToInstantiate.Copy(Object);
            copy.LocalPosition = instantiatePosition;
            copy.ActiveSelf = true;
            textComponent ??= copy.GetBelow<Label>().FirstOrDefault();
            imageComponent ??= copy.GetBelow<ImageView>(inactive: true).FirstOrDefault(image => image.Object.Name == "News");
        }
        var news = Ask(apiUrl);
        yield return Wait.On(news);
        var data = news.Read(json => new Data(json.Word("text"), json.Word("image")));
        if (data is { text: { Length: > 0 } text })
        {
            textComponent?.Text = text;
        }
        if (data is { image: { Length: > 0 } image } && imageComponent is not null)
        {
            var picture = Web.Picture(DataServer.Address + uploads + image.Replace("uploads/", "").TrimStart('/'), owner: this);
            yield return Wait.On(picture);
            if (picture.Picture is { } shown)
            {
                imageComponent.Picture = shown;
                imageComponent.Object.ActiveSelf = true;
                // Until then a star has kept its place.
                imageComponent.Object.Parent?.Child("NewsSign").Switch(false);
            }
        }
    }

    private WebCall Ask(string path) => Web.Get(DataServer.Address == "" ? "" : DataServer.Address + path, owner: this);

    private sealed record ToggleData(string toggle_status);

    private sealed record Data(string text, string image);
}
