/*
 * Plays intro, loop and end as one routine on two sources, so that the end can fade in while the
 * other music fades out. PlayMusic runs from OnStart and begins IntroThenLoop, which waits in the
 * loop until endRequested is set and then runs End. Begin stops the previous routine before it
 * starts another.
 */
namespace Velundra.Games.Science.Maze;

/// <summary>The journey's music: a beginning, a loop for the way, and an end. While a sight is told of, it makes room.</summary>
public sealed class Maze_MusicBack : Component
{
    public enum MusicState
    {
        None,
        Intro,
        Loop,
        End,
        Stopped,
    }

    public SoundClip? introMusic;
    public SoundClip? loopMusic;
    public SoundClip? endMusic;
    public float volume = 0.6f;

    /// <summary>Seconds in which the end takes over.</summary>
    public float endFadeTime = 1.2f;

    /// <summary>An end that can wait comes after the loop's last bar.</summary>
    public bool playEndAfterCurrentLoop = true;
    public bool stopAfterEnd = true;
    public float duckVolume = 0.2f;
    public float duckFadeTime = 0.35f;

    private AudioSource musicSource = null!;
    private AudioSource endSource = null!;
    private Routine? musicRoutine;
    /// <summary>
    /// Read by the running IntroThenLoop, which takes its turn to the end from it; PlayMusic and
    /// StopMusic clear it.
    /// </summary>
    private bool endRequested;

    [NotInScene]
    public static Maze_MusicBack? Instance => Find.First<Maze_MusicBack>();

    [NotInScene]
    public MusicState currentState { get; private set; }

    public void PlayMusic()
    {
        endRequested = false;
        Begin(IntroThenLoop());
    }

    /// <summary>The end, when the music comes to a place for it.</summary>
    public void PlayEndMusic()
    {
        if (currentState != MusicState.End)
        {
            endRequested = true;
            // A running routine sees the flag by itself: during the intro it plays that out and
            // skips the loop. Only when none runs must the end be started here.
            if (musicRoutine is not { IsDone: false })
            {
                Begin(End(waits: false));
            }
        }
    }

    public void PlayEndMusicImmediate()
    {
        if (currentState != MusicState.End)
        {
            endRequested = true;
            Begin(End(waits: false));
        }
    }

    public void StopMusic()
    {
        endRequested = false;
        Stop(musicRoutine);
        musicSource.Stop();
        currentState = MusicState.Stopped;
    }

    public void SetVolume(float newVolume) => musicSource.Volume = volume = Math.Clamp(newVolume, 0, 1);

    /// <summary>
    /// The field volume stays as it is, so that the music can come back to it; the end's source
    /// isn't ducked.
    /// </summary>
    public void SetDucked(bool duck) => musicSource.FadeTo(duck ? duckVolume : volume, duckFadeTime);

    protected override void OnCreate()
    {
        (musicSource, endSource) = (Object.Add<AudioSource>(), Object.Add<AudioSource>());
        (musicSource.Volume, endSource.Volume) = (volume, 0);
    }

    protected override void OnStart() => PlayMusic();

    private void Begin(IEnumerator<Wait> routine)
    {
        Stop(musicRoutine);
        musicRoutine = Run(routine);
    }

    private IEnumerator<Wait> IntroThenLoop()
    {
        if (introMusic is not null)
        {
            currentState = MusicState.Intro;
            musicSource.Loop = false;
            musicSource.Play(introMusic);
            yield return Wait.RealSeconds(introMusic.Length);
        }
        // Without a loop the music stops here, unless an end was asked for during the intro.
        if (loopMusic is null && !endRequested)
        {
            currentState = MusicState.Stopped;
            yield break;
        }
        if (!endRequested)
        {
            currentState = MusicState.Loop;
            musicSource.Loop = true;
            musicSource.Play(loopMusic);
            yield return Wait.Until(() => endRequested);
        }
        yield return Run(End(playEndAfterCurrentLoop));
    }

    private IEnumerator<Wait> End(bool waits)
    {
        if (endMusic is null)
        {
            StopMusic();
            yield break;
        }
        if (waits && musicSource is { IsPlaying: true, Clip: { } playing })
        {
            // Waits out the rest of this round: at 5.5 seconds of an 8 second clip, 2.5 are left.
            // Until then the state isn't End, so PlayEndMusicImmediate can still cut in.
            yield return Wait.RealSeconds(playing.Length - musicSource.Time);
        }
        currentState = MusicState.End;
        endSource.Play(endMusic);
        endSource.FadeTo(volume, endFadeTime);
        musicSource.FadeTo(0, endFadeTime);
        yield return Wait.RealSeconds(endFadeTime);
        musicSource.Stop();
        // The fade left it at 0; without this, the next PlayMusic would be silent.
        musicSource.Volume = volume;
        if (stopAfterEnd)
        {
            yield return Wait.RealSeconds(endMusic.Length);
            currentState = MusicState.Stopped;
        }
    }
}
