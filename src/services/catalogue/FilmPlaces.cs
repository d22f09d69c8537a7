namespace Velundra.Services;

/// <summary>Where a film was left: as long as the app is open, it goes on from there.</summary>
public static class FilmPlaces
{
    /// <summary>So near its beginning or its end it begins anew.</summary>
    private const float Edge = 4;

    private static readonly Dictionary<Film, float> places = [];

    public static void Open(FilmPlayer player, Film? film)
    {
        player.Film = film;
        if (film is not null && places.Remove(film, out var place))
        {
            player.Time = place;
        }
    }

    public static void Leave(FilmPlayer player)
    {
        if (player is { Film: { } film, IsPrepared: true } && player.Time > Edge && player.Time < player.Length - Edge)
        {
            places[film] = player.Time;
        }
    }
}
