namespace Velundra.Parents.Support;

/// <summary>
/// The family talks with the makers' support. What it writes stands there at once, and is sent up to three times; it counts as
/// arrived when the server has taken it or shows it itself.
/// </summary>
public sealed class SupportChatTester : Component
{
    private const int MostAttempts = 3;
    private const float AttemptPause = 3, PollPause = 10;

    /// <summary>Seconds that a slow server may take to show the conversation.</summary>
    private const float SlowServer = 30;
    private const float NearEnd = 0.02f;
    private const string Welcome = "پشتیبانی ولوندرا در خدمت شماست \nهر سوال یا مشکلی دارید بفرمایید.";
    private const string Elsewhere = "\n\nدر صورت عدم دریافت پاسخ، از طریق بله به آیدی زیر پیام دهید:\n";

    /// <summary>What was written and has not arrived, line by line: a family that leaves finds it again.</summary>
    private const string Unsent = "SupportUnsent";

    /// <summary>The whole screen.</summary>
    public OpenedPage SupportChat = null!;

    /// <summary>Copied for each message.</summary>
    public ChatBubble userBubbleTemplate = null!;
    public ChatBubble adminBubbleTemplate = null!;
    public ScrollView chatContent = null!;
    public InputField messageInput = null!;
    public Button sendButton = null!;
    public Label? loadingPanel;

    /// <summary>Seconds in which the first answer has to come before it is asked for again.</summary>
    public float connectionTimeout = 8;

    private readonly HashSet<SupportMessage> displayedMessages = [];
    private readonly List<ChatBubble> written = [];
    private ChatBubble? lastSaid;
    private bool hasConnectedOnce;

    /// <summary>So often the conversation was read.</summary>
    private int readings;

    public void SendMessage()
    {
        var message = messageInput.Value.Trim();
        // Also for whoever presses Enter twice.
        messageInput.Focus();
        if (message == "" || !hasConnectedOnce)
        {
            return;
        }
        messageInput.Value = "";
        Run(SendWithRetry(AddOwn(message)));
        KeepUnsent();
    }

    public void OnMessagesReceived(string rawJson)
    {
        if (SupportMessage.Read(rawJson) is not { } messages)
        {
            return;
        }
        hasConnectedOnce = true;
        readings++;
        foreach (var one in messages)
        {
            if (!displayedMessages.Add(one))
            {
                continue;
            }
            if (one.IsFromSupport)
            {
                AddAdminMessage(one.message);
            }
            else if (written.Find(bubble => !bubble.IsKnown && bubble.Message == one.message) is { } own)
            {
                own.IsKnown = true;
                own.Arrive();
            }
            else
            {
                AddUserMessage(one.message);
            }
        }
    }

    public void RefreshMessages() => UserDataSender.Instance?.GetSupportMessages();

    public void ExitSupportChat() => SupportChat.Close();

    public ChatBubble AddUserMessage(string text) => Add(userBubbleTemplate, text, markup: false);

    public ChatBubble AddAdminMessage(string text) => Add(adminBubbleTemplate, text, markup: true);

    protected override void OnEnable()
    {
        UserDataSender.MessagesReceived += OnMessagesReceived;
        hasConnectedOnce = false;
        Run(Open());
    }

    protected override void OnDisable()
    {
        UserDataSender.MessagesReceived -= OnMessagesReceived;
        StopAll();
        foreach (var bubble in written)
        {
            // One that is just being sent may still arrive, and then says so.
            bubble.TellLost();
        }
    }

    private IEnumerator<Wait> Open()
    {
        Allow(false);
        loadingPanel?.Text = "در حال وصل شدن…";
        while (!hasConnectedOnce)
        {
            RefreshMessages();
            for (var time = 0f; !hasConnectedOnce && time < connectionTimeout; time += Clock.Delta)
            {
                yield return Wait.Frame;
            }
            if (!hasConnectedOnce)
            {
                Log.Warn("The support has not answered yet");
                loadingPanel?.Text = "هنوز وصل نشد. اینترنت را ببینید؛ خودمان باز امتحان می‌کنیم.";
            }
        }
        Allow(true);
        ShowUnsent();
        Greet();
        messageInput.Focus();
        while (true)
        {
            RefreshMessages();
            yield return Wait.Seconds(PollPause);
        }
    }

    /// <summary>Whoever only looks in again isn't greeted twice in a row.</summary>
    private void Greet()
    {
        var handle = Settings.Text("support.handle");
        var greeting = handle == "" ? Welcome : Welcome + Elsewhere + "\u2066" + handle + "\u2069";
        if (lastSaid?.Message != greeting)
        {
            AddAdminMessage(greeting);
        }
    }

    private void Allow(bool canWrite)
    {
        if (loadingPanel is not null)
        {
            loadingPanel.Object.ActiveSelf = !canWrite;
            // Below whatever was said before.
            loadingPanel.Object.SiblingIndex = loadingPanel.Object.Parent!.Children.Count() - 1;
            chatContent.VerticalPosition = 0;
        }
        (messageInput.Interactable, sendButton.Interactable) = (canWrite, canWrite);
    }

    private void SendAgain(ChatBubble bubble)
    {
        if (hasConnectedOnce)
        {
            Run(SendWithRetry(bubble));
        }
    }

    private IEnumerator<Wait> SendWithRetry(ChatBubble bubble)
    {
        KeepEndInSight(bubble.TellOnWay);
        var isSure = true;
        for (var attempt = 1; attempt <= MostAttempts && !bubble.HasArrived && isSure; attempt++)
        {
            var isOver = false;
            var call = Post(bubble, () => isOver = true);
            yield return Wait.Until(() => isOver);
            if (!bubble.HasArrived)
            {
                Log.Warn($"ارسال پیام شکست خورد، تلاش {attempt}/{MostAttempts}");
                KeepEndInSight(bubble.TellNoWord);
                if (call is null or { Error: Web.NotReachable })
                {
                    // It has not left this machine, so there is nothing to look up, and the family hears so soon.
                    yield return Wait.Seconds(attempt < MostAttempts ? AttemptPause : 0);
                    continue;
                }
                // Perhaps only the answer was lost or late: then the conversation has it, and nobody gets it twice.
                var before = readings;
                RefreshMessages();
                yield return Wait.Seconds(AttemptPause);
                yield return Wait.Until(() => readings > before, SlowServer, "the conversation with the support");
                isSure = readings > before;
            }
        }
        if (!bubble.HasArrived)
        {
            Log.Warn("❌ پیام بعد از چند تلاش ارسال نشد");
            KeepEndInSight(bubble.TellLost);
        }
        KeepUnsent();
    }

    private void KeepUnsent() => Store.Set(Unsent, string.Join('\n', written.Where(bubble => !bubble.HasArrived).Select(bubble => bubble.Message)));

    /// <summary>From an earlier visit. What the conversation shows has arrived after all.</summary>
    private void ShowUnsent()
    {
        var known = displayedMessages.Select(one => one.message).Concat(written.Select(bubble => bubble.Message)).ToList();
        foreach (var message in Store.Text(Unsent).Split('\n', StringSplitOptions.RemoveEmptyEntries).Except(known))
        {
            KeepEndInSight(AddOwn(message).TellLost);
        }
    }

    private ChatBubble AddOwn(string message)
    {
        var bubble = AddUserMessage(message);
        bubble.SentAgain += SendAgain;
        written.Add(bubble);
        return bubble;
    }

    private static WebCall? Post(ChatBubble bubble, Action over)
    {
        if (UserDataSender.Instance is not { } sender)
        {
            over();
            return null;
        }
        return sender.SendSupportMessage(bubble.Message, hasArrived =>
        {
            if (hasArrived && bubble.Exists())
            {
                bubble.Arrive();
            }
            over();
        });
    }

    /// <summary>The line below a message that says it has not arrived must not grow out of the window.</summary>
    private void KeepEndInSight(Action change)
    {
        var fits = chatContent.Content!.Height <= chatContent.Object.Need<Element>().Height;
        var isAtEnd = fits || chatContent.VerticalPosition < NearEnd;
        change();
        if (isAtEnd)
        {
            chatContent.VerticalPosition = 0;
        }
    }

    private ChatBubble Add(ChatBubble template, string text, bool markup)
    {
        var bubble = template.Object.Copy(template.Object.Parent).Need<ChatBubble>();
        bubble.Say(text, markup);
        lastSaid = bubble;
        chatContent.Velocity = default;
        chatContent.VerticalPosition = 0;
        return bubble;
    }
}
