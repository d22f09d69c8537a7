namespace Velundra.Ui;

/// <summary>
/// What lies below a film: a track that fills, on which a finger finds any moment, and one button that holds the film
/// and lets it go on. A film that can't be played shows <see cref="Trouble"/> in its place.
/// </summary>
public sealed class FilmBar : Component
{
    private bool isFollowing;

    public FilmPlayer Film { get; set; } = null!;

    public Slider Track { get; set; } = null!;

    public SceneObject? PlaySign { get; set; }

    public SceneObject? PauseSign { get; set; }

    public SceneObject? Trouble { get; set; }

    public void Toggle()
    {
        if (Film.IsPlaying)
        {
            Film.Pause();
        }
        else
        {
            Film.Play();
        }
    }

    protected override void OnStart() => Track.Changed += share =>
    {
        if (!isFollowing && Film.IsPrepared)
        {
            var isOver = Film.Time >= Film.Length;
            Film.Time = share * Film.Length;
            if (isOver)
            {
                // Whoever draws it back from its end wants to see it again.
                Film.Play();
            }
        }
    };

    protected override void OnFrame()
    {
        isFollowing = true;
        Track.Share = Film.Length > 0 ? Film.Time / Film.Length : 0;
        isFollowing = false;
        Show(PlaySign, !Film.IsPlaying);
        Show(PauseSign, Film.IsPlaying);
        Show(Trouble, Film.HasFailed);
    }

    private static void Show(SceneObject? thing, bool isShown)
    {
        if (thing is not null)
        {
            thing.ActiveSelf = isShown;
        }
    }
}
