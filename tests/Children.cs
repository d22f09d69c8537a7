using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>
/// Children who can play any game to its star. What to do next they know from the hint hand, so they also show that
/// every hint is true; a game without one tells them its next move itself.
/// <code>Children.WithMistakes("KeysGame"); Children.OnlyTaps("KeysGame"); Children.NeverStops("KeysGame");</code>
/// </summary>
internal static class Children
{
    /// <summary>What to take or to tap next, and where it goes, if anywhere.</summary>
    public delegate (SceneObject Thing, SceneObject? Place)? NextMove();

    private const float Longest = 180;

    /// <summary>Drags, now and then the wrong thing or to a wrong place, and rests a little between two moves.</summary>
    public static void WithMistakes(string game, int seed = 1, NextMove? next = null)
    {
        using var play = new Play(game, seed);
        var luck = new Random(seed);
        Until(play, next, "a child with mistakes", move =>
        {
            var to = move.Place?.Position ?? move.Thing.Position;
            if (luck.Next(4) == 0)
            {
                play.Drag(move.Thing.Position, Somewhere(luck));
                play.Run(0.8f);
            }
            else if (move.Place is null)
            {
                play.Tap(move.Thing);
                play.Run(0.3f);
            }
            else
            {
                play.Drag(move.Thing.Position, to + new Vector2(Part(luck), Part(luck)) * 0.3f);
                play.Run(0.4f);
            }
        });
    }

    /// <summary>Taps on what the hand would take, and on this and that besides; never drags.</summary>
    public static void OnlyTaps(string game, int seed = 1, NextMove? next = null)
    {
        using var play = new Play(game, seed);
        var luck = new Random(seed);
        Until(play, next, "a child who only taps", move =>
        {
            play.Tap(luck.Next(3) switch
            {
                0 => Somewhere(luck),
                _ => move.Thing.Position,
            });
            play.Run(0.5f);
        });
    }

    /// <summary>
    /// Both hands are everywhere without a pause for half a minute, the way out excepted. After that the game can still be
    /// played to its star.
    /// </summary>
    public static void NeverStops(string game, int seed = 1, NextMove? next = null)
    {
        using var play = new Play(game, seed);
        var luck = new Random(seed);
        var hands = new (long Finger, Vector2 Place)[2];
        for (var touch = 0; touch < 120; touch++)
        {
            ref var hand = ref hands[touch % 2];
            if (hand.Finger != 0)
            {
                play.Release(hand.Finger, hand.Place);
            }
            hand.Place = Somewhere(luck);
            hand.Finger = play.Press(hand.Place);
            for (var step = luck.Next(20); step > 0; step--)
            {
                hand.Place += new Vector2(Part(luck), Part(luck)) * 0.6f;
                play.Move(hand.Finger, hand.Place);
            }
        }
        foreach (var (finger, place) in hands)
        {
            play.Release(finger, place);
        }
        Until(play, next, "a child who never stops touching", move =>
        {
            if (move.Place is null)
            {
                play.Tap(move.Thing);
            }
            else
            {
                play.Drag(move.Thing.Position, move.Place.Position, 0.15f);
            }
        });
    }

    /// <summary>Lets everybody finish speaking before each move: then nobody in the game may talk into another's words either.</summary>
    public static void Listens(string game, int seed = 1, NextMove? next = null)
    {
        using var play = new Play(game, seed);
        Until(play, next, "a child who listens", move =>
        {
            if (Sounds.Said is not null)
            {
                play.Run(0.1f);
            }
            else if (move.Place is null)
            {
                play.Tap(move.Thing);
                play.Run(0.5f);
            }
            else
            {
                play.Drag(move.Thing.Position, move.Place.Position, 1.2f);
                play.Run(0.5f);
            }
        });
        Assert.True(play.CutLines.Count == 0, string.Join("\n", play.CutLines));
    }

    /// <summary>Takes a play to a place in the middle of its game, the way the hint hand shows.</summary>
    public static void FollowHints(Play play, Func<bool> isThere)
    {
        for (var moves = 0; !isThere(); moves++)
        {
            Assert.True(moves < 400, "the hints lead nowhere");
            if (Find.Named<HandTutorial>("HandTutorial")?.NextMove is not { } move)
            {
                play.Run(0.2f);
            }
            else if (move.Place is null)
            {
                play.Tap(move.Thing);
            }
            else
            {
                play.Drag(move.Thing.Position, move.Place.Position, 0.15f);
            }
        }
    }

    private static void Until(Play play, NextMove? next, string who, Action<(SceneObject Thing, SceneObject? Place)> act)
    {
        next ??= () => Find.Named<HandTutorial>("HandTutorial")?.NextMove;
        var game = Scenes.Active.Name;
        var end = Clock.Now + Longest;
        while (Store.Int("Coins") == 0)
        {
            Assert.True(Clock.Now < end, $"{who} has no star in {game} after {Longest} s; the next move is {next()}");
            Assert.Equal(game, Scenes.Active.Name);
            if (next() is { } move)
            {
                act(move);
            }
            else
            {
                play.Run(0.2f);
            }
        }
        // The finale and the party come without a fault, too.
        play.Run(9);
        Assert.Equal(1, Store.Int("Coins"));
    }

    /// <summary>Anywhere but on the way out.</summary>
    private static Vector2 Somewhere(Random luck)
    {
        var half = new Vector2(Screen.Width, Screen.Height) / Screen.PixelsPerUnit / 2;
        var place = new Vector2(Part(luck), Part(luck)) * half;
        return Camera.Main.Position + (place.X < -half.X + 2.5f && place.Y > half.Y - 2.5f ? -place : place);
    }

    private static float Part(Random luck) => luck.NextSingle() * 2 - 1;
}
