/*
 * Plays the first visit from start to game as different families would, through taps and keys
 * instead of calls into the pages. A test prepares Screen, Settings and Store, opens a scene with
 * Play, and goes on with Press, which finds a button by name, taps it and lets the answer play
 * out. Where messages or reports matter, a local Server stands at the other end and hands each
 * number and code to sentTo and sentCode. These settings are static, so they go in before the
 * scene opens and Dispose clears up after each test.
 */
using Velundra.App;
using Velundra.StandIn;

namespace Velundra.Tests.FirstVisit;

/// <summary>A new family from the first start to the first game: in a hurry, telling everything, and with a child at the mouse.</summary>
public sealed class FirstVisitTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    /// <summary>
    /// The window and the settings would outlive the test. The server goes last, when the play that
    /// may still call it has ended.
    /// </summary>
    public void Dispose()
    {
        play.Dispose();
        Screen.Window = default;
        Settings.Forget();
        server.Dispose();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(900, 1400)]
    public void Without_a_net_and_in_a_hurry_a_family_flies_within_a_minute(int width, int height)
    {
        // Set before the scene opens, so that the visit starts in the layout for this shape of
        // window.
        Screen.Window = new SKSizeI(width, height);
        Web.IsConnected = false;
        play.Open("Zodiridador Ovivez");
        play.Run(1.2f);
        play.Tap(Find.Named("Parents")!);
        play.Run(0.5f);
        // The year goes in with Persian digits, as a Persian keyboard writes them, and leads on by
        // itself.
        Type("۱۳۶۵");
        play.RunUntil(() => IsIn("New Scene"), "The first visit", 4);
        play.Run(1);
        var began = Clock.Now;
        // Nearly every question is put off with a "Later" button, the shortest way through the
        // pages.
        foreach (var button in (string[])["helloNext", "yoursNext", "minuteNext", "child_nameLater", "child_ageLater", "child_wishLater", "day_timeLater", "soundLater", "soundNext"])
        {
            Press(button);
        }
        play.RunUntil(() => Find.Named("Balloon") is not null, "The balloon", 8);
        play.Run(0.5f);
        Press("Balloon");
        play.RunUntil(() => IsIn("Loading"), "The way to the balloon's journey", 1);
        // At most 30 seconds from the greeting to the journey; the nine presses alone let 3.6 of
        // them pass.
        Assert.InRange(Clock.Now - began, 0, 30);
        // Putting everything off still makes a profile, with an empty name and no age; that it is
        // there is what the next start goes by.
        Assert.Equal((true, "", null), (ChildProfile.IsThere, ChildProfile.Name, ChildProfile.Age));

        play.Open(Startup.FirstScene);
        play.RunUntil(() => IsIn("Category"), "The child's home at the next start", 5);
    }

    [Fact]
    public void Enter_leads_through_the_greeting_and_each_press_counts_once()
    {
        play.Open("New Scene");
        play.Run(0.5f);
        foreach (var page in (string[])["hello", "yours", "minute", "child_name"])
        {
            // Each page is looked for before its Enter. A key that counted twice would skip one
            // and fail here.
            Assert.NotNull(Find.Named(page));
            Typing.Feed(EditKey.Enter);
            play.Run(0.1f);
        }
        // Without a name nothing leads on from there.
        Assert.NotNull(Find.Named("child_name"));
    }

    [Fact]
    public void Tab_goes_to_what_can_be_seen_and_first_to_the_name_where_that_is_asked_for()
    {
        play.Open("New Scene");
        play.Run(1);
        // The first Tab brings up the ring that shows where the keys are.
        Tab();
        Assert.NotNull(Find.Named("KeysRing"));
        foreach (var button in (string[])["helloNext", "yoursNext", "minuteNext"])
        {
            Press(button);
        }
        Tab();
        // On the page that asks for the name, Tab goes to the field before any button.
        Assert.True(Find.Named<InputField>("ChildName")!.IsFocused);
        // Nobody has to write one.
        Tab();
        Tab();
        Assert.NotNull(Find.Named("KeysRing"));

        void Tab()
        {
            Typing.Feed(EditKey.Tab);
            play.Run(0.1f);
        }
    }

    [Fact]
    public void Who_goes_back_from_the_balloon_comes_there_again_with_Enter()
    {
        Store.Set("OnboardingDone", 1);
        // With these two entries the visit opens at the balloon instead of at the beginning.
        Store.Set("AppSelectedPanelIndex", 7);
        play.Open("New Scene");
        play.RunUntil(() => Find.Named("Balloon") is not null, "The balloon", 8);
        play.Run(0.5f);
        Press("readyBack");
        Press("soundBack");
        Typing.Feed(EditKey.Enter);
        play.Run(0.5f);
        // Two steps back and one Enter must end on the sound page, not beyond it.
        Assert.True(IsIn("New Scene") && Find.Named("sound") is not null);
        Typing.Feed(EditKey.Enter);
        play.RunUntil(() => Find.Named("Balloon") is not null, "The balloon again", 8);
        play.Run(0.5f);
        Typing.Feed(EditKey.Enter);
        play.RunUntil(() => IsIn("Loading"), "The way to the balloon's journey", 1);
    }

    [Fact]
    public void Who_tells_everything_is_known_by_it_and_the_makers_know_neither_name_nor_number()
    {
        // The server passes on what a phone would have received, so the test can read the code and
        // type it in.
        server.Sent = (number, code) => (sentTo, sentCode) = (number, code);
        foreach (var service in (string[])["events", "design-events", "server"])
        {
            // The reports go to the same server, where the end of the test reads them.
            Settings.Set(service + ".address", server.Address);
        }
        Settings.Set("sms.address", server.Address + "/test5/send_sms.php");
        AnalyticsManager.Begin();
        Store.Set("OnboardingDone", 1);
        play.Open("New Scene");
        play.Run(0.3f);
        Press("NumberField");
        // Country code, spaces and two kinds of digits in one number, with a wrong last digit to
        // be corrected below.
        Typing.Feed("+98 912 345 ۶۷۸۸");
        Typing.Feed(EditKey.Enter);
        play.Await(() => sentCode != "", "The message to a wrong number");
        Press("CodeCorrect");
        Press("NumberField");
        Typing.Feed(EditKey.SelectAll);
        Typing.Feed("+98 912 345 ۶۷۸۹");
        // Emptied before sending again, or the wait below would be content with the first
        // message's code.
        sentCode = "";
        Typing.Feed(EditKey.Enter);
        play.Await(() => sentCode != "", "The message");
        // The +98 has become a leading 0, the spaces are gone, and all digits are Latin.
        Assert.Equal("09123456789", sentTo);
        Assert.True(Find.Named("code") is not null);
        Typing.Feed("00000");
        Press("CodeVerify");
        // The label counts only while it is shown; a hidden one gives an empty text and fails.
        Assert.Equal("کد تأیید صحیح نیست.", Find.Named<Label>("CodeWrong") is { Object.IsActive: true } wrong ? wrong.Text : "");
        // Whoever slips on a key points at its box and erases it.
        Typing.Feed(Persian(sentCode)[..3] + "۰");
        // Three right digits and a wrong fourth stand there. Whichever box is pressed, erasing
        // must take the last digit written, and the right fourth replaces it. The second round
        // repeats this on a digit that was right already.
        foreach (var box in (string[])["CodeField1", "CodeField5"])
        {
            Press(box);
            Typing.Feed(EditKey.EraseBefore);
            Typing.Feed(Persian(sentCode)[3..4]);
        }
        Typing.Feed(Persian(sentCode)[4..]);
        Typing.Feed(EditKey.Enter);
        play.Run(0.3f);
        Assert.Equal("09123456789", PhoneNumber.Own);

        Press("ChildName");
        Typing.Feed("Sara");
        // A name in Latin letters is refused: the fault shows and the way on is closed.
        Assert.True(Find.Named("ChildNameFault") is not null);
        Assert.False(Find.Named<Button>("child_nameNext")!.IsUsable);
        Typing.Feed(EditKey.SelectAll);
        Typing.Feed("گل‌نسا");
        Typing.Feed(EditKey.Enter);
        play.Run(0.3f);
        // The next page already speaks of the child by the name just typed.
        Assert.Equal("گل‌نسا چند ساله است؟", Find.Named<Label>("child_ageTitle")?.Text);
        Press("Age2");
        Press("child_ageNext");
        Press("Feel1");
        Press("child_wishNext");
        Find.Named<Slider>("DayTime")!.Value = 2;
        Press("day_timeNext");
        // Age2 stands for four years, and step 2 of the slider for 1800 seconds, half an hour of
        // play.
        Assert.Equal((4, 1800f), (ChildProfile.Age, PlayTime.Limit));
        Press("soundNext");
        play.RunUntil(() => Find.Named("WishFinding") is not null, "The game that the child felt like", 8);
        // Only the game that was wished for may be on offer.
        Assert.Null(Find.Named("WishCars"));

        // Closed and opened again, it is still on offer.
        play.Open("New Scene");
        play.RunUntil(() => Find.Named("WishFinding") is not null, "The game that the child felt like", 8);
        Assert.Null(Find.Named("WishCars"));
        Press("WishFinding");
        play.RunUntil(() => IsIn("KeysGame"), "The game", 10);

        // Gathers all that would reach the makers: reports still in the file and bodies the server
        // took. The path for messages is left out, since a message cannot go without the number.
        var told = string.Join('\n', Reports.File.Keys.Select(key => (string)Reports.File.Get(key)!)) + string.Join('\n', server.Taken.Where(one => !one.Path.Contains("sms")).Select(one => one.Body));
        Assert.Contains("\"child_age_group\":\"۴ سال\"", told);
        // Bodies may be escaped for the web, which would hide the name from a plain search. Its
        // first two letters are enough to find it.
        Assert.DoesNotContain("گل", Uri.UnescapeDataString(told));
        // The middle digits are the same whether the number begins with 0 or with +98.
        Assert.DoesNotContain("912345", told);
    }

    [Fact]
    public void A_family_at_home_may_answer_more_and_comes_home_again()
    {
        // A family that has a profile and has seen the opening gets its home here, not the
        // greeting.
        ChildProfile.Begin();
        Store.Set("CutSceneHasPlayed", 1);
        Store.Set("MainScene", "NewScene");
        play.Open("New Scene");
        play.Run(1);
        Press("PlaceFamily");
        Press("HomeQuestions");
        play.RunUntil(() => Find.Named("Page20") is not null, "The first question", 5);
        play.Run(0.6f);
        Press("Page20A1");
        // Enter leads on, and Escape back.
        foreach (var (key, page) in ((EditKey, string)[])[(EditKey.Enter, "Page8"), (EditKey.Back, "Page20"), (EditKey.Enter, "Page8")])
        {
            Typing.Feed(key);
            play.Run(0.4f);
            Assert.NotNull(Find.Named(page));
        }
        Press("Page8Next");
        Assert.NotNull(Find.Named("Page21"));

        // Called away here, the family goes on here the next evening.
        play.Open("New Scene");
        play.Run(1);
        Press("PlaceFamily");
        Press("HomeQuestions");
        play.RunUntil(() => Find.Named("Page21") is not null, "The question that was left", 5);
        // Back and Later take turns at 17 and 31, so those pages are met twice. Press fails on a
        // page that did not come, which checks the order as well.
        play.Run(0.6f);
        // Who has chosen nothing meets no empty bars on the way back either.
        foreach (var button in "21Later 15Later 17Back 15Later 17Later 18Later 19Later 22Later 25Later 29Later 31Back 29Later 31Later 32Later 33Later 34Later".Split(' '))
        {
            Press("Page" + button);
        }
        Press("Page38Next");
        play.Run(0.5f);
        Assert.NotNull(Find.Named("HomePlay"));
        Assert.Equal("Parents", Scenes.Active.Name);

        // No child has played yet, and still nobody asks this family again who it is.
        play.Open(Startup.FirstScene);
        play.RunUntil(() => IsIn("Category"), "The child's home at the next start", 5);
    }

    /// <summary>With a keyboard of another language, or with a finger on the glass and none at all.</summary>
    [Theory]
    [InlineData("Sara", 1280, 720)]
    [InlineData("", 900, 1400)]
    public void Who_has_no_Persian_keyboard_taps_the_letters(string typed, int width, int height)
    {
        Screen.Window = new SKSizeI(width, height);
        Store.Set("OnboardingDone", 1);
        play.Open("New Scene");
        play.Run(0.3f);
        Press("ChildName");
        Typing.Feed(typed);
        play.Run(0.5f);
        // Each letter is a button named after itself. The last one is a slip, erased and replaced
        // below.
        foreach (var letter in "سارر")
        {
            Press($"{letter}");
        }
        Press("ChildLettersErase");
        Press("ا");
        // The same value in both cases: the Latin letters typed before must not stay in the name.
        Assert.Equal("سارا", Find.Named<InputField>("ChildName")?.Value);
    }

    [Fact]
    public void Who_turns_the_window_goes_on_where_he_was_with_what_he_wrote()
    {
        Store.Set("OnboardingDone", 1);
        Store.Set("CutSceneHasPlayed", 1);
        Store.Set("MainScene", "NewScene");
        Screen.Window = new SKSizeI(1280, 720);
        play.Open("New Scene");
        play.Run(0.3f);
        Press("ChildName");
        Typing.Feed("سار");
        Screen.Window = new SKSizeI(900, 1400);
        // The change of shape brings the other layout only after some frames, so the test waits
        // for the view before it looks.
        play.RunUntil(() => Scenes.Active.View == View.Portrait, "The other layout", 3);
        play.Run(0.5f);
        Assert.Equal(("New Scene", "سار"), (Scenes.Active.Name, Find.Named<InputField>("ChildName")?.Value));
    }

    /// <summary>Taps all over, as fast as a small hand can.</summary>
    [Theory]
    [InlineData(1, 1280, 720)]
    [InlineData(2, 1280, 720)]
    [InlineData(3, 900, 1400)]
    [InlineData(4, 900, 1400)]
    public void A_child_that_got_hold_of_the_mouse_ends_at_play(int luck, int width, int height)
    {
        Screen.Window = new SKSizeI(width, height);
        play.Open("New Scene");
        play.Run(1.2f);
        // A fixed seed makes each case tap the same places on every run, so a failure can be
        // repeated.
        var random = new Random(luck);
        // At 0.3 seconds a tap, this gives up after 72 seconds in the scene.
        for (var taps = 0; taps < 240 && IsIn("New Scene"); taps++)
        {
            play.Tap(Camera.Main.ToWorld(new Vector2(random.NextSingle() * Screen.Width, random.NextSingle() * Screen.Height)));
            play.Run(0.3f);
        }
        // Several ends are good: the child's home, the opening scene or any game in the catalogue.
        play.RunUntil(() => IsIn("Category") || IsIn("Zodiridador Ovivez") || Catalogue.Has(Scenes.Active.Name), "The play", 8);
    }

    [Fact]
    public void A_code_dies_of_five_wrong_tries_of_age_and_of_a_newer_one()
    {
        var now = new DateTime(2026, 5, 4, 10, 0, 0);
        // The clock reads the variable anew each time, so changing now below moves the time on.
        Clock.WallClock = () => now;
        server.Sent = (number, code) => (sentTo, sentCode) = (number, code);
        Settings.Set("sms.address", server.Address + "/test5/send_sms.php");
        var code = new OneTimeCode();
        // Before anything was sent, nothing fits, not even an empty entry.
        Assert.False(code.Accepts(""));
        var first = Send(code);
        var second = Send(code);
        // Two codes can be alike by chance, and then the first is rightly accepted as the second.
        Assert.True(first == second || !code.Accepts(first));
        Assert.True(code.Accepts(second));
        // A code serves once; the accepted one is spent.
        Assert.False(code.Accepts(second));

        var third = Send(code);
        for (var i = 0; i < 5; i++)
        {
            Assert.False(code.Accepts("1"));
        }
        // The right code comes sixth, after five wrong tries, and is refused.
        Assert.False(code.Accepts(third));
        var fourth = Send(code);
        now = now.AddMinutes(11);
        Assert.False(code.Accepts(fourth));
    }

    /// <summary>Without a relay's answer, or with a refusal, "later" leads on, and who waits is told that nothing comes and may ask anew.</summary>
    [Theory]
    [InlineData(503)]
    [InlineData(-1)]
    public void A_message_that_never_left_holds_nobody_up(int status)
    {
        server.Status = _ => status;
        Settings.Set("sms.address", server.Address + "/test5/send_sms.php");
        Store.Set("OnboardingDone", 1);
        play.Open("New Scene");
        play.Run(0.3f);
        Press("NumberField");
        Typing.Feed("09123456789");
        Press("NumberSend");
        play.Run(0.5f);
        // Only a refusal brings the bad news within this test; with -1 nothing is awaited, and
        // "later" must work all the same.
        if (status > 0)
        {
            play.Await(() => Find.Named<Label>("CodeWrong") is { Object.IsActive: true } told && told.Text.StartsWith("خطا در ارسال کد", StringComparison.Ordinal), "The bad news");
            play.Await(() => Find.Named<Button>("CodeAgain") is { IsUsable: true }, "Another message");
        }
        Press("codeLater");
        Assert.True(Find.Named("child_name") is not null);
        // A number that was never confirmed is not kept.
        Assert.False(Store.Has("PhoneNumber"));
    }

    private string sentTo = "", sentCode = "";

    /// <summary>
    /// Persian digits follow one another as Latin ones do, so the distance from 0 carries over: 7
    /// becomes ۷.
    /// </summary>
    private static string Persian(string digits) => string.Concat(digits.Select(digit => (char)(digit - '0' + '۰')));

    /// <summary>
    /// Asks for a code and gives back what the server received. The test must have set server.Sent
    /// and the address before, or the answer stays empty.
    /// </summary>
    private string Send(OneTimeCode code)
    {
        sentCode = "";
        var call = code.Send("09123456789", new SceneObject("Phone").Add<EventTracker>());
        Eventually.True(() => call.IsDone);
        Assert.True(call.Ok);
        return sentCode;
    }

    /// <summary>
    /// Fails with the name when the button is missing, which tells on which page a visit got stuck.
    /// The 0.4 seconds afterwards let the next page come before anything else is pressed.
    /// </summary>
    private void Press(string name)
    {
        var button = Find.Named(name);
        Assert.True(button is not null, $"{name} is not there");
        play.Tap(button!);
        play.Run(0.4f);
    }

    private void Type(string year)
    {
        Typing.Feed(year);
        play.Run(0.3f);
    }

    private static bool IsIn(string scene) => Scenes.Active.Name == scene;
}
