using System.Runtime.CompilerServices;

namespace Velundra.Kit;

/// <summary>How things answer: with a hop when they are meant, with a joke when they are not. However often they are touched, they keep their size and their place.</summary>
public static class Answers
{
    private static readonly ConditionalWeakTable<SceneObject, Tween> Running = [];

    /// <param name="thing">What is meant.</param>
    /// <param name="by">How far it swells, as a share of its size.</param>
    public static void Hop(this SceneObject thing, float by = 0.1f) => Do(thing, () => thing.PunchScale(by, 0.45f, 3));

    /// <summary>The gentle way of being wrong: it shakes its head, hiccups or shivers, each in its turn, and nobody scolds.</summary>
    public static void Refuse(this SceneObject thing) => Do(thing, () => Deck.Draw("Refusals", 3) switch
    {
        0 => thing.PunchTurn(4.5f, 0.6f, 5),
        1 => thing.PunchScale(new Vector2(0.12f, -0.12f), 0.6f, 4),
        _ => thing.PunchPlace(new Vector2(0.14f, 0), 0.5f, 7),
    });

    private static void Do(SceneObject thing, Func<Tween> answer)
    {
        // What is only just coming would come to rest in the size that it has now, or in none.
        if (thing.Get<ComeIn>() is { IsHere: false })
        {
            return;
        }
        if (!Running.TryGetValue(thing, out var before) || before.IsDone)
        {
            Running.AddOrUpdate(thing, answer());
        }
    }
}
