using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>Children who touch what they see, wherever the hand shows it.</summary>
internal static partial class Children
{
    /// <summary>
    /// Touches each thing anywhere, and lets it go anywhere on its goal; where that was in vain, it insists. What is to be rubbed or cut
    /// it rubs with its finger, whatever tool lies there.
    /// </summary>
    public static Course TouchesAnywhere(string game, int seed = 1, int number = 1) =>
        ToTheStar("a child who touches things anywhere", game, seed, null, number, (play, _, move) =>
        {
            var luck = new Random(seed + move.Thing.Name.Sum(letter => letter));
            if (move.Place is not { } place)
            {
                play.Tap(Sight.Of(move.Thing, luck));
            }
            else if (!IsRubbed(move))
            {
                var (from, goal) = (Sight.Of(move.Thing, luck), Sight.IsSeen(place) ? Sight.Of(place, luck) : place.Position);
                Carry(play, from, place, 0.8f, from - move.Thing.Position + goal - place.Position);
            }
            else if (Rubbed(move, luck) is { } from)
            {
                play.Drag(from, Middle(move), 0.8f);
            }
            else
            {
                // A line on paper goes only there.
                Do(play, move, 0.8f);
            }
            play.Run(0.8f);
            return true;
        });

    /// <summary>First does something clumsy with each thing that is to be carried; then it only taps on what it sees.</summary>
    public static Course IsClumsy(string game, int seed = 1, int number = 1)
    {
        var known = new HashSet<(SceneObject, SceneObject?)>();
        return ToTheStar("a clumsy child", game, seed, null, number, (play, luck, move) =>
        {
            if (IsRubbed(move))
            {
                play.Tap(Rubbed(move, luck) ?? move.Thing.Position);
            }
            else if (move.Place is { } place && known.Add(move))
            {
                BeClumsy(play, luck, Sight.Of(move.Thing, luck), place.Position);
            }
            else
            {
                play.Tap(Sight.Of(move.Thing, luck));
            }
            play.Run(0.8f);
            return true;
        });
    }

    private static void BeClumsy(Play play, Random luck, Vector2 thing, Vector2 goal)
    {
        var beside = Somewhere(luck);
        switch (luck.Next(4))
        {
            case 0:
                play.Drag(thing, beside, 0.8f);
                break;
            case 1:
                // Catches it on its way back.
                play.Drag(thing, beside, 0.2f);
                play.Run(0.1f);
                play.Drag(Vector2.Lerp(beside, thing, 0.4f), Somewhere(luck), 0.2f);
                break;
            case 2:
                // Pulls it out again.
                play.Drag(thing, goal, 0.3f);
                play.Run(0.2f);
                play.Drag(goal, beside, 0.2f);
                break;
            default:
                TakeAway(play, thing, goal);
                break;
        }
    }

    /// <summary>The hand shows a way over a thing, or a tool for it.</summary>
    private static bool IsRubbed((SceneObject Thing, SceneObject? Place) move) =>
        move.Place is not null && (!Sight.IsSeen(move.Thing) || move.Thing.Get<HandTool>() is not null);

    /// <summary>Anywhere on what is to be rubbed.</summary>
    private static Vector2? Rubbed((SceneObject Thing, SceneObject? Place) move, Random luck) => Sight.At(Middle(move), luck, aside: move.Thing);

    private static Vector2 Middle((SceneObject Thing, SceneObject? Place) move) =>
        Sight.IsSeen(move.Thing) ? move.Place!.Position : (move.Thing.Position + move.Place!.Position) / 2;
}
