/*
 * Plays the dining table with simulated fingers, from laying it through drinking and eating to
 * cleaning and washing up. Some tests leave the whole game to one of the players in Children; the
 * others bring a Play to the stage they need, by LayTable or by following the hints, and then
 * touch by script. The glass opens for the drinks after the table is laid, so LayTable comes
 * before any wait for IntoGlass.
 */
using Velundra.Games.Cooking.DiningTable;
using Velundra.Kit;

namespace Velundra.Tests.Games.Cooking.DiningTable;

public sealed class DiningTableTests
{
    /// <summary>
    /// Looked up at each use and not kept, since a scene that is opened again has new objects.
    /// </summary>
    private static GameManagerMizGhaza Game => Find.First<GameManagerMizGhaza>()!;

    private static IEnumerable<DraggableItem> Laid => Find.All<DraggableItem>();

    private static DropPlace IntoGlass => Find.First<Round1ManagerMizGhaza>()!.serving;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AChildWithMistakesReachesTheStar(int seed) => Children.WithMistakes("DiningTable", seed);

    [Fact]
    public void AChildWhoOnlyTapsReachesTheStar() => Children.OnlyTaps("DiningTable");

    [Fact]
    public void AChildWhoNeverStopsReachesTheStar() => Children.NeverStops("DiningTable");

    [Fact]
    public void AChildWhoListens()
    {
        Children.Listens("DiningTable");
        Children.Listens("DiningTable", number: 3);
        Children.OnlyTaps("DiningTable", number: 5);
    }

    [Fact]
    public void WhoKnowsTheGameHasTheStarSoonAndNeverWatchesLong()
    {
        using var play = new Play("DiningTable");
        var end = Clock.Now + 100;
        // Time without a move adds up in steps of 0.1 s and starts at zero again after each drag.
        // More than 3 s in one stretch fails, and so do 100 s in all.
        for (var watched = 0f; Store.Int("Coins") == 0;)
        {
            Assert.True(Clock.Now < end, "No star after 100 s");
            if (Find.Named<HandTutorial>("HandTutorial")!.NextMove is { } move)
            {
                // Counts on a place in each hinted move; a hint without one would throw here.
                play.Drag(move.Thing.Position, move.Place!.Position);
                watched = 0;
                continue;
            }
            play.Run(0.1f);
            watched += 0.1f;
            Assert.True(watched <= 3, $"Nothing to do for {watched} s");
        }
    }

    [Fact]
    public void WhatIsLaidWronglyGoesBackAndWhatIsLaidRightlyRests()
    {
        using var play = new Play("DiningTable");
        play.Run(1.5f);
        var (fork, spoon) = (Game.Laid(TableItemType.Fork), Game.Laid(TableItemType.Spoon));
        var home = fork.Position;
        // The spoon's place is the wrong one for a fork, so it has to be back within 0.2 of its
        // start after 2.2 s.
        play.Drag(fork.Position, spoon.TargetPlacement.Position);
        play.Run(2.2f);
        Assert.False(fork.IsAtHome);
        Assert.True(Vector2.Distance(home, fork.Position) < 0.2f);

        LayTable(play);
        // The list keeps the same items in the same order, so that both snapshots, 3 s apart, can
        // be compared pair by pair; the slightest drift fails.
        var laid = Laid.ToList();
        play.Run(1);
        var places = laid.ConvertAll(item => (item.Position, item.Object.Angle));
        play.Run(3);
        Assert.Equal(places, laid.ConvertAll(item => (item.Position, item.Object.Angle)));
        Assert.All(laid, item => Assert.Equal((item.PlaceOnTable, 0), (item.Position, item.Object.Angle)));
    }

    /// <summary>Its place grows towards it; let go beside it, the place is as it was.</summary>
    [Fact]
    public void AThingThatComesNearIsExpected()
    {
        using var play = new Play("DiningTable");
        play.Run(1.5f);
        var plate = Game.Laid(TableItemType.Plate);
        var place = plate.TargetPlacement.Object;
        var finger = play.Press(plate.Position);
        play.Move(finger, place.Position);
        play.Run(0.8f);
        Assert.InRange(place.LocalScale.X, 1.2f, 1.4f);
        // The finger carries the plate 6 units aside before it lets go, so the release no longer
        // counts for the place.
        play.Move(finger, plate.Position + new Vector2(6, 0));
        play.Release(finger, plate.Position);
        play.Run(2);
        // Rounded to two decimals, so a tiny remainder of the shrinking doesn't matter.
        Assert.Equal((false, 1), (plate.IsAtHome, MathF.Round(place.LocalScale.X, 2)));
    }

    [Fact]
    public void OfTwoJugsAtOnceOneFillsTheGlassAndItsColourIsWhatZumiSpills()
    {
        using var play = new Play("DiningTable");
        LayTable(play);
        play.RunUntil(() => IntoGlass.IsOpen, "the drinks");
        play.Run(0.8f);
        var jugs = Find.All<Round1DrinkItem>().Take(2).ToArray();
        var fingers = jugs.Select(jug => play.Press(jug.Position)).ToArray();
        // Both jugs reach the glass in turns. Either may win, which is why the colour is compared
        // with both of them below.
        for (var step = 0; step < 10; step++)
        {
            play.Move(fingers[0], IntoGlass.Position);
            play.Move(fingers[1], IntoGlass.Position);
        }
        play.Release(fingers[1], IntoGlass.Position);
        play.Release(fingers[0], IntoGlass.Position);
        var water = Game.Laid(TableItemType.Mug).Object.GetBelow<Round1Water>().Single();
        play.RunUntil(() => water.IsFull, "a full glass", 5);
        Assert.Contains(water.Color, jugs.Select(jug => jug.color));
        play.Run(1.5f);
        Assert.Empty(Find.All<Round1DrinkItem>());

        var (mug, mouth) = (Game.Laid(TableItemType.Mug), Find.First<Round1ManagerMizGhaza>()!.mouth);
        // A full glass that is put down elsewhere must not lose its water.
        play.Drag(mug.Position, mug.Position + new Vector2(3, -2));
        play.Run(1);
        Assert.True(water.IsFull);
        // His open mouth says it all.
        play.Tap(mouth.Position);
        play.RunUntil(() => Find.First<CleaningDirt>() is not null, "a spot", 5);
        Assert.All(Find.All<CleaningDirt>(), dirt => Assert.Equal(water.Color, dirt.Need<PaintSurface>().Tint));
    }

    /// <summary>Who chooses while Zumi still asks hears afterwards what it is; dish and dessert are half eaten before the plate is empty.</summary>
    [Fact]
    public void WhatIsChosenIsNamedAndEatenBiteByBite()
    {
        using var play = new Play("DiningTable");
        LayTable(play);
        foreach (var course in Find.All<ServingRound>())
        {
            // FollowHints plays on until this course's place is open, which also finishes the last
            // bite that the round before has left.
            var place = course.serving;
            Children.FollowHints(play, () => place.Object.IsActive && place.IsOpen);
            // The tap has to fall into the question: half a second after it has begun, the name
            // must wait for its end.
            play.RunUntil(() => Sounds.Said is { } line && course.gameStartVoices.Contains(line), "the question");
            play.Run(0.5f);
            var chosen = Find.All<ServedItem>().Last();
            var name = chosen.Need<Called>().voice;
            play.Tap(chosen.Object);
            play.RunUntil(() => Sounds.Said == name, "its name after the question", 5);
            // A course that isn't an EatingRound has no bites to count; in the others the picture
            // has to be the half one when one bite is left.
            if (course is EatingRound meal)
            {
                Children.FollowHints(play, () => meal.Left == 1);
                Assert.EndsWith("-half", meal.served.Need<SpriteRenderer>().Picture!.Name);
            }
        }
    }

    /// <summary>The other jugs are gone by then: nobody asks which one it shall be.</summary>
    [Fact]
    public void WhoPoursTooLittleIsAskedForMore()
    {
        using var play = new Play("DiningTable");
        LayTable(play);
        play.RunUntil(() => IntoGlass.IsOpen, "the drinks");
        play.Run(0.8f);
        var jug = Find.First<Round1DrinkItem>()!;
        var beside = jug.Position + new Vector2(0, 2);
        var finger = play.Press(jug.Position);
        play.Move(finger, IntoGlass.Position);
        // Half a second over the glass is too short to fill it, so the reminder has to ask for
        // pouring and not for a choice.
        play.Run(0.5f);
        play.Move(finger, beside);
        play.Release(finger, beside);
        play.Run(1);
        Assert.Equal("dining_table/pour", Find.First<Reminder>()!.Line()?.Name);
    }

    [Fact]
    public void TheTapRunsOnlyWhileAHandHoldsIt()
    {
        using var play = new Play("DiningTable");
        Children.FollowHints(play, () => Find.First<Round5Faucet>() is { Enabled: true });
        play.Run(0.6f);
        var (tap, sound) = (Find.First<Round5Faucet>()!, Find.Named<AudioSource>("Faucet")!);
        var hand = play.Press(tap.Position);
        // The hand strays while it still holds on: the water must go on until the release, and
        // then jet and sound stop within 0.25 s.
        play.Move(hand, tap.Position + new Vector2(1.5f, 0.5f));
        play.Run(0.3f);
        Assert.Equal((true, true), (tap.jet!.ActiveSelf, sound.IsPlaying));
        play.Release(hand, tap.Position);
        play.Run(0.25f);
        Assert.Equal((false, false), (tap.jet!.ActiveSelf, sound.IsPlaying));
    }

    [Fact]
    public void ZumiWashesUpInWhatHeWoreAtTheTable()
    {
        using var play = new Play();
        // Chosen before the scene opens, so that Zumi is already dressed in it at the table. The
        // helper at the sink is another puppet and is compared with him.
        CharacterOutfitSwapper.Chosen = OutfitType.SpaceMan;
        play.Open("DiningTable");
        var outfit = Find.Named<Puppet>("Zumi")!.Outfit;
        Children.FollowHints(play, () => Find.First<Round5Sponge>() is not null);
        Assert.Equal(outfit, Find.Named<Puppet>("Helper")!.Outfit);
    }

    [Fact]
    public void WhoLeavesMidwayFindsTheTableAsItWasAtFirst()
    {
        using var play = new Play("DiningTable");
        LayTable(play);
        play.RunUntil(() => IntoGlass.IsOpen, "the drinks");
        play.Run(0.8f);
        // One finger holds a jug while another holds the exit. The jug is let go when its scene is
        // already gone, which must not throw.
        var held = play.Press(Find.First<Round1DrinkItem>()!.Position);
        play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => Scenes.Active.Name != "DiningTable", "the way out", 5);
        play.Release(held, Vector2.Zero);
        Assert.False(Store.Has("LastPlayedResult"));

        // The same Play goes on, so anything kept from the broken-off round would show here as an
        // item already at home.
        play.Open("DiningTable");
        play.Run(1.5f);
        Assert.All(Laid, item => Assert.False(item.IsAtHome));
        LayTable(play);
        play.RunUntil(() => IntoGlass.IsOpen, "the drinks again");
    }

    /// <summary>Four hands at once.</summary>
    private static void LayTable(Play play)
    {
        play.Run(1.5f);
        var items = Laid.ToArray();
        var fingers = items.Select(item => play.Press(item.Position)).ToArray();
        var places = items.Select(item => item.TargetPlacement.Position).ToArray();
        for (var i = 0; i < items.Length; i++)
        {
            play.Move(fingers[i], places[i]);
        }
        for (var i = 0; i < items.Length; i++)
        {
            play.Release(fingers[i], places[i]);
        }
        Assert.All(items, item => Assert.True(item.IsAtHome));
    }
}
