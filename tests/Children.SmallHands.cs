using Velundra.Games.Art.Runner;
using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>Children of two and three: hands that never rest, and one that doesn't dare.</summary>
internal static partial class Children
{
    /// <summary>So long everything is touched before the hand is followed, in seconds.</summary>
    private const float Restless = 30;

    /// <summary>How long one waits who doesn't know what to do: in all, for the hand, and without a word.</summary>
    private const float Waits = 90, ForTheHand = 15, ForAWord = 30;

    /// <summary>
    /// Touches whatever seems alive twice or three times, now and then with two fingers or with one that the system takes away,
    /// and hits upon a right move in between. Then it follows the hand, and still touches twice.
    /// </summary>
    public static Course TouchesTwice(string game, int seed = 1, NextMove? next = null, int number = 1) =>
        ToTheStar("a child who touches everything twice", game, seed, next, number, (play, luck, move) =>
        {
            DoOften(play, luck, move);
            play.Run(0.3f + luck.NextSingle() * 0.7f);
            return true;
        }, begin: TouchWhatIsAlive);

    /// <summary>Touches nothing: the hand comes all the same, and nobody leaves it without a word.</summary>
    /// <returns>What it missed.</returns>
    public static IReadOnlyList<string> Waiting(string game, int seed = 1, int number = 1)
    {
        using var play = new Play(game, seed, number);
        var (hand, heard, silence, end) = (0.0, Clock.Now, 0.0, Clock.Now + Waits);
        for (var begun = Clock.Now; Clock.Now < end && Store.Int("Coins") == 0;)
        {
            play.Run(0.1f);
            hand = hand == 0 && IsShown ? Clock.Now - begun : hand;
            heard = Sounds.Said is null ? heard : Clock.Now;
            silence = Math.Max(silence, Clock.Now - heard);
        }
        var missed = new List<string>();
        if (hand is 0 or > ForTheHand)
        {
            missed.Add(hand == 0 ? "never sees the hand" : $"sees the hand after {hand:0} s");
        }
        if (silence > ForAWord)
        {
            missed.Add($"hears nothing for {silence:0} s");
        }
        return missed;
    }

    /// <summary>Every kind of move up to the star, and what a child who waits there is told.</summary>
    public static IReadOnlyList<(string Move, SoundClip? Line)> Asked(string game, int seed = 1, int number = 1)
    {
        var (asked, quiet) = (new List<(string Move, SoundClip? Line)>(), 0);
        ToTheStar("a child who waits to be asked", game, seed, null, number, (play, _, move) =>
        {
            // Nobody asks again right after the last word, and what comes next may still be on its way.
            quiet = Sounds.Said is null ? quiet + 1 : 0;
            if (quiet < 20)
            {
                play.Run(0.1f);
                return false;
            }
            quiet = 0;
            var kind = $"{KindOf(move.Thing)}{(move.Place is null ? "" : $" > {KindOf(move.Place)}")}";
            var line = Find.First<Reminder>()?.Line();
            if (!asked.Contains((kind, line)))
            {
                asked.Add((kind, line));
            }
            Do(play, move, 0.8f);
            play.Run(0.5f);
            return true;
        });
        return asked;

        static string KindOf(SceneObject thing) => $"{thing.Name.Replace("(Clone)", "")}{(thing.Tag is "" or "Untagged" ? "" : $" [{thing.Tag}]")}";
    }

    public static void OnlyWaits(string game, int seed = 1, int number = 1)
    {
        var missed = Waiting(game, seed, number);
        Assert.True(missed.Count == 0, $"a child who only waits {string.Join(" and ", missed)} in play {number} of {game}");
    }

    /// <summary>One hand lies at the edge of the glass, as a thumb does that holds a tablet. The hint comes all the same, and the other hand plays.</summary>
    public static Course RestsAHand(string game, int seed = 1, int number = 1) =>
        ToTheStar("a child whose hand rests on the glass", game, seed, null, number, (play, _, move) =>
        {
            Do(play, move, 0.8f);
            play.Run(0.5f);
            return true;
        }, begin: (play, _, _) =>
        {
            play.Press(Camera.Main.Position - new Vector2(Screen.Width / 2 - 16, Screen.Height * 0.15f) / Screen.PixelsPerUnit);
            play.RunUntil(() => IsShown, "The hint for who rests a hand");
        });

    /// <summary>Only taps, but its finger stays for a second and trembles meanwhile.</summary>
    public static Course PressesLong(string game, int seed = 1, int number = 1) =>
        ToTheStar("a child who presses long", game, seed, null, number, (play, _, move) =>
        {
            var place = move.Thing.Position;
            var finger = play.Press(place);
            play.Run(0.6f);
            place += new Vector2(0.12f, -0.1f);
            play.Move(finger, place);
            play.Run(0.6f);
            play.Release(finger, place);
            play.Run(0.8f);
            return true;
        });

    /// <summary>Only taps, but its finger slides meanwhile by half the width of what it means.</summary>
    public static Course Slides(string game, int seed = 1, int number = 1) =>
        ToTheStar("a child whose finger slides", game, seed, null, number, (play, luck, move) =>
        {
            var (way, place) = (luck.NextSingle() * MathF.Tau, move.Thing.Position);
            play.Drag(place, place + new Vector2(MathF.Cos(way), MathF.Sin(way)) * 0.5f, 0.12f);
            play.Run(0.6f);
            return true;
        });

    private static bool IsShown => HandTutorial.Here is { IsShowing: true } || Find.First<ZumiRunnerManager>() is { tapHand.ActiveSelf: true };

    private static void TouchWhatIsAlive(Play play, Random luck, NextMove next)
    {
        var game = Scenes.Active.Name;
        for (var end = Clock.Now + Restless; Clock.Now < end && Store.Int("Coins") == 0;)
        {
            if (ReturnProtocol.IsHub(Scenes.Active.Name))
            {
                // Some games have a door that a tap opens: who has left comes back.
                play.Open(game);
            }
            if (luck.Next(4) == 0 && next() is { } move)
            {
                DoOften(play, luck, move);
            }
            else
            {
                var (one, other) = (Alive(luck), Alive(luck));
                switch (luck.Next(8))
                {
                    case 0:
                        TakeAway(play, one, other);
                        break;
                    case 1:
                        TouchBoth(play, one, other);
                        break;
                    default:
                        TapOften(play, luck, one);
                        break;
                }
            }
            play.Run(luck.NextSingle() * 0.6f);
        }
    }

    private static void DoOften(Play play, Random luck, (SceneObject Thing, SceneObject? Place) move)
    {
        if (move.Place is null || luck.Next(3) == 0)
        {
            TapOften(play, luck, move.Thing.Position);
        }
        if (move.Place is { } place && move.Thing.Exists() && place.Exists())
        {
            play.Drag(move.Thing.Position, place.Position, 0.4f);
        }
    }

    private static void TapOften(Play play, Random luck, Vector2 place)
    {
        for (var taps = 2 + luck.Next(2); taps > 0; taps--)
        {
            play.Tap(place, 0.05f);
            play.Run(0.03f + luck.NextSingle() * 0.15f);
        }
    }

    private static void TouchBoth(Play play, Vector2 one, Vector2 other)
    {
        var (first, second) = (play.Press(one), play.Press(other));
        play.Run(0.2f);
        play.Release(first, one);
        play.Run(0.1f);
        play.Release(second, other);
    }

    private static void TakeAway(Play play, Vector2 from, Vector2 to)
    {
        var finger = play.Press(from);
        play.Move(finger, Vector2.Lerp(from, to, 0.3f));
        play.Cancel(finger, Vector2.Lerp(from, to, 0.5f));
    }

    /// <summary>The middle of something that hears of fingers; the way out excepted.</summary>
    private static Vector2 Alive(Random luck)
    {
        var places = Colliders.All.Where(collider => collider.Object.IsActive && TouchHandlers.Above(collider.Object) is not null)
            .Select(collider => collider.Bounds.Center).Concat(Find.All<Button>().Select(button => button.Position)).Where(IsInGame).ToList();
        return places.Count == 0 ? Somewhere(luck) : places[luck.Next(places.Count)];
    }

    private static bool IsInGame(Vector2 place)
    {
        var half = new Vector2(Screen.Width, Screen.Height) / Screen.PixelsPerUnit / 2;
        var fromMiddle = place - Camera.Main.Position;
        return MathF.Abs(fromMiddle.X) < half.X && MathF.Abs(fromMiddle.Y) < half.Y && !(fromMiddle.X < -half.X + 2.5f && fromMiddle.Y > half.Y - 2.5f);
    }
}
