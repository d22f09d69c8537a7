using System.Text.Json;
using System.Text.RegularExpressions;
using Velundra.Ui;

namespace Velundra.Parents.Assistant;

/// <summary>One question, one answer, from a service outside of the app. It remembers nothing of what was asked before.</summary>
public sealed partial class AIChat : Component, IOutlastsTurn
{
    private const string NoAnswer = "خطا در دریافت پاسخ مناسب از هوش مصنوعی.";

    /// <summary>Such answers take their time.</summary>
    private const float Patience = 90;

    public InputField userInputField = null!;
    public Button sendButton = null!;
    public Label aiResponseText = null!;
    public ScrollView? scroll;

    /// <summary>What is missing before anything can be asked, and what shows once it can.</summary>
    public SceneObject needsKey = null!;
    public SceneObject talk = null!;

    private Routine? asking;

    public void OnSendMessage()
    {
        var question = userInputField.Value;
        userInputField.Focus();
        // The question stays to be read beside its answer, and the next one takes its place.
        Typing.Feed(EditKey.SelectAll);
        Stop(asking);
        if (question.Length == 0)
        {
            Show("لطفاً یک پیام وارد کنید.");
            return;
        }
        userInputField.Get<KeepsDraft>()?.Forget();
        Show("در حال پردازش...");
        // Only the last question is waited for: an older answer would stand below the wrong one.
        asking = Run(SendMessageToAI(question, Show));
    }

    /// <param name="message">The question.</param>
    /// <param name="answered">Gets the answer, or why there is none.</param>
    public IEnumerator<Wait> SendMessageToAI(string message, Action<string> answered)
    {
        var call = Web.PostJson(AssistantAccess.Address, Body(message), Patience, AssistantAccess.Key, this);
        yield return Wait.On(call);
        // What it says may repeat the key or the question: neither belongs into a log.
        Log.Info($"The assistant's service has answered with {call.Status}");
        answered(call.Status switch
        {
            0 => Failed(call.Error),
            401 or 403 => "سرویس این کلید را نپذیرفت. آن را در تنظیمات، زیر «کلید دستیار هوشمند»، از نو وارد کنید.",
            402 or 429 => "سرویس حالا به این کلید جواب نمی‌دهد. شاید اعتبارش تمام شده است.",
            _ => Read(call.Text),
        });
    }

    /// <summary>The answer still stands there; one that was on its way is asked for again.</summary>
    public Action? ComeBack()
    {
        var (question, answer, waits) = (userInputField.Value, aiResponseText.Text, asking is { IsDone: false });
        return () =>
        {
            if (Find.First<AIChat>() is not { } same)
            {
                // Its page was just being closed.
                return;
            }
            same.aiResponseText.Text = answer;
            if (waits)
            {
                same.userInputField.Value = question;
                same.OnSendMessage();
            }
        };
    }

    protected override void OnFrame()
    {
        var isReady = AssistantAccess.IsReady;
        if (talk.ActiveSelf != isReady || needsKey.ActiveSelf == isReady)
        {
            (talk.ActiveSelf, needsKey.ActiveSelf) = (isReady, !isReady);
            (userInputField.Interactable, sendButton.Interactable) = (isReady, isReady);
            if (isReady)
            {
                userInputField.Focus();
            }
        }
    }

    private static string Body(string question) => EventJson.Write([
        new("model", "gpt-3.5-turbo"),
        new("messages", new object[] { Said("system", "You are an AI assistant."), Said("user", question) }),
    ]);

    private static KeyValuePair<string, object?>[] Said(string role, string content) => [new("role", role), new("content", content)];

    private static string Read(string reply)
    {
        try
        {
            using var json = JsonDocument.Parse(reply);
            return json.RootElement.ValueKind == JsonValueKind.Object && json.RootElement.TryGetProperty("choices", out var choices)
                && choices.ValueKind == JsonValueKind.Array && choices.GetArrayLength() > 0
                ? choices[0].GetProperty("message").GetProperty("content").GetString()?.Trim() is { Length: > 0 } answer ? Marked(answer) : NoAnswer
                : NoAnswer;
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return Failed(fault.GetType().Name);
        }
    }

    /// <summary>Such services mark bold words, headings and points with stars and the like.</summary>
    private static string Marked(string answer)
    {
        // What looks like the app's own marks is text.
        var text = answer.Replace("<", "<\u200C").Replace("`", "");
        text = Heading().Replace(text, "<b>$1</b>");
        text = Point().Replace(text, "• ");
        return Bold().Replace(text, "<b>$1</b>");
    }

    [GeneratedRegex(@"^#{1,6} +(.+?)\r?$", RegexOptions.Multiline)]
    private static partial Regex Heading();

    [GeneratedRegex(@"^[ \t]*[*-] +", RegexOptions.Multiline)]
    private static partial Regex Point();

    [GeneratedRegex(@"\*\*(.+?)\*\*")]
    private static partial Regex Bold();

    private static string Failed(string why)
    {
        Log.Warn($"Error: {why}");
        return "خطایی رخ داده است. لطفاً دوباره تلاش کنید.";
    }

    private void Show(string text)
    {
        aiResponseText.Text = text;
        scroll?.VerticalPosition = 1;
    }
}
