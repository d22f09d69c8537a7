namespace Velundra.Ui;

/// <summary>What somebody has open or half done in a scene that stands anew when the window is turned.</summary>
public interface IOutlastsTurn
{
    /// <summary>Just before the scene goes.</summary>
    /// <returns>Opens the same in the new one; nothing where nothing is open.</returns>
    Action? ComeBack();
}

/// <summary>
/// Stands in a scene that has a layout for each shape of the window: when the window is turned, the scene opens anew in the other
/// one, and what was open or written there is there again. A sheet that covers the scene is left in peace until it goes.
/// </summary>
[NotInBundles]
public sealed class TurnsWithWindow : Component
{
    /// <summary>Whoever pulls at a window passes through many shapes.</summary>
    private const float Settled = 0.5f;

    private static Dictionary<string, string> written = [];
    private static List<Action> open = [];

    private static bool isTurning;
    private float turned;

    /// <summary>The scene stands here again, because the window was turned.</summary>
    public static bool HasTurned { get; private set; }

    protected override void OnCreate() => (HasTurned, isTurning) = (isTurning, false);

    protected override void OnStart()
    {
        var (texts, pages) = (written, open);
        (written, open) = ([], []);
        Write(texts);
        if (pages.Count > 0)
        {
            Run(Reopen(pages, texts));
        }
    }

    protected override void OnFrame()
    {
        turned = Screen.FitsWindow || Covers.Scene ? 0 : turned + Clock.UnscaledDelta;
        if (turned > Settled)
        {
            turned = float.MinValue;
            isTurning = true;
            written = Find.All<InputField>(inactive: true).Where(field => field.Value != "" && field.Kind != InputKind.Password)
                .DistinctBy(field => field.Object.Name).ToDictionary(field => field.Object.Name, field => field.Value);
            open = [.. Find.All<IOutlastsTurn>(inactive: true).Select(one => one.ComeBack()).OfType<Action>()];
            ParentsSide.Stay();
            Scenes.Load(Scenes.Active.Name);
        }
    }

    /// <summary>Once all that stands in the scene has begun.</summary>
    private static IEnumerator<Wait> Reopen(List<Action> pages, Dictionary<string, string> texts)
    {
        yield return Wait.Frame;
        pages.ForEach(open => open());
        yield return Wait.Frame;
        Write(texts);
    }

    private static void Write(Dictionary<string, string> texts)
    {
        foreach (var field in Find.All<InputField>(inactive: true))
        {
            if (texts.TryGetValue(field.Object.Name, out var text) && field.Value != text)
            {
                field.Value = text;
            }
        }
    }
}
