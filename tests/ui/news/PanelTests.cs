using Velundra.StandIn;
using Velundra.Ui;

namespace Velundra.Tests.Ui.News;

/// <summary>What the makers say to families, and families to them, by way of the stand-in server.</summary>
public sealed class PanelTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new("Category");

    public PanelTests()
    {
        Settings.Set("server.address", server.Address);
        Settings.Set("bazaar.rating", "https://store.example/{package}");
    }

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData("Category", " 1.0.0 ", true, "ForcedUpdate", 1)]
    [InlineData("Category", "1.0.0", false, "OptionalUpdate", 1)]
    [InlineData("KeysGame", "1.0.0", true, null, 1)]
    [InlineData("Category", "1.0", true, null, 0)]
    public void An_outdated_version_is_told_to_grown_ups_and_never_in_a_game(string scene, string outdated, bool isForced, string? sheet, int stored)
    {
        server.Add("/game_versions/api.php", _ => Answer.Json(new { versions = new[] { new { version = outdated, isForced } }, updateUrl = "https://new.example/" }));
        new SceneObject("Versions").Add<VersionChecker>();
        play.Open(scene);
        play.Await(() => Store.Has("update_available"));
        Assert.Equal(stored, Store.Int("update_available"));
        play.Run(0.5f);
        Assert.Equal(sheet, new[] { "ForcedUpdate", "OptionalUpdate" }.FirstOrDefault(name => Find.Named(name) is not null));
        if (sheet is not null)
        {
            Assert.Equal(isForced, Find.Named("CloseSheet") is null);
            play.Tap(Find.Named("Update")!);
            BeGrownUp();
            Assert.Equal("https://new.example/", Desktop.OpenedLink);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("bazaar://details?id=velundra")]
    public void Nobody_is_locked_out_for_a_version_that_cannot_be_had(string where)
    {
        server.Add("/game_versions/api.php", _ => Answer.Json(new { versions = new[] { new { version = Edition.Version, isForced = true } }, updateUrl = where }));
        new SceneObject("Versions").Add<VersionChecker>();
        play.Open("Category");
        play.Await(() => Store.Has("update_available"));
        play.Run(0.5f);
        Assert.Null(Find.Named("ForcedUpdate"));
    }

    [Fact]
    public void An_update_is_offered_until_somebody_has_seen_it()
    {
        server.Add("/game_versions/api.php", _ => Answer.Json(new { versions = new[] { new { version = Edition.Version, isForced = false } }, updateUrl = "https://new.example/" }));
        ChildProfile.Begin();
        play.Open("Start");
        play.Run(0.1f);
        play.Await(() => Store.Has("update_available"));
        Assert.Single(server.Taken, request => request.Path == "/game_versions/api.php");
        play.Await(() => Scenes.Active.Name != "Start" && Find.Named("OptionalUpdate") is not null, "The offer");
        play.Open("Map");
        play.Await(() => Find.Named("OptionalUpdate") is not null, "The offer that went with its scene");
        play.Run(0.5f);
        Close("OptionalUpdate");
        Store.Delete("update_available");
        play.Open("Category");
        play.Await(() => Store.Has("update_available"));
        play.Run(0.5f);
        Assert.Null(Find.Named("OptionalUpdate"));
    }

    [Fact]
    public void An_announcement_shows_while_it_is_switched_on()
    {
        Scenes.Put("WebPage");
        play.Await(() => server.Taken.Any(request => request.Path == "/testServer/api.php"));
        play.Await(() => Find.Named("NewsText")?.Need<Label>().Text != "");
        Assert.Contains("زومی", Find.Named("NewsText")!.Need<Label>().Text);
        play.Await(() => Find.Named<ImageView>("News")?.Picture is not null, "Its picture");
        Assert.Null(Find.Named("NewsSign"));
    }

    /// <summary>Before a child's scene it asks for a grown-up.</summary>
    [Theory]
    [InlineData("Parents", false)]
    [InlineData("Category", true)]
    public void The_makers_page_asks_nobody_who_has_passed_the_gate(string scene, bool asks)
    {
        ChildProfile.Begin();
        play.Open(scene);
        play.Run(0.5f);
        Scenes.Put("WebPage");
        play.Run(0.5f);
        play.Tap(Find.Named("OpenPage")!);
        play.Run(0.5f);
        Assert.Equal((asks, asks), (Find.Named("ParentGate") is not null, Find.Named("WebPage") is not null));
    }

    [Fact]
    public void A_family_writes_to_the_makers_and_its_number_stays_as_it_was_given()
    {
        Scenes.Put("Letters");
        play.Run(0.5f);
        foreach (var (field, value) in new[] { ("ParentName", "مریم"), ("Number", "09120000000"), ("Age", "4"), ("ChildName", "سام"), ("Message", "سلام!") })
        {
            Find.Named(field)!.Need<InputField>().Value = value;
        }
        play.Tap(Find.Named("SaveFamily")!);
        play.Await(() => Store.Text("PhoneNumber") == "09120000000");
        play.Tap(Find.Named("SendLetter")!);
        play.Await(() => server.Taken.Any(request => request.Path.EndsWith("sendmessage.php", StringComparison.Ordinal)));
        Assert.Equal(
            ["name=مریم number=09120000000 age=4 nameBaby=سام", "number=09120000000 message=سلام!"],
            server.Taken.Select(request => string.Join(' ', request.Fields.Select(field => $"{field.Key}={field.Value}"))));
        Assert.False(Find.Named("Number")!.Need<InputField>().Interactable);
        Assert.Equal(["Number"], Find.All<LockedField>().Where(field => field.locked.ActiveSelf).Select(field => field.Object.Name));
    }

    /// <summary>Another page with fields lies below the letter.</summary>
    [Fact]
    public void Enter_passes_over_the_number_that_is_known_already_and_Tab_stays_in_the_letter()
    {
        PhoneNumber.Own = "09120000000";
        Store.Set("OnboardingDone", 1);
        play.Open("New Scene");
        Scenes.Put("Letters");
        play.Run(0.5f);
        play.Tap(Find.Named("ParentName")!);
        foreach (var (field, key) in ((string, EditKey)[])[("ParentName", EditKey.Enter), ("ChildName", EditKey.Enter), ("Age", EditKey.Enter), ("Message", EditKey.Tab), ("ParentName", EditKey.Tab)])
        {
            Assert.Equal(field, InputField.Focused?.Object.Name);
            Assert.Equal("Letters", InputField.Focused!.Object.GetAbove<Canvas>()!.Object.Name);
            Typing.Feed(key);
        }
    }

    /// <summary>Earlier versions have stored halves, too, and locked them.</summary>
    [Theory]
    [InlineData("", "0912345")]
    [InlineData("0912345", "09123456")]
    public void A_number_typed_by_half_can_be_mended(string stored, string half)
    {
        PhoneNumber.Own = stored;
        Scenes.Put("Letters");
        play.Run(0.5f);
        var number = Find.Named<InputField>("Number")!;
        Assert.Equal((stored, true), (number.Value, number.Interactable));
        number.Value = half;
        play.Tap(Find.Named("SaveFamily")!);
        play.Run(0.5f);
        Assert.Equal((stored, true, 0), (PhoneNumber.Own, number.IsFocused, server.Taken.Count()));
        Assert.NotEqual("", Find.Named<Label>("Said")!.Text);
        number.Value = "989123456789";
        play.Tap(Find.Named("SaveFamily")!);
        play.Await(() => PhoneNumber.Own == "09123456789");
        Assert.False(number.Interactable);
    }

    [Fact]
    public void Where_the_app_has_no_page_to_be_rated_at_nobody_is_asked()
    {
        Settings.Set("bazaar.rating", "");
        ChildProfile.Begin();
        play.Open("Parents");
        Assert.Null(Find.Named("OpinionFooter"));
        play.Tap(Find.Named("PlaceFamily")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("ToOpinion"));
        Store.Set("IndexCounter", 3);
        var panel = new SceneObject("Question");
        new SceneObject("Asks").Add<CafeBazaarReview>().Review = panel;
        CafeBazaarReview.CanShowReview = true;
        play.Run(0.3f);
        CafeBazaarReview.CanShowReview = false;
        Assert.False(panel.ActiveSelf);
    }

    [Theory]
    [InlineData(3, null)]
    [InlineData(5, "https://store.example/velundra")]
    public void Only_who_likes_the_app_is_led_to_its_store(int stars, string? page)
    {
        Desktop.OpenLink("https://nothing.example/");
        Scenes.Put("Opinion");
        play.Run(0.5f);
        play.Tap(Find.Named("GiveStars")!);
        Assert.NotNull(Find.Named("Opinion"));
        play.Tap(Find.Named($"Star{stars}")!);
        play.Run(2.5f);
        play.Tap(Find.Named("GiveStars")!);
        if (page is not null)
        {
            // A child likes stars, too.
            BeGrownUp();
        }
        play.Run(0.7f);
        Assert.Null(Find.Named("Opinion"));
        Assert.Equal(page ?? "https://nothing.example/", Desktop.OpenedLink);
    }

    /// <summary>In a hub: not before the fourth start, not before the hub agrees, and once.</summary>
    [Fact]
    public void The_question_waits_for_its_moment()
    {
        Store.Delete("IndexCounter");
        for (var start = 1; start <= 6; start++)
        {
            var panel = new SceneObject("Question");
            var asks = new SceneObject("Asks").Add<CafeBazaarReview>();
            asks.Review = panel;
            play.Run(0.2f);
            Assert.False(panel.ActiveSelf);
            CafeBazaarReview.CanShowReview = start >= 4;
            play.Run(0.1f);
            Assert.Equal(start == 4, panel.ActiveSelf);
            CafeBazaarReview.CanShowReview = false;
            asks.Object.Destroy();
        }
    }

    [Fact]
    public void Who_comes_back_from_the_settings_is_asked_and_may_close_the_question()
    {
        Store.Set("IndexCounter", 3);
        ChildProfile.Begin();
        play.Open("Category");
        play.Run(2);
        Assert.Null(Find.Named("Opinion"));
        play.Tap(Find.Named("ToGrownUps")!);
        BeGrownUp();
        play.RunUntil(() => Find.Named("PlaceFamily") is not null, "The grown-ups' side", 4);
        play.Run(1);
        play.Tap(Find.Named("PlaceFamily")!);
        play.Run(0.5f);
        Find.Named<Button>("ToMakers")!.Push();
        play.Run(1);
        Close("WebPage");
        play.Tap(Find.Named("HomePlay")!);
        play.RunUntil(() => Find.Named("Opinion") is not null, "The question", 7);
        Assert.True(Find.Named<AudioSource>("Rating")!.IsPlaying);
        play.Run(1);
        var music = Find.Named("Music")!.Need<AudioSource>();
        Assert.True(music.Muted);
        Close("Opinion");
        Assert.False(music.Muted);
    }

    private void Close(string sheet)
    {
        play.Tap(Find.Named(sheet)!.Child("Paper/Corner/CloseSheet")!);
        play.Run(0.3f);
    }

    private void BeGrownUp()
    {
        play.Run(0.5f);
        foreach (var digit in "1365")
        {
            play.Tap(Find.Named($"Key{digit}")!);
        }
        play.Run(0.1f);
    }
}
