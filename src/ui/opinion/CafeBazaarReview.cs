namespace Velundra.Ui;

/// <summary>
/// Asks parents once what they think of the app: five stars on which a light runs to and fro until one is chosen. Who gives
/// four or more is led to the store from which the app came. In a hub it waits until a grown-up is there, and then brings its sheet.
/// Where the app has no page to be rated at, nobody is asked.
/// </summary>
public sealed class CafeBazaarReview : Component
{
    private const string UserRated = "UserRated", ReviewShowCount = "ReviewShowCount", IndexCounter = "IndexCounter";
    private const int GoodStars = 4, FirstStarts = 4;

    public SceneObject? Review;
    public ImageView[] stars = [];
    public Color offColor = new(0.596f, 0.596f, 0.596f);
    public Color onColor = new(1, 1, 1);

    /// <summary>Stars a second.</summary>
    public float speed = 2.5f;
    public float scaleAmount = 0.2f;

    /// <summary>How far the light reaches, in stars.</summary>
    public float neonWidth = 1.5f;
    public float pauseAfterLast = 2;
    public Button? submit;
    public AudioSource? audioSource;
    public List<SoundClip> balloonAppearClips = [];

    /// <summary>Says what becomes of the stars, which differs with their number; and so does the button's word.</summary>
    public Label? said;
    public Label? submitText;

    /// <summary>A grown-up has opened it: it neither waits nor counts.</summary>
    public bool isAskedFor;

    private readonly List<AudioSource> muted = [];

    /// <summary>Set by a hub while it has a grown-up before it.</summary>
    public static bool CanShowReview { get; set; }

    /// <summary>Where this edition is rated; empty if nowhere.</summary>
    public static string Page =>
        Settings.Text(Settings.Text("events.gateway") == "bazzar" ? "bazaar.rating" : "myket.rating")
            .Replace("{package}", Uri.EscapeDataString(Settings.Text("app.edition")));

    [NotInScene]
    public int selectedStars { get; private set; }

    /// <param name="starIndex">Counted from 1.</param>
    public void SelectStar(int starIndex)
    {
        selectedStars = starIndex;
        submit?.Interactable = true;
        var isGood = starIndex >= GoodStars;
        said?.Text = isGood ? "چه خوب! چند کلمه هم در فروشگاه برنامه بنویسید؛ خانواده‌های دیگر می‌خوانند." : "ممنون که راستش را گفتید.";
        submitText?.Text = isGood ? "می‌نویسم" : "باشه";
        StopAll();
        Run(Fill(starIndex));
    }

    public void OnSubmitClick()
    {
        if (selectedStars < GoodStars)
        {
            CloseReviewPanel();
            return;
        }
        Store.Set(UserRated, 1);
        // In a hub the grown-up may have given the app back to the child by now.
        if (ParentsSide.IsHere)
        {
            OpenStore();
        }
        else
        {
            ParentGateController.Ask(OpenStore);
        }
    }

    public void CloseReviewPanel()
    {
        Get<Animator>()?.Trigger("RatePopUpfooter");
        CallLater(Hide, 0.5f);
    }

    protected override void OnStart()
    {
        submit?.Interactable = false;
        if (isAskedFor)
        {
            Run(Shine());
            return;
        }
        Review.Switch(false);
        if (Page.Length == 0 || Store.Int(UserRated) == 1 || Store.Int(ReviewShowCount) > 1)
        {
            return;
        }
        var starts = Store.Int(IndexCounter) + 1;
        var isTime = starts >= (Store.Int(ReviewShowCount) == 0 ? FirstStarts : 1);
        Store.Set(IndexCounter, starts);
        if (isTime)
        {
            Run(WaitForMoment());
        }
    }

    protected override void OnDisable() => Unmute();

    private IEnumerator<Wait> WaitForMoment()
    {
        // It may take more than one start until a grown-up is there.
        yield return Wait.Until(() => CanShowReview);
        Store.Set(IndexCounter, 0);
        var shown = Store.Int(ReviewShowCount);
        Review ??= Scenes.Put("Opinion");
        Review.Switch(true);
        Store.Set(ReviewShowCount, shown + 1);
        Store.Set(UserRated, 1);
        Get<Animator>()?.Trigger("RatePopUpHader");
        foreach (var source in Find.All<AudioSource>())
        {
            if (source != audioSource && !source.Muted)
            {
                source.Muted = true;
                muted.Add(source);
            }
        }
        if (shown < balloonAppearClips.Count)
        {
            audioSource?.Play(balloonAppearClips[shown]);
        }
        Run(Shine());
        yield return Wait.Until(() => Review is not { ActiveSelf: true } || !Review.Exists());
        Unmute();
    }

    private void OpenStore()
    {
        if (Desktop.OpenLink(Page))
        {
            CloseReviewPanel();
        }
        else
        {
            Log.Warn("Store Review Error: there is no page that can be opened here");
            said?.Text = "فروشگاه برنامه باز نشد.";
        }
    }

    private void Hide()
    {
        Unmute();
        Review.Switch(false);
        if (isAskedFor)
        {
            Object.Destroy();
        }
    }

    /// <summary>Only what it has muted itself.</summary>
    private void Unmute()
    {
        foreach (var source in muted.Where(source => source.Exists()))
        {
            source.Muted = false;
        }
        muted.Clear();
    }

    /// <summary>A light runs over the stars, rests, and runs again.</summary>
    private IEnumerator<Wait> Shine()
    {
        while (true)
        {
            for (var centre = -neonWidth; centre <= neonWidth + stars.Length; centre += Clock.Delta * speed)
            {
                for (var i = 0; i < stars.Length; i++)
                {
                    Light(i, centre, 15);
                }
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(pauseAfterLast);
        }
    }

    /// <summary>The chosen stars go on one after the other, and stay on.</summary>
    private IEnumerator<Wait> Fill(int count)
    {
        for (var i = 0; i < stars.Length; i++)
        {
            Set(i, offColor, 1);
        }
        for (var centre = -neonWidth; centre < neonWidth + count; centre += Clock.Delta * speed * 2)
        {
            for (var i = 0; i < Math.Min(count, stars.Length); i++)
            {
                if (centre > i + 0.5f)
                {
                    Set(i, onColor, 1);
                }
                else
                {
                    Light(i, centre, 12);
                }
            }
            yield return Wait.Frame;
        }
        if (count >= GoodStars && submit is not null)
        {
            yield return submit.Object.ScaleTo(1.15f, 1 / 6f).From(new Vector2(0.8f));
            yield return submit.Object.ScaleTo(1, 1 / 8f);
        }
    }

    private void Light(int star, float centre, float pace)
    {
        var near = Math.Clamp(1 - Math.Abs(star - centre) / neonWidth, 0, 1);
        var light = near * near * (3 - 2 * near);
        var step = Math.Min(1, pace * Clock.Delta);
        Set(star, Mix(stars[star].Color, Mix(offColor, onColor, light), step),
            float.Lerp(stars[star].Object.LocalScale.X, 1 + light * scaleAmount, step));
    }

    private void Set(int star, Color color, float scale)
    {
        stars[star].Color = color;
        stars[star].Object.LocalScale = new Vector2(scale);
    }

    private static Color Mix(Color from, Color to, float share) => new(
        float.Lerp(from.Red, to.Red, share), float.Lerp(from.Green, to.Green, share), float.Lerp(from.Blue, to.Blue, share), float.Lerp(from.Alpha, to.Alpha, share));
}
