namespace Velundra.Games.Art.Drawing;

/// <summary>The tune of the roof: it steps back while the child thinks, and comes nearer while it paints.</summary>
public sealed class Paint_MusicBackground : Component
{
    private const float Follows = 0.8f;

    public AudioSource music = null!;
    public GpuDrawInput input = null!;
    public float volume = 0.75f;
    public float quiet = 0.45f;

    private bool isFading;

    public void FadeOutMusic(float duration)
    {
        isFading = true;
        music.FadeTo(0, duration);
    }

    protected override void OnFrame()
    {
        if (!isFading)
        {
            music.Volume += ((input.IsPainting ? volume : quiet) - music.Volume) * Math.Min(1, Follows * Clock.Delta);
        }
    }
}
