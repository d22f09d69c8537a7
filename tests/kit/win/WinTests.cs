using Velundra.Kit;

namespace Velundra.Tests.Kit.Win;

public sealed class WinTests : IDisposable
{
    private const string Frame =
        "<Use template=\"HoldToExit\" /><Use template=\"WinParty\" /><Use template=\"WhatNext\" /><Use template=\"Launcher\" />";

    private readonly TestScenes scenes = new(
        $"SomeGame={Frame}<Object name=\"Wind\"><AudioSource clip=\"music/theatre\" loop=\"true\" playOnStart=\"true\" /></Object>", "OldGame=<Use template=\"HoldToExit\" /><Use template=\"WinParty\" /><Object name=\"targetFrameRate\"><targetFrameRate /></Object>",
        "Red", "Green", "Blue", "Home", "_CategoryORS");

    private readonly Play play = new();

    public void Dispose()
    {
        Screen.Window = default;
        play.Dispose();
        scenes.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_star_is_paid_at_once_and_the_child_chooses_what_comes_next(int luck)
    {
        play.Open("SomeGame");
        Chance.Seed(luck);
        var overlay = Find.First<GameSuggestionList>(inactive: true)!;
        overlay.gamesToSuggestVelundra = [.. "SomeGame Red Green Blue".Split(' ').Select(name => new GamePurchaseData { nameScene = name })];
        play.Win();
        // Whatever ends the program from here on, the star in the wallet and the one on the path are kept.
        Assert.Equal((1, 1), (Store.Int(ReturnProtocol.Coins), Store.Int(ReturnProtocol.LastPlayedResult)));
        Assert.Null(Find.First<HoldButton>());

        var won = Clock.Now;
        play.RunUntil(() => Find.Named<Zumi>("WinZumi") is { IsTalking: true }, "Zumi's cheer", atMost: 3.5f);
        // Whatever it is called.
        Assert.Equal(0.25f, Find.Named<AudioSource>("Wind")!.Volume, 0.01f);
        play.Run((float)(won + 8.9 - Clock.Now));
        Assert.False(overlay.Object.IsActive);
        play.Run(0.2f);
        Assert.True(overlay.Object.IsActive);

        play.Run(1.5f);
        play.Tap(overlay.game2!);
        play.Tap(overlay.game1!);
        play.RunUntil(() => Scenes.Active.Name != "SomeGame", "The next game");
        Assert.Contains(Scenes.Active.Name, (string[])["Red", "Green", "Blue"]);
        Assert.Equal([Scenes.Active.Name], SuggestionClickLog.Read());
        Assert.Equal(1, Store.Int(ReturnProtocol.Coins));
    }

    [Fact]
    public void In_an_upright_window_the_next_games_stand_below_each_other_and_the_same_game_has_its_own_shape_again()
    {
        Screen.Window = new SKSizeI(900, 1400);
        play.Open("SomeGame");
        var overlay = Find.First<GameSuggestionList>(inactive: true)!;
        overlay.gamesToSuggestVelundra = [.. "SomeGame Red Green".Split(' ').Select(name => new GamePurchaseData { nameScene = name })];
        play.Win();
        play.RunUntil(() => overlay.Object.IsActive, "What comes next", atMost: 10);
        play.Run(1.5f);
        Assert.True(Screen.Height > Screen.Width);
        Assert.True(overlay.game1!.Position.Y > overlay.game2!.Position.Y + 2 && overlay.game2.Position.Y > overlay.gameAgain!.Position.Y + 2);
        play.Tap(overlay.gameAgain);
        play.RunUntil(() => Find.First<HoldButton>() is not null, "The same game");
        Assert.True(Screen.Width > Screen.Height);
    }

    [Fact]
    public void In_a_higher_window_nothing_cuts_the_light_around_the_star()
    {
        // The view fills its lower three quarters.
        const int Width = 960, Height = 720, Edge = Height / 4, Near = 3;
        Screen.Window = new SKSizeI(Width, Height);
        play.Open("SomeGame");
        play.Win();
        play.Run(2.5f);
        using var window = SKSurface.Create(new SKImageInfo(Width, Height));
        Game.Draw(window.Canvas, Width, Height);
        using var seen = window.Snapshot();
        using var pixels = SKBitmap.FromImage(seen);
        var (above, below) = (pixels.GetPixel(Width / 2, Edge - Near), pixels.GetPixel(Width / 2, Edge + Near));
        Assert.True(Math.Abs(above.Red - below.Red) < 12, $"{above} meets {below}");
    }

    [Fact]
    public void The_fifth_star_leads_home_where_the_gift_waits()
    {
        Day.Stars = 3;
        foreach (var next in (string[])["SomeGame", "_CategoryORS"])
        {
            play.Open("SomeGame");
            play.Win();
            play.Run(9.2f);
            Assert.Equal(next, Scenes.Active.Name);
        }
    }

    [Fact]
    public void Where_nothing_is_offered_the_winner_goes_back()
    {
        Store.Set(ReturnProtocol.SavedScene, "Home");
        play.Open("OldGame");
        play.Touch();
        var end = Find.First<targetFrameRate>()!;
        end.GrantWinReward();
        end.GrantWinReward();
        end.LoadSavedScene(2);
        play.Run(1.9f);
        Assert.Equal("OldGame", Scenes.Active.Name);
        play.Run(0.2f);
        Assert.Equal("Home", Scenes.Active.Name);
        Assert.Equal(1, Store.Int(ReturnProtocol.Coins));
        Assert.Equal(1, Store.Int(ReturnProtocol.LastPlayedResult));
    }

    [Theory]
    [InlineData("SomeGame")]
    [InlineData("OldGame")]
    public void What_went_on_without_a_touch_earns_nothing_and_leads_on(string game)
    {
        play.Open(game);
        SkillRecords.Append("Memory", 100);
        if (Find.First<targetFrameRate>() is { } end)
        {
            end.LoadSavedScene(0);
        }
        else
        {
            Find.First<WinHandler>()!.OnWin();
        }
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null || Scenes.Active.Name != game, "The way on", 3);
        Assert.Equal((0, 0, ""), (Store.Int(ReturnProtocol.Coins), Store.Int(ReturnProtocol.LastPlayedResult), Store.Text("Memory")));
    }

    [Fact]
    public void The_party_is_where_the_child_looks()
    {
        play.Open("SomeGame");
        new SceneObject("Main Camera") { Position = new Vector2(12, 3) }.Add<Camera>();
        play.Win();
        play.RunUntil(() => Find.Named("WinZumi") is { } zumi && Math.Abs(zumi.Position.X - 12) < 0.1f && zumi.Position.Y > -3, "Zumi in the picture", 4);
    }

    [Fact]
    public void Balloons_rise_from_the_lower_edge_of_a_high_window()
    {
        // The view ends a good way above it.
        const int Width = 180, Height = 320, Ground = 228, Step = 6;
        Screen.Window = new SKSizeI(Width, Height);
        WinWithBalloons();
        using var window = SKSurface.Create(new SKImageInfo(Width, Height));
        var highest = Height;
        for (var frames = 300; frames > 0 && highest > Ground; frames--)
        {
            play.Run(1 / 60f);
            Game.Draw(window.Canvas, Width, Height);
            using var pixels = window.PeekPixels();
            var seen = Enumerable.Range(Ground, Height - Ground).FirstOrDefault(y => Enumerable.Range(0, Width).Any(x => pixels.GetPixelColor(x, y) != pixels.GetPixelColor(Width / 2, y)), Height);
            Assert.True(seen > highest - Step, $"From {highest} to {seen} at a blow");
            highest = seen;
        }
        Assert.Equal(Ground, highest);
    }

    [Fact]
    public void Balloons_pop_under_the_finger()
    {
        WinWithBalloons();
        play.Run(5);
        var balloon = Find.All<Balloon>().First(one => one.Position is { X: < -3, Y: > -4 and < 3 });
        play.Tap(balloon.Position + new Vector2(0, 0.85f));
        Assert.False(balloon.Exists());
    }

    [Fact]
    public void The_screen_stays_on_while_somebody_plays_and_may_go_dark_when_nobody_is_left()
    {
        play.Open("OldGame");
        play.Touch();
        play.Run(120);
        Assert.True(Desktop.KeepAwake);
        play.Run(200);
        Assert.False(Desktop.KeepAwake);
        play.Touch();
        play.Run(0.1f);
        Assert.True(Desktop.KeepAwake);
        play.Open("Home");
        Assert.False(Desktop.KeepAwake);
    }

    private void WinWithBalloons()
    {
        play.Open("SomeGame");
        var win = Find.Named<WinHandler>("WinManager")!;
        win.categoryWin = [win.Object.Child("BalloonParty")!];
        play.Win();
    }
}
