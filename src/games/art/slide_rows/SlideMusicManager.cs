namespace Velundra.Games.Art.SlideRows;

/// <summary>The New Year's singers play on the square; whoever wakes in his picture brings a tune of his own.</summary>
public sealed class SlideMusicManager : Component
{
    public SoundClip introMusic = null!;

    private static AudioSource? Source => Find.Named<AudioSource>("Music");

    public void ReturnToIntro() => SwitchTo(introMusic);

    public void SwitchTo(SoundClip clip)
    {
        if (Source is { } source && source.Clip != clip)
        {
            source.Play(clip);
        }
    }
}
