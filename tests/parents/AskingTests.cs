/*
 * Drives the parents' question pages by keys and taps and compares what labels, stored values and
 * outgoing reports then say. Each test opens a door through OpenTest, and the helpers feed input
 * and let the play run a little, so that the page has reacted before the next lookup. Progress
 * lives in the static Store, which is why a test can leave a page, open it again and check where
 * it goes on. A local server stands for the services, and Told reads what reached it or still
 * waits.
 */
using Velundra.Parents;
using Velundra.Parents.Emotions;
using Velundra.StandIn;
using Velundra.Ui;

namespace Velundra.Tests.Parents;

/// <summary>Questions about the child, answered by keys: to their end, and left midway.</summary>
public sealed class AskingTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    /// <summary>
    /// All three services get the local server's address, so that whatever they are sent lands in
    /// server.Taken, where Told looks.
    /// </summary>
    public AskingTests()
    {
        ChildProfile.Begin();
        foreach (var service in (string[])["events", "design-events", "server"])
        {
            Settings.Set(service + ".address", server.Address);
        }
    }

    /// <summary>
    /// The play ends before the server it talks to. Window and settings are static and would
    /// otherwise carry over into the next test.
    /// </summary>
    public void Dispose()
    {
        play.Dispose();
        Screen.Window = default;
        Settings.Forget();
        server.Dispose();
    }

    /// <summary>
    /// The number is both the count of Tabs that Answer presses and the ending of the card's name:
    /// 3 means three Tabs and card A3.
    /// </summary>
    [Theory]
    [InlineData("ToPlayWatching", "PlayWatching", 0, "کم دیده‌اید", "پزشک کودکان")]
    [InlineData("ToAttentionWatching", "AttentionWatching", 1, "بعضی را بارها", "پزشک کودکان")]
    [InlineData("ToWorryWatching", "WorryWatching", 3, "بیشتر روزها", "روان‌شناس کودک")]
    public void Observations_go_on_where_they_were_left_and_end_with_whom_to_ask(string door, string test, int answer, string seen, string whom)
    {
        OpenTest(door);
        Assert.Null(Find.Named(test + "See"));
        Key(EditKey.Enter);
        // Six answers leave question 7 open, which is the number the hint must name after leaving.
        for (var question = 0; question < 6; question++)
        {
            Answer(answer);
        }
        Key(EditKey.Back);
        Assert.Null(Find.Named(test));
        Assert.Equal(("از سوال 7 ادامه دهید", "یکی نیمه‌کاره مانده است"), (Text(door + "Hint"), Text("ToTestsHint")));

        OpenTest(door);
        Key(EditKey.Enter);
        Assert.Equal("سوال 7 از 10", Text(test + "AsksStep"));
        // From question 7 this goes back to question 6, whose card must still be chosen. The Enter
        // that follows accepts it unchanged, so the loop has just questions 7 to 10 left.
        play.Tap(Find.Named(test + "Back")!);
        play.Run(0.3f);
        Assert.True(Find.Named<AnswerCard>(test + "A" + answer)!.IsChosen);
        Key(EditKey.Enter);
        for (var question = 6; question < 10; question++)
        {
            Answer(answer);
        }
        Assert.Contains(seen, Text(test + "ResultHint"));
        Find.Named<TabRow>(test + "Advice")!.Choose(1);
        Assert.Contains(whom, Text(test + "WhomWords"));
        Assert.Contains("تشخیص نیست", Text(test + "Note"));
        Key(EditKey.Enter);
        Assert.Equal("نتیجه آماده است", Text(door + "Hint"));
        // With the test finished, the same two steps that resumed it before now lead straight to
        // the result.
        OpenTest(door);
        Key(EditKey.Enter);
        Assert.Contains(seen, Text(test + "ResultHint"));
        Assert.DoesNotContain("Completed_", Told());
    }

    [Fact]
    public void Who_looks_back_at_an_earlier_question_keeps_what_was_marked()
    {
        OpenTest("ToPlayWatching");
        Key(EditKey.Enter);
        Answer(1);
        Answer(1);
        // Mark only taps a card; unlike Answer it presses no Enter. The third question is thus
        // marked but not confirmed, and the stored text holds two answers: 1 for the first and 2
        // for the second, changed from 1 on the way back.
        Mark(3);
        Back();
        Mark(2);
        Back();
        Key(EditKey.Enter);
        Assert.True(Find.Named<AnswerCard>("PlayWatchingA2")!.IsChosen);
        Key(EditKey.Enter);
        Assert.True(Find.Named<AnswerCard>("PlayWatchingA3")!.IsChosen);
        Assert.Equal("1|2", Store.Text("Completed_Utism_answers"));

        void Mark(int answer)
        {
            play.Tap(Find.Named("PlayWatchingA" + answer)!);
            play.Run(0.3f);
        }

        void Back()
        {
            play.Tap(Find.Named("PlayWatchingBack")!);
            play.Run(0.3f);
        }
    }

    [Fact]
    public void The_questions_on_feelings_lead_to_the_scale_that_was_seen_least()
    {
        OpenTest("ToEmotions");
        Key(EditKey.Enter);
        Key(EditKey.Enter);
        AnswerFeelings(0, 12);
        Key(EditKey.Back);
        OpenTest("ToEmotions");
        Key(EditKey.Enter);
        Assert.Equal("سوال 13 از 31", Text("EmotionsAsksStep"));
        // The upper bound is exclusive, so this answers questions 13 to 31. The last answer
        // doesn't end the test; that takes one more Enter.
        AnswerFeelings(12, 31);
        Assert.Equal("اتمام آزمون", Text("EmotionsNextText"));
        Key(EditKey.Enter);

        // Nothing was ever credited to social awareness alone, and all else in full.
        Assert.Equal([100f, 100f, 100f], new[] { "SelfManage", "SocialManage", "SelfAware" }.Select(key => Store.Number(key)));
        // Questions that count for social awareness alone get one point and shared ones three, so
        // its share stays above zero yet well below the others' 100.
        Assert.InRange(Store.Number("SocialAware"), 1, 70);
        Assert.Equal((2, Store.Number("SocialAware")), (Store.Int("WorstResult"), Store.Number("Score3")));
        Assert.Contains("دیدن حال دیگران", Text("EmotionsResultHint"));
        Assert.NotNull(Find.Named("EmotionsFilmOffer"));
        Assert.Contains("Completed_EQTest", Told());
        Assert.DoesNotContain("SocialAware", Told());

        Key(EditKey.Enter);
        OpenTest("ToEmotions");
        play.Tap(Find.Named("EmotionsAnew")!);
        play.Run(0.3f);
        Key(EditKey.Enter);
        Assert.Equal("سوال 1 از 31", Text("EmotionsAsksStep"));
        Assert.False(Store.Has("WorstResult"));
    }

    [Fact]
    public void The_game_that_helps_opens_before_the_first_flight_too()
    {
        // A stored result takes the place of answering all questions. It must be there before the
        // page opens, so that the page offers to show it.
        Store.Set("GameCompletedTest", 1);
        Store.Set("WorstResult", 0);
        OpenTest("ToEmotions");
        play.Tap(Find.Named("EmotionsSee")!);
        play.Run(0.3f);
        Find.Named<TabRow>("EmotionsAdvice")!.Choose(1);
        play.Run(0.3f);
        play.Tap(Find.Named("EmotionsGameOffer")!);
        play.RunUntil(() => Scenes.Active.Name == "FeelingsGame", "The game", 8);
    }

    [Fact]
    public void Questions_of_the_makers_bring_their_pictures()
    {
        Settings.Set("parents.questions", server.Address + "/Parents/questions");
        OpenTest("ToEmotions");
        Key(EditKey.Enter);
        // The questions come from the server, so the test waits for the first card instead of
        // running a fixed time.
        play.Await(() => Find.Named("Emotion1") is not null);
        Assert.Equal("answer", Find.Named<ImageView>("Emotion3View")!.Picture!.Name);
    }

    [Theory]
    [InlineData("no list")]
    [InlineData("{}")]
    [InlineData("[1, []]")]
    [InlineData("""[{"a": "What?", "b": "!"}]""")]
    public void Where_no_sensible_questions_come_the_apps_own_are_asked_and_two_lists_never_mix(string rubbish)
    {
        const string own = "وقتی", makers = "اگر";
        Settings.Set("parents.questions", server.Address + "/Parents/questions");
        var answer = rubbish;
        // The handler captures the variable, not its value: each later assignment to answer
        // changes what the server sends next. The type needs its full name because Answer alone
        // means this class's method.
        server.Add("/Parents/questions", _ => Velundra.StandIn.Answer.Text(answer));
        Begin("EmotionsTake");
        AnswerOne(own, 1);

        // The makers are there again.
        answer = Content.Text("emotions/questions")!.Replace(own, makers);
        // The server's list is good by now, but a round begun with the app's own questions goes on
        // with them. Only starting anew takes the makers' list.
        Begin("EmotionsGoOn");
        AnswerOne(own, 2);
        Begin("EmotionsAnew");
        Key(EditKey.Enter);
        AnswerOne(makers, 1);

        (var good, answer) = (answer, rubbish);
        // A round begun with the makers' list can't go on with the app's own, so the page says
        // there is nothing and lets one try again. Once the list is back, question 2 follows.
        Begin("EmotionsGoOn");
        play.Await(() => Find.Named("EmotionsNothing") is not null);
        answer = good;
        play.Tap(Find.Named("EmotionsAgain")!);
        AnswerOne(makers, 2);

        void Begin(string button)
        {
            OpenTest("ToEmotions");
            play.Tap(Find.Named(button)!);
            play.Run(0.3f);
        }

        void AnswerOne(string list, int number)
        {
            play.Await(() => Find.Named("Emotion1") is not null);
            Assert.Equal($"سوال {number} از 31", Text("EmotionsAsksStep"));
            Assert.StartsWith(list, Text("EmotionsAsksTitle"));
            // One Tab marks the first answer, and leaving with it marked is enough for the next
            // visit to open at the following question.
            Key(EditKey.Tab);
            Key(EditKey.Back);
        }
    }

    [Fact]
    public void Whoever_turns_the_window_goes_on_and_a_closed_page_stays_closed()
    {
        Screen.Window = new SKSizeI(1280, 720);
        OpenTest("ToWorryWatching");
        Key(EditKey.Enter);
        Answer(1);
        Answer(1);
        Screen.Window = new SKSizeI(900, 1400);
        play.RunUntil(() => Screen.Height > Screen.Width && Find.Named("WorryWatchingGoOn") is not null, "The page in the turned window", 5);
        play.Run(0.5f);
        Key(EditKey.Enter);
        Assert.Equal("سوال 3 از 10", Text("WorryWatchingAsksStep"));
        Key(EditKey.Back);
        Assert.NotNull(Find.Named("TestsPage"));
        Screen.Window = new SKSizeI(1280, 720);
        // Waiting for the list in the new layout makes sure that the check below looks at the
        // rebuilt page.
        play.RunUntil(() => Screen.Height < Screen.Width && Find.Named("TestsPage") is not null, "The list in the turned window", 5);
        Assert.Null(Find.Named("WorryWatching"));
    }

    [Fact]
    public void The_older_page_helps_with_every_scale_that_shares_the_last_place()
    {
        play.Open("EmotionsOld");
        play.Run(0.3f);
        Key(EditKey.Enter);
        foreach (var question in Situation.Read(Content.Text("emotions/questions")!))
        {
            Assert.False(Find.Named<Button>("OldFinish")!.IsUsable);
            // Questions that count for the first scale get three points, the others two. The
            // buttons count from one: a score found at index 1 is tapped as Old2.
            play.Tap(Find.Named("Old" + (Array.IndexOf(question.Scores, question.Flags[0] == 1 ? 3 : 2) + 1))!);
            play.Run(0.1f);
        }
        Key(EditKey.Enter);
        play.Tap(Find.Named("OldSee")!);
        play.Run(0.1f);
        Assert.Equal("خود مدیریتی", Text("OldSelfManageBarText"));
        // Scales with exactly the same number fall into one group. Grouping keeps the order of
        // Scale.All, so both sequences can be compared directly.
        var least = Scale.All.GroupBy(scale => Store.Number(scale.Key)).MinBy(group => group.Key)!;
        Assert.Equal(least.Select(scale => scale.Key), Scale.All.Select(scale => scale.Key).Where(key => Find.Named("Old" + key) is not null));
        play.Open("EmotionsOld");
        play.Run(0.1f);
        Assert.Null(Find.Named("OldFirst"));
        Assert.NotNull(Find.Named("OldAdvice"));
    }

    /// <summary>In each the answer with three points, where social awareness doesn't count alone.</summary>
    private void AnswerFeelings(int from, int to)
    {
        var questions = Situation.Read(Content.Text("emotions/questions")!);
        foreach (var question in questions[from..to])
        {
            var wanted = question.Flags is [0, 0, 0, 1] ? 1 : 3;
            // The first Tab reaches the first answer, so index 2 takes three Tabs.
            for (var tab = 0; tab <= Array.IndexOf(question.Scores, wanted); tab++)
            {
                Key(EditKey.Tab);
            }
            Key(EditKey.Enter);
        }
    }

    /// <summary>
    /// Here Enter alone takes the first card, so answer 0 needs no Tab, unlike in the questions on
    /// feelings.
    /// </summary>
    private void Answer(int answer)
    {
        for (var i = 0; i < answer; i++)
        {
            Key(EditKey.Tab);
        }
        Key(EditKey.Enter);
    }

    private void OpenTest(string door)
    {
        // After a test is closed the list is still open, and only the door needs a tap. Otherwise
        // the way leads through the parents' page first.
        if (Find.Named("ToTests") is null)
        {
            play.Open("Parents");
            play.Run(0.5f);
            Find.Named<Button>("ToTests")!.Push();
            play.Run(0.5f);
        }
        play.Tap(Find.Named(door)!);
        play.Run(0.5f);
    }

    private void Key(EditKey key)
    {
        Typing.Feed(key);
        // Enter and Back can change the page and get more time than Tab.
        play.Run(key == EditKey.Tab ? 0.02f : 0.3f);
    }

    /// <summary>What has left the machine, and what waits to.</summary>
    private string Told() =>
        string.Join('\n', Reports.File.Keys.Select(key => (string)Reports.File.Get(key)!).Concat(server.Taken.Select(one => one.Path + one.Body)));

    /// <summary>
    /// A missing label throws here, so a test that reads from the wrong page stops at once.
    /// </summary>
    private static string Text(string name) => Find.Named<Label>(name)!.Text;
}
