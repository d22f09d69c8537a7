using Velundra.Kit;
using Velundra.Parents.Feed;
using Velundra.Ui;

namespace Velundra.Tests.Parents;

/// <summary>A tablet is turned on a table, on a lap and in a child's bed.</summary>
public sealed class TurnedWindowTests : IDisposable
{
    private static readonly SKSizeI Wide = new(1280, 800), Upright = new(800, 1280);

    private readonly Play play = new();

    public TurnedWindowTests()
    {
        Screen.Window = Wide;
        ChildProfile.Begin();
    }

    public void Dispose()
    {
        play.Dispose();
        Screen.Window = default;
    }

    [Theory]
    [InlineData("Parents", "SleepPanel")]
    [InlineData("Parents", "ParentGate")]
    [InlineData("Parents", "BreakBell")]
    [InlineData("Parents", "RemindersSheet")]
    [InlineData("Parents", "ReportsSheet")]
    [InlineData("Parents", "InviteSheet")]
    [InlineData("Parents", "WebPage")]
    [InlineData("Parents", "Opinion")]
    [InlineData("Parents", "SavingTrouble")]
    [InlineData("Parents", "ContactPage")]
    [InlineData("Parents", "ClinicPage")]
    [InlineData("Parents", "SkillsPage")]
    [InlineData("Parents", "TestsPage")]
    [InlineData("Parents", "EmotionsPage")]
    [InlineData("Parents", "AssistantPage")]
    [InlineData("Parents", "SupportPage")]
    [InlineData("Parents", "BoothPhotosPage")]
    [InlineData("ParentsMenu", "ContactPage")]
    [InlineData("New Scene", "ParentGate")]
    [InlineData("Category", "FamilySettings")]
    [InlineData("Category", "ParentGate")]
    [InlineData("Category", "TimeUp")]
    [InlineData("KeysGame", "BreakBell")]
    public void What_covers_a_scene_stays(string scene, string page)
    {
        if (scene == "New Scene")
        {
            Store.OpenInMemory();
        }
        ParentsSide.Stay();
        play.Open(scene);
        play.Run(0.5f);
        Scenes.Put(page);
        play.Run(0.5f);
        foreach (var size in (SKSizeI[])[Upright, Wide])
        {
            Turn(size);
            Assert.Equal((scene, true), (Scenes.Active.Name, Find.Named(page) is not null));
        }
    }

    /// <summary>Behind the lullaby lies the grown-ups' side, and a child holds the tablet.</summary>
    [Fact]
    public void The_lullaby_goes_on_and_only_the_gate_leads_away()
    {
        play.Open("Parents");
        var sleep = Scenes.Put("SleepPanel")!;
        play.Run(12);
        var sung = sleep.Need<AudioSource>().Clip;
        Turn(Upright);
        Assert.Equal((true, sung), (sleep.Exists(), sleep.Need<AudioSource>().Clip));
        sleep.Destroy();
        play.Run(2);
        Assert.True(Screen.FitsWindow && Find.Named("HomeSection") is not null);
    }

    [Fact]
    public void An_article_is_read_on_where_it_was()
    {
        play.Open("Parents");
        play.RunUntil(() => Find.All<MagazineArticle>().Any(), "The articles");
        play.Run(0.5f);
        Find.All<MagazineArticle>()[0].Open();
        play.Run(0.5f);
        var (title, text) = (Text("ArticleTitle"), Find.First<ReadOn>()!.text.Text);
        Assert.True(text.Length > 200);
        var read = Find.Named<ScrollView>("ArticleScroll")!;
        read.VerticalPosition = 0.5f;
        play.Run(0.2f);
        Turn(Upright);
        Assert.Equal((title, text), (Text("ArticleTitle"), Find.First<ReadOn>()!.text.Text));
        Assert.InRange(Find.Named<ScrollView>("ArticleScroll")!.VerticalPosition, 0.45f, 0.55f);
        Assert.NotNull(Find.Named<ImageView>("ArticleView")!.Picture);
        Typing.Feed(EditKey.Back);
        play.Run(0.5f);
        Assert.Equal((null, "Parents"), (Find.Named("ArticlePage"), Scenes.Active.Name));
    }

    [Fact]
    public void A_story_is_open_at_the_same_page()
    {
        play.Open("Parents");
        play.RunUntil(() => Find.All<StoryIcon>().Any(), "The stories");
        Find.All<StoryIcon>()[0].Open();
        play.Run(0.5f);
        Find.First<StoryViewer>()!.NextStory();
        play.Run(0.5f);
        var page = Find.Named<ImageView>("StoryView")!.Picture;
        Turn(Upright);
        Assert.Equal((true, page), (Screen.Height > Screen.Width, Find.Named<ImageView>("StoryView")?.Picture));
    }

    [Fact]
    public void The_accounts_tour_goes_on_and_so_does_who_changes_the_childs_profile()
    {
        Store.Set("SceneToLoadTutorialMenu", "1");
        play.Open("ParentsMenu");
        play.Run(0.5f);
        Press("TourProfileNext");
        Turn(Upright);
        Assert.True(Find.Named("TourTest") is not null && Find.Named("TestTab") is not null);
        Press("TourTestNext");
        Assert.NotNull(Find.Named("TourLimit"));

        ParentsSide.Place = 3;
        play.Open("Parents");
        play.Run(0.5f);
        Press("EditProfile");
        Find.First<Velundra.Parents.Family.LoginSection>()!.NextSection(2);
        Find.Named<InputField>("3")!.Value = "سارا";
        Turn(Wide);
        Assert.Equal("سارا", Find.Named<InputField>("3")?.Value);
        Assert.Null(Find.Named("ParentsPlaces"));
    }

    /// <summary>Nothing of it is stored before somebody goes on.</summary>
    [Theory]
    [InlineData("New Scene", "child_ageNext", "Age2")]
    [InlineData("Parents", "Login1Next", "PlaceFamily", "EditProfile", "LoginGirl")]
    [InlineData("Parents", "Page21Next", "PlaceFamily", "HomeQuestions", "Page20Later", "Page21A1")]
    public void A_question_stands_there_with_its_answer(string scene, string next, params string[] touched)
    {
        if (scene == "New Scene")
        {
            Store.OpenInMemory();
            Store.Set("OnboardingDone", 1);
            Store.Set("AppSelectedPanelIndex", 3);
        }
        play.Open(scene);
        play.Run(0.5f);
        foreach (var name in touched)
        {
            play.RunUntil(() => Find.Named(name) is not null, name);
            play.Run(0.5f);
            Press(name);
        }
        foreach (var size in (SKSizeI[])[Upright, Wide])
        {
            Turn(size);
            Assert.True(Find.Named<AnswerCard>(touched[^1]) is { IsChosen: true } && Find.Named<Button>(next) is { IsUsable: true });
        }
    }

    [Fact]
    public void A_days_limit_waits_to_be_saved()
    {
        play.Open("Parents");
        play.Run(0.5f);
        Press("PlaceTime");
        Press("DayLimitStop2");
        Turn(Upright);
        Assert.Equal((2, 0, true), (Find.Named<Slider>("DayLimitSlider")!.Value, PlayTime.Choice, Find.Named("DayLimitUnsaved") is not null));
    }

    [Fact]
    public void Who_leaves_just_then_takes_nothing_along()
    {
        play.Open("Parents");
        play.Run(0.5f);
        Scenes.Put("ContactPage");
        play.Run(0.5f);
        Screen.Window = Upright;
        play.RunUntil(() => Scenes.IsOpening, "The turn");
        foreach (var scene in (string[])["ParentsMenu", "Parents"])
        {
            ParentsSide.Go(scene);
            play.Run(1);
            Assert.Equal((scene, null), (Scenes.Active.Name, Find.Named("ContactPage")));
        }
    }

    [Fact]
    public void What_is_just_being_closed_when_the_window_turns_stays_closed()
    {
        play.Open("Parents");
        play.Run(0.5f);
        Scenes.Put("ContactPage");
        var page = Scenes.Put("AssistantPage")!;
        play.Run(0.5f);
        Screen.Window = Upright;
        play.Run(0.4f);
        page.Need<Velundra.Parents.OpenedPage>().Close();
        play.Run(4);
        Assert.Equal((true, false), (Find.Named("ContactPage") is not null, Find.Named("AssistantPage") is not null));
    }

    private static string Text(string name) => Find.Named<Label>(name)!.Text;

    private void Turn(SKSizeI size)
    {
        Screen.Window = size;
        play.Run(4);
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.4f);
    }
}
