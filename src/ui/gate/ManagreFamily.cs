using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// Another gate to the grown-ups' side: what is seven times eight? Three answers stand there, and every third tap would be
/// right by chance; so four sums have to be right in a row, and whoever errs has to rest. Of a hundred children that tap for
/// ten minutes, about five pass.
/// </summary>
public sealed class ManagreFamily : Component
{
    private const int InARow = 4, MissesOfOne = 4;
    private const int Smallest = 2, LargestFactor = 8, LargestWrong = 9;
    private const float Away = -1440, Sliding = 0.5f, Darkening = 0.2f, Dark = 0.7f;

    /// <summary>The second tap of a double click doesn't answer the next sum.</summary>
    private static readonly TimeSpan DoubleTap = TimeSpan.FromSeconds(0.25);

    public Label? number1Text;
    public Label? number2Text;

    /// <summary>The right one of the three answers.</summary>
    public Label? resultText;
    public Label? wrongAnswerText1;
    public Label? wrongAnswerText2;

    /// <summary>The places among which the answers change.</summary>
    public List<SceneObject> trPosition = [];

    /// <summary>Says that it is for grown-ups, each time in other words.</summary>
    public AudioSource? audio;
    public List<SoundClip> startClips = [];

    /// <summary>The sheet that comes and goes, and the shade behind it.</summary>
    public Element? sheet;
    public ImageView? image;

    /// <summary>Stands still while the gate is open.</summary>
    public SmoothCameraDrag4k? smoothCameraDrag4k;
    public string sceneToLoadKey = ReturnProtocol.SavedScene;
    public Animator? cloaAnim;

    /// <summary>One for each sum that has to be right.</summary>
    public ImageView[] steps = [];

    /// <summary>The answers rest after a mistake, and a sentence says how long.</summary>
    public Group? answers;
    public Label? restText;

    /// <summary>The way back for a child, which hears of it again and again.</summary>
    public SceneObject? wayBack;

    private readonly Patience patience = new(8) { IsAbove = true };
    private readonly HashSet<int> generatedMultiplications = [];
    private string asked = "";
    private int rights;
    private bool exitscene;
    private DateTime tapped;

    public int number1 { get; private set; }

    public int number2 { get; private set; }

    public int result { get; private set; }

    public int textint1 { get; private set; }

    public int textint2 { get; private set; }

    /// <summary>Opens it with a new sum.</summary>
    public void refesh()
    {
        Object.ActiveSelf = true;
        StopAll();
        (rights, exitscene) = (0, false);
        Speak();
        Ask();
        sheet?.AnchoredPosition = new Vector2(0, Away);
        sheet?.MoveYTo(0, Sliding).Ease(Ease.OutQuad).Then(() => image?.FadeTo(Dark, Darkening));
        smoothCameraDrag4k?.Enabled = false;
    }

    /// <summary>The right answer: on to the next sum, and after the last to the grown-ups' side.</summary>
    public void correctValu()
    {
        if (!Hears())
        {
            return;
        }
        rights++;
        if (rights < InARow)
        {
            Ask();
            return;
        }
        GateTries.Pass();
        exitscene = true;
        ShowSteps();
        ReturnToInitialState();
        ParentsSide.Remember(sceneToLoadKey);
        loadsceneLandscape(ParentsSide.FirstVisit);
    }

    public void Incorrect()
    {
        if (Hears())
        {
            GateTries.Miss(MissesOfOne);
            ReturnToInitialState();
        }
    }

    public void ReturnToInitialState()
    {
        smoothCameraDrag4k?.Enabled = true;
        sheet?.MoveYTo(Away, Sliding).Ease(Ease.InQuad);
        image?.FadeTo(0, Sliding).After(Sliding);
        if (!exitscene)
        {
            // Whoever opens it again meanwhile stops this.
            Run(Hide());
        }
    }

    public void loadsceneLandscape(string sceneName)
    {
        cloaAnim?.Trigger("Login");
        CallLater(() => LoadinManagerParentC.LeadTo(sceneName), 1);
    }

    protected override void OnCreate() => asked = restText?.Text ?? "";

    protected override void OnEnable() => Typing.Pressed += PressKey;

    protected override void OnDisable() => Typing.Pressed -= PressKey;

    protected override void OnFrame()
    {
        var rest = GateTries.Rest;
        answers?.Interactable = rest == 0;
        restText?.Text = rest > 0 ? $"پاسخ درست نبود. {rest} ثانیه صبر کنید." : asked;
        if (patience.IsOver(exitscene))
        {
            Speak();
            wayBack?.PunchScale(0.2f, 0.8f, 3);
        }
    }

    private void Speak()
    {
        if (audio is not null && startClips.Count > 0)
        {
            audio.Play(Deck.Draw(startClips));
        }
    }

    private bool Hears()
    {
        var isNew = (Clock.Time - tapped).Duration() >= DoubleTap;
        tapped = Clock.Time;
        return isNew && !exitscene && GateTries.Rest == 0;
    }

    private IEnumerator<Wait> Hide()
    {
        yield return Wait.Seconds(2 * Sliding);
        Object.ActiveSelf = false;
    }

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && !exitscene)
        {
            ReturnToInitialState();
        }
    }

    private void Ask()
    {
        GenerateQuestion();
        GenerateRandomMultiplications();
        RandomizeAnswerPositions();
        ShowSteps();
    }

    /// <summary>Two different factors.</summary>
    private void GenerateQuestion()
    {
        number1 = Chance.Range(Smallest, LargestFactor + 1);
        number2 = Chance.Range(Smallest, LargestFactor);
        number2 += number2 >= number1 ? 1 : 0;
        result = number1 * number2;
        number1Text?.Text = Digits(number1);
        number2Text?.Text = Digits(number2);
        resultText?.Text = Digits(result);
    }

    private void GenerateRandomMultiplications()
    {
        textint1 = GenerateUniqueRandomMultiplication(0);
        textint2 = GenerateUniqueRandomMultiplication(textint1);
        wrongAnswerText1?.Text = Digits(textint1);
        wrongAnswerText2?.Text = Digits(textint2);
    }

    /// <summary>No wrong answer comes twice, until all have come.</summary>
    private int GenerateUniqueRandomMultiplication(int other)
    {
        var factors = Enumerable.Range(Smallest, LargestWrong - Smallest + 1).ToArray();
        var products = factors.SelectMany(one => factors.Select(two => one * two)).Where(product => product != result && product != other).ToArray();
        var unused = products.Where(product => !generatedMultiplications.Contains(product)).ToArray();
        if (unused.Length == 0)
        {
            generatedMultiplications.Clear();
            unused = products;
        }
        var chosen = Chance.Pick(unused);
        generatedMultiplications.Add(chosen);
        return chosen;
    }

    private void RandomizeAnswerPositions()
    {
        var places = trPosition.ToList();
        foreach (var answer in new[] { wrongAnswerText1, wrongAnswerText2, resultText }.OfType<Label>())
        {
            if (places.Count > 0)
            {
                var place = Chance.Pick(places);
                places.Remove(place);
                // The whole button moves with its text.
                answer.Object.Parent!.Parent!.Position = place.Position;
            }
        }
    }

    private void ShowSteps()
    {
        for (var i = 0; i < steps.Length; i++)
        {
            steps[i].Alpha = i < rights ? 1 : 0.25f;
        }
    }
}
