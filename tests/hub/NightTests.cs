/*
 * Lets a night pass and checks what is left of the evening: stars, gifts, the way through the town
 * and the sky over the home. Two clocks are at work: play.Run moves the time of the game, while
 * the field now is the time of day that Clock.WallClock hands out. A test moves now forward by
 * hours and then runs some seconds, in which the game can notice the new day. The last test leaves
 * the time of day alone and measures how long the scenes stay silent.
 */
using Velundra.Map;

namespace Velundra.Tests.Hub;

/// <summary>From the evening over the night into the next noon.</summary>
public sealed class NightTests : IDisposable
{
    private readonly Play play = new();
    private DateTime now = new(2026, 3, 7, 19, 30, 0);

    /// <summary>
    /// The lambda reads the field at each call, so a new value in now is at once the time of day
    /// for the game.
    /// </summary>
    public NightTests() => Clock.WallClock = () => now;

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_earned_in_the_evening_is_there_at_noon(bool staysOpen)
    {
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        Day.Stars = 5;
        // A task is won in the town; its gift and the box of a full heart bar stay closed.
        play.Open("Map");
        PlayerDataManager.Instance!.SetHappiness(PlayerDataManager.MaxHappiness);
        TownFlow.Instance!.EnterMiniGameFromMap(TaskManager.Instance!.ActiveTask);
        play.Open("KeysGame");
        ReturnProtocol.MarkWon();
        play.Open("Category");
        play.Run(5);
        // Five stars and the one just won make six, and two coins are waiting.
        Assert.Equal((6, 2), (Day.Stars, Store.Int(ReturnProtocol.Coins)));

        if (staysOpen)
        {
            // Seventeen hours from half past seven in the evening lead to half past twelve. An app
            // left open goes there hour by hour and passes midnight while running; the other one
            // is ended and begun again at noon.
            for (var hour = 0; hour < 17; hour++)
            {
                now = now.AddHours(1);
                play.Run(20);
            }
        }
        else
        {
            Game.End();
            now = now.AddHours(17);
            Game.Begin(new GameSetup { Assemblies = [typeof(Day).Assembly], FirstScene = "Category" });
            play.Run(20);
        }

        // The day is new, and the gift is the first thing in it.
        Assert.Equal((0, true, 2), (Day.Stars, Day.HasGift, Store.Int(ReturnProtocol.Coins)));
        Assert.Null(Find.Named("DayLock"));
        play.Tap(Find.Named("DayGift")!);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(4.5f);
        // A star won while the box is open belongs to the new day: taking the gift must leave it,
        // so the count is 1 and not 0.
        Day.AddStars(1);
        play.Tap(Find.Named("Shirt2")!);
        play.Run(1);
        Assert.Single(Store.Text("ShirtsCollected"));
        Assert.Equal((1, false), (Day.Stars, Day.HasGift));

        play.Open("Map");
        play.RunUntil(() => Find.Named("Box") is not null, "the box of the heart bar", 20);
        play.Run(2);
        play.Tap(Camera.Main.Position);
        play.RunUntil(() => Find.Named("Box") is null, "the end of the box", 10);
        Assert.Equal(2 + 5, Store.Int(ReturnProtocol.Coins));
        play.RunUntil(() => TaskGuidanceManager.Instance!.CurrentTarget is not null, "the way on", 10);
        Assert.Equal("Police", TaskGuidanceManager.Instance!.CurrentTarget!.LocationId);
        TownFlow.Instance!.EnterRewardLocationFromMap("Police");
        play.RunUntil(() => Find.First<RewardPanelManager>() is { IsWaitingForPlayerInput: true }, "the gift of the room", 5);
    }

    [Fact]
    public void A_home_that_lay_open_over_night_has_the_sky_of_the_morning()
    {
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        play.Run(1);
        var evening = Sky();
        now = now.AddHours(13);
        // Draws once a second as an open app would, so that a slow change of the sky can come to
        // its end. The colours on the way are not looked at.
        for (var second = 0; second < 20; second++)
        {
            play.Run(1);
            Sky();
        }
        var morning = Sky();
        play.Open("KeysGame");
        play.Open("Category");
        play.Run(1);
        // The home that lay open must match one that was opened in the morning.
        Assert.Equal(Sky(), morning);
        Assert.NotEqual(evening, morning);

        static SKColor Sky()
        {
            using var picture = new SKBitmap(480, 270);
            using var canvas = new SKCanvas(picture);
            Game.Draw(canvas, picture.Width, picture.Height);
            return picture.GetPixel(150, 8);
        }
    }

    [Theory]
    [InlineData("Category")]
    [InlineData("Map")]
    [InlineData("RoomPolice")]
    [InlineData("Gym")]
    [InlineData("HomeLibrery 1")]
    [InlineData("cinama")]
    [InlineData("VoiceRecorder")]
    [InlineData("Prow")]
    public void Who_waits_is_spoken_to(string scene)
    {
        play.Open(scene);
        play.Run(16);
        var (quiet, longest) = (0f, 0f);
        // Looks twice a second, 120 times in all. Silence adds up in steps of 0.5 and begins at 0
        // again with the next word: 20 silent looks in a row are 10 seconds.
        for (var time = 0f; time < 60; time += 0.5f)
        {
            play.Run(0.5f);
            quiet = Sounds.Said is null ? quiet + 0.5f : 0;
            longest = Math.Max(longest, quiet);
        }
        Assert.InRange(longest, 0, 31);
    }
}
