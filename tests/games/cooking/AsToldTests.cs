using Velundra.Kit;

namespace Velundra.Tests.Games.Cooking;

/// <summary>Who does what the voice says, with the very thing that it names, gets on.</summary>
public sealed class AsToldTests
{
    private static string Asked => Find.First<Reminder>()?.Line()?.Name ?? "";

    /// <param name="game">Its scene.</param>
    /// <param name="line">How what is asked for begins.</param>
    /// <param name="things">What it names, or any of it; nothing is the thing that the hand shows, since it is another one each time.</param>
    /// <param name="place">Over this it is moved about, and let go; nothing is where it lies.</param>
    [Theory]
    [InlineData("PizzaGame", "pizza/sauce", "Ladle", "Pizza")]
    [InlineData("PizzaGame", "pizza/cheese", "CheeseBowl", "Pizza")]
    [InlineData("PizzaGame", "pizza/cut", "Handle", "CutTo")]
    [InlineData("SaladGame", "salad/cut", "Knife", "CuttingBoard")]
    [InlineData("SaladGame", "salad/peel", "Peeler", "CuttingBoard")]
    [InlineData("SaladGame", "salad/stir", "Pot", null)]
    [InlineData("SaladGame", "salad/sauce", "Sauce1", "Served")]
    [InlineData("IcecreamGame", "icecream/free", null, "Funnel")]
    [InlineData("JuiceGame", "juice/glass", null, "Jar")]
    [InlineData("CakeGame", "cake/whisk", "Dish", null)]
    [InlineData("CakeGame", "cake/open", "OvenDoor", "Zumi")]
    [InlineData("JellyGame", "jelly/stir", "Pool", null)]
    [InlineData("DiningTable", "dining_table/feed", "Served", "Mouth")]
    [InlineData("DiningTable", "dining_table/wash", "BigPlate BigBowl BigGlass Cutlery", null)]
    public void WhatIsNamedCanBeTaken(string game, string line, string? things, string? place)
    {
        using var play = new Play(game, 5);
        Children.FollowHints(play, IsAsked);
        for (var tries = 0; IsAsked(); tries++)
        {
            Assert.True(tries < 20, $"{things ?? "what is named"} leads nowhere");
            var named = things?.Split(' ') is { } names ? Find.Named(names[tries % names.Length])! : HandTutorial.Here!.NextMove!.Value.Thing;
            MoveAbout(play, named, place is null ? named.Position : Find.Named(place)!.Position);
        }

        bool IsAsked()
        {
            play.Run(1);
            play.RunUntil(() => Sounds.Said is null, "the end of what is said");
            play.Run(0.3f);
            return Asked.StartsWith(line, StringComparison.Ordinal);
        }
    }

    /// <summary>Taken beside its middle, as most things are.</summary>
    private static void MoveAbout(Play play, SceneObject thing, Vector2 place)
    {
        var at = thing.Need<Collider>().Bounds.Center + new Vector2(0, 0.55f);
        var finger = play.Press(at);
        for (var step = 0f; step < 1; step += 0.02f)
        {
            var (sin, cos) = MathF.SinCos(step * 4 * MathF.PI);
            at = Vector2.Lerp(at, place + new Vector2(cos, sin) * (0.6f + step), 0.2f);
            play.Move(finger, at);
        }
        play.Release(finger, at);
    }
}
