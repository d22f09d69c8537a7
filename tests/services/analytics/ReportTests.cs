/*
 * Checks the way of a report from the call that tracks it, through the queue that keeps it, to the
 * server that takes it. A ReportServer plays the service, Waiting shows what is still queued, and
 * the log list collects what the game writes meanwhile. The tests cover the exact text of a
 * report, order and repeated sending, a process killed while it reports, and which events
 * sessions, games and doors bring about. Much of the state, such as Store, Settings, Clock and the
 * queues, is static, so each test sets what it needs before it tracks anything.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Velundra.Kit;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Services;

public sealed class ReportTests : IDisposable
{
    private readonly ReportServer server = new();
    private readonly List<string> log = [];
    private readonly Play play = new();

    public ReportTests()
    {
        // Play is made by its field initialiser before this runs, so the address is set in a game
        // that already exists.
        Settings.Set("events.address", server.Address);
        Log.Written += Listen;
    }

    private static string[] Waiting => [.. PostHogClient.Queue.Waiting];

    public void Dispose()
    {
        // The event is static and would go on calling the list of a finished test.
        Log.Written -= Listen;
        play.Dispose();
        server.Dispose();
    }

    [Fact]
    public void AReportIsSoundAndKeepsItsOrder()
    {
        Clock.WallClock = () => new DateTime(2026, 3, 21, 9, 5, 7, DateTimeKind.Utc).AddTicks(1234567);
        Store.Set("ph_distinct_id", "me");
        Settings.Set("events.key", "k");
        // The platform given here takes the place of the usual one instead of standing there
        // twice. A short has no form of its own and goes as the text "5", and NaN, which JSON
        // can't hold, becomes null.
        PostHogClient.Track("سلام \"a\\b\"\n\t\u0001|||", ("platform", "mine"), ("yes", true), ("half", 2.5f), ("short", (short)5), ("none", null), ("lost", float.NaN));
        var report = Assert.Single(Waiting);
        Assert.Equal(
            """{"api_key":"k","event":"سلام \"a\\b\"\n\t\u0001\u007c\u007c\u007c","properties":{"distinct_id":"me","$timestamp":"2026-03-21T09:05:07.1234567Z","platform":"mine","app_version":"1.0.0","gateway":"bazzar","yes":true,"half":2.5,"short":"5","none":null,"lost":null}}""",
            report);
        Assert.Equal("سلام \"a\\b\"\n\t\u0001|||", JsonDocument.Parse(report).RootElement.GetProperty("event").GetString());
    }

    [Fact]
    public void TheFirstStepsAreToldUnderANumberOfTheirOwn()
    {
        new SceneObject("Steps").Add<AnalyticsClient>();
        AnalyticsClient.TrackEvent("one");
        AnalyticsClient.TrackEvent("two");
        var numbers = AnalyticsClient.Queue.Waiting.Select(one => JsonDocument.Parse(one).RootElement.GetProperty("properties").GetProperty("distinct_id").GetString()!).ToArray();
        // Both steps carry the one stored number, and below it must differ from those of the other
        // two services.
        Assert.Equal([Store.Text("analytics_user_id"), Store.Text("analytics_user_id")], numbers);
        Assert.True(Guid.TryParse(numbers[0], out _));
        Assert.Distinct([numbers[0], PostHogClient.DistinctId, UserIdentityService.UserId]);
    }

    [Fact]
    public void ReportsArriveInOrderAndOneThatIsRefusedHoldsNothingBack()
    {
        var isIll = true;
        // "bad" is refused for good with 400, whatever the state of the server; the others get 503
        // only as long as it is ill.
        server.Status = report => report.GetProperty("event").GetString() == "bad" ? 400 : isIll ? 503 : 200;
        Web.IsConnected = false;
        AnalyticsManager.Begin();
        foreach (var name in new[] { "one", "bad", "two" })
        {
            PostHogClient.Track(name);
        }
        play.RunWithAnswers(20);
        // Four, as Begin has queued session_start before the three named here.
        Assert.Equal((0, 4), (server.Requests, Waiting.Length));

        Web.IsConnected = true;
        // A try every three seconds would make some twenty requests in this minute.
        play.RunWithAnswers(60);
        // After 6, 12 and 24 seconds, not every three.
        Assert.InRange(server.Requests, 3, 5);
        // A 503 drops nothing, so the report at the front is kept and tried again.
        Assert.Equal(4, Waiting.Length);
        isIll = false;
        play.Await(() => Waiting.Length == 0, "The last report");
        // "bad" has left the queue without being taken, and "two" behind it still arrived.
        Assert.Equal(["session_start", "one", "two"], server.Events);
        Assert.All(server.Taken, one => Assert.Equal("/capture/", one.Path));
        Assert.Empty(Waiting);
        Assert.Equal(2, log.Count);
        Assert.DoesNotContain(log, line => line.Contains(Settings.Text("events.key"), StringComparison.Ordinal));
    }

    [Fact]
    public void WithoutAnAddressNothingIsKeptSentOrSaid()
    {
        // An empty address switches reporting off: no request, no stored id, no queued report and
        // no line in the log.
        Settings.Set("events.address", "");
        AnalyticsManager.Begin();
        AnalyticsManager.TrackGameStarted("PizzaGame", 2);
        StarloomAnalytics.TrackGameClick("pizza");
        AdTraceManager.TrackEvent("token");
        play.RunWithAnswers(10);
        Assert.Equal(0, server.Requests);
        Assert.False(Store.Has("ph_distinct_id") || Reports.File.Keys.Count > 0);
        Assert.Empty(log);
    }

    [Fact]
    public void AKilledAppLosesNoReportAndTheLongestQueueKeepsTheNewest()
    {
        var folder = Directory.CreateTempSubdirectory("reports").FullName;
        var place = Path.Combine(folder, "reports.txt");
        var last = 0;
        // Some three hundred fit.
        for (var time = 0; time < 100 || last < 500; time += 40)
        {
            // The test assembly runs as a program of its own, because only a real process can be
            // killed in the middle of its writing.
            using var child = Process.Start(new ProcessStartInfo("dotnet", [typeof(ReportTests).Assembly.Location, "report", place])
            {
                RedirectStandardOutput = true,
            })!;
            // Waits for the first number, so the time below is spent reporting and not starting
            // up.
            var line = child.StandardOutput.ReadLine();
            Thread.Sleep(time);
            child.Kill();
            // What the child wrote before its end is still in the pipe. The last line may be cut
            // off, so only one that ends with a full stop counts: "12" left over from "123." is
            // not taken for 12.
            for (; line is not null; line = child.StandardOutput.ReadLine())
            {
                last = line.EndsWith('.') ? int.Parse(line.TrimEnd('.'), CultureInfo.InvariantCulture) : last;
            }
            child.WaitForExit();

            Reports.Open(place);
            var numbers = Waiting.Select(Number).ToArray();
            // The child queues a report before it tells its number, so a kill between the two
            // leaves one more in the file than was told.
            Assert.InRange(numbers[^1], last, last + 1);
            // No gap and nothing twice. If the oldest are gone, more than 200 must be left, and
            // together they stay within the limit of length below.
            Assert.Equal(Enumerable.Range(numbers[0], numbers.Length), numbers);
            Assert.True(numbers[0] == 1 || numbers.Length > 200);
            Assert.InRange(Waiting.Sum(report => report.Length), 1, 100_500);
            // Leaves the file before the next child writes to it.
            Reports.OpenInMemory();
        }

        Reports.Open(place);
        AnalyticsManager.Begin();
        // Taken before anything is sent: what the killed children left behind must arrive ahead of
        // the reports of this run.
        var oldest = Waiting.Take(3).Select(one => JsonDocument.Parse(one).RootElement.GetProperty("event").GetString()!).ToArray();
        play.Await(() => server.Taken.Count >= 3, "The third report");
        Assert.Equal(oldest, server.Events.Take(3));
        Reports.OpenInMemory();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void WhatAnotherVersionHasQueuedInItsOwnWayHoldsNothingBack()
    {
        // The part after "tried" has to be a number to count as a place in the queue. This key is
        // passed over, and the one below is read, with its body after the line break.
        Reports.File.Set("tried later", "json /capture/ \n{}");
        Reports.File.Set("tried 000000000007", "json /capture/ \n{\"event\":\"known\"}");
        Assert.Equal(["""{"event":"known"}"""], new EventQueue("tried", "events").Waiting);
    }

    /// <summary>
    /// Works only for the reports of the killed program, whose events are named by a bare number;
    /// another name makes int.Parse throw.
    /// </summary>
    private static int Number(string report) =>
        int.Parse(JsonDocument.Parse(report).RootElement.GetProperty("event").GetString()!, CultureInfo.InvariantCulture);

    /// <summary>The program that is killed.</summary>
    internal static void ReportUntilKilled(string place)
    {
        Reports.Open(place);
        // Without an address nothing would be queued at all.
        Settings.Set("events.address", "http://127.0.0.1:1");
        // The bare stream has no writer that holds text back, so a number is out of the process as
        // soon as it is written.
        using var told = Console.OpenStandardOutput();
        // Goes on after the last number in the file, so the numbers run through all the rounds; an
        // empty queue starts at 1.
        for (var i = Waiting is [.., var last] ? Number(last) + 1 : 1; ; i++)
        {
            // Must come before the number is told, or a kill in between would look like a lost
            // report.
            PostHogClient.Track($"{i}");
            told.Write(System.Text.Encoding.ASCII.GetBytes(i + ".\n"));
        }
    }

    [Fact]
    public void AnEveningIsToldAsItWas()
    {
        var time = new DateTime(2026, 3, 21, 18, 0, 0, DateTimeKind.Utc);
        // The function reads the variable, so setting time further down moves the clock.
        Clock.WallClock = () => time;
        Settings.Set("design-events.address", server.Address + "/design");
        Store.Set("child_age", 5);
        AnalyticsManager.Begin();
        var first = AnalyticsManager.CurrentSessionId;
        AnalyticsManager.TrackParentPanelViewed();
        play.Open("CarStacking");
        play.Run(61);
        var exit = Find.First<HoldButton>()!;
        play.Press(exit.Position);
        play.Run(1.2f);
        Assert.NotEqual("CarStacking", Scenes.Active.Name);
        // The wall clock moves only here, so the session lasts 90 whole seconds, although the game
        // has run for 62. The time spent in a game follows the running of the game instead.
        time = time.AddSeconds(90.5);
        Game.Pause(true);
        Game.Pause(false);
        play.Open("CarStacking");
        play.Run(1);
        Game.Pause(true);
        // Already queued at the pause, since a paused app may never come back.
        Assert.Contains(Waiting, report => report.Contains("app_closed"));
        Game.End();

        // A report may be waiting, taken, or both when its answer has not been dealt with yet, so
        // equal texts count once. The path keeps out the design events, which go to the same
        // server.
        var told = Waiting.Select(one => JsonDocument.Parse(one).RootElement).Concat(server.Taken.Where(one => one.Path == "/capture/").Select(one => one.Report))
            .DistinctBy(one => one.GetRawText()).ToLookup(one => one.GetProperty("event").GetString()!, one => one.GetProperty("properties"));
        Assert.Equal(2, told["session_start"].Count());
        Assert.Contains(told["session_start"], one => one.GetProperty("age").GetInt32() == 5);
        // No game had been opened yet when the panel was viewed.
        Assert.Equal(JsonValueKind.Null, told["parent_panel_viewed"].Single().GetProperty("last_game").ValueKind);
        Assert.Equal(2, told["game_started"].Count());
        var left = told["game_exit_button"].Single();
        Assert.Equal(("CarStackingGame", 1, first), (left.GetProperty("game_name").GetString(), left.GetProperty("game_index").GetInt32(), left.GetProperty("session_id").GetString()));
        Assert.InRange(left.GetProperty("time_spent").GetInt32(), 61, 63);
        Assert.Contains(told["session_end"], one => one.GetProperty("session_id").GetString() == first && one.GetProperty("session_length").GetInt32() == 90);
        Assert.Equal(AnalyticsManager.CurrentSessionId, told["app_closed"].Single().GetProperty("session_id").GetString());
        Assert.NotEqual(first, AnalyticsManager.CurrentSessionId);
        var counted = string.Join(' ', server.Taken.Where(one => one.Path == "/design").Select(one => one.Report.GetRawText())) + string.Join(" ", DesignEvents.Queue.Waiting);
        Assert.Contains("scene_stay:CarStacking:1_minute", counted);
        Assert.Contains("game_exited:CarStacking", counted);
        Assert.Contains("game_exit_app", counted);
    }

    [Fact]
    public void AGameOfSeveralScenesTookAsLongAsAllOfThem()
    {
        const string Clockwork = "<Object name=\"Time\"><TimeSpentManager /></Object>";
        using var scenes = new TestScenes($"First={Clockwork}<Object name=\"Game\"><AudioSource /></Object>", $"Second={Clockwork}");
        AnalyticsManager.Begin();
        play.Open("First");
        var game = Find.Named("Game")!;
        var report = PlayReport.Begin(game.Need<AudioSource>(), "Game", 1, null);
        play.Run(30);
        // Called before the change of scene, and the object is kept along with it, so the 30
        // seconds here and the 10 in the second scene make about 40.
        report.GoOn();
        Scenes.Keep(game);
        play.Open("Second");
        play.Run(10);
        report.Finish();
        var finished = Waiting.Select(one => JsonDocument.Parse(one).RootElement).Single(one => one.GetProperty("event").GetString() == "game_finished");
        Assert.InRange(finished.GetProperty("properties").GetProperty("time_spent").GetInt32(), 39, 41);
    }

    [Fact]
    public void WhatAWinAndAnExitCount()
    {
        Settings.Set("design-events.address", server.Address);
        play.Open("KeysGame");
        play.Win();
        // The win is counted between 4.4 and 4.6 seconds after it, not at once.
        play.Run(4.4f);
        Assert.Equal("", string.Join(" ", DesignEvents.Queue.Waiting));
        play.Run(0.2f);
        Assert.Contains("\"event\":\"game_completed:KeysGame\"", string.Join(" ", DesignEvents.Queue.Waiting));
        // One win and no exit make 1; a game never played gives 0 and not a division by zero.
        Assert.Equal((1, 1f, 0f), (Store.Int("game_completed_KeysGame"), StarloomAnalytics.GetCompletionRatio(), StarloomAnalytics.GetCompletionRatio("Gun")));
        Store.Set("game_completed_KeysGame", 3);
        // Three wins and this one exit: 3 / (3 + 1) = 0.75.
        StarloomAnalytics.TrackGameExited();
        Assert.Equal(0.75f, StarloomAnalytics.GetCompletionRatio());
    }

    [Fact]
    public void AStarThatAGameCelebratesItselfCountsOnceAsWell()
    {
        play.Open("BikeRace");
        play.Touch();
        var end = Find.First<targetFrameRate>()!;
        end.GrantWinReward();
        // The second call for the same win must add nothing.
        end.GrantWinReward();
        Assert.Equal(1, Store.Int("game_completed_BikeRace"));
    }

    [Fact]
    public void DoorsAndWhatLiesBehindThemAreCounted()
    {
        Settings.Set("design-events.address", server.Address);
        Store.Set("SceneToLoadTutorialMenuu", "1");
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Home");
        play.Run(1);
        // One tap counts twice: as the section art and as the game artGame that opens behind it.
        play.Tap(Find.Named("Easel")!);
        play.RunUntil(() => Scenes.Active.Name == "artGame", "The colouring book");
        play.Open("Category");
        play.Run(1);
        play.Tap(Find.Named("TabFilms")!);
        var counted = string.Join(" ", DesignEvents.Queue.Waiting);
        Assert.Contains("\"section_click:art\"", counted);
        Assert.Contains("\"game_click:artGame\"", counted);
        Assert.Contains("\"section_click:cinema\"", counted);
    }

    /// <summary>The service sums values up; a number within the name would make an event of its own of each.</summary>
    [Fact]
    public void AnEventWithANumberSendsItAsItsValue()
    {
        Settings.Set("design-events.address", server.Address);
        // The 4 goes into a field of its own and leaves the name as it is.
        DesignEvents.Send("ParentPath:Step", 4);
        Assert.Contains("\"event\":\"ParentPath:Step\",\"value\":4}", string.Join(" ", DesignEvents.Queue.Waiting));
    }

    private void Listen(LogLevel level, string text) => log.Add(text);
}
