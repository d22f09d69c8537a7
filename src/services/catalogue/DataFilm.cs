namespace Velundra.Services;

/// <summary>One film as the cinema knows it.</summary>
public sealed record DataFilm
{
    private const string Cinema = "cinama";

    /// <summary>The film with which the cinema begins, by its place there.</summary>
    public const string VideoIndex = "VideoIndex";

    /// <summary>Where its film is found: for our own, the scene in the catalogue.</summary>
    public string urlLoadScene { get; init; } = "";

    /// <summary>Its poster.</summary>
    public Picture? sp { get; init; }

    /// <summary>Its place in the cinema, by which a hub asks for it.</summary>
    public int videoIndexInCinema { get; init; }

    public string namefilm { get; init; } = "";

    /// <summary>The shelf on which it stands: the hundreds of its order.</summary>
    public int Shelf { get; init; }

    public Film? Film => Catalogue.Of(urlLoadScene)?.film;

    /// <summary>Which scene shows what was chosen: for a film the cinema, which then plays it at once; anything else is its own.</summary>
    public static string Choose(string scene)
    {
        var film = Catalogue.Section("film").ToList().FindIndex(one => one.nameScene == scene);
        if (film < 0)
        {
            return scene;
        }
        Store.Set(VideoIndex, film);
        return Cinema;
    }

    /// <summary>All films of the catalogue, in their order.</summary>
    public static IReadOnlyList<DataFilm> All =>
    [
        .. Catalogue.Section("film").Select((film, i) => new DataFilm
        {
            urlLoadScene = film.nameScene, sp = film.imagepanel, videoIndexInCinema = i, namefilm = film.titlegame, Shelf = film.order / 100,
        }),
    ];
}
