using Velundra.Kit;
using Velundra.Tests.Games.Art.PhotoBooth;
using Velundra.Ui;

namespace Velundra.Tests.App;

/// <summary>
/// A family lives with the app: from one place to the next, through nights and restarts, with hands that rest, tap twice, follow the
/// hint or do just anything, and now and then a grown-up. What no scene shows by itself goes wrong between them.
/// </summary>
public sealed class FamilyLifeTests : IDisposable
{
    private const int Minutes = 20;

    /// <summary>In the shop.</summary>
    private const int Clothes = 23;

    private readonly Random luck = new(5);
    private readonly Play play = new();
    private TimeSpan nights;
    private (long Finger, Vector2 Place)? resting;

    public FamilyLifeTests()
    {
        // Somebody stands before the camera.
        LiveCamera.Made = PhotoBoothTests.Somebody;
        Clock.WallClock = () => new DateTime(2026, 3, 2, 9, 0, 0) + nights + TimeSpan.FromSeconds(Clock.UnscaledNow);
    }

    public void Dispose()
    {
        LiveCamera.Made = null;
        play.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Wherever_it_goes_nothing_fails(bool hasEverything)
    {
        if (hasEverything)
        {
            OwnEverything();
        }
        play.Open(Velundra.App.Startup.FirstScene);
        for (var lived = 0d; lived < Minutes * 60;)
        {
            var before = Clock.UnscaledNow;
            Act();
            play.Run(luck.NextSingle());
            lived += Math.Max(0, Clock.UnscaledNow - before);
        }
    }

    /// <summary>As after years: all was bought, given and won.</summary>
    private static void OwnEverything()
    {
        ChildProfile.Begin();
        Store.Set("EnteredCategory", 1);
        Store.Set("CutSceneHasPlayed", 1);
        Store.Set("Coins", 3456);
        Store.Set("ShirtsCollected", "0123456789");
        Store.Set("UnlockedRewards", string.Join(',', Enumerable.Range(0, 500)));
        for (var i = 0; i < Clothes; i++)
        {
            Store.Set($"ShopUnlocked_{i}", 1);
        }
        foreach (var game in Catalogue.Games)
        {
            Store.Set(Plays.Key(game.nameScene), 250);
        }
        Day.Begin();
        Day.Stars = Day.STARS_REQUIRED_FOR_GIFT;
    }

    private void Act()
    {
        if (Find.First<ParentGateController>() is not null && luck.Next(3) == 0)
        {
            Typing.Feed("1365");
            return;
        }
        switch (luck.Next(40))
        {
            case 0 when luck.Next(4) == 0:
                nights += TimeSpan.FromHours(luck.Next(10, 40));
                break;
            case 1 when luck.Next(4) == 0:
                play.Restart(Velundra.App.Startup.FirstScene);
                resting = null;
                break;
            case 2 when Find.First<WinHandler>() is not null && !ReturnProtocol.IsHub(Scenes.Active.Name):
                play.Win();
                play.Run(8);
                break;
            case 3 when resting is { } hand:
                play.Release(hand.Finger, hand.Place);
                resting = null;
                break;
            case 3:
                var edge = Anything();
                resting = (play.Press(edge), edge);
                break;
            case 4:
                Typing.Feed(EditKey.Back);
                break;
            case < 8:
                play.Tap(Anything(), 1.3f);
                break;
            case < 12:
                play.Drag(Anything(), Anything());
                break;
            case < 22 when HandTutorial.Here?.NextMove is { } move:
                play.Drag(move.Thing.Position, (move.Place ?? move.Thing).Position, 0.4f);
                break;
            default:
                var place = Anything();
                play.Tap(place);
                if (luck.Next(4) == 0)
                {
                    play.Tap(place);
                }
                break;
        }
    }

    /// <summary>Mostly a button or what else answers a finger.</summary>
    private Vector2 Anything()
    {
        var half = new Vector2(Screen.Width, Screen.Height) / Screen.PixelsPerUnit / 2;
        var places = Find.All<Button>().Select(button => button.Position)
            .Concat(Colliders.All.Where(collider => collider.Object.IsActive && TouchHandlers.Above(collider.Object) is not null).Select(collider => collider.Bounds.Center))
            .Where(place => Vector2.Abs(place - Camera.Main.Position) is var way && way.X < half.X && way.Y < half.Y).ToList();
        return places.Count > 0 && luck.Next(6) > 0
            ? places[luck.Next(places.Count)]
            : Camera.Main.Position + new Vector2(luck.NextSingle() * 2 - 1, luck.NextSingle() * 2 - 1) * half;
    }
}
