namespace Velundra.Ui;

/// <summary>
/// Stands in a scene that has a layout for each shape of the window: when the window is turned, the scene opens anew in the other
/// one, and what was written in its fields is there again.
/// </summary>
[NotInBundles]
public sealed class TurnsWithWindow : Component
{
    /// <summary>Whoever pulls at a window passes through many shapes.</summary>
    private const float Settled = 0.5f;

    private static Dictionary<string, string> written = [];

    private static bool isTurning;
    private float turned;

    /// <summary>The scene stands here again, because the window was turned.</summary>
    public static bool HasTurned { get; private set; }

    protected override void OnCreate() => (HasTurned, isTurning) = (isTurning, false);

    protected override void OnStart()
    {
        foreach (var field in Find.All<InputField>(inactive: true))
        {
            if (written.TryGetValue(field.Object.Name, out var text))
            {
                field.Value = text;
            }
        }
        written = [];
    }

    protected override void OnFrame()
    {
        turned = Screen.FitsWindow ? 0 : turned + Clock.UnscaledDelta;
        if (turned > Settled)
        {
            turned = float.MinValue;
            isTurning = true;
            written = Find.All<InputField>(inactive: true).Where(field => field.Value != "" && field.Kind != InputKind.Password)
                .DistinctBy(field => field.Object.Name).ToDictionary(field => field.Object.Name, field => field.Value);
            ParentsSide.Stay();
            Scenes.Load(Scenes.Active.Name);
        }
    }
}
