using System.Globalization;

namespace Velundra.Hub;

/// <summary>The hub of the daily plan: the path of the day under a balloon. It notes for the family's reminders when a child has begun something.</summary>
public sealed class CategoryManagerversion : ManagerCategoryORS
{
    private const string UnfinishedSession = "unfinished_session";
    private const float BeforeBalloon = 4;

    /// <summary>Comes when Zumi has said hello.</summary>
    public SceneObject? balloon;
    public SoundClip? balloonAppears;

    protected override void OnPathClicked(SceneObject button)
    {
        base.OnPathClicked(button);
        Store.Set("last_session_time", Now);
        Store.Set(UnfinishedSession, 1);
    }

    protected override void OnCreate()
    {
        Store.Set("last_play_date", Now);
        base.OnCreate();
        if (JustWon is not null)
        {
            // What is won is not unfinished.
            Store.Delete(UnfinishedSession);
        }
        balloon.Switch(false);
        CallLater(ShowBalloon, BeforeBalloon);
    }

    protected override void OnStart()
    {
        base.OnStart();
        CreateSimpleCategories();
    }

    private static string Now => Clock.WallClock().ToString(CultureInfo.InvariantCulture);

    private void ShowBalloon()
    {
        balloon.Switch(true);
        Sounds.PlayAt(balloonAppears);
    }
}
