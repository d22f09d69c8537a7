namespace Velundra.Games.Art.Drawing;

public enum SFXType
{
    UI_select_color,
    UI_select_eraser,
    UI_select_penvariation,
    UI_select_mode,
    UI_select_sticker,
    UI_select_board,
    interact_camerasound,
    end,
}

public sealed class SFXEntry
{
    public SFXType type;
    public SoundClip? clip;
    public float volume = 0.5f;

    /// <summary>A little higher or lower each time.</summary>
    public bool pitchVaried;
    public float minPitch = 0.95f;
    public float maxPitch = 1.05f;
}

/// <summary>The short sounds of buttons and boards.</summary>
public sealed class PaintingSFXManager : Component
{
    public List<SFXEntry> sfxEntries = [];

    private AudioSource source = null!;

    [NotInScene]
    public static PaintingSFXManager? Instance { get => Only<PaintingSFXManager>.Here; private set => Only<PaintingSFXManager>.Here = value; }

    public static void Play(SFXType type)
    {
        if (Instance is { } manager && manager.Exists() && manager.sfxEntries.Find(entry => entry.type == type) is { } entry)
        {
            manager.source.Pitch = entry.pitchVaried ? Chance.Range(entry.minPitch, entry.maxPitch) : 1;
            manager.source.PlayOneShot(entry.clip, entry.volume);
        }
    }

    protected override void OnCreate()
    {
        Instance = this;
        source = Object.Add<AudioSource>();
    }
}
