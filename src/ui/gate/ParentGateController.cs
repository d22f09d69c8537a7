using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// A child must not wander off: whoever wants on types the year of his birth. Alone, it leads to the parents' area;
/// <see cref="Ask"/> puts it over any scene for whatever else needs a grown-up's yes.
/// </summary>
[NotInBundles]
public sealed class ParentGateController : Component
{
    private const int Digits = 4, Delete = 10;
    private const string Part = "ParentGate";

    /// <summary>The keys of the digits in their order, then the one that deletes.</summary>
    public List<Button> btnkey = [];

    public Label? _textvrify1;
    public Label? _textvrify2;
    public Label? _textvrify3;
    public Label? _textvrify4;

    public int minYear = 1340;
    public int maxYear = 1385;

    /// <summary>It stands on the notice that the day's play time is over.</summary>
    public bool isTimeLimitMode;
    public string timeLimitPrefKey = "IsTimeLimitActive";
    public SceneObject? parentGatePanel;

    /// <summary>"Familly" leads to the parents' area.</summary>
    public string efficient = "";
    public AudioSource? audioVoice;
    public Animator? cloaAnim;
    public SmoothCameraDrag4k? smoothCameraDrag4k;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    private string buffer = "";
    private Action? passed;
    private bool isLeaving;

    private Label?[] Boxes => [_textvrify1, _textvrify2, _textvrify3, _textvrify4];

    /// <summary>One question at a time: the last one counts.</summary>
    /// <param name="passed">Goes on when a grown-up has said yes; never, if nobody does. Nothing leads to the parents' area.</param>
    public static void Ask(Action? passed)
    {
        Find.Named(Part)?.Destroy();
        Scenes.Put(Part)!.Need<ParentGateController>().passed = passed;
    }

    public void OnKeyPressed(int index)
    {
        if (index is >= 0 and < Delete && buffer.Length < Digits)
        {
            Show(buffer + index.ToString(CultureInfo.InvariantCulture));
            if (buffer.Length == Digits)
            {
                Validate();
            }
        }
        else if (index == Delete && buffer.Length > 0 && !isLeaving)
        {
            Show(buffer[..^1]);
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
        isLeaving = false;
        Show("");
    }

    protected override void OnStart()
    {
        for (var i = 0; i < btnkey.Count; i++)
        {
            var index = i;
            btnkey[i].Clicked += () => OnKeyPressed(index);
        }
    }

    private void Validate()
    {
        if (int.Parse(buffer, CultureInfo.InvariantCulture) is var year && (year < minYear || year > maxYear))
        {
            Boxes[0]?.Object.Parent?.Parent?.ShakePlace(new Vector2(14, 0), 0.4f, 4);
            Show("");
        }
        else if (passed is not null)
        {
            Object.Destroy();
            passed();
        }
        else if (efficient == "Familly")
        {
            correctValu();
        }
    }

    private void Show(string typed)
    {
        buffer = typed;
        for (var i = 0; i < Digits; i++)
        {
            Boxes[i]?.Text = i < typed.Length ? typed[i].ToString() : "";
        }
    }
}
