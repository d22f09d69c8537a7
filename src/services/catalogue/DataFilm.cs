namespace Velundra.Services;

/// <summary>One film as the cinema knows it.</summary>
public sealed record DataFilm
{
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

    /// <summary>All films of the catalogue, in their order.</summary>
    public static IReadOnlyList<DataFilm> All =>
    [
        .. Catalogue.Section("film").Select((film, i) => new DataFilm
        {
            urlLoadScene = film.nameScene, sp = film.imagepanel, videoIndexInCinema = i, namefilm = film.titlegame, Shelf = film.order / 100,
        }),
    ];
}
