using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Tests.Games.Cooking.Common.Products;

/// <summary>What a child does in all of the shop's kitchens.</summary>
internal static class Kitchens
{
    private static DecorationBoard Board => Find.First<ProductKitchen>()!.board2;

    /// <summary>Waits for the board and chooses a thing of each tab; the numbers are those of the belt.</summary>
    public static void Decorate(this Play play, params int[] numbers)
    {
        play.RunUntil(() => Board.IsOpen, "the decorations", 20);
        play.Run(0.7f);
        for (var tab = 0; tab < numbers.Length; tab++)
        {
            play.Choose(tab, numbers[tab]);
        }
        play.RunUntil(() => Board.allSet, "three decorations");
    }

    /// <summary>Taps on the belt's thing of that number as soon as it comes by.</summary>
    public static void Choose(this Play play, int tab, int number, float rest = 0.6f)
    {
        if (Board.Tab != tab)
        {
            play.Tap(Board.tabs[tab]);
        }
        play.Run(0.3f);
        var wanted = Board.Pictures(tab)[number];
        SceneObject? Shown() => Find.All<BoardThing>().FirstOrDefault(thing => thing.image.Picture?.Name == wanted && Math.Abs(thing.Position.Y - Board.middle.Position.Y) < 3)?.Object;
        play.RunUntil(() => Shown() is not null, wanted, 200);
        play.Tap(Shown()!);
        play.Run(rest);
    }

    /// <summary>The photo, the last bell, the star.</summary>
    public static void Finish(this Play play, bool takesPhoto = false)
    {
        var kitchen = Find.First<ProductKitchen>()!;
        if (takesPhoto)
        {
            play.Run(0.5f);
            play.Tap(kitchen.screenShotButton);
            play.RunUntil(() => kitchen.screenShotHasTaken, "a photo");
        }
        play.Tap(kitchen.ring);
        play.Tap(kitchen.ring);
        play.Run(0.5f);
        Assert.False(Find.First<CroppedScreenshot>()!.frame.Object.ActiveSelf, "the photo hides what is handed over");
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 5);
    }
}
