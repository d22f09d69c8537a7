/*
 * Plays the cinema with taps and checks which film runs, where the way out leads and what stays in
 * Store. There are two ways in: a VideoIndex in Store starts its film at once, and going back then
 * leads to the hub; without it the posters are shown, and going back from a film leads to them
 * again. Some tests look at the captured picture instead, and the last one takes the films' scenes
 * away.
 */
using Velundra.Cinema;
using Velundra.Kit;

namespace Velundra.Tests.Cinema;

public sealed class CinemaTests : IDisposable
{
    private readonly Play play = new();

    /// <summary>
    /// Looked up at each use, because a newly opened scene has a manager of its own.
    /// </summary>
    private static CinamaManager Cinema => Find.First<CinamaManager>()!;

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Looks only at the middle of the object and only at its height, measured from 0. With 720
    /// pixels at 100 to the unit, anything nearer than 3.6 units would count as seen.
    /// </summary>
    private static bool Seen(string name) => MathF.Abs(Find.Named(name)!.Position.Y) < Screen.Height / Screen.PixelsPerUnit / 2;

    [Fact]
    public void ChosenInAHubItPlaysAtOnceAndGoesBackHome()
    {
        // Counted from 0, so this is the third film.
        Store.Set("VideoIndex", 2);
        play.Open("cinama");
        play.RunUntil(() => CinamaManager.IsVideoPlaying, "the film", atMost: 3);
        Assert.Equal(DataFilm.All[2].Film, Cinema.player.Film);
        // Used up by the start, or the next visit would play the film again unasked.
        Assert.False(Store.Has("VideoIndex"));
        Assert.Equal(1, Store.Int("entered_cinema"));

        play.Run(2);
        play.Tap(Find.Named("FilmBack")!);
        play.Run(0.1f);
        Assert.Equal("Category", Scenes.Active.Name);
        Assert.False(CinamaManager.IsVideoPlaying);
        Assert.False(Store.Has("BackFromVideo"));
        // Among the films, where the next one can be chosen.
        play.Run(1);
        Assert.NotNull(Find.Named("SongRow"));
    }

    [Fact]
    public void Nothing_shows_between_the_curtains_and_the_edges_of_the_picture()
    {
        play.Open("cinama");
        play.Run(2);
        using var seen = Screen.Capture();
        // The second number of Range is a count, so these are the rows 200 to 999, in the first
        // and last column alone. Velvet is told by its red, which must exceed the blue by more
        // than 40.
        Assert.All(Enumerable.Range(200, 800), y => Assert.All([0, seen.Width - 1], x => Assert.True(seen.GetPixel(x, y) is var velvet && velvet.Red > velvet.Blue + 40, $"{velvet} at {x}, {y}")));
    }

    /// <summary>What lies at the upper edge goes on above it in a high window: the golden rod would be a pale wall there.</summary>
    [Fact]
    public void Velvet_reaches_up_to_the_upper_edge()
    {
        play.Open("cinama");
        play.Run(2);
        using var seen = Screen.Capture();
        // The second row from the top, over the whole width. A pale pixel may have enough red, but
        // fails by its green.
        Assert.All(Enumerable.Range(0, seen.Width), x => Assert.True(seen.GetPixel(x, 1) is { Red: > 150, Green: < 120 }, $"{seen.GetPixel(x, 1)} at {x}"));
    }

    /// <summary>A link or a reminder may have noted the cinema itself as the place to go back to.</summary>
    [Fact]
    public void ItsWayOutNeverLeadsIntoItAgain()
    {
        // The film starts as if chosen in a hub, while the saved place is the cinema itself; the
        // way out must then fall back to "_CategoryORS".
        Store.Set("VideoIndex", 2);
        Store.Set("SavedScene", "cinama");
        play.Open("cinama");
        play.Run(1);
        Cinema.LoadSavedScene();
        play.Run(0.2f);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
        Assert.False(Store.Has("BackFromVideo"));
    }

    [Fact]
    public void AChildChoosesPausesGoesOnToTheNextAndBackToTheWall()
    {
        play.Open("cinama");
        play.Run(2);
        // Kept from before the film and asked again at the end, so it has to be the same source
        // that falls silent and comes back.
        var music = Find.Named("Music")!.Need<AudioSource>();
        play.Tap(Cinema.filmEntries[0].submitButton!.Object);
        play.Tap(Cinema.filmEntries[1].submitButton!.Object); // One at a time.
        // The welcome may go on after the tap, but must have ended once the film plays.
        Assert.Equal("cinema/welcome", Sounds.Said?.Name);
        play.RunUntil(() => CinamaManager.IsVideoPlaying, "the film", atMost: 3);
        Assert.Null(Sounds.Said);
        Assert.Equal(0, Cinema.currentFilmIndex);
        play.Run(1);
        Assert.Equal(0, music.Volume);

        play.Tap(Find.Named("FilmPause")!);
        play.Run(0.1f);
        Assert.False(Cinema.player.IsPlaying);
        play.Run(1);
        play.Tap(Find.Named("FilmPlay")!);
        play.Run(1);
        Assert.True(Cinema.player.IsPlaying);

        // Before the first film there is none: the index stays at 0 and doesn't go round to the
        // last.
        play.Tap(Find.Named("FilmBefore")!);
        Assert.Equal(0, Cinema.currentFilmIndex);
        play.Tap(Find.Named("FilmNext")!);
        // Waits for both, the new film and its playing, since the player may have the one before
        // the other.
        play.RunUntil(() => Cinema.player.Film == DataFilm.All[1].Film && CinamaManager.IsVideoPlaying, "the next film");

        play.Run(4);
        play.Tap(Find.Named("FilmBack")!);
        play.Run(1.5f);
        Assert.Equal("cinama", Scenes.Active.Name);
        Assert.Null(Find.Named("Screen"));
        Assert.NotNull(Find.Named("Wall"));
        Assert.True(Seen("Tabs"), "the tabs are back");
        Assert.False(Seen("Controls"), "the controls are away");
        // The music needs time to return, so it is measured only after four more seconds.
        play.Run(4);
        Assert.True(music.Volume > 0.2f);
    }

    [Fact]
    public void AfterItsEndAFilmMakesRoomForThePosters()
    {
        // Yesterday the app was closed in the middle of a film that was chosen at home.
        Store.Set("BackFromVideo", 1);
        play.Open("cinama");
        play.Run(2);
        play.Tap(Cinema.filmEntries[0].submitButton!.Object);
        play.RunUntil(() => CinamaManager.IsVideoPlaying, "the film", atMost: 3);
        play.Run(1);
        // Jumps to 0.3 seconds before the end instead of sitting through the film.
        Cinema.player.Time = Cinema.player.Length - 0.3f;
        play.RunUntil(() => Find.Named("Wall") is not null, "the posters", atMost: 6);
    }

    [Fact]
    public void TabsLeadToTheirFilmsAndFiveMinutesCountForTheBadge()
    {
        play.Open("cinama");
        play.Run(1.5f);
        // Tabs that are switched off can't be tapped and are left out.
        var tabs = Cinema.objectSelectbtn.Where(tab => tab.Object.ActiveSelf).ToArray();
        play.Tap(tabs[^1].Object);
        play.Run(1);
        // The first child of a tab marks it as chosen. With three tabs this expects false, false,
        // true.
        Assert.Equal([.. tabs.Select(tab => tab == tabs[^1])], tabs.Select(tab => tab.Object.Children[0].ActiveSelf));
        // X of the last range serves as an index into the posters; that poster must have come
        // within 6 units of the middle.
        Assert.InRange(Cinema.filmEntries[(int)Cinema.ranges[^1].X].submitButton!.Object.Position.X, -6, 6);

        // "other cinama2" contains the word "cinama", so a plain search in the text would wrongly
        // find the badge there already. Whole entries, each ended by "|", have to be compared.
        Store.Set("MovieFreak", "other cinama2|");
        // Three seconds in place of the usual time, so that the run below is long enough.
        Cinema.timeNeeded = 3;
        play.Run(3);
        Assert.Equal("other cinama2|cinama|", Store.Text("MovieFreak"));
        Store.Set("SavedScene", "_CategoryORS");
        play.Tap(Find.Named("Leave")!);
        play.Run(0.1f);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
    }

    /// <summary>Families have the films, but not the scenes in which they were recorded.</summary>
    [Fact]
    public void FamiliesSeeEveryFilmOnTheShelfAndInTheCinemaAndALinkToOneLeadsThere()
    {
        // Noted before the smaller content takes over, to compare with afterwards.
        var films = DataFilm.All.Select(film => film.urlLoadScene).ToArray();
        var cinema = Path.Combine(Content.Root, "cinema");
        // Everything but the cinema is taken whole. Of a film's folder only the films, the
        // catalogue and the banner come along, so its scene is missing; a new kind of file that
        // families need must be added here too.
        using var released = new TestContent(
        [
            .. Directory.EnumerateDirectories(Content.Root).Select(folder => Path.GetFileName(folder)).Where(name => name is not ("cinema" or "bin" or "obj")),
            .. Directory.EnumerateFiles(cinema).Select(file => $"cinema/{Path.GetFileName(file)}"), "cinema/pictures", "cinema/sounds",
            .. Directory.EnumerateDirectories(cinema, "films", SearchOption.AllDirectories).Select(folder => Path.GetFileName(Path.GetDirectoryName(folder)))
                .SelectMany(film => new[] { "films", "catalogue.tsv", "pictures/banner.webp" }.Select(part => $"cinema/{film}/{part}")),
        ]);
        // Makes sure that the scene is really gone, or the rest would prove nothing.
        Assert.False(Scenes.CanLoad(films[1]));
        Assert.Equal(films, DataFilm.All.Select(film => film.urlLoadScene));
        LoadinManagerParentC.LeadTo(films[1]);
        play.RunUntil(() => CinamaManager.IsVideoPlaying, "the film", atMost: 8);
        Assert.Equal(DataFilm.All[1].Film, Cinema.player.Film);
    }
}
