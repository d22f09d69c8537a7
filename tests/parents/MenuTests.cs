using Velundra.Kit;
using Velundra.Parents.Feed;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>The family's account.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void It_shows_itself_once_and_its_bell_rings_in_another_scene()
    {
        ChildProfile.Begin();
        Store.Set("CutSceneHasPlayed", 1);
        Store.Set("MainScene", "NewScene");
        play.Open("Parents");
        play.Run(0.3f);
        Press("PlaceFamily");
        Find.Named<Button>("ToMenu")!.Push();
        play.RunUntil(() => Find.Named("TourProfile") is not null, "The tour", 5);
        play.Run(0.5f);
        foreach (var step in (string[])["TourProfile", "TourTest", "TourLimit", "TourSound"])
        {
            Press(step + "Next");
        }
        Assert.Null(Find.Named("Tour"));
        Assert.NotNull(Find.Named("ProfileTab"));
        Typing.Feed(EditKey.Back);
        play.RunUntil(() => Find.Named("ToMenu") is not null, "The way back to where it began", 5);
        play.Open("ParentsMenu");
        play.Run(0.5f);
        Assert.Null(Find.Named("Tour"));

        Press("MenuLimit");
        Find.Named<DropDown>("BellList")!.Value = 1;
        play.Open("KeysGame");
        Clock.Scale = 100;
        play.Run(5.9f);
        Assert.Null(Find.Named("BreakBell"));
        play.Run(0.3f);
        Clock.Scale = 1;
        Assert.NotNull(Find.Named("BreakBell"));
        play.Open("ShapesGame");
        play.Run(1);
        Press("CloseSheet");
        Assert.Null(Find.Named("BreakBell"));
    }

    [Fact]
    public void After_the_bell_has_rung_the_same_time_can_be_chosen_again()
    {
        ChildProfile.Begin();
        play.Open("ParentsMenu");
        play.Run(0.5f);
        Press("MenuLimit");
        for (var time = 0; time < 2; time++)
        {
            Find.Named<DropDown>("BellList")!.Value = 1;
            Clock.Scale = 100;
            play.RunUntil(() => Find.Named("BreakBell") is not null, "The bell", 7);
            Clock.Scale = 1;
            play.Run(0.5f);
            Press("CloseSheet");
        }
    }

    [Fact]
    public void Beside_the_sounds_stands_what_can_be_heard()
    {
        ChildProfile.Begin();
        SoundSettings.MusicOn = false;
        play.Open("ParentsMenu");
        play.Run(1);
        Assert.Equal((0.25f, 1), (Alpha("MusicSign"), Alpha("EffectsSign")));
        Press("MenuSound");
        Press("MenuSoundsMusicSwitch");
        Press("MenuSoundsEffectsSwitch");
        play.Run(0.5f);
        Assert.Equal((1, 0.25f), (Alpha("MusicSign"), Alpha("EffectsSign")));
        Assert.Equal((true, false), (IsOn("Music"), IsOn("Effects")));
        Press("MenuLimit");
        Press("MenuSound");
        play.Run(0.5f);
        Assert.Equal((true, false), (IsOn("Music"), IsOn("Effects")));
        SoundSettings.EffectsOn = true;

        static bool IsOn(string name) => Find.Named($"MenuSounds{name}Switch")!.Child("Knob")!.Need<Element>().AnchoredPosition.X < 0;

        static float Alpha(string sign) => Find.Named(sign)!.Child("Glyph")!.Need<ImageView>().Color.Alpha;
    }

    [Theory]
    [InlineData(1, "TourProfileOther", "ProfileTab")]
    [InlineData(3, "TourLimitOther", "LimitTab")]
    [InlineData(2, "MenuSound", "SoundTab")]
    [InlineData(4, "TourSoundNext", "ProfileTab")]
    [InlineData(4, "TourSoundOther", null)]
    public void Whoever_is_in_a_hurry_leaves_the_tour_and_only_who_wants_to_flies_on(int steps, string pressed, string? tab)
    {
        ChildProfile.Begin();
        Store.Set("SceneToLoadTutorialMenu", "1");
        play.Open("ParentsMenu");
        play.Run(0.5f);
        foreach (var step in ((string[])["TourProfile", "TourTest", "TourLimit"]).Take(steps - 1))
        {
            Press(step + "Next");
        }
        Press(pressed);
        Assert.Null(Find.Named("Tour"));
        play.Run(4);
        Assert.Equal(tab is null ? "CutScene" : "ParentsMenu", Scenes.Active.Name);
        Assert.True(tab is null || Find.Named(tab) is not null);
    }

    [Fact]
    public void The_wheel_moves_the_page_also_where_the_mouse_has_chosen_its_place()
    {
        ChildProfile.Begin();
        play.Open("Parents");
        play.Run(0.5f);
        var pages = Find.Named<ScrollView>("Pages")!;
        var top = pages.Content!.LocalPosition;
        Interface.TurnWheel(Camera.Main.ToScreen(Find.Named("PlaceHome")!.Position), new Vector2(0, -3));
        play.Run(0.5f);
        Assert.True(pages.Content.LocalPosition.Y > top.Y + 50);
    }

    [Fact]
    public void It_has_todays_message_of_the_makers_and_until_they_answer_its_own()
    {
        using var server = new Server();
        Settings.Set("parents.counsellors", server.Address + "/Parents/counsellors");
        server.Add("/Parents/counsellors", _ => Answer.Text("اول|الف|سه‌شنبه|1|3;;دوم|ب|چهارشنبه|1|4;سوم|پ|چهارشنبه|1|4;"));
        server.Status = _ => 500;
        Clock.WallClock = () => new DateTime(2026, 12, 23, 9, 0, 0);
        ChildProfile.Begin();
        play.Open("ParentsMenu");
        play.Await(() => Find.Named("CounsellorsTodayTitle") is not null);
        Assert.NotEqual("سوم", Find.Named<Label>("CounsellorsTodayTitle")!.Text);
        server.Status = _ => 200;
        Press("MenuTest");
        Press("MenuProfile");
        play.Await(() => Find.Named<Label>("CounsellorsTodayTitle")?.Text == "سوم");
        Assert.Equal("سوم", Find.Named<Label>("CounsellorsTodayTitle")!.Text);
        Press("CounsellorsToday");
        Assert.Equal("سوم", Find.Named<Label>("MessageTitle")!.Text);
        Settings.Forget();
    }

    [Fact]
    public void While_the_makers_take_their_time_it_shows_its_own_stories_and_message()
    {
        using var server = new Server { Status = _ => -1 };
        Settings.Set("server.address", server.Address);
        Settings.Set("parents.stories", server.Address + "/Parents/story");
        Settings.Set("parents.counsellors", server.Address + "/Parents/counsellors");
        ChildProfile.Begin();
        play.Open("ParentsMenu");
        play.Run(6);
        Assert.NotEmpty(Find.All<StoryIcon>());
        Assert.NotEmpty(Find.Named<Label>("CounsellorsTodayTitle")!.Text);
        Settings.Forget();
    }

    [Theory]
    [InlineData("<html><body>Please log in</body></html>")]
    [InlineData("<!DOCTYPE html><script>let f = a => a || 1; f();</script>Please log in")]
    [InlineData("{\"status\":\"ok\",\"data\":[null]}")]
    [InlineData("")]
    public void What_is_no_news_at_all_leaves_no_empty_card(string answer)
    {
        using var server = new Server();
        Settings.Set("server.address", server.Address);
        Settings.Set("parents.stories", server.Address + "/Parents/story");
        Settings.Set("parents.counsellors", server.Address + "/Parents/counsellors");
        server.Add("/Parents/get_story_icons.php", _ => Answer.Text(answer));
        server.Add("/Parents/counsellors", _ => Answer.Text(answer));
        ChildProfile.Begin();
        play.Open("ParentsMenu");
        play.Await(() => Find.Named("DailyStoriesWaits") is null && Find.Named("CounsellorsWaits") is null);
        play.Run(0.3f);
        Assert.NotEmpty(Find.All<StoryIcon>());
        Assert.NotEmpty(Find.Named<Label>("CounsellorsTodayTitle")!.Text);
        Settings.Forget();
    }

    [Fact]
    public void It_has_the_days_stories_with_their_pictures_in_the_text()
    {
        using var server = new Server();
        Settings.Set("server.address", server.Address);
        Settings.Set("parents.stories", server.Address + "/Parents/story");
        server.Status = request => request.Path == "/Parents/story" ? 500 : 200;
        ChildProfile.Begin();
        play.Open("ParentsMenu");
        play.Await(() => Find.All<StoryIcon>().Any());
        play.Run(0.3f);
        Assert.Equal(["سلام", "فردا"], Find.All<StoryIcon>().Select(icon => icon.title.Text).Order());

        Open("سلام");
        play.Await(() => Find.Named("DailyStoriesOffline") is not null);
        Assert.Null(Find.Named("StoryPage"));
        server.Status = _ => 200;
        Press("DailyStoriesAgain");
        play.Await(() => Find.All<StoryIcon>().Any());
        Open("سلام");
        play.Await(() => Find.Named<ImageView>("StoryView")?.Picture is not null);
        Press("StoryFrame");
        Assert.NotNull(Find.Named("StoryPage"));
        Press("StoryNext");
        Assert.Null(Find.Named("StoryPage"));
        Settings.Forget();

        static void Open(string title) => Find.All<StoryIcon>().Single(icon => icon.title.Text == title).Open();
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.4f);
    }
}
