namespace Velundra.Parents.Support;

/// <summary>Something that was said. Below one's own words stands whether they are still on their way, or have not arrived.</summary>
public sealed class ChatBubble : Component
{
    private const float Widest = 800;

    private static readonly Color Calm = SKColor.Parse("#62567E"), Wrong = SKColor.Parse("#B0283C");

    public Label words = null!;
    public Label state = null!;

    /// <summary>Somebody wants to send it once more.</summary>
    public event Action<ChatBubble>? SentAgain;

    /// <summary>Just as it was written; in the bubble it stands in short lines.</summary>
    [NotInScene]
    public string Message { get; private set; } = "";

    [NotInScene]
    public bool HasArrived { get; private set; }

    /// <summary>The other side has shown it: its copy is no news any more.</summary>
    [NotInScene]
    public bool IsKnown { get; set; }

    public void Say(string message, bool markup)
    {
        Message = message;
        words.Markup = markup;
        words.Text = ShortLines.Of(message);
        words.Object.Need<Element>().Width = Math.Min(words.PreferredWidth, Widest);
        Object.ActiveSelf = true;
    }

    public void TellOnWay() => Tell("در راه است…", Calm, false);

    /// <summary>It may have arrived, and may not; somebody looks after it.</summary>
    public void TellNoWord() => Tell("هنوز خبری از رسیدنش نیست. اینترنت را ببینید.", Calm, false);

    public void TellLost()
    {
        if (!HasArrived)
        {
            Tell("نرسید. برای فرستادن دوباره، این‌جا را بزنید.", Wrong, true);
        }
    }

    public void Arrive()
    {
        HasArrived = true;
        state.Object.ActiveSelf = false;
    }

    public void Again() => SentAgain?.Invoke(this);

    private void Tell(string text, Color color, bool canRepeat)
    {
        (state.Text, state.Color) = (text, color);
        state.Object.Need<Button>().Interactable = canRepeat;
        state.Object.ActiveSelf = true;
    }
}
