namespace Velundra.Spare;

/// <summary>Who has seen the introduction to its end goes straight to the town.</summary>
public sealed class LoadGameStartisGame : Component
{
    public string sceneToLoadKey = ReturnProtocol.SavedScene;

    /// <param name="key">Where it is stored.</param>
    /// <param name="value">-1 stores nothing.</param>
    /// <param name="className">Who asks, for the log.</param>
    public static void setPlayerprefs(string key, int value, string className)
    {
        if (value != -1)
        {
            Store.Set(key, value);
            Log.Info($"{className} stores {key} = {value}");
        }
    }

    protected override void OnCreate()
    {
        if (Store.Int(WayMarks.FilmSeen) == 1)
        {
            Store.Set(sceneToLoadKey, Object.Scene.Name);
            Scenes.Load("Map");
        }
    }
}
