namespace Velundra.Cinema;

/// <summary>A film and its tile on the wall.</summary>
public sealed class FilmEntry
{
    public DataFilm? dataFilm;
    public Button? submitButton;
}
