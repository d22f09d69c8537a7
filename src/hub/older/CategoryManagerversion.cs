using System.Globalization;

namespace Velundra.Hub;

/// <summary>The hub of the daily plan: the path of the day under a balloon.</summary>
public sealed class CategoryManagerversion : ManagerCategoryORS
{
    private const string FirstPlayDate = "FirstPlayDate";
    private const float BeforeBalloon = 4;

    /// <summary>Comes when Zumi has said hello.</summary>
    public SceneObject? balloon;
    public SoundClip? balloonAppears;

    /// <summary>What he says on the very first visit. Until then there is nothing but him and the path.</summary>
    public SoundClip? welcome;
    public SceneObject? starBar;
    public ParticleSystem? Unlock_Baner;

    /// <summary>Each brings the path back to where the child is.</summary>
    public List<Button> prowButtons = [];

    public void SendProwClickEvent(int index, bool isLocked)
    {
        DesignEvents.Send($"Plus_ProwButton_Clicked:Index_{index}_{(isLocked ? "Locked" : "Unlocked")}");
        ShowNextPost();
    }

    public void OnProwButtonClicked(int index) => DesignEvents.Send($"Plus_ProwButton_Clicked:Index_{index}");

    /// <summary>With the number of the day since the first one.</summary>
    public void SendGameAnalytics(string category)
    {
        if (!DateOnly.TryParseExact(Store.Text(FirstPlayDate), "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var first))
        {
            first = Clock.Today;
            Store.Set(FirstPlayDate, first.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        }
        DesignEvents.Send($"{category}_Day_{Clock.Today.DayNumber - first.DayNumber + 1}_Plus");
    }

    protected override void OnCreate()
    {
        Store.Set("last_play_date", Clock.WallClock().ToString(CultureInfo.InvariantCulture));
        base.OnCreate();
        balloon.Switch(false);
        foreach (var button in prowButtons)
        {
            button.Clicked += () => SendProwClickEvent(Store.Int(Day.UnlockedIndex), button.Object.Child("Lock") is { ActiveSelf: true });
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        CreateSimpleCategories();
    }

    protected override void Welcome()
    {
        if (Store.Int(FirstCategoryEntered) == 0 && JustWon is null)
        {
            Run(PlayWavingThenTalk());
            return;
        }
        CallLater(ShowBalloon, BeforeBalloon);
        base.Welcome();
    }

    private IEnumerator<Wait> PlayWavingThenTalk()
    {
        starBar.Switch(false);
        SideBar.Switch(false);
        yield return Wait.Seconds(0.5f);
        if (welcome is not null)
        {
            guide?.Introduce(welcome);
            yield return guide?.zumi.Say(welcome) ?? Wait.Frame;
        }
        Store.Set(FirstCategoryEntered, 1);
        Unlock_Baner?.Object.Position = createdButtons.FirstOrDefault()?.Position ?? Vector2.Zero;
        Unlock_Baner?.Play();
        starBar.Switch(true);
        ShowBalloon();
        yield return Wait.Seconds(1);
        SideBar.Switch(true);
    }

    private void ShowBalloon()
    {
        balloon.Switch(true);
        Sounds.PlayAt(balloonAppears);
    }
}
