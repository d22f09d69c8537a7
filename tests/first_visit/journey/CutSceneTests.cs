using Velundra.FirstVisit.Journey;
using Velundra.Kit;

namespace Velundra.Tests.FirstVisit.Journey;

/// <summary>The first journey to the town: it always arrives, and the cloud always hugs.</summary>
public sealed class CutSceneTests : IDisposable
{
    private readonly Play play = new();

    /// <summary>That were seen and heard.</summary>
    private int claps;

    private static ManagerPlayer Balloon => Find.First<ManagerPlayer>()!;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_child_that_taps_what_glows_loads_the_balloon_and_comes_to_the_town()
    {
        play.Open("CutScene");
        play.Run(1);
        foreach (var thing in (string[])["Paw", "Sleeping", "Pump", "Blanket", "Blanket", "Bread", "Water", "Knot3", "Knot1", "Knot2"])
        {
            play.RunUntil(() => Find.Named(thing) is not null, thing, 6);
            play.Run(1.1f);
            play.Tap(Find.Named(thing)!);
        }
        Assert.Equal(0, Store.Int("GameCompletedCutScene"));
        // Whoever can't wait for the end of the story needn't.
        play.RunUntil(() => Find.Named("StartBell") is not null, "The bell", 8);
        play.Run(0.6f);
        play.Tap(Find.Named("StartBell")!);
        Fly(star => star.Position.Y);
        Assert.InRange(Balloon.numnberCoin, 3, 15);
        Assert.Equal(Balloon.numnberCoin, Store.Int("HighScore"));
        Assert.InRange(claps, 3, Balloon.numnberCoin);
        Arrive();
    }

    /// <summary>Nothing can be lost.</summary>
    [Fact]
    public void Two_quick_taps_skip_the_story_and_who_does_nothing_arrives_as_well()
    {
        Store.Set("sceneLoadtoMenu", "1");
        Store.Set("GameCompletedCutScene", 2);
        play.Open("CutScene");
        play.Run(2);
        var sky = new Vector2(3, 0);
        play.Tap(sky);
        play.Run(0.6f);
        Assert.Null(Find.Named("StarLight"));
        play.Tap(sky, 0.03f);
        play.Tap(sky, 0.03f);
        play.Run(0.2f);
        Assert.True(Find.First<CutsceneHandler>()!.coinsStarted);
        play.Run(3);
        Assert.InRange(Balloon.Position.Y, -3, 3);
        Arrive();
        Assert.Equal(2, Store.Int("GameCompletedCutScene"));
    }

    /// <summary>"Put them in", "untie the ropes": by hand, and by the ropes.</summary>
    [Fact]
    public void What_is_carried_to_the_basket_is_in_it_and_ropes_are_untied_as_well_as_their_knots()
    {
        play.Open("CutScene");
        play.Run(1);
        foreach (var thing in (string[])["Paw", "Sleeping", "Pump", "Blanket", "Bread", "Water", "Knot1", "Knot2Felt", "Knot3Felt"])
        {
            play.RunUntil(() => Find.Named(thing) is not null, thing, 6);
            play.Run(1.1f);
            if (Find.Named("LoadedBasket") is { } basket)
            {
                play.Drag(Find.Named(thing)!.Position, basket.Position);
                play.Run(0.7f);
                // What is in it stays in it.
                var packed = Find.Named(thing + "Hops")!.Position;
                play.Drag(basket.Position, basket.Position - new Vector2(4, 0));
                Assert.Equal(packed, Find.Named(thing + "Hops")!.Position);
            }
            else if (thing is "Knot1" or "Knot2Felt")
            {
                var rope = Find.Named(thing)!.Position;
                play.Drag(rope, rope + new Vector2(-3, 1));
            }
            else
            {
                play.Tap(Find.Named(thing)!);
            }
        }
        play.RunUntil(() => Find.Named("StartBell") is not null, "The bell", 8);
    }

    [Fact]
    public void A_child_that_taps_everywhere_on_the_meadow_is_shown_what_is_there_now()
    {
        play.Open("CutScene");
        play.Run(1);
        foreach (var thing in (string[])["Paw", "Sleeping", "Pump"])
        {
            play.RunUntil(() => Find.Named(thing) is not null, thing, 6);
            play.Run(1.1f);
            for (var tap = 0; tap < 4; tap++)
            {
                play.Tap(new Vector2(-7, -4));
                play.Run(0.3f);
            }
            var hand = Find.Named<HandTutorial>("HandTutorial")!;
            Assert.Equal((thing, true), (hand.NextMove?.Thing.Name, hand.IsShowing));
            play.Tap(Find.Named(thing)!);
        }
    }

    [Fact]
    public void A_child_that_waits_on_the_meadow_is_shown_what_to_touch()
    {
        play.Open("CutScene");
        play.RunUntil(() => Sounds.Said?.Name == "journey/welcome", "The welcome", 2);
        play.RunUntil(() => Sounds.Said?.Name == "journey/paw-again", "The reminder", 14);
    }

    private void Arrive()
    {
        play.RunUntil(() => Find.Named("Smiling") is not null, "The cloud's smile", 40);
        Assert.True(Find.Named<AudioSource>("Rain") is { IsPlaying: true }, "The rain is heard as long as it falls");
        // Whoever taps on has nothing more to do: no hand lies on its face.
        for (var taps = 0; taps < 8; taps++)
        {
            play.Tap(new Vector2(2, 1));
            play.Run(0.4f);
            Assert.False(HandTutorial.Here is { IsShowing: true });
        }
        play.RunUntil(() => Find.Named("Hug") is not null, "The inside of the cloud", 40);
        Assert.Null(Find.Named("Rain"));
        play.RunUntil(() => Scenes.Active.Name == "LoadinCutScene", "The way to the town", 5);
        Assert.Equal((1, 0), (Store.Int("CutSceneHasPlayed"), Store.Int("CutScenePlayed")));
        play.RunUntil(() => Scenes.Active.Name == "Map", "The town", 5);
    }

    /// <summary>Taps whenever the next star is higher.</summary>
    private void Fly(Func<SceneObject, float> height)
    {
        for (var taps = 0; taps < 62; taps++)
        {
            var star = Find.AllTagged("CoinStar").Where(one => one.Position.X > Balloon.Position.X).MinBy(one => one.Position.X);
            if (star is not null && height(star) > Balloon.Position.Y)
            {
                play.Tap(new Vector2(2, 1));
            }
            var before = Balloon.numnberCoin;
            play.Run(0.3f);
            claps += Balloon.numnberCoin > before && Find.First<DetectCollision>() is { isPlaying: true } ? 1 : 0;
        }
    }
}
