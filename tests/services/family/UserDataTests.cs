using System.Text.Json;
using Velundra.StandIn;

namespace Velundra.Tests.Services;

/// <summary>The app and the makers' stand-in, over real connections.</summary>
public sealed class UserDataTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    public UserDataTests() => Settings.Set("server.address", server.Address);

    private static UserDataSender Sender => UserDataSender.Instance!;

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
    }

    [Fact]
    public void The_first_evening_is_told_in_order_and_the_next_start_says_only_what_is_new()
    {
        Clock.WallClock = () => new DateTime(2026, 5, 4, 21, 0, 0, DateTimeKind.Utc);
        Store.Set("HasReferrer", 1);
        Store.Set("ReferrerID", "friend");
        AnalyticsManager.Begin();
        play.Run(0.1f);
        Sender.SendGender("1");
        Sender.SendGender("1");
        Sender.SaveFirstLoginType(7);
        Sender.SaveFirstLoginType(1);
        Sender.SaveFirstLoginType(0);
        play.Await(() => !DataServer.Queue.Waiting.Any());
        Assert.Equal(
            ["firstLoginTime=2026-05-05 00:30:00", $"appVersion={Edition.Version}", "referred_by_user_id=friend", "installMarket=bazaar", "", "gender=1", "firstLoginType=1"],
            Forms());
        Assert.Contains(server.Taken, one => one.Path == "/userdata/ping.php");
        Assert.Equal((1, 1, false), (Store.Int("UDS_Sent_gender"), Store.Int("ReferralSent"), Store.Has("ReferrerID")));

        var before = Forms().Count();
        Game.End();
        Game.Begin(new GameSetup());
        AnalyticsManager.Begin();
        play.Run(0.1f);
        Sender.SendGender("0");
        Sender.SendReferral("another");
        play.Await(() => !DataServer.Queue.Waiting.Any());
        Assert.Equal([$"appVersion={Edition.Version}", ""], Forms().Skip(before));
    }

    [Fact]
    public void Who_has_invited_a_family_is_asked_until_it_is_known()
    {
        server.Add("/userdata/get_referrer.php", _ => Answer.Json(new { referrer = "friend" }));
        AnalyticsManager.Begin();
        play.Open("Zodiridador Ovivez");
        play.Await(() => Store.Has("ReferralSent"));
        Assert.Single(server.Taken, one => one["referred_by_user_id"] == "friend");
        play.Open("Zodiridador Ovivez");
        play.Run(1);
        Assert.Single(server.Taken, one => one.Path.EndsWith("get_referrer.php"));
    }

    [Fact]
    public void A_server_that_refuses_is_slow_or_away_costs_no_answer_and_no_frame()
    {
        AnalyticsManager.Begin();
        var troubles = new Queue<int>([503, -1, 500]);
        server.Status = request => request.Path.Contains("ping") || !troubles.TryDequeue(out var status) ? 200 : status;
        Sender.SendRating4(2);
        var (slowest, last) = (0L, Environment.TickCount64);
        play.Await(() =>
        {
            (slowest, last) = (Math.Max(slowest, Environment.TickCount64 - last), Environment.TickCount64);
            return Store.Has("UDS_Sent_rating4");
        });
        Assert.Single(Forms(), form => form == "rating4=2");
        Assert.Empty(troubles);
        // A frame that waited for the silent server would take its six seconds.
        Assert.InRange(slowest, 0, 5000);
    }

    [Fact]
    public void Touches_are_counted_by_their_spots()
    {
        AnalyticsManager.Begin();
        foreach (var spot in (int[])[0, 101, 5, 5, 100, 5, 5, 5, 5])
        {
            Sender.TrackHeatmapClick(spot, "Level1");
        }
        Assert.DoesNotContain(DataServer.Queue.Waiting, body => body.Contains("spot_index"));
        Sender.TrackHeatmapClick(5, "Level1");
        var events = JsonDocument.Parse(DataServer.Queue.Waiting.Single(body => body.Contains("spot_index"))).RootElement.GetProperty("events");
        Assert.Equal("""[{"scene":"Level1","spot_index":5,"cnt":7},{"scene":"Level1","spot_index":100,"cnt":1}]""", events.GetRawText());
    }

    [Fact]
    public void Touches_count_as_told_only_when_the_server_says_ok()
    {
        var answers = new Queue<string>(["busy", "busy"]);
        server.Add("/userdata/New/api/heatmap_click.php", _ => Answer.Text(answers.TryDequeue(out var busy) ? busy : """{"ok":true}"""));
        AnalyticsManager.Begin();
        Sender.TrackHeatmapClick(3, "Level1");
        Sender.FlushHeatmap();
        Sender.SendRating1(1);
        play.Await(() => !DataServer.Queue.Waiting.Any());
        Assert.Equal(3, server.Taken.Count(one => one.Path.Contains("heatmap")));
        Assert.True(Store.Has("UDS_Sent_rating1"));
    }

    /// <summary>A letter that somebody writes is no report.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Letters_go_and_answers_come(bool areReportsAllowed)
    {
        Reports.AreAllowed = areReportsAllowed;
        AnalyticsManager.Begin();
        bool? sent = null;
        var received = "";
        UserDataSender.MessagesReceived += Listen;
        Sender.SendSupportMessage("سلام & خداحافظ", ok => sent = ok);
        play.Await(() => sent is not null);
        Sender.GetSupportMessages();
        play.Await(() => received != "");
        UserDataSender.MessagesReceived -= Listen;
        Assert.True(sent);
        Assert.Equal("سلام & خداحافظ", JsonDocument.Parse(received).RootElement[0].GetProperty("message").GetString());

        void Listen(string text) => received = text;
    }

    /// <summary>So it is promised where a family gives its number: "it goes along with your messages to the support".</summary>
    [Fact]
    public void The_confirmed_number_goes_along_with_the_first_letter_and_no_sooner()
    {
        PhoneNumber.Own = "09120000000";
        AnalyticsManager.Begin();
        play.Run(0.1f);
        play.Await(() => !DataServer.Queue.Waiting.Any());
        Assert.DoesNotContain(server.Taken, one => one["phoneNumber"] != "");
        Write();
        play.Await(() => Store.Has("UDS_Sent_phoneNumber"));
        Write();
        play.Run(0.5f);
        Assert.Single(server.Taken, one => one["phoneNumber"] == "09120000000");

        void Write()
        {
            bool? sent = null;
            Sender.SendSupportMessage("کسی هست؟", ok => sent = ok);
            play.Await(() => sent == true);
        }
    }

    [Fact]
    public void A_child_that_comes_first_is_told_apart_from_a_family()
    {
        AnalyticsManager.Begin();
        play.Open("Zodiridador Ovivez");
        play.Run(2);
        play.Tap(Find.Named("Children")!);
        play.Await(() => server.Taken.Any(one => one["firstLoginType"] == "0"));
    }

    /// <summary>Whoever lets the app tell more has to tell the parents.</summary>
    [Fact]
    public void Nothing_leaves_that_is_not_on_the_parents_list_and_nothing_at_all_once_they_said_no()
    {
        foreach (var service in (string[])["events", "design-events", "attribution"])
        {
            Settings.Set(service + ".address", server.Address);
        }
        Web.IsConnected = false;
        Store.Set("ChildName", "نیلوفر");
        Store.Set("PhoneNumber", "09120000000");
        AnalyticsManager.Begin();
        play.Open("KeysGame");
        new SceneObject("Family").Add<UserTelemetryManagerFamily>();
        Sender.SendRating15(1);
        Sender.SendScore("3");
        Sender.TrackHeatmapClick(1);
        Sender.FlushHeatmap();
        StarloomAnalytics.TrackGameCompleted();
        AdTraceManager.TrackEvent("token");
        AnalyticsManager.TrackGameFinished("KeysGame", 1, 3);
        AnalyticsManager.TrackAppClosed();
        play.Run(0.1f);

        var bodies = Reports.File.Keys.Select(key => ((string)Reports.File.Get(key)!).Split('\n', 2)[1]).ToArray();
        var listed = Reports.Lines.SelectMany(line => line[0].Split(' ')).ToHashSet();
        Assert.True(bodies.Length > 12);
        Assert.Empty(bodies.SelectMany(Names).Except(listed));
        Assert.DoesNotContain(bodies, body => body.Contains("نیلوفر") || body.Contains("9120000000") || body.Contains(Uri.EscapeDataString("نیلوفر")));

        Reports.AreAllowed = false;
        PostHogClient.Track("more");
        Sender.SendUserId();
        Assert.Empty(Reports.File.Keys);
        // Who says yes again later has not said it of what was told before.
        Reports.AreAllowed = true;
        Assert.Empty(DataServer.Queue.Waiting.Concat(PostHogClient.Queue.Waiting));
    }

    private static IEnumerable<string> Names(string body) => body.StartsWith('{')
        ? Names(JsonDocument.Parse(body).RootElement)
        : body.Split('&').Select(field => field.Split('=')[0]);

    private static IEnumerable<string> Names(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => json.EnumerateObject().SelectMany(one => Names(one.Value).Prepend(one.Name)),
        JsonValueKind.Array => json.EnumerateArray().SelectMany(Names),
        _ => [],
    };

    /// <summary>What families told, without who it was.</summary>
    private IEnumerable<string> Forms() => server.Taken.Where(one => one.Path == "/userdata/update_user_data.php")
        .Select(one => string.Join('&', one.Fields.Where(field => field.Key != "userID").Select(field => $"{field.Key}={field.Value}")));
}
