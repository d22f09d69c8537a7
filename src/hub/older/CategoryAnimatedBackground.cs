namespace Velundra.Hub;

/// <summary>
/// Stars that wander over the sky, each to a new place every few moments. Who pulls the list down at its top stretches a strip,
/// and the list is asked for anew.
/// </summary>
public sealed class CategoryAnimatedBackground : Component
{
    private const float PullsAt = 5;
    private const float AtTop = 0.99f;

    private readonly Dictionary<SceneObject, Vector2> goals = [];
    private float stretch;

    /// <summary>The list, the strip above it, and how far that comes down.</summary>
    public ScrollView? scroll;
    public Element? n;
    public float noInternetStretch = 190;
    public float noInternetStrtchSmoothness = 2;

    /// <summary>Turns on the strip; the other sign is there where no net is.</summary>
    public SceneObject? refreshIndicator;
    public SceneObject? NoInternetAnim;
    public CategeoryManager? catalogue;

    public SceneObject[] stars = [];

    /// <summary>How far from the middle they go.</summary>
    public Vector2 randomMult = new(9, 4.6f);

    /// <summary>The smallest and the largest.</summary>
    public Vector2 randomScaleValue = new(0.35f, 0.8f);
    public float starAnimationSmoothness = 0.12f;

    protected override void OnStart()
    {
        foreach (var star in stars)
        {
            star.ActiveSelf = true;
            star.LocalScale = new Vector2(Chance.Range(randomScaleValue.X, randomScaleValue.Y));
            star.LocalAngle = Chance.Range(-3f, 2f);
            star.LocalPosition = Anywhere();
        }
        Run(Wander());
    }

    protected override void OnFrame()
    {
        Pull();
        foreach (var (star, goal) in goals)
        {
            star.LocalPosition += (goal - star.LocalPosition) * Math.Clamp(Clock.Delta * starAnimationSmoothness, 0, 1);
        }
    }

    private void Pull()
    {
        if (Touches.First is { Delta.Y: < -PullsAt } && stretch < 0.1f && scroll is { Object.IsActive: true, VerticalPosition: > AtTop })
        {
            stretch = 1;
            NoInternetAnim.Switch(!Web.IsConnected);
            refreshIndicator.Switch(Web.IsConnected);
            catalogue?.CheckInternetConnection();
        }
        stretch -= stretch * Math.Clamp(Clock.Delta * noInternetStrtchSmoothness, 0, 1);
        n?.AnchoredPosition = n.AnchoredPosition with { Y = -stretch * noInternetStretch };
        refreshIndicator?.LocalAngle = stretch * 360;
    }

    private Vector2 Anywhere() => randomMult * new Vector2(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));

    private IEnumerator<Wait> Wander()
    {
        while (true)
        {
            foreach (var star in stars)
            {
                goals[star] = Anywhere();
            }
            yield return Wait.Seconds(Chance.Range(10, 30));
        }
    }
}
