using Velundra.Games.Cooking.Cake;
using Velundra.Games.Cooking.Common.Products;
using Velundra.Games.Cooking.Icecream;
using Velundra.Games.Cooking.Jelly;

namespace Velundra.Tests.Games.Cooking;

/// <summary>Where nobody has a wish, the child makes what it likes: no choice is refused, and there is no mark.</summary>
public sealed class AsOneLikesTests
{
    private const int Flavours = 10, Shapes = 4;

    /// <summary>Each choice of the child, what is said to it, and what comes out.</summary>
    private static readonly Dictionary<string, Action<Play, int>> Games = new()
    {
        ["CakeGame"] = (play, choice) =>
        {
            var (cake, shape) = (Find.First<CakeGameManager>()!, choice % Shapes);
            Take(play, cake.book.flavours[choice].Object, $"cake/like{choice}");
            Children.FollowHints(play, () => cake.step == 7);
            play.Run(0.8f);
            Take(play, cake.board1._cakeShapes[shape], $"cake/like-{Product.Shape(shape)}");
            Win(play);
            Assert.Equal([choice, shape], Fridge.At(0)!.Values.Take(2));
        },
        ["IcecreamGame"] = (play, choice) =>
        {
            var (cart, upper) = (Find.First<IcecreamGameManager>()!, (choice + 3) % Flavours);
            Children.FollowHints(play, () => !cart.egg.IsInCone);
            foreach (var flavour in (int[])[choice, upper])
            {
                var number = cart.scopeIndex;
                Take(play, cart.scopeButton[flavour], $"icecream/like{flavour}");
                Children.FollowHints(play, () => cart.scopeIndex > number);
                play.Run(0.6f);
            }
            Win(play);
            Assert.Equal([choice, upper], Fridge.At(0)!.Values.Take(2));
        },
        ["JellyGame"] = (play, choice) =>
        {
            var (tray, shelves) = (Find.First<JellyGame_Tray>()!, Find.Named("OnShelves")!);
            play.RunUntil(() => shelves.Children.Count == 8, "the shelves");
            play.Run(0.7f);
            var chosen = Enumerable.Range(0, 3).Select(number => shelves.Children[(choice + number) % 8].Need<JellyGame_IngredientDrag>()).ToArray();
            foreach (var one in chosen)
            {
                Take(play, one.Object, one.liked!.Name);
            }
            var indices = chosen.Select(one => one.index).ToArray();
            Assert.Equal(indices, tray.selectedIngredients);
            Win(play);
            Assert.Equal(indices, Find.First<JellyGame_SpawnIngredients>()!.selectedIngredients.Take(3));
        },
    };

    /// <summary>The first play and the fourth: those without a guest.</summary>
    [Theory]
    [InlineData("CakeGame", 0)]
    [InlineData("CakeGame", 5)]
    [InlineData("CakeGame", 7)]
    [InlineData("IcecreamGame", 1)]
    [InlineData("IcecreamGame", 9)]
    [InlineData("JellyGame", 0)]
    [InlineData("JellyGame", 3)]
    [InlineData("JellyGame", 6)]
    public void AnyChoiceLeadsToTheStarWithoutAMistake(string game, int choice)
    {
        using var play = new Play(game, seed: choice + 1, number: choice % 2 == 0 ? 1 : 4);
        Games[game](play, choice);
        Assert.Equal((0, ""), (SkillRecords.Results(game).Count, Store.Text("Attention")));
        Assert.Contains(game, Store.Text("LittleCook"));
    }

    /// <summary>In the second play and the fifth somebody has a wish: there is a mark, and what was made goes to the guest, not into the shop's fridge.</summary>
    [Theory]
    [InlineData("CakeGame", 2)]
    [InlineData("IcecreamGame", 5)]
    [InlineData("JellyGame", 2)]
    public void AGuestGetsWhatItWantedAndThereIsAMark(string game, int number)
    {
        using var play = new Play(game, number: number);
        Win(play);
        Assert.Equal(1, SkillRecords.Results(game).Count);
        Assert.Empty(Fridge.Filled);
    }

    /// <summary>It is praised by its name.</summary>
    private static void Take(Play play, SceneObject thing, string praise)
    {
        play.RunUntil(() => Sounds.Said is null, "silence", 20);
        play.Tap(thing);
        play.RunUntil(() => Sounds.Said?.Name == praise, praise, 3);
    }

    private static void Win(Play play) => Children.FollowHints(play, () => Store.Int("Coins") == 1);
}
