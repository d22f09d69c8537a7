namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// The board from which a product is decorated: three tabs, each with an endless belt of things. What the child taps or draws
/// out of it flies to the product.
/// </summary>
public abstract class DecorationBoard : Component
{
    private const int Columns = 2;
    private const float Pitch = 172;
    private const float Away = 560;

    /// <summary>On which the things slide by, and what moves.</summary>
    public AutoScroller belt = null!;
    public Element content = null!;

    /// <summary>One thing of the belt; see DecorationBoard.xml.</summary>
    public SceneObject thing = null!;

    /// <summary>The tabs, from the first to the last.</summary>
    public List<SceneObject> tabs = [];

    /// <summary>What flies to the product.</summary>
    public SpriteRenderer flying = null!;

    /// <summary>A place on the belt where there is always something to tap.</summary>
    public SceneObject middle = null!;

    public SoundClip? click;

    private readonly int[] numbers = [-1, -1, -1];
    private readonly List<SceneObject> things = [];
    private Element self = null!;
    private float rest;
    private int flights;

    /// <summary>A child has chosen something: on which tab, and whether it is the first from there.</summary>
    public event Action<int, bool>? Chosen;

    /// <summary>What was chosen last, tab by tab; -1 where nothing was.</summary>
    [NotInScene]
    public IReadOnlyList<int> Numbers => numbers;

    /// <summary>Something of each tab.</summary>
    [NotInScene]
    public bool allSet => !numbers.Contains(-1);

    [NotInScene]
    public int Tab { get; private set; } = -1;

    [NotInScene]
    public bool IsOpen { get; private set; }

    /// <summary>Something is still on its way to the product.</summary>
    public bool IsFlying => flights > 0;

    /// <summary>What the customer has ordered, tab by tab; the belts begin near it, so that nobody has to search long.</summary>
    [NotInScene]
    public IReadOnlyList<int>? Wanted { get; set; }

    /// <summary>What a hand may point at: a thing of this tab, or the next tab from which nothing was chosen.</summary>
    [NotInScene]
    public SceneObject Next
    {
        get
        {
            var missing = Array.IndexOf(numbers, -1);
            return missing < 0 || Tab == missing || Tab < 0 || numbers[Tab] < 0 ? ToTap : tabs[missing];
        }
    }

    /// <summary>What is wanted, where it is in sight.</summary>
    private SceneObject ToTap
    {
        get
        {
            var height = belt.Object.Need<Element>().Height / 2 - Pitch / 2;
            foreach (var one in things)
            {
                if (Wanted is not null && one.Need<BoardThing>().number == Wanted[Tab]
                    && Math.Abs(belt.Object.ToLocal(one.Position).Y) < height)
                {
                    return one;
                }
            }
            return middle;
        }
    }

    /// <summary>Where chosen things fly to.</summary>
    [NotInScene]
    public SceneObject? Target { get; set; }

    public void Button1() => Open(0);

    public void Button2() => Open(1);

    public void Button3() => Open(2);

    public void Come()
    {
        IsOpen = true;
        Object.ActiveSelf = true;
        self.AnchoredPosition = new Vector2(rest + Away, self.AnchoredPosition.Y);
        self.MoveXTo(rest, 0.5f).Ease(Ease.OutBack);
        Show(0);
    }

    public void Leave()
    {
        IsOpen = false;
        self.MoveXTo(rest + Away, 0.4f).Ease(Ease.InCubic).Then(() => Object.ActiveSelf = false);
    }

    /// <summary>The pictures of all that lies on a tab, by their numbers.</summary>
    public abstract IReadOnlyList<string> Pictures(int tab);

    /// <summary>Units of the world a second.</summary>
    protected virtual float SpeedOf(int tab) => 0.1f;

    protected override void OnCreate()
    {
        self = Need<Element>();
        rest = self.AnchoredPosition.X;
        flying.Object.ActiveSelf = false;
    }

    /// <summary>It flies from the belt, or out of the child's hand.</summary>
    internal void Choose(int number, Picture? picture, Vector2 from)
    {
        if (!IsOpen)
        {
            return;
        }
        var tab = Tab;
        GameSounds.Effects?.PlayOneShot(click);
        flights++;
        var copy = flying.Object.Copy(null, from);
        copy.ActiveSelf = true;
        copy.Need<SpriteRenderer>().Picture = picture;
        copy.JumpTo(Target?.Position ?? Vector2.Zero, 1.2f, 0.4f).Ease(Ease.InOutSine).Then(() =>
        {
            copy.Destroy();
            flights--;
            var isFirst = numbers[tab] < 0;
            numbers[tab] = number;
            Chosen?.Invoke(tab, isFirst);
        });
    }

    private void Open(int tab)
    {
        GameSounds.Effects?.PlayOneShot(click);
        Show(tab);
    }

    private void Show(int tab)
    {
        Tab = tab;
        for (var i = 0; i < tabs.Count; i++)
        {
            tabs[i].Child("Chosen").Switch(i == tab);
            tabs[i].StopTweens();
            tabs[i].ScaleTo(i == tab ? 1.14f : 1, 0.2f).Ease(Ease.OutBack);
        }
        foreach (var old in things)
        {
            old.Destroy();
        }
        things.Clear();
        var pictures = Pictures(tab);
        var rows = (pictures.Count + Columns - 1) / Columns;
        // So often that the window is full wherever the belt stands.
        var turns = (int)MathF.Ceiling(belt.Object.Need<Element>().Height / (rows * Pitch)) + 1;
        content.Height = turns * rows * Pitch;
        var first = Wanted is null ? 0 : Wanted[tab] + pictures.Count - Chance.Range(2 * Columns, Math.Min(4 * Columns, pictures.Count));
        for (var i = 0; i < turns * rows * Columns; i++)
        {
            var number = (first + i % (rows * Columns)) % pictures.Count;
            var one = thing.Copy(content.Object);
            one.Need<Element>().AnchoredPosition = new Vector2((i % Columns - 0.5f) * Pitch, -(i / Columns + 0.5f) * Pitch);
            one.Need<BoardThing>().Show(this, number, Content.Picture(pictures[number]));
            things.Add(one);
        }
        // Whoever looks for something needs more time.
        belt._speed = SpeedOf(tab) * (Wanted is null ? 1 : 0.5f);
        belt.GetValues(things[0], things[rows * Columns]);
    }
}
