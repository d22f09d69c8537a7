using Velundra.Games.Vehicles.Wagon;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.Wagon;

public class WagonTests
{
    private static WagonGame_GameManager Manager => Find.First<WagonGame_GameManager>()!;

    private static WagonGame_Controller Bus => Find.First<WagonGame_Controller>()!;

    private static WagonGame_CollisionHandler Roof => Find.First<WagonGame_CollisionHandler>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("WagonGame");
        Children.OnlyTaps("WagonGame");
        Children.NeverStops("WagonGame");
        Children.Listens("WagonGame", number: 5);
    }

    [Fact]
    public void AHundredPlaysEachWithOtherLuckEndWell()
    {
        for (var luck = 1; luck <= 100; luck++)
        {
            Assert.InRange(Children.Listening("WagonGame", luck, number: 1 + luck % 7).Seconds, 30, 100);
        }
    }

    /// <summary>A finger that holds the side which the hand shows, with other luck each time, on a slow machine too.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void WhoHoldsTheRightSideCatchesThemAll(int pictures)
    {
        for (var seed = 1; seed <= 5; seed++)
        {
            using var play = new Play("WagonGame", seed);
            for (var frame = 0; Store.Int("Coins") == 0; frame++)
            {
                var side = HandTutorial.Here?.NextMove?.Thing;
                if (side is not null)
                {
                    Touches.Feed(9, frame % 2 == 0 ? TouchPhase.Began : TouchPhase.Ended, Camera.Main.ToScreen(side.Position));
                }
                Game.Frame(1f / pictures);
                Assert.True(frame < 150 * pictures, $"No star with luck {seed}");
            }
        }
    }

    /// <summary>The bus itself catches: from above, not with its side. Who isn't wanted bounces off.</summary>
    [Theory]
    [InlineData(0.4f, 4, true, 1)]
    [InlineData(1.9f, 4, true, 1)]
    [InlineData(3.6f, 4, true, 0)]
    [InlineData(2.75f, 1.3f, true, 0)]
    [InlineData(0, 4, false, 0)]
    public void OnlyTheRoofCatches(float aside, float above, bool isWanted, int caught)
    {
        using var play = Begin();
        var item = Drop(isWanted ? "Target" : "", new Vector2(aside, above));
        play.Run(0.3f);
        if (above < 2)
        {
            // It falls beside the bus, which drives against it.
            play.Press(Find.Named("Right")!.Position);
        }
        play.Run(1.6f);
        Assert.Equal((caught, caught), (Manager.itemCaught, Roof.Passengers.Count));
        Assert.Equal(caught == 1 ? Bus.Object : null, item.Exists() ? item.Object.Parent : null);
    }

    /// <summary>Pillow and ice stop it for three seconds; of both at once, the longer counts.</summary>
    [Fact]
    public void PillowAndIceStopTheBusAndTheMagnetHelps()
    {
        using var play = Begin();
        Drop("Pillow", new Vector2(0, 3));
        play.RunUntil(() => !Bus.canDrive, "sleep", 2);
        play.Run(1);
        Drop("Ice", new Vector2(0, 3));
        play.Run(2.3f);
        Assert.False(Bus.canDrive);
        play.Run(1.6f);
        Assert.True(Bus.canDrive);
        Drop("Magnet", new Vector2(0, 3));
        play.Run(0.5f);
        Drop("Target", new Vector2(4.5f, 5.5f));
        play.RunUntil(() => Manager.itemCaught == 1, "the magnet's catch", 4);
    }

    /// <summary>Whoever has lain there for so long drives no more, also while the other hand does.</summary>
    [Fact]
    public void AThumbAtTheEdgeDoesNotPullTheBusBack()
    {
        using var play = Begin();
        play.Press(new Vector2(-9, -1));
        play.Run(9);
        play.Tap(Find.Named("Right")!);
        play.Run(1);
        var place = Bus.Position.X;
        play.Tap(Find.Named("Right")!);
        play.Run(1);
        Assert.True(Bus.Position.X > place + 0.5f);
    }

    private static Play Begin()
    {
        var play = new Play("WagonGame");
        play.RunUntil(() => Manager.canDrag, "the way out of the garage", 8);
        Find.First<WagonGame_Spawner>()!.startSpawn = false;
        Find.First<WagonGame_Spawner>()!.DespawnItems();
        play.Run(1.6f);
        Find.First<WagonGame_Spawner>()!.DespawnItems();
        return play;
    }

    private static WagonGame_Item Drop(string tag, Vector2 place)
    {
        var spawner = Find.First<WagonGame_Spawner>()!;
        var kind = spawner.items.Find(item => item.tag == tag)!;
        var item = spawner.Make(kind, Bus.Position + place);
        item.fall = 2.5f;
        return item;
    }

    /// <summary>Jokes about those who fall past must not keep the task from a child that only looks on.</summary>
    [Fact]
    public void WhoWaitsHearsHowManyAreMissing()
    {
        using var play = new Play("WagonGame", seed: 4);
        Children.FollowHints(play, () => Manager.itemCaught == 1);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("wagon/left", StringComparison.Ordinal) == true, "how many are missing", 90);
    }
}
