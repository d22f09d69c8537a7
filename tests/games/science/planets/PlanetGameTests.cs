using Velundra.Games.Science.Planets;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.Planets;

public sealed class PlanetGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("PlanetGame");
        Children.OnlyTaps("PlanetGame", number: 2);
        Children.NeverStops("PlanetGame", number: 5);
        Children.Listens("PlanetGame", number: 3);
        Children.Guesses("PlanetGame");
        Children.Fumbles("PlanetGame", number: 5);
    }

    [Fact]
    public void TheyStandInTheirTrueOrderAndTheLargerLooksLarger()
    {
        using var play = new Play("PlanetGame");
        var slots = Find.All<OrbitSlot>();
        Assert.Equal(Enum.GetValues<PlanetType>(), slots.OrderBy(slot => slot.LocalPosition.Length()).Select(slot => slot.planetType));
        PlanetType[] bySize = [PlanetType.Jupiter, PlanetType.Saturn, PlanetType.Uranus, PlanetType.Neptune, PlanetType.Earth, PlanetType.Venus, PlanetType.Mars, PlanetType.Mercury];
        Assert.Equal(bySize, slots.OrderByDescending(slot => slot.DefaultScale.X).Select(slot => slot.planetType));
    }

    [Fact]
    public void APlanetOnAStrangersPlaceGoesHomeAndATappedOneHasToBeWoken()
    {
        using var play = new Play("PlanetGame");
        play.Run(3);
        var planets = Find.All<PlanetItem>();
        var (first, second) = (planets[0], planets[1]);
        var (place, size) = (first.Position, first.Object.Scale);
        play.Drag(place, second.Slot.Position);
        play.Run(2);
        Assert.False(first.IsPlaced);
        Assert.True(Vector2.Distance(place, first.Position) < 0.01f && Vector2.Distance(size, first.Object.Scale) < 0.01f);

        play.Tap(first.Object);
        play.Run(0.3f);
        play.Tap(first.Slot.Object);
        play.RunUntil(() => first.Slot.IsOccupied, "the flight home");
        Assert.True(first.IsAsleep && !first.IsPlaced);
        play.Tap(first.Object);
        Assert.True(first.IsPlaced);
    }

    [Fact]
    public void APlanetThatWasCarriedTwiceInVainGoesHomeByItselfAndAwake()
    {
        using var play = new Play("PlanetGame");
        play.Run(3);
        var planet = Find.All<PlanetItem>()[0];
        var home = planet.Position;
        play.Drag(home, home + new Vector2(0, 5));
        play.Run(1.5f);
        Assert.True(Vector2.Distance(home, planet.Position) < 0.01f);
        play.Drag(home, home + new Vector2(0, 5));
        play.RunUntil(() => planet.IsPlaced, "the planet that has understood", 4);
        Assert.False(planet.IsAsleep);
    }

    [Fact]
    public void WhoTouchesAPlanetForItsCardHearsItsNameAtOnce()
    {
        using var play = new Play("PlanetGame");
        Children.FollowHints(play, () => Find.All<PlanetItem>().Count(planet => planet.IsPlaced) == 8);
        play.RunUntil(() => Sounds.Said?.Name == "planets/overview", "what there is to do", 20);
        var planet = Find.All<PlanetItem>().First(planet => planet.Data.planetType == PlanetType.Saturn);
        play.RunUntil(() =>
        {
            play.Tap(planet.Object);
            return Find.First<PlanetInfoCard>() is not null;
        }, "the card", 10);
        Assert.Equal(planet.Data.Voice, Sounds.Said);
    }

    [Fact]
    public void TheTelescopeFindsOnlyWhereSomebodyGlows()
    {
        using var play = new Play("PlanetGame");
        Children.FollowHints(play, () => Find.First<TelescopeTargetPlanet>() is not null);
        play.RunUntil(() => HandTutorial.Here!.NextMove?.Thing.Name == "Telescope", "the telescope");
        var telescope = Find.First<TelescopeController>()!;
        play.Drag(telescope.Position, new Vector2(0.5f, 0.5f));
        play.Run(4);
        Assert.True(telescope.Object.IsActive);
        play.Drag(telescope.Position, Find.First<TelescopeTargetPlanet>()!.Position + new Vector2(0.6f, 0.6f));
        play.RunUntil(() => Find.All<PuzzlePiece>().Count == 4, "the puzzle of the planet that was found");
    }

    [Fact]
    public void WhoLooksPastOnePlanetAfterTheOtherIsShownTheWay()
    {
        using var play = new Play("PlanetGame");
        var search = Find.First<PlanetGameManager>()!.search;
        Children.FollowHints(play, () => search.NextMove is not null);
        play.Run(8);
        foreach (var planet in Find.All<TelescopeTargetPlanet>().ToList())
        {
            play.Drag(search.telescopeController.Position, planet.Position - Vector2.Normalize(planet.Position) * 2);
            play.Run(1);
        }
        Assert.True(HandTutorial.Here!.IsShowing);
    }

    /// <summary>A dish with only a corner of Saturn's ring in it looks empty.</summary>
    [Fact]
    public void EachPieceOfEachPlanetShowsSomething()
    {
        using var play = new Play("PlanetGame", number: 3);
        var game = Find.First<PlanetGameManager>()!;
        game.step3Root.ActiveSelf = true;
        game.planetDataList.ForEach(game.step3PuzzleManager.StartPuzzle);
        foreach (var piece in Find.All<PuzzlePiece>())
        {
            using var pixels = SKBitmap.FromImage(piece.Need<SpriteRenderer>().Picture!.Image);
            Assert.True(pixels.Pixels.Average(pixel => pixel.Alpha / 255f) > 0.2f);
        }
    }
}
