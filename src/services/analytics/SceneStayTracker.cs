namespace Velundra.Services;

/// <summary>Reports each full minute, up to ten, that somebody stays in a scene. Paused games do not count.</summary>
public sealed class SceneStayTracker : Component
{
    private const int MostMinutes = 10;

    private string currentScene = "";
    private float timer;
    private int minutesSent;

    protected override void OnCreate()
    {
        currentScene = Scenes.Active.Name;
        Scenes.Loaded += BeginAnew;
    }

    protected override void OnFrame()
    {
        timer += Clock.Delta;
        if (minutesSent < MostMinutes && timer >= (minutesSent + 1) * 60)
        {
            minutesSent++;
            DesignEvents.Send($"scene_stay:{currentScene}:{minutesSent}_minute");
        }
    }

    protected override void OnDestroy() => Scenes.Loaded -= BeginAnew;

    private void BeginAnew(Scene scene)
    {
        currentScene = scene.Name;
        timer = minutesSent = 0;
    }
}
