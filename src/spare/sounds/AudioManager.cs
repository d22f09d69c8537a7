namespace Velundra.Spare;

/// <summary>Plays a row of clips, with buttons for the one before and the next, and a slider to seek.</summary>
public sealed class AudioManager : Component
{
    public SoundClip[] audioClips = [];
    public Slider? scrollbar;

    private AudioSource audioSource = null!;

    [NotInScene]
    public int currentClipIndex { get; private set; }

    public void PlayCurrentClip()
    {
        if (audioClips.Length > 0)
        {
            audioSource.Play(audioClips[currentClipIndex]);
        }
    }

    public void PlayPreviousClip() => Play(currentClipIndex - 1);

    public void PlayNextClip() => Play(currentClipIndex + 1);

    /// <summary>The child has moved the slider.</summary>
    public void OnScrollbarValueChanged()
    {
        if (scrollbar is not null && audioSource.Clip is { } clip)
        {
            // The very end would be over before it is heard.
            audioSource.Time = Math.Min(scrollbar.Share * clip.Length, clip.Length - 0.05f);
        }
    }

    protected override void OnCreate() => audioSource = Need<AudioSource>();

    protected override void OnStart() => PlayCurrentClip();

    protected override void OnFrame()
    {
        if (scrollbar is not null && audioSource is { IsPlaying: true, Clip: { } clip })
        {
            // Quietly: showing the place is not seeking it.
            scrollbar.SetQuietly(scrollbar.Min + (scrollbar.Max - scrollbar.Min) * audioSource.Time / clip.Length);
        }
    }

    private void Play(int index)
    {
        if (audioClips.Length > 0)
        {
            currentClipIndex = (index + audioClips.Length) % audioClips.Length;
            PlayCurrentClip();
        }
    }
}
