using Velundra.Parents.Support;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>Families talk with the makers' support, also where the net or the server lets them down.</summary>
public sealed class SupportTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    public SupportTests()
    {
        ChildProfile.Begin();
        Settings.Set("server.address", server.Address);
        AnalyticsManager.Begin();
        play.Open("Parents");
    }

    private static IEnumerable<ChatBubble> Said => Find.All<ChatBubble>();

    public void Dispose()
    {
        play.Dispose();
        Screen.Window = default;
        server.Dispose();
    }

    [Fact]
    public void What_was_written_arrives_once_and_the_answer_comes()
    {
        OpenPage();
        Write("سلام & <b>خداحافظ</b>\nممنون");
        Typing.Feed(EditKey.Enter);
        Write("سلام & <b>خداحافظ</b>\nممنون");
        play.Await(() => Said.Count(one => one.HasArrived) == 2);
        play.Run(10);
        play.Await(() => Said.Count(one => one.Message.Contains("پیام شما رسید")) == 2);
        Assert.Equal(["سلام & <b>خداحافظ</b> ممنون", "سلام & <b>خداحافظ</b> ممنون"], Sent());
        Assert.Equal(5, Said.Count());

        // One Escape leaves the line, the next one the page; later the same conversation is there again.
        Typing.Feed(EditKey.Back);
        Typing.Feed(EditKey.Back);
        play.Run(0.5f);
        Assert.Empty(Said);
        OpenPage();
        play.Run(11);
        Assert.Equal(6, Said.Count());
    }

    [Fact]
    public void A_letter_whose_answer_got_lost_is_not_sent_twice()
    {
        OpenPage();
        server.Add("/userdata/New/support_get_messages.php", _ => Answer.Text(Sent().Any() ? """[{"sender":"User_1","message":"چرا ستاره نداد؟","created_at":"1"},{"sender":"ADMIN","message":"بازی تا آخر نرفت.","created_at":"1"},{"sender":7},[]]""" : "[]"));
        server.Add("/userdata/New/support_send_message.php", _ => Answer.Text("<html>Gateway</html>"));
        Write("چرا ستاره نداد؟");
        play.Await(() => Said.Any(one => one.HasArrived));
        play.Run(12);
        Assert.Single(Sent());
        Assert.Single(Said, one => one.Message == "چرا ستاره نداد؟");
        Assert.Single(Said, one => one.Message == "بازی تا آخر نرفت.");
    }

    /// <summary>It takes each letter, answers too late, and takes its time to show the conversation, too.</summary>
    [Fact]
    public void A_slow_server_gets_each_letter_once()
    {
        OpenPage();
        var (letters, asked) = (0, 0);
        server.Add("/userdata/New/support_send_message.php", _ => { letters++; return Answer.Text("<html>Time-out</html>"); });
        server.Add("/userdata/New/support_get_messages.php", _ => Answer.Text(++asked > 2 ? """[{"sender":"User_1","message":"کسی هست؟","created_at":"1"}]""" : "<html>Time-out</html>"));
        Write("کسی هست؟");
        play.Await(() => Said.Last().state.Text.StartsWith("هنوز خبری"), "What the family hears meanwhile");
        play.Await(() => Said.Any(one => one.HasArrived));
        Assert.Equal(1, letters);
    }

    [Fact]
    public void What_the_server_refuses_three_times_can_be_sent_again()
    {
        OpenPage();
        server.Status = request => request.Path.Contains("send_message") ? 500 : 200;
        var asked = 0;
        server.Told = (request, _) => asked += request.Path.Contains("send_message") ? 1 : 0;
        Write("کسی هست؟");
        var bubble = Said.Last();
        play.Await(() => bubble.state.Text.StartsWith("نرسید"));
        Assert.Equal((3, false), (asked, bubble.HasArrived));

        // It is still there after the family went to play.
        play.Open("Parents");
        OpenPage();
        bubble = Said.Single(one => one.Message == "کسی هست؟");
        Assert.StartsWith("نرسید", bubble.state.Text);
        server.Status = _ => 200;
        play.Tap(bubble.state.Object);
        play.Await(() => bubble.HasArrived);
        Assert.Single(Sent());
    }

    [Fact]
    public void Without_a_net_a_letter_is_soon_told_to_have_stayed_here_and_can_be_sent_again()
    {
        OpenPage();
        Web.IsConnected = false;
        Write("کسی هست؟");
        var bubble = Said.Last();
        play.RunUntil(() => bubble.state.Text.StartsWith("نرسید"), "The bad news", 8);
        Web.IsConnected = true;
        play.Tap(bubble.state.Object);
        play.Await(() => bubble.HasArrived);
        Assert.Single(Sent());
    }

    [Fact]
    public void What_has_not_arrived_says_so_in_sight_and_whoever_looks_in_again_is_not_greeted_twice()
    {
        Screen.Window = new SKSizeI(1366, 768);
        OpenPage();
        Typing.Feed(EditKey.Back);
        Typing.Feed(EditKey.Back);
        play.Run(0.5f);
        OpenPage();
        Assert.Single(Said);

        server.Status = request => request.Path.Contains("send_message") ? 500 : 200;
        for (var number = 1; number <= 5; number++)
        {
            Write($"پیام {number}");
        }
        play.Await(() => Said.Last().state.Text.StartsWith("نرسید"));
        play.Run(1);
        var (window, told) = (Find.Named<Element>("SupportScroll")!, Said.Last().state.Object);
        var lowest = window.Object.ToLocal(told.Position).Y - told.Need<Element>().Height / 2;
        Assert.InRange(lowest, Math.Min(window.Rect.Top, window.Rect.Bottom), Math.Max(window.Rect.Top, window.Rect.Bottom));
    }

    [Fact]
    public void Without_a_net_it_waits_and_goes_on_by_itself()
    {
        server.Status = _ => 503;
        Find.Named("ToSupport")!.Need<SupportDoor>().Open();
        play.Run(9);
        Assert.Contains("اینترنت", Find.Named<Label>("SupportWaits")!.Text);
        Assert.False(Find.Named<InputField>("SupportWritingLine")!.Interactable);
        server.Status = _ => 200;
        play.Run(8);
        play.Await(() => Find.Named("SupportWaits") is null);
        Assert.True(Find.Named<InputField>("SupportWritingLine")!.IsFocused);
    }

    [Theory]
    [InlineData("number:09120000001,message:یک;number:09121234567,message:ستاره ندارد, چرا؟", "آخرین پیام:\n09121234567: ستاره ندارد")]
    [InlineData("number:09121234567,message:یک;number:09120000001,message:دو", "هنوز پیامی نیست.")]
    [InlineData("number:09121234567,message:یک;", "هنوز پیامی نیست.")]
    public void The_older_page_shows_a_last_message_only_to_whom_it_belongs(string kept, string shown)
    {
        PhoneNumber.Own = "09121234567";
        server.Add("/support/loadmessages.php", _ => Answer.Text(kept));
        play.Open("SupportOld");
        play.RunWithAnswers(0.5f);
        Assert.Contains(server.Taken, one => one.Path.EndsWith("loadmessages.php"));
        Assert.Equal(shown, Find.Named<Label>("LastMessageWords")!.Text);
    }

    private IEnumerable<string> Sent() => server.Taken.Where(one => one.Path.EndsWith("support_send_message.php")).Select(one => one["message"]);

    private void OpenPage()
    {
        Find.Named("ToSupport")!.Need<SupportDoor>().Open();
        play.Await(() => Find.Named("SupportWaits") is null && Said.Any());
    }

    private void Write(string text)
    {
        Desktop.Clipboard = text;
        Typing.Feed(EditKey.Paste);
        Typing.Feed(EditKey.Enter);
        play.Run(0.1f);
    }
}
