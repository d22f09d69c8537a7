using Velundra.Games.Science.SpaceStation;
using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>
/// What a child who guesses may choose where it always takes the same thing: at whom to shoot it, whom to steer it to. The
/// hint hand shows one of these moves; the others look just as good to whoever doesn't think.
/// </summary>
internal static class Choices
{
    /// <summary>One of them, or none where the game has no such choice now.</summary>
    public static (SceneObject Thing, SceneObject? Place)? Any(string game, Random luck) => game switch
    {
        "SpaceStation" when Find.First<SlingshotLauncher>() is { isInputActive: true, IsAtRest: true } zumi && Pick(zumi.letters.OpenCards, luck) is { } card =>
            (zumi.Object, Mark(zumi.aim.PullTo(card.Position))),
        _ => null,
    };

    private static T? Pick<T>(IEnumerable<T> things, Random luck)
        where T : class => things.ToList() is { Count: > 0 } list ? list[luck.Next(list.Count)] : null;

    private static SceneObject Mark(Vector2 place)
    {
        var mark = Find.Named("Choice") ?? new SceneObject("Choice");
        mark.Position = place;
        return mark;
    }
}
