using Velundra.Games.Science.Maze;
using Velundra.Games.Science.OceanAnimals;
using Velundra.Games.Science.SpaceStation;
using Velundra.Games.Vehicles.CarPlatformer;

namespace Velundra.Tests;

/// <summary>
/// What a child who guesses may choose where it always takes the same thing: at whom to shoot it, whom to steer it to. The
/// hint hand shows one of these moves; the others look just as good to whoever doesn't think.
/// </summary>
internal static class Choices
{
    /// <summary>Where the child wants to go in a maze.</summary>
    private static SceneObject? wanted;

    /// <summary>One of them, or none where the game has no such choice now.</summary>
    public static (SceneObject Thing, SceneObject? Place)? Any(string game, Random luck) => game switch
    {
        "SpaceStation" when Find.First<SlingshotLauncher>() is { isInputActive: true, IsAtRest: true } zumi && Pick(zumi.letters.OpenCards, luck) is { } card =>
            (zumi.Object, Mark(zumi.aim.PullTo(card.Position))),
        "OceanGame" when Find.First<OceanAnimals_GameManager>() is { playerMovement.IsMovementLocked: false } reef && Find.First<LevelResultPanel>() is not null =>
            (reef.player, Mark(reef.Towards(reef.player.Position, Pick(Animals(reef.player.Position), luck)?.Position ?? reef.cave.Position))),
        _ when Find.First<ClickToMove>() is { canDrag: true, inputLocked: false } steering && PlayerController.Instance is { Posing: null } zumi && Sight(luck) is { } sight =>
            (Mark(Stretch(steering, zumi.Position, sight.Get<Joker>()?.Home ?? sight.Position)), null),
        // Wherever it lands, a tap is a jump.
        _ when Find.First<CarPlatformerMapGeneration>() is { } road => (road.tapHere, null),
        _ => null,
    };

    /// <summary>What counts there is the moment: nobody stands still to listen.</summary>
    public static bool IsQuick => Scenes.Active.Name is "RunnerGame" or "CarPlatformer" or "WagonGame";

    /// <summary>Whoever doesn't look comes too late, by so many seconds.</summary>
    public static float Late(Random luck) => IsQuick ? luck.NextSingle() * 1.2f : 0;

    /// <summary>Real or painted: he goes there before he looks at the next one.</summary>
    private static SceneObject? Sight(Random luck)
    {
        var sights = Find.First<MazeStageController>()!.Sights.Concat(Find.All<Joker>().Where(joker => joker.Fools).Select(joker => joker.Object)).ToList();
        return wanted = Find.First<MazeStageController>()!.Sights.Count == 0 ? null : wanted is not null && sights.Contains(wanted) ? wanted : Pick(sights, luck);
    }

    /// <summary>As far as the lane to a place goes straight on.</summary>
    private static Vector2 Stretch(ClickToMove steering, Vector2 from, Vector2 to)
    {
        var way = steering.pathfinder!.FindPath(from, to)!;
        var steps = 1;
        while (steps < Math.Min(4, way.Count) && Vector2.Distance(way[steps] - way[steps - 1], way[0] - steering.pathfinder.grid.CellToWorld(steering.pathfinder.grid.WorldToCell(from))) < 0.1f)
        {
            steps++;
        }
        return way.Count == 0 ? to : way[steps - 1];
    }

    /// <summary>Those that can be seen from there.</summary>
    private static IEnumerable<SceneObject> Animals(Vector2 from) => Find.All<Component>().Where(part => part is CollectableItem { isCollected: false } or Sleeper { IsAsleep: true })
        .Select(part => part.Object).Where(animal => animal.Need<SeaAnimal>().IsSeen && MathF.Abs(animal.Position.Y - from.Y) < Camera.Main.HalfHeight);

    private static T? Pick<T>(IEnumerable<T> things, Random luck) => things.ToList() is { Count: > 0 } list ? list[luck.Next(list.Count)] : default;

    private static SceneObject Mark(Vector2 place)
    {
        var mark = Find.Named("Choice") ?? new SceneObject("Choice");
        mark.Position = place;
        return mark;
    }
}
