using Velundra.Ui;

namespace Velundra.Parents.Sleep;

/// <summary>For the night: calm voices and lullabies, and nothing else sounds. Its button closes the app.</summary>
public sealed class PanelSleeplimit : Component
{
    public AudioSource sleep = null!;

    /// <summary>The first is heard once, the others go round.</summary>
    public List<SoundClip> cliplistsleep = [];

    /// <summary>The one that is spared; it plays the list.</summary>
    public AudioSource? audioSource;

    private readonly List<AudioSource> silenced = [];
    private readonly List<(FilmPlayer Film, float Volume)> silencedFilms = [];
    private Routine? playlistCoroutine;

    public void StartPlaylist()
    {
        Stop(playlistCoroutine);
        playlistCoroutine = Run(PlayList());
    }

    public void exit() => Game.Quit();

    /// <summary>Whoever came here by mistake hears everything again. Behind it lies the grown-ups' side, and by now a child may hold this.</summary>
    public void Leave() => ParentGateController.Ask(() => Object.Destroy());

    protected override void OnEnable()
    {
        foreach (var source in Find.All<AudioSource>().Where(source => source != (audioSource ?? sleep) && !source.Muted))
        {
            source.Muted = true;
            silenced.Add(source);
        }
        foreach (var film in Find.All<FilmPlayer>())
        {
            silencedFilms.Add((film, film.Volume));
            film.Volume = 0;
        }
        StartPlaylist();
    }

    protected override void OnDestroy()
    {
        foreach (var source in silenced.Where(source => source.Exists()))
        {
            source.Muted = false;
        }
        foreach (var (film, volume) in silencedFilms.Where(one => one.Film.Exists()))
        {
            film.Volume = volume;
        }
    }

    private IEnumerator<Wait> PlayList()
    {
        for (var i = 0; cliplistsleep.Count > 0; i = i + 1 < cliplistsleep.Count ? i + 1 : Math.Min(1, cliplistsleep.Count - 1))
        {
            sleep.Play(cliplistsleep[i]);
            yield return Wait.Seconds(cliplistsleep[i].Length);
        }
    }
}
