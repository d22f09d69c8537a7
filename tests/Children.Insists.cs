using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>A child who insists on a mistake.</summary>
internal static partial class Children
{
    /// <summary>So long it insists at each step, and so long nobody may leave it alone with that, in seconds.</summary>
    private const float Insists = 60, Alone = 30;

    /// <summary>A whole play with all that.</summary>
    private const float LongestInsisting = 3600;

    /// <summary>After so many touches for which there was nothing to do, nothing is wrong either.</summary>
    private const int Idle = 5;

    /// <summary>Where it is looked how near a way comes to a place.</summary>
    private static readonly float[] Ways = [0.25f, 0.5f, 0.75f, 1];

    /// <summary>
    /// At each step it does one wrong thing again and again, every one to five seconds. In each half minute somebody has to show it the
    /// whole move, or to tell it to the end what to do. After a minute it follows the hand, and so it gets to the star.
    /// </summary>
    /// <returns>The steps at which nobody helped it. Where that is none of its mistakes, look whether it got on by it.</returns>
    public static IReadOnlyList<string> Insisting(string game, int seed = 1, int number = 1)
    {
        var (help, known, alone) = (new Help(), new HashSet<string>(), new List<string>());
        ToTheStar("a child who insists", game, seed, null, number, (play, luck, move) =>
        {
            // Where anything goes, or only the moment counts, there is nothing wrong to insist on.
            if (known.Add(LookOf(move)) && !Choices.IsQuick && HandTutorial.Here is { IsFree: false } && Mistake.About(move, luck) is { } mistake)
            {
                Insist(play, mistake, LookOf(move), pace: 1 + luck.NextSingle() * 4);
            }
            else
            {
                Do(play, move, 0.8f);
                play.Run(0.8f);
            }
            return true;
        }, begin: (play, _, _) => play.Seen += help.Frame, longest: LongestInsisting);
        return alone;

        void Insist(Play play, Mistake mistake, string step, float pace)
        {
            help.Begin();
            for (var (end, idle) = (Clock.Now + Insists, 0); Clock.Now < end && idle < Idle && Store.Int("Coins") == 0;)
            {
                mistake.Make(play);
                play.Run(pace);
                if (help.Missed > Alone)
                {
                    alone.Add($"{step}: {mistake}, every {pace:0.0} s");
                    return;
                }
                var next = HandTutorial.Here?.NextMove;
                idle = next is null ? idle + 1 : 0;
                if (HandTutorial.Here is { IsFree: true } || (next is { } move && !known.Contains(LookOf(move))))
                {
                    // So it has got on all the same.
                    return;
                }
            }
        }
    }

    /// <summary>What a child sees of a move: with a new copy of the same thing it is the same.</summary>
    private static string LookOf((SceneObject Thing, SceneObject? Place) move) =>
        move.Place is null ? LookOf(move.Thing) : $"{LookOf(move.Thing)} > {LookOf(move.Place)}";

    private static string LookOf(SceneObject thing) => string.Join(' ', [thing.Name.Replace("(Clone)", ""),
        .. thing.GetBelow<SpriteRenderer>().Where(part => part is { Visible: true, Picture: not null }).Select(part => part.Picture!.Name).Take(3)]);

    /// <summary>Something wrong is tapped, or carried somewhere. It is found again after it has tumbled elsewhere.</summary>
    private sealed class Mistake(SceneObject thing, Func<Vector2>? goal, string what)
    {
        private readonly string look = LookOf(thing);
        private SceneObject thing = thing;
        private Vector2 place = thing.Position;

        /// <summary>Another thing of the same kind, the right one elsewhere, or whatever answers to a finger; null where there is nothing else.</summary>
        public static Mistake? About((SceneObject Thing, SceneObject? Place) move, Random luck)
        {
            var (others, places) = (Alike(move.Thing), move.Place is null ? [] : Alike(move.Place));
            // Whoever rubs just anywhere gets on by it.
            var kind = move.Place is null || IsRubbed(move) ? 0 : luck.Next(4);
            return kind switch
            {
                1 when others.Count > 0 => Carry(Any(others), move.Place!),
                2 when places.Count > 0 => Carry(move.Thing, Any(places)),
                1 or 2 => new Mistake(move.Thing, Aside(), $"{LookOf(move.Thing)} somewhere else"),
                _ => (others.Count > 0 ? others : Answering()) is { Count: > 0 } found ? Tap(Any(found)) : null,
            };

            SceneObject Any(List<SceneObject> things) => things[luck.Next(things.Count)];

            static Mistake Tap(SceneObject thing) => new(thing, null, $"a tap on {LookOf(thing)}");

            static Mistake Carry(SceneObject thing, SceneObject place) => new(thing, () => place.Position, $"{LookOf(thing)} to {LookOf(place)}");

            // Away from the right place, and not by way of it.
            Func<Vector2> Aside()
            {
                var (from, right) = (move.Thing.Position, move.Place!.Position);
                var aside = Enumerable.Range(0, 20).Select(_ => Somewhere(luck)).MaxBy(to => Ways.Min(part => Vector2.Distance(Vector2.Lerp(from, to, part), right)));
                return () => aside;
            }

            List<SceneObject> Answering() => [.. Colliders.All.Select(collider => collider.Object)
                .Where(other => other.IsActive && TouchHandlers.Above(other) is not null && IsInGame(other.Position) && Vector2.Distance(other.Position, move.Thing.Position) > 1.5f)];
        }

        public void Make(Play play)
        {
            if (!thing.Exists() || !thing.IsActive)
            {
                thing = Find.All<SpriteRenderer>().Select(part => part.Object).Where(other => other.Name == thing.Name && LookOf(other) == look)
                    .MinBy(other => Vector2.Distance(other.Position, place)) ?? thing;
            }
            place = thing.Exists() ? thing.Position : place;
            if (goal is null)
            {
                play.Tap(place);
            }
            else
            {
                play.Drag(place, goal(), 0.5f);
            }
        }

        public override string ToString() => what;

        /// <summary>What can do the same, and looks different.</summary>
        private static List<SceneObject> Alike(SceneObject thing)
        {
            var kind = Kind(thing);
            return [.. Find.All<Component>().Select(part => part.Object).Distinct()
                .Where(other => other != thing && IsInGame(other.Position) && Kind(other).SetEquals(kind) && LookOf(other) != LookOf(thing))];
        }
    }
}
