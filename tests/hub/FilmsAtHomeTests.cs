/*
 * Plays films from the hub's shelf and checks the controls, the size of the picture, the end of a
 * film and who may speak meanwhile. The constructor opens the hub past its first greeting and
 * touches the tab of films, so each test begins with the open shelf. Most tests then reach the
 * running film through Player; the last one goes on to the other hub and the cinema. Long films
 * are cut short by setting Time half a second before the end.
 */
using Velundra.Hub;

namespace Velundra.Tests.Hub;

/// <summary>A child chooses a film on the shelf at home.</summary>
public sealed class FilmsAtHomeTests : IDisposable
{
    private readonly Play play = new();

    public FilmsAtHomeTests()
    {
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        play.Tap(Find.Named("TabFilms")!);
        play.Run(1);
    }

    /// <summary>
    /// Looked up anew at each use, by way of the hub's manager. It therefore works only in a scene
    /// that has this manager; in the cinema the player is looked for directly.
    /// </summary>
    private static FilmPlayer Player => Find.First<ManagerCategoryOR>()!.playAnimation!.player;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_touch_plays_it_another_one_follows_and_the_way_back_leads_to_the_shelf()
    {
        var films = Catalogue.Section("film").ToArray();
        play.Tap(Find.Named($"MiniGameButton_songs_0_{films[0].nameScene}")!);
        play.RunUntil(() => Player.IsPlaying && Player.Time > 0.5f, "the film");
        Assert.Equal(films[0].film, Player.Film);
        // The expected text is worked out from the player at the same moment, with no time run in
        // between, so the two cannot lie a second apart.
        Assert.Equal(Left(), Find.Named("FilmLeft")!.Need<Label>().Text);

        play.Tap(Find.Named("FilmPause")!);
        play.Run(0.2f);
        var held = Player.Time;
        play.Run(1);
        // Exactly equal, without tolerance: a held film must not move on at all during this
        // second.
        Assert.Equal(held, Player.Time);
        play.Tap(Find.Named("FilmPlay")!);
        play.Run(0.5f);
        Assert.True(Player.Time > held);

        play.Tap(Find.Named($"CinemaButton_1_{films[1].nameScene}")!);
        // The film alone is not enough, as it may already be set while the picture is still being
        // prepared; the touch on the track below needs a film that runs.
        play.RunUntil(() => Player.Film == films[1].film && Player.IsPlaying && Player.IsPrepared, "the next film");

        // A finger on the track finds its middle; whoever comes back finds it there again.
        play.Tap(Find.Named("FilmTrack")!);
        play.Run(0.2f);
        Assert.Equal(Player.Length / 2, Player.Time, 1f);
        play.Tap(Find.Named("FilmFrame")!);
        play.Run(0.7f);
        // Large, it leaves the way back and the track free, and the other films make room.
        var picture = Find.Named("FilmBorder")!.Need<Element>();
        Assert.True(picture.Width > 1500);
        // None of these may be overlapped by the large picture, or the child could neither leave
        // nor hold the film.
        Assert.DoesNotContain(new[] { "FilmExit", "FilmTrack", "FilmPause", "MoreFilms" }, name => Covers(picture, Find.Named(name)!.Need<Element>()));
        play.Tap(Find.Named("FilmExit")!);
        play.Run(0.5f);
        Assert.False(Player.IsPlaying);
        Assert.NotNull(Find.Named($"MiniGameButton_songs_0_{films[0].nameScene}"));
        play.Tap(Find.Named($"MiniGameButton_songs_1_{films[1].nameScene}")!);
        play.RunUntil(() => Player.IsPlaying && Player.IsPrepared, "the film again");
        // Wider than the one second above, because the film ran on after the touch on the track
        // and runs again by now.
        Assert.Equal(Player.Length / 2, Player.Time, 4f);
        // Small again, it leaves room for the others.
        play.Run(1);
        Assert.False(Covers(Find.Named("FilmBorder")!.Need<Element>(), Find.Named("MoreFilms")!.Need<Element>()));
        Assert.Equal(-438, Find.Named("MoreFilms")!.Need<Element>().AnchoredPosition.Y);
    }

    /// <summary>Nobody is led back to the rows while the film runs that was chosen at the end of the last.</summary>
    [Fact]
    public void Whoever_takes_the_next_film_at_once_sees_it()
    {
        var films = Catalogue.Section("film").ToArray();
        play.Tap(Find.Named($"MiniGameButton_songs_0_{films[0].nameScene}")!);
        play.RunUntil(() => Player.IsPlaying && Player.IsPrepared, "the film");
        Player.Time = Player.Length - 0.5f;
        play.RunUntil(() => !Player.IsPlaying, "its end", 5);
        // Touched as soon as the film stops, in the time before the rows would come back. The four
        // seconds after it are there to show that the old film's return no longer happens.
        play.Tap(Find.Named($"CinemaButton_1_{films[1].nameScene}")!);
        play.Run(4);
        Assert.Equal((films[1].film, true), (Player.Film, Player.IsPlaying));
    }

    [Theory]
    [InlineData("FilmPlay")]
    [InlineData("FilmTrack")]
    public void Whoever_wants_to_see_it_again_does(string touched)
    {
        play.Tap(Find.Named($"MiniGameButton_songs_0_{Catalogue.Section("film").First().nameScene}")!);
        play.RunUntil(() => Player.IsPlaying && Player.IsPrepared, "the film");
        Player.Time = Player.Length - 0.5f;
        play.RunUntil(() => !Player.IsPlaying, "its end", 5);
        // Both the button and the track must start the ended film again, and the four seconds show
        // that the rows do not take it away after all.
        play.Tap(Find.Named(touched)!);
        play.Run(4);
        Assert.True(Player.IsPlaying);
    }

    [Fact]
    public void After_its_end_the_rows_are_there_again_and_Zumi_asks_for_the_next()
    {
        play.Tap(Find.Named($"MiniGameButton_songs_0_{Catalogue.Section("film").First().nameScene}")!);
        play.RunUntil(() => Player.IsPlaying && Player.IsPrepared, "the film");
        // Nobody speaks into it.
        Assert.Null(Sounds.Said);
        // Long enough for a hub that is waiting for a child to say something, which it must not do
        // while the film runs.
        play.Run(12);
        Assert.Null(Sounds.Said);
        Player.Time = Player.Length - 0.5f;
        play.RunUntil(() => Find.Named("FilmCorner") is null, "the rows", 5);
        // Only the beginning is compared, so any line of the shelf will do.
        Assert.StartsWith("hub/shelf", Sounds.Said?.Name);
        Assert.NotNull(Find.Named("SongRow"));
    }

    [Fact]
    public void The_tab_of_films_is_marked_only_while_they_are_there()
    {
        Assert.NotNull(Find.Named("TabFilmsSlab"));
        play.Tap(Find.Named("CloseShelf")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("TabFilmsSlab"));
        // When the shelf closes, the mark goes over to the games.
        Assert.NotNull(Find.Named("TabGamesSlab"));
    }

    [Fact]
    public void Nobody_speaks_into_a_film_though_its_shelf_was_closed_at_once()
    {
        play.RunUntil(() => Sounds.Said is null, "the end of the question", 5);
        play.Tap(Find.Named($"MiniGameButton_songs_0_{Catalogue.Section("film").First().nameScene}")!);
        // No time is run between the two touches, so the shelf is closed before the film has
        // begun.
        play.Tap(Find.Named("CloseShelf")!);
        play.RunUntil(() => Player.IsPlaying, "the film");
        // Looks every half second instead of once at the end, since a line could begin and be over
        // within the twelve seconds. The step of the loop is what moves the clock on.
        for (var end = Clock.Now + 12; Clock.Now < end; play.Run(0.5f))
        {
            Assert.Null(Sounds.Said);
        }
    }

    [Fact]
    public void A_film_that_cannot_be_played_leaves_a_kind_picture_and_two_ways_on()
    {
        var home = Find.First<ManagerCategoryOR>()!;
        // A copy of a real entry under a name without a film. No button on the shelf leads to it,
        // so the manager is called directly.
        home.OnCinemaSection456Clicked(Catalogue.Of("MoonFilm")! with { nameScene = "Nothing" });
        play.Run(11);
        Assert.NotNull(Find.Named("FilmFault"));
        Assert.NotNull(Find.Named("FilmAgain"));
        play.Tap(Find.Named("FilmExit")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("FilmCorner"));
    }

    [Fact]
    public void The_hub_that_games_return_to_sends_a_child_into_the_cinema_with_its_film()
    {
        Settings.Set("design-events.address", "http://127.0.0.1:1");
        var films = Catalogue.Section("film").ToList();
        // Whole-number division: an order of 299 gives 2 and is passed over, 300 gives 3 and is
        // taken. The film found must be the first in the row of tales, as the button below is
        // number 0 there.
        var film = films.Find(one => one.order / 100 >= 3)!;
        play.Open("_CategoryORS");
        play.Run(1);
        play.Tap(Find.Named("TabFilms")!);
        play.Run(1);
        play.Tap(Find.Named($"MiniGameButton_tales_0_{film.nameScene}")!);
        // The scene is asked first, and the player must already show the chosen film, not merely
        // some film.
        play.RunUntil(() => Scenes.Active.Name == "cinama" && Find.First<FilmPlayer>() is { IsPlaying: true, Film: var shown } && shown == film.film, "the film in the cinema", atMost: 4);
        Assert.Equal("_CategoryORS", Store.Text("SavedScene"));
        // The number in the event is the film's place in the whole list, counted from 0, not its
        // place in the row.
        Assert.Contains($"\"Plus_CinemaButtonClicked:{films.IndexOf(film)}_Unlocked\"", string.Join(' ', DesignEvents.Queue.Waiting));
    }

    /// <summary>
    /// Positions are in units of the world and sizes in pixels, hence the factor. Two elements
    /// overlap when their middles are closer than half the sum of their sizes in both directions:
    /// widths of 1500 and 300 overlap below 900 pixels. If they only touch, that is not covering.
    /// </summary>
    private static bool Covers(Element picture, Element other) =>
        Math.Abs(picture.Position.X - other.Position.X) * Screen.PixelsPerUnit < (picture.Width + other.Width) / 2 &&
        Math.Abs(picture.Position.Y - other.Position.Y) * Screen.PixelsPerUnit < (picture.Height + other.Height) / 2;

    private static string Left()
    {
        // The cast drops the fraction: 125.9 seconds left become 125, shown as 02:05.
        var left = (int)(Player.Length - Player.Time);
        return $"{left / 60:00}:{left % 60:00}";
    }
}
