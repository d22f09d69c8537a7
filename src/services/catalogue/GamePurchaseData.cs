namespace Velundra.Services;

/// <summary>
/// One game, film or book as hubs, map and suggestions offer it. Scene files name it by its scene:
/// <c>gamePurchaseDataList="KeysGame Gun"</c>.
/// </summary>
public sealed record GamePurchaseData : IParsable<GamePurchaseData>
{
    /// <summary>The scene.</summary>
    public string nameScene { get; init; } = "";

    /// <summary>Where it is offered: skill, cooking, …, film, book.</summary>
    public string section { get; init; } = "";

    public string titlegame { get; init; } = "";

    /// <summary>The game whose star is won here too. Scenes that only others open say it in place of a title.</summary>
    public string partOf { get; init; } = "";

    /// <summary>The town's houses where it is played; those of a section are for all its games that have none of their own.</summary>
    public IReadOnlyList<string> houses { get; init; } = [];

    /// <summary>The thing in Zumi's house that opens it; empty for most.</summary>
    public string thing { get; init; } = "";

    /// <summary>Skills that it trains and medals for which it counts. Who says nothing of it leaves that to its section.</summary>
    public IReadOnlyList<string> trains { get; init; } = [];
    public IReadOnlyList<string> medals { get; init; } = [];

    /// <summary>For a game that keeps no score of its own: how much there is to find out in it. 0 where everything is made as one likes.</summary>
    public int finds { get; init; }

    /// <summary>The parents' report offers it to whoever should practise these skills.</summary>
    public IReadOnlyList<string> practises { get; init; } = [];

    /// <summary>One of the few that train all skills between them: who begins with these has a report soonest.</summary>
    public bool startsReport { get; init; }

    /// <summary>Play goes on behind its star, until the child leaves.</summary>
    public bool isEndless { get; init; }

    /// <summary>The smaller, the earlier it is offered.</summary>
    public int order { get; init; }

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

    /// <summary>
    /// The child will get it: it is there, or a server has it. Nobody offers any other. A film is there with its own file:
    /// families don't have the scene in which it was recorded.
    /// </summary>
    public bool CanOpen =>
        Scenes.CanLoad(sceneFileName) || film is not null || serverURL.Length > 0 || new BundleCacheEntry(sceneBundleName).IsDownloaded;

    /// <summary>Asked by all who suggest games to a child: it is there, and can be won here today.</summary>
    public bool CanBeOffered => CanOpen && !Day.IsAside(nameScene);

    /// <summary>The banner.</summary>
    public Picture? imagepanel => PictureOf("banner");

    /// <summary>The thing on its round tile.</summary>
    public Picture? _category => PictureOf("icon");

    /// <summary>A book as it stands on the shelf.</summary>
    public Picture? cover => PictureOf("cover");

    /// <summary>A film's own file: films/film beside its catalogue. Games and books have none.</summary>
    public Film? film
    {
        get
        {
            var name = Path.GetFileName(folder) + "/film";
            return Content.HasFilm(name, folder) ? Content.Film(name, folder) : null;
        }
    }

    /// <summary>Where it lies. The pictures "banner" and "icon" there show it; one of several scenes may have its own "SCENE-banner".</summary>
    internal string folder { get; init; } = "";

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

    private Picture? PictureOf(string name)
    {
        var feature = Path.GetFileName(folder);
        return new[] { $"{feature}/{nameScene}-{name}", $"{feature}/{name}" }
            .Where(picture => Content.HasPicture(picture, folder)).Select(picture => Content.Picture(picture, folder)).FirstOrDefault();
    }
}
