/*
 * Drives the assistant's page with pasted text and keys, against a local Server, and checks the
 * words shown, the key kept and the request sent. The constructor opens the page without a key;
 * one test then enters it by hand, the other hands it to AssistantAccess.Keep. Log lines gather in
 * log from before the page opens until Dispose, so both tests can look for the key in them at
 * their end. Log and AssistantAccess are static, hence the clearing on both sides.
 */
using Velundra.Parents.Assistant;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>A question for the service whose key the family has entered.</summary>
public sealed class AssistantTests : IDisposable
{
    /// <summary>
    /// Two replies of the theory below spell this same text out; change them together, or the
    /// search for it in the log no longer covers an echo from the service.
    /// </summary>
    private const string Key = "sk-Geheim_0123456789.abc";

    private readonly Server server = new();
    private readonly Play play = new();
    private readonly List<string> log = [];

    public AssistantTests()
    {
        Log.Written += Note;
        ChildProfile.Begin();
        AssistantAccess.Forget();
        play.Open("Parents");
        Scenes.Put("AssistantPage");
        play.Run(0.5f);
    }

    private static string Answered => Find.Named<Label>("AssistantAnswerWords")!.Text;

    public void Dispose()
    {
        Log.Written -= Note;
        AssistantAccess.Forget();
        play.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Without_a_key_it_says_what_it_needs_and_the_key_stays_where_only_this_user_reads_it()
    {
        Assert.Null(Find.Named("AssistantAnswer"));
        Find.Named("EnterKey")!.Need<Button>().Push();
        play.Run(0.5f);
        Find.Named<InputField>("AssistantAddress")!.Focus();
        // Enter leads on from the address to the key, so the second paste lands there.
        Paste("http://example.org/");
        Typing.Feed(EditKey.Enter);
        Paste("کلید");
        Typing.Feed(EditKey.Enter);
        Assert.True(Find.Named("AssistantKeyFault")!.ActiveSelf);
        Typing.Feed(EditKey.SelectAll);
        Find.Named<InputField>("AssistantKey")!.Value = "";
        Find.Named<InputField>("AssistantKey")!.Focus();
        Paste(Key + "\n");
        Typing.Feed(EditKey.Enter);
        // The key is good by now, but the address is still refused, and nothing is kept until both
        // pass.
        Assert.Equal((true, false), (Find.Named("AssistantAddressFault")!.ActiveSelf, AssistantAccess.IsReady));
        Find.Named<InputField>("AssistantAddress")!.Value = server.Address + "/v1/chat";
        Find.Named("KeepKey")!.Need<Button>().Push();
        play.Run(0.1f);

        Assert.True(AssistantAccess.IsReady);
        // Hidden labels count as well, so the entry field may not hold the key in a label of its
        // own.
        Assert.DoesNotContain(Find.All<Label>(inactive: true), label => label.Text.Contains(Key));
        var file = Folders.DataFile("assistant", "key");
        Assert.Contains(Key, File.ReadAllText(file));
        // File.GetUnixFileMode isn't supported on Windows. Elsewhere the mode must be exactly read
        // and write for the user, with nothing for group or others.
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
        Typing.Feed(EditKey.Back);
        play.Run(0.5f);
        Assert.NotNull(Find.Named("AssistantAnswer"));
        Assert.Null(Find.Named("AssistantNeeds"));
        // The open page has to notice the loss by itself: it isn't opened again before the next
        // check.
        AssistantAccess.Forget();
        play.Run(0.1f);
        Assert.False(File.Exists(file));
        Assert.NotNull(Find.Named("AssistantNeeds"));
        Assert.DoesNotContain(log, line => line.Contains(Key));
    }

    /// <summary>
    /// Tags in a reply are broken up by a joiner after "&lt;" and so stay text, while headings,
    /// stars and list marks become the app's own formatting; the star in "2 * 3" stands between
    /// spaces and remains. An empty choices list has its own message, and a choice without a
    /// message shares the general one with a reply that isn't JSON. What the service says about a
    /// 401 isn't shown.
    /// </summary>
    [Theory]
    [InlineData(200, """{"id":1,"choices":[{"message":{"role":"assistant","content":"آرام <b>بمانید</b>."}}]}""", "آرام <\u200Cb>بمانید<\u200C/b>.")]
    [InlineData(200, """{"choices":[{"message":{"content":"## سه راه\n* **آرام** بمانید\n- 2 * 3"}}]}""", "<b>سه راه</b>\n• <b>آرام</b> بمانید\n• 2 * 3")]
    [InlineData(200, """{"choices":[]}""", "خطا در دریافت پاسخ مناسب از هوش مصنوعی.")]
    [InlineData(401, """{"error":"wrong key sk-Geheim_0123456789.abc"}""", "سرویس این کلید را نپذیرفت. آن را در تنظیمات، زیر «کلید دستیار هوشمند»، از نو وارد کنید.")]
    [InlineData(200, """{"choices":[{}]}""", "خطایی رخ داده است. لطفاً دوباره تلاش کنید.")]
    [InlineData(200, "<html>sk-Geheim_0123456789.abc</html>", "خطایی رخ داده است. لطفاً دوباره تلاش کنید.")]
    public void A_question_goes_as_it_was_written_and_every_reply_has_its_words(int status, string reply, string shown)
    {
        server.Add("/v1/chat", _ => new Answer(status, "application/json", System.Text.Encoding.UTF8.GetBytes(reply)));
        Request? asked = null;
        server.Told = (request, _) => asked = request;
        AssistantAccess.Keep(Key, server.Address + "/v1/chat");
        play.Run(0.1f);
        Typing.Feed(EditKey.Enter);
        Assert.Equal(("لطفاً یک پیام وارد کنید.", null), (Answered, asked));
        // The line break arrives as a space in the request, and the quotes and backslash as JSON
        // escapes.
        Paste("چرا \"نه\" می‌گوید؟\nهر روز \\ هر شب");
        Typing.Feed(EditKey.Enter);
        Assert.Equal("در حال پردازش...", Answered);
        play.Await(() => Answered != "در حال پردازش...", "The answer");
        Assert.Equal(shown, Answered);
        // Compared as one string, so the order of the members and unescaped Persian letters matter
        // too.
        Assert.Equal(
            """{"model":"gpt-3.5-turbo","messages":[{"role":"system","content":"You are an AI assistant."},{"role":"user","content":"چرا \"نه\" می‌گوید؟ هر روز \\ هر شب"}]}""",
            asked!.Body);
        Assert.DoesNotContain(log, line => line.Contains(Key) || line.Contains("می‌گوید"));

        // What was asked is forgotten; what was only begun waits.
        play.Open("Parents");
        Assert.False(Store.Has("Draft_QuestionLine"));
        Scenes.Put("AssistantPage");
        play.Run(0.5f);
        // No field is focused first: the page itself must put the cursor into the question.
        Paste("و اگر");
        play.Open("Parents");
        Scenes.Put("AssistantPage");
        play.Run(0.1f);
        Assert.Equal("و اگر", Find.Named<InputField>("QuestionLine")!.Value);

        // The next question takes the place of the one that was asked.
        Typing.Feed(EditKey.Enter);
        Assert.Equal("و اگر", Find.Named<InputField>("QuestionLine")!.Value);
        Paste("چطور");
        Assert.Equal("چطور", Find.Named<InputField>("QuestionLine")!.Value);
    }

    /// <summary>
    /// Goes to whichever field has the focus, and overwrites the clipboard.
    /// </summary>
    private static void Paste(string text)
    {
        Desktop.Clipboard = text;
        Typing.Feed(EditKey.Paste);
    }

    private void Note(LogLevel level, string text) => log.Add(text);
}
