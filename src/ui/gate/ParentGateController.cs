using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// A child must not wander off: whoever wants on types the year of his birth. Alone, it leads to the parents' area;
/// <see cref="Ask"/> puts it over any scene for whatever else needs a grown-up's yes.
/// </summary>
public sealed class ParentGateController : Component
{
    private const int Digits = 4, Delete = 10, FunnelStep = 5;
    private const string Part = "ParentGate";

    /// <summary>The keys of the digits in their order, then the one that deletes.</summary>
    public List<Button> btnkey = [];

    public Label? _textvrify1;
    public Label? _textvrify2;
    public Label? _textvrify3;
    public Label? _textvrify4;

    public int minYear = 1320;
    public int maxYear = 1385;

    /// <summary>It stands on the notice that the day's play time is over.</summary>
    public bool isTimeLimitMode;
    public string timeLimitPrefKey = WayMarks.IsTimeLimitActive;
    public SceneObject? parentGatePanel;

    /// <summary>"Familly" leads to the parents' area.</summary>
    public string efficient = "";
    public AudioSource? audioVoice;
    public Animator? cloaAnim;
    public SmoothCameraDrag4k? smoothCameraDrag4k;

    /// <summary>Within the family's first visit it guards this questionnaire instead: a wrong year leads back to its first page.</summary>
    public SectionObjectPulling? sectionObjectPulling;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <summary>Below it the keys rest after some wrong years.</summary>
    public Group? keys;

    /// <summary>What is asked; while the keys rest, how long.</summary>
    public Label? question;

    /// <summary>The way back for a child, which hears of it again and again.</summary>
    public SceneObject? wayBack;

    private readonly Patience patience = new(8) { IsAbove = true };
    private string buffer = "";
    private string asked = "";
    private Action? passed;
    private bool isLeaving;

    private Label?[] Boxes => [_textvrify1, _textvrify2, _textvrify3, _textvrify4];

    /// <summary>One question at a time: the last one counts.</summary>
    /// <param name="passed">Goes on when a grown-up has said yes; never, if nobody does. Nothing leads to the parents' area.</param>
    /// <param name="isTimeLimitMode">Asked because the day's play time is over.</param>
    public static void Ask(Action? passed, bool isTimeLimitMode = false)
    {
        Find.Named(Part)?.Destroy();
        var gate = Scenes.Put(Part)!.Need<ParentGateController>();
        (gate.passed, gate.isTimeLimitMode) = (passed, isTimeLimitMode);
    }

    /// <summary>Guards the long questionnaire: the right year opens its second page, a wrong one leads back to the first.</summary>
    public static void AskFor(SectionObjectPulling pages)
    {
        Ask(() =>
        {
            pages.TrackFunnelStep(FunnelStep);
            pages.SetSectionActive(1);
        });
        Find.Named<ParentGateController>(Part)!.sectionObjectPulling = pages;
    }

    public void OnKeyPressed(int index)
    {
        if (index is >= 0 and < Delete && buffer.Length < Digits && GateTries.Rest == 0)
        {
            buffer += index.ToString(CultureInfo.InvariantCulture);
            RefreshTexts();
            if (buffer.Length == Digits)
            {
                Validate();
            }
        }
        else if (index == Delete && buffer.Length > 0 && !isLeaving)
        {
            buffer = buffer[..^1];
            RefreshTexts();
        }
    }

    /// <summary>On to the parents' area, with the keys that lead back from there.</summary>
    public void correctValu()
    {
        smoothCameraDrag4k?.Enabled = false;
        if (isTimeLimitMode)
        {
            Store.Set(timeLimitPrefKey, 1);
        }
        ParentsSide.Remember(sceneToLoadKey);
        loadsceneLandscape(ParentsSide.Scene);
    }

    public void loadsceneLandscape(string sceneName)
    {
        cloaAnim?.Trigger("Login");
        isLeaving = true;
        CallLater(() => LoadinManagerParentC.LeadTo(sceneName), 0.1f);
    }

    protected override void OnEnable()
    {
        (isLeaving, buffer) = (false, "");
        RefreshTexts();
    }

    protected override void OnStart()
    {
        for (var i = 0; i < btnkey.Count; i++)
        {
            var index = i;
            btnkey[i].Clicked += () => OnKeyPressed(index);
        }
        asked = question?.Text ?? "";
        // A keyboard's digits count as well.
        InputField.Focused?.Unfocus();
        Typing.Begin(default);
        Typing.Entered += Type;
        Typing.Pressed += PressKey;
    }

    protected override void OnFrame()
    {
        var rest = GateTries.Rest;
        if (keys is not null && keys.Interactable == rest > 0)
        {
            keys.Interactable = rest == 0;
        }
        question?.Text = rest > 0 ? $"چند بار اشتباه شد. {rest} ثانیه صبر کنید." : asked;
        if (patience.IsOver(isLeaving))
        {
            audioVoice?.Play();
            wayBack?.PunchScale(0.2f, 0.8f, 3);
        }
    }

    protected override void OnDestroy()
    {
        Typing.Entered -= Type;
        Typing.Pressed -= PressKey;
        Typing.End();
    }

    private void Type(string text)
    {
        foreach (var digit in PhoneNumber.Digits(text))
        {
            OnKeyPressed(digit - '0');
        }
    }

    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.EraseBefore)
        {
            OnKeyPressed(Delete);
        }
    }

    private void Validate()
    {
        if (int.Parse(buffer, CultureInfo.InvariantCulture) is var year && (year < minYear || year > maxYear))
        {
            GateTries.Miss();
            asked = "این سال تولد یک بزرگ‌تر نیست. آن را به شمسی بنویسید.";
            Boxes[0]?.Object.Parent?.Parent?.ShakePlace(new Vector2(14, 0), 0.4f, 4);
            buffer = "";
            RefreshTexts();
            if (sectionObjectPulling is not null)
            {
                Object.Destroy();
                sectionObjectPulling.exitPanel(0);
            }
            return;
        }
        GateTries.Pass();
        if (passed is not null)
        {
            Object.Destroy();
            passed();
        }
        else if (efficient == "Familly")
        {
            correctValu();
        }
    }

    private void RefreshTexts()
    {
        for (var i = 0; i < Digits; i++)
        {
            Boxes[i]?.Text = i < buffer.Length ? buffer[i].ToString() : "";
        }
    }
}
