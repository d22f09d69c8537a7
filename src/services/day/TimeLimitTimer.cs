namespace Velundra.Services;

/// <summary>The play time that the parents allow for a day; it lives on while games come and go.</summary>
public sealed class TimeLimitTimer : Component
{
    /// <summary>Covers everything once the time is used up.</summary>
    public SceneObject? timeUpPanel;

    private SceneObject? shown;

    [NotInScene]
    public static TimeLimitTimer? Instance { get; private set; }

    public static bool IsOver => Instance.Exists() ? Instance!.isTimeOver : Store.Int("timeOver") == 1;

    public bool isTimeOver => Store.Int("timeOver") == 1;

    public void ShowTimeUpPanel()
    {
        if (timeUpPanel is null)
        {
            Log.Warn("There is no panel that says that the time is up");
            return;
        }
        shown = shown.Exists() ? shown : timeUpPanel.Copy();
        shown!.ActiveSelf = true;
    }

    protected override void OnCreate()
    {
        if (Instance.Exists() && Instance != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Scenes.Keep(Object);
    }
}
