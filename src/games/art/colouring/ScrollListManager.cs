namespace Velundra.Games.Art.Colouring;

/// <summary>
/// All pages side by side: they make one long road, which a finger draws along. A tap opens a page of the colouring book; the
/// last one is blank.
/// </summary>
public sealed class ScrollListManager : Component
{
    /// <summary>A finger that trembles still taps.</summary>
    private const float Tremble = 0.25f;

    public SceneObject template = null!;

    /// <summary>How wide a page is here: the next one begins where it ends, and the road goes on.</summary>
    public float step = 640 / Screen.PixelsPerUnit;

    /// <summary>Between the road and the blank page.</summary>
    public float gap = 0.7f;

    private readonly List<PageItem> items = [];
    private readonly List<Vector2> places = [];
    private float speed;
    private float drawn;
    private float width;
    private float home;
    private bool isHeld;
    private Tween? sliding;

    public IReadOnlyList<PageItem> Items => items;

    public float Length => items.Count * step + gap;

    public Vector2 PlaceOf(int index) => places[index];

    /// <summary>The finger meant the road, not a page.</summary>
    public bool WasDrawn => drawn > Tremble;

    public void Fill(IReadOnlyList<ArtData> pages, Func<int, string> keepOf)
    {
        for (var i = 0; i < pages.Count; i++)
        {
            var item = template.Copy<PageItem>(Object, Object.ToWorld(new Vector2(i * step + (pages[i].artSprite is null ? gap : 0), 0)));
            places.Add(item.LocalPosition);
            item.Show(pages[i], keepOf(i));
            items.Add(item);
        }
        home = LocalPosition.X;
        width = Math.Max(0, (pages.Count - 3) * step + gap + 1);
    }

    public void LoadGame(int index) => Find.First<ColoringBookManager>()?.Open(index);

    public void Hold() => (isHeld, drawn, speed) = (true, 0, 0);

    public void Draw(float way)
    {
        drawn += Math.Abs(way);
        if (WasDrawn)
        {
            speed = way / Math.Max(Clock.Delta, 0.001f);
            Move(way);
        }
    }

    /// <summary>So that a page can be seen.</summary>
    public void Reveal(int index) => sliding = Object.MoveLocalTo(At(home - (index - 1) * step), 0.6f).Ease(Ease.InOutSine);

    /// <summary>The same, unless it is seen whole already.</summary>
    public void Bring(SceneObject page)
    {
        var isSeen = MathF.Abs(page.Position.X - Camera.Main.Position.X) + step / 2 < Camera.Main.HalfWidth;
        if (!isSeen && !isHeld && sliding is null or { IsDone: true } && items.FindIndex(item => item.Object == page) is >= 0 and var index)
        {
            speed = 0;
            Reveal(index);
        }
    }

    protected override void OnFrame()
    {
        isHeld &= Touches.First is { IsOver: false };
        if (!isHeld && Math.Abs(speed) > 0.05f)
        {
            speed *= MathF.Exp(-3 * Clock.Delta);
            Move(speed * Clock.Delta);
        }
    }

    private void Move(float way) => LocalPosition = At(LocalPosition.X + way);

    private Vector2 At(float x) => new(Math.Clamp(x, home - width, home), LocalPosition.Y);
}
