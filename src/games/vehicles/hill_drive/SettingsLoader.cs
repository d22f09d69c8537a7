namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>Applies what was set for driving games. Where nobody has set anything, the scene stays as it is.</summary>
public sealed class SettingsLoader : Component
{
    private const int On = 3;

    public SceneObject? distanceSlider;
    public AudioSource? musicVolume;
    public AudioSource? coinAudio;
    public AudioSource? engine;

    protected override void OnStart()
    {
        if (Store.Has("ShowDistance"))
        {
            distanceSlider.Switch(Store.Int("ShowDistance") == On);
        }
        if (Store.Has("CoinAudio"))
        {
            coinAudio?.Volume = Store.Int("CoinAudio") == On ? 1 : 0;
        }
        SetVolume(engine, "EngineVolume");
        SetVolume(musicVolume, "MusicVolume");
    }

    private static void SetVolume(AudioSource? source, string key)
    {
        if (Store.Has(key))
        {
            source?.Volume = Math.Clamp(Store.Number(key), 0, 1);
        }
    }
}
