namespace Velundra.Hub;

/// <summary>Films are played on the shelf itself: a screen takes the place of the rows, with more films below it.</summary>
public partial class ManagerCategoryOR
{
    private const int MoreFilms = 10;

    /// <summary>The screen with all that belongs to it.</summary>
    public SceneObject? playAnimation;

    /// <summary>A film in the row below the screen.</summary>
    public SceneObject? _buttioniUiCinama;
    public ScrollView? moreFilms;
    public AudioSource? homeMusic;

    public override bool IsWatching => playAnimation is { ActiveSelf: true };

    /// <summary>The scene by which the catalogue knows the present film.</summary>
    [NotInScene]
    public string currentVideoUrl { get; private set; } = "";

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
        if (isFilmComing)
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

    private void ShowFilm(GamePurchaseData film)
    {
        sceneFileNameText?.Text = film.sceneFileName;
        sceneBundleNameText?.Text = film.sceneBundleName;
        sceneBundleTitlegame?.Text = film.titlegame;
        cinamalibrery.Switch(false);
        playAnimation.Switch(true);
        homeMusic?.FadeTo(0, 0.5f);
        if (player is not null && film.film is not null)
        {
            isUpdatingTimer = false;
            currentVideoUrl = film.nameScene;
            PlayVideo(currentVideoUrl);
        }
        else
        {
            Log.Error($"There is no film {film.nameScene}");
        }
        CreateCinemaButtons();
    }

    private IEnumerator<Wait> exittimecinama()
    {
        yield return Wait.Frame;
        StopFilm();
        ShowRows();
        SelectCinama();
        shelf?.Ask();
        spamanimexit = false;
    }

    private void ShowRows()
    {
        playAnimation.Switch(false);
        cinamalibrery.Switch(true);
        loadingObject.Switch(false);
        internetErrorPanel.Switch(false);
        homeMusic?.FadeTo(0.5f, 1.5f);
    }
}
