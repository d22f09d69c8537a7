namespace Velundra.Hub;

/// <summary>Films are played on the shelf itself: a screen takes the place of the rows, with more films below it.</summary>
public partial class ManagerCategoryOR
{
    private const int MoreFilms = 10;
    private const float AfterTheEnd = 1.5f;

    public FilmScreen? playAnimation;

    /// <summary>A film in the row below the screen.</summary>
    public SceneObject? _buttioniUiCinama;
    public ScrollView? moreFilms;
    public AudioSource? homeMusic;

    private bool isFilmComing;
    private bool spamanimexit;

    public override bool IsWatching => playAnimation is { Object.ActiveSelf: true };

    protected override void OnFilmClicked(SceneObject tile, GamePurchaseData film, int number)
    {
        OnGameClicked(number);
        Run(PlayAnimThenDoAction(tile, () => OnCinemaSection456Clicked(film)));
    }

    public void OnCinemaSection456Clicked(GamePurchaseData? data)
    {
        if (data is not null)
        {
            Report("animation_clicked", ("title", data.titlegame), ("Lock", false));
            ShowFilm(data);
        }
    }

    public void OnCinemaSection10Clicked(GamePurchaseData? data)
    {
        if (data is not null)
        {
            Report("animation_played", ("title", data.titlegame));
            ShowFilm(data);
        }
    }

    /// <summary>The row of further films.</summary>
    public void CreateCinemaButtons()
    {
        if (miniGameLists.Count <= MoreFilms || moreFilms?.Content is not { } content || _buttioniUiCinama is null)
        {
            return;
        }
        var row = miniGameLists[MoreFilms];
        row.scrollRect = moreFilms;
        GameTile.ClearContent(content.Object);
        var films = row.Games;
        for (var i = 0; i < films.Count; i++)
        {
            var (film, number) = (films[i], i);
            var tile = GameTile.Create(_buttioniUiCinama, content.Object, $"CinemaButton_{i}_{film.nameScene}", film, film.imagepanel);
            GameTile.OnTap(tile, () =>
            {
                DesignEvents.Send($"Plus_CinemaButtonClicked:{number}_Unlocked");
                Run(PlayAnimThenDoAction(tile, () => OnCinemaSection10Clicked(film)));
            });
        }
    }

    public IEnumerator<Wait> PlayAnimThenDoAction(SceneObject tile, Action? action)
    {
        if (isFilmComing || !PlayTime.MayBegin())
        {
            yield break;
        }
        isFilmComing = true;
        GameTile.TriggerClickAnimation(tile);
        yield return Wait.Seconds(0.5f);
        isFilmComing = false;
        action?.Invoke();
    }

    public void exitcinama()
    {
        if (!spamanimexit)
        {
            spamanimexit = true;
            Run(exittimecinama());
        }
    }

    /// <summary>The lights go on again, and the rows ask which one is next: nobody sits before an empty screen. Who wants to see it again does.</summary>
    private void LeaveAfterEnd()
    {
        if (!isFilmComing && playAnimation is { player.IsPlaying: false })
        {
            exitcinama();
        }
    }

    private void ShowFilm(GamePurchaseData film)
    {
        // Whoever watches at home needs no reminder that there are films.
        Store.Set(WayMarks.EnteredCinema, 1);
        // The one before may just have ended.
        CancelCalls(LeaveAfterEnd);
        cinamalibrery.Switch(false);
        playAnimation?.Object.ActiveSelf = true;
        homeMusic?.FadeTo(0, 0.5f);
        playAnimation?.PlayVideo(film.nameScene);
        CreateCinemaButtons();
    }

    private IEnumerator<Wait> exittimecinama()
    {
        yield return Wait.Frame;
        CancelCalls(LeaveAfterEnd);
        playAnimation?.StopFilm();
        ShowRows();
        SelectCinama();
        shelf?.Ask();
        spamanimexit = false;
    }

    private void ShowRows()
    {
        playAnimation?.Object.ActiveSelf = false;
        cinamalibrery.Switch(true);
        homeMusic?.FadeTo(0.5f, 1.5f);
    }
}
