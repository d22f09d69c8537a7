namespace Velundra.Games.Vehicles.Common;

/// <summary>A row of stars to count. Its box grows with them.</summary>
public sealed class StarQuestionView : Component
{
    /// <summary>Of a star, and between two, where the templates don't tell.</summary>
    private const float UsualWidth = 100;
    private const float UsualSpacing = 10;

    public Element? questionBox;
    public Element? starsContainer;
    public SceneObject? starPrefab;
    public float minBoxWidth = 600;
    public float maxBoxWidth = 1400;

    /// <summary>Of the box beyond its stars.</summary>
    public float sidePadding = 140;
    public float resizeDuration = 0.35f;

    /// <summary>Between two stars that pop in.</summary>
    public float starStagger = 0.08f;
    public float starPopDuration = 0.35f;
    public Ease popEase = Ease.OutBack;

    /// <summary>After so many touches on stars that have their number already, the next one counts itself.</summary>
    private const int Vain = 8;

    /// <summary>Steam lies over the stars.</summary>
    [NotInScene]
    public bool IsSteamy { get; set; }

    /// <summary>How far the stars sway, in design pixels.</summary>
    [NotInScene]
    public float Sway { get; set; }

    /// <summary>A star has been counted.</summary>
    public event Action? Counted;

    /// <summary>Steam has been wiped off a star.</summary>
    public event Action? Wiped;

    private readonly List<CountedStar> stars = [];
    private readonly List<Tween> spawning = [];
    private Tween? resizing;
    private int counted;
    private int again;

    public IReadOnlyList<CountedStar> Stars => stars;

    /// <summary>Not yet touched; null when all are counted.</summary>
    public CountedStar? Next => stars.Find(star => star.Number == 0);

    public void ShowStars(int count)
    {
        ClearStars();
        if (count <= 0 || questionBox is null || starsContainer is null || starPrefab is null)
        {
            return;
        }
        var width = starPrefab.Get<Element>() is { Width: > 0 } star ? star.Width : UsualWidth;
        var content = width * count + (starsContainer.Get<Row>()?.Spacing ?? UsualSpacing) * (count - 1);
        var needed = sidePadding + content;
        var (boxWidth, scale) = needed > maxBoxWidth
            ? (maxBoxWidth, Math.Clamp((maxBoxWidth - sidePadding) / content, 0.65f, 1))
            : (Math.Max(needed, minBoxWidth), 1);
        Resize(questionBox, starsContainer, boxWidth);
        for (var i = 0; i < count; i++)
        {
            var made = starPrefab.Copy<CountedStar>(starsContainer.Object);
            made.Begin(this, IsSteamy);
            stars.Add(made);
            spawning.Add(made.Object.ScaleTo(scale, starPopDuration).From(Vector2.Zero).After(starStagger * i).Ease(popEase));
        }
    }

    /// <summary>For whoever has miscounted: from left to right each star jumps and says its number. A touch meanwhile counts along.</summary>
    public IEnumerator<Wait> CountAloud()
    {
        counted = 0;
        foreach (var star in stars)
        {
            star.Clear();
            star.Show(0);
        }
        while (Next is { } next)
        {
            next.Show(CountNext());
            yield return Wait.Seconds(next.Leap());
        }
    }

    public void ClearStars()
    {
        spawning.ForEach(tween => tween.Stop());
        spawning.Clear();
        counted = 0;
        for (var i = stars.Count - 1; i >= 0; i--)
        {
            stars[i].Object.Destroy();
        }
        stars.Clear();
    }

    internal int CountNext()
    {
        again = 0;
        return ++counted;
    }

    internal void CountAgain()
    {
        if (++again >= Vain)
        {
            again = 0;
            Next?.Touch();
        }
    }

    internal void Tell() => Counted?.Invoke();

    internal void Wipe() => Wiped?.Invoke();

    protected override void OnLateFrame()
    {
        if (Sway > 0)
        {
            for (var i = 0; i < stars.Count; i++)
            {
                stars[i].Drift(new Vector2((float)Math.Sin(Clock.Now * 1.9f + i * 1.1f), (float)Math.Sin(Clock.Now * 2.6f + i * 1.7f) * 0.7f) * Sway);
            }
        }
    }

    private void Resize(Element box, Element container, float width)
    {
        resizing?.Stop();
        resizing = this.Change(box.Width, width, resizeDuration, now =>
        {
            box.Size = new Vector2(now, box.Height);
            container.Size = new Vector2(now - sidePadding + 20, container.Height);
        }).Ease(Ease.OutCubic);
    }
}
