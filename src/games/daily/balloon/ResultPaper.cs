namespace Velundra.Games.Daily.Balloon;

/// <summary>What the minute has brought, to be understood without reading: every balloon by itself, and the airship at its height on the tree.</summary>
public sealed class ResultPaper : Component
{
    private const float Hidden = 1100;

    public Element paper = null!;
    public Label balloonCountTxt = null!;
    public Label measureTxt = null!;

    /// <summary>Places for balloons.</summary>
    public List<ImageView> balloons = [];

    /// <summary>Climbs along the small tree.</summary>
    public Element ship = null!;

    /// <summary>The button that leads on.</summary>
    public SceneObject onward = null!;

    public SoundClip? counted;

    /// <summary>How high the small tree is, and how many storeys it stands for.</summary>
    public float treeHeight = 300;
    public int storeys = 5;

    private Vector2? footOfTree;

    public void Hide()
    {
        paper.AnchoredPosition = new Vector2(0, Hidden);
        Object.ActiveSelf = false;
    }

    public IEnumerator<Wait> Show(IReadOnlyList<Picture?> filled, int metres)
    {
        balloonCountTxt.Text = $"{filled.Count} بادکنک";
        measureTxt.Text = $"{metres} متر";
        foreach (var balloon in balloons)
        {
            balloon.Object.ActiveSelf = false;
        }
        var foot = footOfTree ??= ship.AnchoredPosition;
        ship.AnchoredPosition = foot;
        Object.ActiveSelf = true;
        paper.MoveTo(Vector2.Zero, 0.6f).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.7f);
        ship.MoveTo(foot + new Vector2(0, treeHeight * Math.Min(1, (float)filled.Count / storeys)), 0.4f + 0.3f * filled.Count);
        for (var i = 0; i < Math.Min(filled.Count, balloons.Count); i++)
        {
            balloons[i].Picture = filled[i];
            balloons[i].Object.ActiveSelf = true;
            balloons[i].Object.PunchScale(0.4f, 0.4f, 4);
            GameSounds.Effects?.PlayOneShot(counted);
            yield return Wait.Seconds(0.3f);
        }
    }
}
