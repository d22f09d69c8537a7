namespace Velundra.Games.Daily.Balloon;

/// <summary>What the minute has brought, to be understood without reading: every balloon by itself, and the airship at its height on the tree.</summary>
public sealed class ResultPaper : Component
{
    private const float Hidden = 1100;

    /// <summary>Few balloons are so many times as large: they fill the paper, too.</summary>
    private const float Largest = 2;

    private static readonly Vector2 Gap = new(6, 0);

    public Element paper = null!;
    public Label balloonCountTxt = null!;
    public Label measureTxt = null!;

    /// <summary>Copied for each of them; the paper has room for this many side by side and in rows, for more that are smaller, or fewer that are larger.</summary>
    public ImageView balloon = null!;
    public int columns = 4;
    public int rows = 2;

    /// <summary>Climbs along the small tree.</summary>
    public Element ship = null!;

    /// <summary>The button that leads on.</summary>
    public SceneObject onward = null!;

    public SoundClip? counted;

    /// <summary>How high the small tree is, and how many storeys it stands for.</summary>
    public float treeHeight = 300;
    public int storeys = 5;

    private readonly List<SceneObject> hung = [];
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
        foreach (var before in hung)
        {
            before.Destroy();
        }
        hung.Clear();
        var foot = footOfTree ??= ship.AnchoredPosition;
        ship.AnchoredPosition = foot;
        Object.ActiveSelf = true;
        paper.MoveTo(Vector2.Zero, 0.6f).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.7f);
        ship.MoveTo(foot + new Vector2(0, treeHeight * Math.Min(1, (float)filled.Count / storeys)), 0.4f + 0.3f * filled.Count);
        var side = Largest;
        while ((int)(columns / side) * (int)(rows / side) < filled.Count)
        {
            side -= 0.05f;
        }
        for (var i = 0; i < filled.Count; i++)
        {
            Hang(filled[i], i, (int)(columns / side), side);
            GameSounds.Effects?.PlayOneShot(counted);
            yield return Wait.Seconds(0.3f);
        }
    }

    /// <param name="picture">How it was coloured.</param>
    /// <param name="place">From left to right, then in the next row.</param>
    /// <param name="inRow">How many hang side by side.</param>
    /// <param name="side">Of 1, as large as it is.</param>
    private void Hang(Picture? picture, int place, int inRow, float side)
    {
        var copy = balloon.Object.Copy(balloon.Object.Parent);
        var element = copy.Need<Element>();
        var cell = (element.Size + Gap) * side;
        var corner = element.AnchoredPosition + new Vector2(-(element.Size.X + Gap.X), element.Size.Y + Gap.Y) / 2;
        element.AnchoredPosition = corner + new Vector2((place % inRow + 0.5f) * cell.X, -(place / inRow + 0.5f) * cell.Y);
        element.Size *= side;
        copy.Need<ImageView>().Picture = picture;
        copy.ActiveSelf = true;
        copy.PunchScale(0.4f, 0.4f, 4);
        hung.Add(copy);
    }
}
