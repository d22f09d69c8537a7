using System.Globalization;

namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// A product as it was made, put together from its parts around the object's place: in the kitchen, in the fridge, in the bubble
/// of whoever wants it. <code>&lt;ProductView /&gt;</code>
/// </summary>
public sealed class ProductView : Component
{
    /// <summary>From a glass's middle down to its foot, in design pixels; one that ends higher has a stem.</summary>
    private const float GlassFoot = 198;
    private const float Stem = -120;
    private const int Bites = 3;

    private static readonly Dictionary<int, Glass> Glasses = [];
    private static readonly Vector2[] BitesOfCake = [new(1.4f, 1.1f), new(0.4f, 1.6f), new(1.1f, 0.1f)];
    private static readonly Vector2[] BitesOfIce = [new(0.8f, 2.3f), new(-0.5f, 2.4f), new(0.7f, 1.2f)];

    private readonly List<SceneObject> parts = [];

    [NotInScene]
    public Product? Product { get; private set; }

    /// <summary>The juice in a glass.</summary>
    [NotInScene]
    public Liquid? Juice { get; private set; }

    /// <summary>What falls from a finger that spreads or strews something on it, and how that sounds.</summary>
    public ParticleSystem? strewn;
    public SoundClip? strewing;

    /// <summary>How much of the glass a juice fills.</summary>
    public float level = 1;

    /// <summary>Something on it waits for the child's finger.</summary>
    [NotInScene]
    public bool IsSpreading
    {
        get
        {
            foreach (var part in parts)
            {
                if (part.Get<Spreading>() is not null)
                {
                    return true;
                }
            }
            return false;
        }
    }

    /// <summary>Its pieces by name: "topper", "straw", "scoop2".</summary>
    public SceneObject? Part(string name) => parts.Find(part => part.Name == name);

    public void Show(Product? product)
    {
        Clear();
        Product = product;
        if (product is null)
        {
            return;
        }
        switch (product.Kind)
        {
            case Product.Cake:
                ShowCake(product);
                break;
            case Product.Icecream:
                ShowIcecream(product);
                break;
            default:
                ShowJuice(product);
                break;
        }
    }

    /// <summary>This part comes where the child's finger spreads it.</summary>
    public void Spread(string name)
    {
        if (Part(name) is { } part)
        {
            Spreading.Begin(part, new Vector2(0, name == "sauce" ? 2 : 0.5f));
        }
    }

    /// <summary>Somebody takes three bites, or as many sips, and leaves a little.</summary>
    /// <param name="tasted">With each of them.</param>
    public IEnumerator<Wait> BeEaten(Action? tasted = null)
    {
        for (var number = 0; number < Bites; number++)
        {
            yield return Wait.Seconds(0.35f);
            GameSounds.Effects?.PlayOneShot(Content.Sound(Juice is null ? "effects/bite" : "effects/bubble"));
            if (Juice is { } juice)
            {
                this.Change(juice.Level, 0.8f - 0.3f * number, 0.3f, level => juice.Level = level);
            }
            else
            {
                Bite(number);
            }
            Object.PunchTurn(5, 0.3f, 3);
            tasted?.Invoke();
        }
        yield return Wait.Seconds(0.35f);
    }

    /// <summary>A piece is missing, the first at the upper right.</summary>
    private void Bite(int number)
    {
        foreach (var part in parts)
        {
            part.Get<SpriteRenderer>()?.Masking = Masking.Outside;
        }
        // Nobody eats what only stands on it.
        Part("umbrella").Switch(false);
        Part("topper").Switch(false);
        var places = Product?.Kind == Product.Icecream ? BitesOfIce : BitesOfCake;
        var bite = new SceneObject("Bite", Object) { LocalPosition = places[number % places.Length], LocalScale = new Vector2(0.8f) };
        bite.Add<SpriteMask>().Picture = Content.Picture("products/bite");
        parts.Add(bite);
    }

    /// <summary>The inside of a glass, as <see cref="Liquid.Form"/> wants it.</summary>
    public static Vector2[] FormOf(int glass) => GlassOf(glass).Form;

    protected override void OnPress(Touch touch)
    {
        Juice?.Splash(0.7f);
        Rub(touch);
    }

    protected override void OnDrag(Touch touch) => Rub(touch);

    protected override void OnCreate()
    {
        if (Get<SortingGroup>() is null)
        {
            Object.Add<SortingGroup>();
        }
    }

    private void Rub(Touch touch)
    {
        foreach (var part in parts)
        {
            if (part.Get<Spreading>() is { } spreading)
            {
                spreading.Dab(part.ToLocal(touch.World));
                Strew(touch.World);
            }
        }
    }

    private void Strew(Vector2 place)
    {
        if (strewn is { IsPlaying: false })
        {
            strewn.Position = place;
            strewn.Play();
            GameSounds.Effects?.PlayOneShot(strewing);
        }
    }

    private void Clear()
    {
        foreach (var part in parts)
        {
            part.Destroy();
        }
        parts.Clear();
        Juice = null;
    }

    private void ShowCake(Product cake)
    {
        string[] names = ["body", "cream", "topping", "topper", "flavour"];
        for (var i = 0; i < names.Length; i++)
        {
            Add(names[i], cake.Pictures[i], i);
        }
    }

    private void ShowIcecream(Product ice)
    {
        Add("cone", "products/cone", 1);
        Add("paper", ice.Pictures[4], 2);
        Add("scoop1", ice.Pictures[0], 3, new Vector2(0, 62));
        Add("umbrella", ice.Pictures[1], 4, new Vector2(84, 300), -24);
        Add("scoop2", ice.Pictures[2], 5, new Vector2(0, 176));
        Add("sauce", ice.Pictures[3], 6);
    }

    private void ShowJuice(Product juice)
    {
        var number = Math.Clamp(juice.Values[0], 0, 5);
        var glass = GlassOf(number);
        // A low glass stands on the same ground as a tall one or one with a stem.
        var foot = glass.Form[0].Y;
        var down = new Vector2(0, foot < Stem ? -GlassFoot - foot : 0);
        Add("back", $"products/glass-{number}-back", 0, down);
        Add("straw", juice.Pictures[1], 1, down + Standing(glass.Straw, 216, -7), -7);
        Add("umbrella", juice.Pictures[2], 2, down + Standing(glass.Umbrella, 138, -22), -22);
        var inside = new SceneObject("FillW", Object) { Layer = Object.Layer, LocalPosition = down / Screen.PixelsPerUnit };
        parts.Add(inside);
        Juice = inside.Add<Liquid>();
        (Juice.Form, Juice.Color, Juice.Level, Juice.Order) = (glass.Form, juice.JuiceColor, level, 3);
        Add("front", $"products/glass-{number}-front", 4, down);
        Add("slice", juice.Pictures[0], 5, down + glass.Slice, 14);
    }

    /// <param name="name">What it is.</param>
    /// <param name="picture">None: the decoration is missing.</param>
    /// <param name="order">Among the other parts.</param>
    /// <param name="at">In design pixels from the middle, y up.</param>
    /// <param name="turn">Degrees.</param>
    private void Add(string name, string? picture, int order, Vector2 at = default, float turn = 0)
    {
        if (picture is null || !Content.HasPicture(picture))
        {
            return;
        }
        var part = new SceneObject(name, Object) { Layer = Object.Layer, LocalPosition = at / Screen.PixelsPerUnit, LocalAngle = turn };
        var shown = part.Add<SpriteRenderer>();
        (shown.Picture, shown.Order) = (Content.Picture(picture), order);
        parts.Add(part);
    }

    /// <summary>The middle of a stick whose lower end stands there.</summary>
    private static Vector2 Standing(Vector2 foot, float half, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return foot + new Vector2(-sin, cos) * half;
    }

    private static Glass GlassOf(int number)
    {
        if (Glasses.Count == 0)
        {
            var rows = Content.Text("products/glasses")!.Split('\n').Where(row => row.Length > 0 && row[0] != '#');
            foreach (var places in rows.Select(row => row.Split(" / ")))
            {
                Glasses[Glasses.Count] = new Glass(Points(places[0]), Points(places[1])[0], Points(places[2])[0], Points(places[3])[0]);
            }
        }
        return Glasses[number];
    }

    private static Vector2[] Points(string text) =>
        [.. text.Split(' ').Select(point => point.Split(',')).Select(xy => new Vector2(Number(xy[0]), Number(xy[1])))];

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private sealed record Glass(Vector2[] Form, Vector2 Straw, Vector2 Umbrella, Vector2 Slice);
}
