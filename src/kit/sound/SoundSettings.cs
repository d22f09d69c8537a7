namespace Velundra.Kit;

/// <summary>What the family wants to hear: music, effects, speech. Kept between runs, obeyed by everything that sounds.</summary>
public static class SoundSettings
{
    public static bool MusicOn { get => IsOn("MusicOn"); set => Set("MusicOn", value); }

    public static bool EffectsOn { get => IsOn("EffectsOn"); set => Set("EffectsOn", value); }

    public static bool NarrativeOn { get => IsOn("NarrativeOn"); set => Set("NarrativeOn", value); }

    /// <summary>Once the store is open.</summary>
    public static void Apply() => (Mixer.MusicOn, Mixer.EffectsOn, Mixer.VoiceOn) = (MusicOn, EffectsOn, NarrativeOn);

    private static bool IsOn(string key) => Store.Int(key, 1) == 1;

    private static void Set(string key, bool on)
    {
        Store.Set(key, on ? 1 : 0);
        Apply();
    }
}
