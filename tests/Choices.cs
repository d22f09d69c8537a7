using Velundra.Games.Science.OceanAnimals;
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
        "OceanGame" when Find.First<OceanAnimals_GameManager>() is { playerMovement.IsMovementLocked: false } reef && Find.First<LevelResultPanel>() is not null =>
            (reef.player, Mark(reef.Towards(reef.player.Position, Pick(Animals(reef.player.Position), luck)?.Position ?? reef.cave.Position))),
        _ => null,
    };

    /// <summary>Those that can be seen from there.</summary>
    private static IEnumerable<SceneObject> Animals(Vector2 from) => Find.All<Component>().Where(part => part is CollectableItem { isCollected: false } or Sleeper { IsAsleep: true })
        .Select(part => part.Object).Where(animal => animal.Need<SeaAnimal>().IsSeen && MathF.Abs(animal.Position.Y - from.Y) < Camera.Main.HalfHeight);

    private static T? Pick<T>(IEnumerable<T> things, Random luck)
        where T : class => things.ToList() is { Count: > 0 } list ? list[luck.Next(list.Count)] : null;

    private static SceneObject Mark(Vector2 place)
    {
        var mark = Find.Named("Choice") ?? new SceneObject("Choice");
        mark.Position = place;
        return mark;
    }
}
