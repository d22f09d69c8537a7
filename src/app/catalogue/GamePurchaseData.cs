namespace Velundra.App;

/// <summary>
/// One game, film or book as hubs, map and suggestions offer it. Scene files name it by its scene:
/// <c>gamePurchaseDataList="KeysGame Gun"</c>.
/// </summary>
public sealed record GamePurchaseData : IParsable<GamePurchaseData>
{
    /// <summary>The scene. Banner and icon bear its name, too.</summary>
    public string nameScene { get; init; } = "";

    /// <summary>Where it is offered: skill, cooking, …, film, book.</summary>
    public string section { get; init; } = "";

    public string titlegame { get; init; } = "";

    /// <summary>Not part of the app: fetched when it is first played.</summary>
    public bool downloadAndLoad { get; init; }

    /// <summary>Of the content, as far as the catalogue knows; the server may have a newer one.</summary>
    public int bundleVersion { get; init; }

    /// <summary>Where it is stored, below the folder of the user's data.</summary>
    public string sceneBundleName { get => field ?? (downloadAndLoad ? nameScene : ""); init; }

    public string sceneFileName { get => field ?? nameScene; init; }

    /// <summary>Empty while no content server is set. Each game has a folder there, which tells its version as well.</summary>
    public string serverURL
    {
        get => field ?? (downloadAndLoad && Settings.Text("games.address").TrimEnd('/') is { Length: > 0 } server
            ? $"{server}/{nameScene}/{sceneBundleName}"
            : "");
        init;
    }

    /// <summary>The banner.</summary>
    public Picture? imagepanel => PictureOf($"catalogue/{nameScene}");

    /// <summary>The thing on its round tile.</summary>
    public Picture? _category => PictureOf($"catalogue/{nameScene}-icon");

    /// <summary>Empty where nobody can be asked.</summary>
    internal string VersionAddress
    {
        get
        {
            if (serverURL.Length == 0)
            {
                return "";
            }
            var slash = serverURL.LastIndexOf('/');
            return (slash > 0 ? serverURL[..slash] : serverURL) + "/version.php";
        }
    }

    public static GamePurchaseData Parse(string scene, IFormatProvider? provider = null) =>
        Catalogue.Of(scene) ?? throw new FormatException($"{scene} is not in the catalogue");

    public static bool TryParse(string? scene, IFormatProvider? provider, out GamePurchaseData result) =>
        (result = Catalogue.Of(scene ?? "")!) is not null;

    private static Picture? PictureOf(string name) => Content.HasPicture(name) ? Content.Picture(name) : null;
}
