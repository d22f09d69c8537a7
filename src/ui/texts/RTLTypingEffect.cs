namespace Velundra.Ui;

/// <summary>
/// Writes a message letter by letter, then fills a ring for the preparations and moves the parents' first visit on.
/// </summary>
public sealed class RTLTypingEffect : Component
{
    private const int NextSection = 10;
    private const int CompletedPage = 8;
    private const int NextPanel = 8;

    public Label? rtlText;
    public string fullText = "";
    public float typingSpeed = 0.05f;
    public AudioSource? typeSound;

    /// <summary>Seconds until the ring is full.</summary>
    public float duration = 4;

    public ImageView? Circle;

    /// <summary>The percentage in the ring.</summary>
    public Label? Timer;

    public string completeText = "آماده شد";
    public SectionObjectPulling? sectionObjectPulling;
    public AppSectionObject? appSectionObject;

    /// <summary>Whatever it does is done to move on.</summary>
    public Button? btn;

    private int number;
    private Routine? typing;
    private Routine? progress;

    /// <summary>After two of these, the message is skipped the next time.</summary>
    public void DubleClick() => number++;

    public void DubleClickStartTyping()
    {
        if (number < 2)
        {
            // The ring still tells of the last time.
            Show(0, "");
            StartTyping();
            return;
        }
        btn?.Push();
        sectionObjectPulling?.SetSectionActive(NextSection);
    }

    public void StartTyping()
    {
        Stop(typing);
        typing = Run(Type());
    }

    public void StartProgress()
    {
        Stop(progress);
        progress = Run(Fill());
    }

    protected override void OnEnable() => DubleClickStartTyping();

    private IEnumerator<Wait> Type()
    {
        if (rtlText.Exists())
        {
            // The whole text is laid out at once: letters keep their joined forms, and no line moves.
            (rtlText.Revealed, rtlText.Text) = (0, fullText);
        }
        var length = rtlText.Exists() ? rtlText.Length : fullText.Length;
        for (var shown = 1; shown <= length; shown++)
        {
            if (rtlText.Exists())
            {
                rtlText.Revealed = shown;
            }
            typeSound?.Play();
            yield return Wait.Seconds(typingSpeed);
        }
        StartProgress();
    }

    private IEnumerator<Wait> Fill()
    {
        Show(0, "0%");
        yield return Wait.Frame;
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed += Clock.Delta;
            var share = Math.Clamp(elapsed / duration, 0, 1);
            Show(share, $"{MathF.Round(share * 100, MidpointRounding.ToEven)}%");
            yield return Wait.Frame;
        }
        Show(1, completeText);
        if (sectionObjectPulling.Exists())
        {
            sectionObjectPulling.PostHogEventSender(CompletedPage);
            // Behind the short panels, that page would hear their keys.
            if (!appSectionObject.Exists())
            {
                sectionObjectPulling.SetSectionActive(NextSection);
            }
            btn?.Push();
        }
        if (appSectionObject.Exists())
        {
            appSectionObject.SetActivePanel(NextPanel);
        }
    }

    private void Show(float share, string text)
    {
        if (Circle.Exists())
        {
            Circle.FillAmount = share;
        }
        if (Timer.Exists())
        {
            Timer.Text = text;
        }
    }
}
