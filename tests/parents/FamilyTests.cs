/*
 * Follows what parents tell about their child, from the first questions to the places where it is
 * shown, and how the parents' pages are opened, closed and reached by keyboard. A test either
 * calls ChildProfile.Begin, and the parents' scene opens on its home, or leaves it out, and the
 * first questions come instead. Key and Press act and then let 0.4 seconds pass, so that the next
 * look finds the page settled. Store, Screen and DesktopNotices are static, and what a test
 * changes there is put back.
 */
using Velundra.Kit;

namespace Velundra.Tests.Parents;

/// <summary>What grown-ups tell of their child, and where it is seen.</summary>
public sealed class FamilyTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        // The window size is static and set by one of the tests; left alone, it would shape the
        // pages of the next one.
        Screen.Window = default;
    }

    [Fact]
    public void Where_no_reminders_can_come_nothing_promises_any()
    {
        DesktopNotices.AreOffered = false;
        try
        {
            ChildProfile.Begin();
            foreach (var scene in (string[])["New Scene", "Parents"])
            {
                ParentsSide.Stay();
                play.Open(scene);
                Scenes.Put("FamilySettings");
                play.Run(0.5f);
                // The entry is pressed where it exists; without it, the page put on top is
                // searched as it stands.
                Find.Named("PlaceFamily")?.Need<Button>().Push();
                play.Run(0.5f);
                Assert.DoesNotContain(Find.All<Label>(), label => label.Text.Contains("یادآوری"));
            }
        }
        finally
        {
            // Static, so it must be restored even when an assertion fails.
            DesktopNotices.AreOffered = true;
        }
    }

    [Fact]
    public void A_changed_name_is_seen_at_once_wherever_the_child_is_spoken_of()
    {
        ChildProfile.Begin();
        ChildProfile.Name = "سارا";
        play.Open("Parents");
        // The articles come some time after the scene has opened.
        play.RunUntil(() => SpeaksOf("سارا"), "An article for her parents");
        ChildProfile.Name = "مینا";
        play.Run(0.1f);
        Assert.Equal("مینا", Find.Named<Label>("AreaChildName")!.Text);
        // One article with the new name is enough, but none may still hold the old one.
        Assert.True(SpeaksOf("مینا") && !SpeaksOf("سارا"));

        static bool SpeaksOf(string name) => Find.All<Velundra.Parents.Feed.MagazineArticle>().Any(article => article.hiddenTexts[0].Contains(name));
    }

    /// <summary>They have set a limit and left the rest for later.</summary>
    [Fact]
    public void Who_comes_because_the_play_time_is_over_finds_it_also_on_an_unfinished_first_visit()
    {
        // Together these stand for a first visit that was begun and left. ChildProfile.Begin isn't
        // called, so the door leads to the first visit and not to the parents' home.
        Store.Set("OnboardingDone", 1);
        Store.Set("AppSelectedPanelIndex", 6);
        play.Open("Category");
        play.Run(0.5f);
        Scenes.Put("TimeUp");
        play.Run(0.5f);
        Find.Named("TimeUpDoor")!.Need<Velundra.Ui.GrownUpsDoor>().Knock();
        play.Run(0.3f);
        Typing.Feed("1360");
        play.RunUntil(() => Scenes.Active.Name == "New Scene", "The first visit", 8);
        play.Run(0.3f);
        Assert.True(Find.Named("day_time") is not null && Find.Named("sound") is null);
        // The next time it goes on from there.
        play.Open("New Scene");
        // This time nobody comes from TimeUp, so the step must have been stored when it was
        // reached.
        Assert.NotNull(Find.Named("day_time"));
    }

    /// <summary>
    /// Spaces, the joiner within a name and a vowel sign on a letter are allowed. Digits, question
    /// marks, the stretching stroke, vowel signs alone and Latin letters don't make a name.
    /// </summary>
    [Theory]
    [InlineData("سارا", true)]
    [InlineData("علی‌رضا", true)]
    [InlineData("بی بی گل", true)]
    [InlineData("مُنا", true)]
    [InlineData("۱۲", false)]
    [InlineData("؟؟", false)]
    [InlineData("ــ", false)]
    [InlineData("\u064E\u064F", false)]
    [InlineData("Sara", false)]
    public void A_name_is_made_of_letters(string text, bool isName)
    {
        play.Open("New Scene");
        Store.Set("OnboardingDone", 1);
        play.Open("New Scene");
        Find.Named<InputField>("ChildName")!.Value = text;
        // No frame runs in between: the button must follow the value at once.
        Assert.Equal(isName, Find.Named<Button>("child_nameNext")!.IsUsable);
    }

    [Fact]
    public void Escape_closes_what_lies_on_top_and_nothing_else()
    {
        ChildProfile.Begin();
        play.Open("Parents");
        string[] pages = ["ContactPage", "ReportsSheet", "ParentGate"];
        foreach (var page in pages)
        {
            Scenes.Put(page);
            play.Run(0.5f);
        }
        // No service has an address here.
        Assert.True(Find.Named("NoReports") is not null && Find.Named("ReportsTold") is null);
        // Three pages are open, and each Back must take away exactly one: 3, 2, 1, then 0. Only a
        // further Back leaves the parents' area for the play.
        for (var open = pages.Length; open > 0; open--)
        {
            Assert.Equal(open, pages.Count(page => Find.Named(page) is not null));
            Typing.Feed(EditKey.Back);
            play.Run(0.5f);
        }
        Assert.Equal(0, pages.Count(page => Find.Named(page) is not null));
        Typing.Feed(EditKey.Back);
        play.RunUntil(() => Scenes.Active.Name == "Category", "The way back to the play", 8);
    }

    [Fact]
    public void Escape_leaves_the_first_questions_for_the_home_and_not_for_the_play()
    {
        play.Open("Parents");
        play.Run(0.5f);
        Assert.NotNull(Find.Named("Login0"));
        Key(EditKey.Back);
        Assert.NotNull(Find.Named("HomePlay"));
        // A change of scene takes a while, so a wrong one would show within these three seconds.
        play.Run(3);
        Assert.Equal("Parents", Scenes.Active.Name);
    }

    [Fact]
    public void What_cant_be_written_down_is_told_to_the_grown_ups_who_have_just_set_it()
    {
        using var home = new TestHome();
        ChildProfile.Begin();
        play.Open("Parents");
        play.Run(3);
        // Looked at before the store breaks, so that the notice found later can come from nothing
        // else.
        Assert.Null(Find.Named("SavingTrouble"));
        // A folder stands where the store wants a file.
        home.Folder.CreateSubdirectory("store.txt");
        Store.Open(Path.Combine(home.Folder.FullName, "store.txt"));
        play.Run(2);
        Assert.NotNull(Find.Named("SavingTrouble"));
        // Takes the store off the test's folder before home is disposed of at the end of the
        // method.
        Store.OpenInMemory();
    }

    [Fact]
    public void Who_has_only_a_keyboard_gets_everywhere_and_is_led_back_to_where_he_was()
    {
        ChildProfile.Begin();
        play.Open("Parents");
        play.Run(0.5f);
        // The last thing of the area is its last place.
        Key(EditKey.Tab, shift: true);
        Key(EditKey.Enter);
        Assert.NotNull(Find.Named("ProfileCard"));
        Key(EditKey.Tab);
        while (!IsAt("ToReports"))
        {
            Key(EditKey.Tab);
        }
        var list = Find.Named<ScrollView>("Pages")!;
        // The list has to scroll along with the keys: the chosen entry must lie within the part
        // that is visible.
        Assert.True(list.Need<Element>().Contains(Find.Named("ToReports")!.Position), "What is chosen can't be seen");
        Key(EditKey.Enter);
        Assert.NotNull(Find.Named("ReportsSheet"));
        Key(EditKey.Tab);
        // The first Tab lands inside the sheet and not on what lies beneath it.
        Assert.True(IsAt("CloseSheet"));
        Key(EditKey.Enter);
        Assert.Null(Find.Named("ReportsSheet"));
        Assert.True(IsAt("ToReports"));

        // It is late, and a child may hold this.
        Scenes.Put("TimeUp");
        play.Run(1);
        Key(EditKey.Enter);
        // The ring was last at ToReports. With TimeUp on top, Enter must no longer reach that
        // button.
        Assert.Null(Find.Named("ReportsSheet"));

        // The ring is an element of its own that moves to the chosen one, so the two are compared
        // by position, with a little room for rounding.
        static bool IsAt(string name) => Vector2.Distance(Find.Named("KeysRing")!.Position, Find.Named(name)!.Position) < 0.1f;
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(900, 1400)]
    public void The_child_is_described_in_a_few_steps_that_can_wait(int width, int height)
    {
        // Set before the scene opens, so that its pages are laid out for this size, once wide and
        // once tall.
        Screen.Window = new SKSizeI(width, height);
        ChildProfile.Begin();
        play.Open("Parents");
        play.Run(0.3f);
        Press("PlaceFamily");
        Assert.Equal("هنوز مانده: دختر یا پسر، نام، سن، مهارت‌ها", Find.Named<Label>("ProfileLacks")?.Text);
        Press("EditProfile");
        Assert.False(Find.Named<Button>("Login1Next")!.IsUsable);
        Press("LoginGirl");
        Press("Login1Next");
        Press("3");
        Typing.Feed("سارا");
        Typing.Feed(EditKey.Enter);
        play.Run(0.3f);
        Press("LoginAge2");
        Press("Login3Next");
        Press("LoginSkill0");
        Press("LoginSkill2");
        Press("Login4Next");
        // Nobody could send a code, so nobody is asked for a number; and here one sees at once what has changed.
        Assert.Equal(("1|", "0|2|", "سارا", 4), (Store.Text("Sex"), Store.Text("ChildSkill"), ChildProfile.Name, ChildProfile.Age));
        Assert.Null(Find.Named("ProfileLacks"));
        Assert.Equal("سارا", Find.Named<Label>("ProfileName")?.Text);
        Assert.Same(Content.Picture("family/girl"), Find.Named<ImageView>("ProfilePicture")?.Picture);

        // What was told stands there when it is changed.
        Press("EditProfile");
        // The first time this button waited for a choice; now the earlier answer is already
        // chosen.
        Assert.True(Find.Named<Button>("Login1Next")!.IsUsable);
        Press("Login1Next");
        // Back in the middle of the steps returns to the profile, with what was told before still
        // there.
        Typing.Feed(EditKey.Back);
        play.Run(0.4f);
        Assert.NotNull(Find.Named("ProfileName"));
    }

    private void Key(EditKey key, bool shift = false)
    {
        Typing.Feed(key, shift);
        play.Run(0.4f);
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.4f);
    }
}
