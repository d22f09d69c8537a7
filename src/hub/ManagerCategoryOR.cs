using Velundra.Analytics;
using Velundra.App;

namespace Velundra.Hub;

/// <summary>The child's home: today's path, the games beside it, the day's stars and what they bring.</summary>
public sealed partial class ManagerCategoryOR : HubManager
{
    private const string FirstCategoryEntered = "FirstCategoryEntered";
    private const float GreetingTime = 12.5f;

    /// <summary>The height of the design drawing at which the list of the path has its middle.</summary>
    private const float PathMiddle = 650;

    public int freeOnlySpecialPrefabListIndex = 5;
    public StarProgressUI? starProgressUI;
    public SceneObject? SideBars;

    /// <summary>The way to the wardrobe.</summary>
    public SceneObject? animationprow;

    /// <summary>Only there while the child hears the greeting of the first visit.</summary>
    public SceneObject? characterZumidialogue;
    public AudioSource? soundZumy;

    public HubGuide? guide;

    /// <summary>The activity that comes next; null when all are won.</summary>
    [NotInScene]
    public Signpost? NextPost => createdButtons.Select(button => button.Get<Signpost>()).FirstOrDefault(post => post is { IsNext: true });

    protected override int LeftOut => freeOnlySpecialPrefabListIndex;

    public void panelGame()
    {
        CreateButtonsFromCurrentFehrest();
        CreateRandomButtonsMiniGameList();
        Apply(0);
        GameTile.Switch(SideBars, true);
    }

    /// <summary>To the town.</summary>
    public void loadscene()
    {
        Scenes.Load("Map");
        PostHogClient.Track("on_map_button_clicked");
    }

    public void LoadMiniGame(string scene) => Scenes.Load(scene);

    public void OnParentsPanelClicked() => PostHogClient.Track("on_parents_panel_button_clicked");

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepDefaultSizes();
        BuildAudioCategories();
    }

    protected override void OnStart()
    {
        base.OnStart();
        panelGame();
        Openbook();
        OpenCinema();
        if (Store.Int(FirstCategoryEntered) == 0)
        {
            Store.Set(FirstCategoryEntered, 1);
            Run(characterZumidialoguestart());
            PostHogClient.Track("category_first_entered");
        }
        else if (JustWon is not null)
        {
            guide?.BringStar(PostOf(JustWon));
        }
        else
        {
            guide?.Greet();
        }
    }

    protected override void Stand(SceneObject button, GamePurchaseData game, int number)
    {
        var x = Trail.X(number);
        var height = Signpost.Height * Trail.ScaleAt(x);
        button.Need<Element>().AnchoredPosition = new Vector2(x - 1920, PathMiddle - Trail.Y(x) + height);
        if (button.Get<Signpost>() is { } post)
        {
            post.Number = number;
            // The first that is not won yet comes next.
            var isWon = Day.IsWon(game.nameScene);
            post.Show(isWon, !isWon && NextPost is null);
        }
    }

    private SceneObject? PostOf(string scene) => createdButtons.Find(button => button.Name == $"Button_{scene}");

    private IEnumerator<Wait> characterZumidialoguestart()
    {
        GameTile.Switch(SideBars, false);
        GameTile.Switch(animationprow, false);
        GameTile.Switch(characterZumidialogue, true);
        yield return Wait.Seconds(0.3f);
        soundZumy?.Play();
        yield return Wait.Seconds(GreetingTime);
        GameTile.Switch(SideBars, true);
        GameTile.Switch(characterZumidialogue, false);
        GameTile.Switch(animationprow, Scenes.CanLoad(Wardrobe));
    }
}
