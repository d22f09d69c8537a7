namespace Velundra.Map;

/// <summary>
/// Zumi in one of the town's rooms: greets, goes along when the view moves, is glad about new furniture, and shows a child
/// that waits what can be done here.
/// </summary>
public sealed class RoomHost : Component, INaturalStop
{
    /// <summary>Seconds without a touch after which the hand shows something.</summary>
    private const float Patience = 9;

    /// <summary>A box that hides everything else wants to be opened: there is nothing to find out first.</summary>
    private const float BoxPatience = 4;

    public Zumi zumi = null!;

    /// <summary>The way back to the town.</summary>
    public SceneObject back = null!;
    public List<SoundClip> hello = [];
    public List<SoundClip> admires = [];

    /// <summary>What the shades are.</summary>
    public List<SoundClip> explains = [];
    public List<SoundClip> goes = [];

    /// <summary>From the middle of the view, where he stands.</summary>
    public float beside = -6.8f;

    /// <summary>A gift is being opened.</summary>
    public bool IsUnderWay => Find.First<RewardPanelManager>() is { IsGiving: true };

    private AudioSource voice = null!;
    private Routine? walk;
    private float stillFor;
    private float longer = 1;
    private bool hasShownMoving;

    public void Greet()
    {
        zumi.Wave();
        voice.Remark(hello);
    }

    /// <summary>Something new has come, or found its place.</summary>
    public void Admire(bool isNew)
    {
        stillFor = 0;
        if (isNew)
        {
            zumi.Cheer();
        }
        else
        {
            zumi.Clap();
            voice.SaySoon(admires);
        }
    }

    /// <summary>A shade was touched.</summary>
    public void Explain() => voice.SaySoon(explains);

    protected override void OnCreate() => voice = zumi.Need<AudioSource>();

    protected override void OnStart() => CallLater(Greet, 0.6f);

    protected override void OnFrame()
    {
        GoAlong();
        var gift = Find.First<RewardPanelManager>();
        var isBusy = !Touches.AreAtRest || gift is { IsGiving: true, ClosedBox: null };
        stillFor = isBusy ? 0 : stillFor + Clock.Delta;
        longer = isBusy ? 1 : longer;
        if (stillFor >= (gift?.ClosedBox is null ? Patience : BoxPatience) * longer)
        {
            // Ever more seldom: the app may lie open on a table.
            longer *= 1.6f;
            stillFor = 0;
            ShowWhatToDo();
        }
    }

    private void GoAlong()
    {
        var place = new Vector2(Camera.Main.Position.X + beside, zumi.Position.Y);
        if (walk is null or { IsDone: true } && Math.Abs(place.X - zumi.Position.X) > 0.9f)
        {
            walk = zumi.WalkTo(place, runs: true);
        }
    }

    /// <summary>A gift wants to be opened. Without one, first that furniture can change its place, then the way back.</summary>
    private void ShowWhatToDo()
    {
        if (HandTutorial.Here is not { } hand)
        {
            return;
        }
        if (Find.First<RewardPanelManager>()?.ClosedBox is { } box)
        {
            hand.Show(box);
            VoiceManager_Reward.Instance?.PlayRewardBoxVoice();
        }
        else if (!hasShownMoving && Furniture() is [var first, var second, ..])
        {
            hasShownMoving = true;
            hand.GetObject(first, second);
            hand.SetTutorial("drag");
        }
        else
        {
            hand.Show(back);
            voice.Remark(goes);
        }
    }

    /// <summary>Two pieces in sight that could change places.</summary>
    private static List<SceneObject> Furniture()
    {
        var view = Camera.Main;
        return Find.All<EnvironmentInteractable>()
            .Where(item => item.IsUnlocked && Math.Abs(item.Position.X - view.Position.X) < view.HalfWidth - 1)
            .GroupBy(item => item.Category)
            .Select(lane => lane.Select(item => item.Get<FurnitureLooks>()!.shown.Object).ToList())
            .FirstOrDefault(lane => lane.Count > 1) ?? [];
    }
}
