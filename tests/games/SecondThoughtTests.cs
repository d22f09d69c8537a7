using Velundra.Games.Cooking.Cake;
using Velundra.Games.Cooking.Common;
using Velundra.Games.Cooking.Salad;
using Velundra.Games.Daily.Bathroom;
using Velundra.Games.Science.Picnic;
using Velundra.Games.Skill.SeasonPaintings;
using Velundra.Games.Vehicles.Garage;
using Velundra.Games.Vehicles.Garage.Crane;
using Velundra.Games.Vehicles.Garage.Repair;
using Velundra.Games.Vehicles.Garage.Tyres;
using Velundra.Kit;
using PaintPot = Velundra.Games.Vehicles.Garage.CarWash.PaintPot;

namespace Velundra.Tests.Games;

/// <summary>
/// Whoever has taken the wrong thing often sees it at once, and takes the right one while all still laugh. Nobody has to do that twice.
/// </summary>
public sealed class SecondThoughtTests
{
    /// <param name="game">Its scene.</param>
    /// <param name="kind">What all the things have among which there is one to choose.</param>
    /// <param name="number">A play in which one of them is right.</param>
    [Theory]
    [InlineData("SeasonPaintings", typeof(PaintBucket))]
    [InlineData("CakeGame", typeof(CakeType), 2)]
    [InlineData("IcecreamGame", typeof(GoesAlong), 2)]
    [InlineData("SaladGame", typeof(Vegetable))]
    [InlineData("SaladGame", typeof(SaladSlice))]
    [InlineData("PicnicGame", typeof(TrashItem))]
    [InlineData("Healthcare", typeof(OfferedTool))]
    [InlineData("RepairWorkshop", typeof(NewCarPartFinal))]
    [InlineData("CraneWorkshop", typeof(FunctioningPart))]
    [InlineData("OilChange", typeof(Offered))]
    [InlineData("CarSelectWorkshop", typeof(PaintPot))]
    [InlineData("TyreChange", typeof(TireSelect))]
    public void TheRightThingMayFollowAWrongOneAtOnce(string game, Type kind, int number = 1)
    {
        using var play = new Play(game, number: number);
        Children.FollowHints(play, () => Next is { } move && Is(move.Thing, kind) && Find.First<TIreChangeGameManager>()?.Pattern != "");
        play.Run(1.5f);
        var right = Next!.Value;

        foreach (var other in Find.All<Component>().Select(part => part.Object).Distinct().Where(other => Is(other, kind) && IsWrong(other, right.Thing)).ToList())
        {
            Do(play, (other, right.Place));
            if (game == "IcecreamGame")
            {
                play.Run(0.5f);
                play.Tap(Next!.Value.Thing);
            }
            play.Run(1);
            if (!IsWelcome(other))
            {
                break;
            }
        }
        Do(play, right);
        play.Run(6);

        Assert.NotEqual(right.Thing, Next?.Thing);
    }

    private static (SceneObject Thing, SceneObject? Place)? Next => HandTutorial.Here?.NextMove;

    private static bool Is(SceneObject thing, Type kind) => thing.Components.Any(part => part.GetType() == kind);

    /// <summary>Two pieces of litter may belong into the same bin.</summary>
    private static bool IsWrong(SceneObject thing, SceneObject right) =>
        thing != right && (thing.Get<TrashItem>() is not { } litter || litter.Litter.Bin != right.Need<TrashItem>().Litter.Bin);

    /// <summary>Of slices Zumi likes several, and a part of a car may have found its own gap beside the one to which it was carried.</summary>
    private static bool IsWelcome(SceneObject thing) =>
        !thing.Exists() || thing.Get<Carried>() is { IsAtHome: true } || (thing.Get<SaladSlice>() is not null && Find.First<DecorateStep>()!.canDrag);

    private static void Do(Play play, (SceneObject Thing, SceneObject? Place) move)
    {
        if (move.Place is null)
        {
            play.Tap(move.Thing);
        }
        else
        {
            play.Drag(move.Thing.Position, move.Place.Position, 0.5f);
        }
    }
}
