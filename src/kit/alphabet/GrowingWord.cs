using System.Text;

namespace Velundra.Kit;

/// <summary>
/// On a <see cref="Label"/>: a word whose letters are found one by one, in any order. What is found has its colour, the rest
/// stays pale, and all keep the forms in which they join.
/// <code>&lt;GrowingWord word="فیل" found="#FF9354" arrival="Arrival" /&gt;</code>
/// </summary>
[InBundles]
public sealed class GrowingWord : Component
{
    private const float Swelling = 1.7f;

    public Color found = new(1, 0.58f, 0.33f);

    /// <summary>A label of the same size, without an outline, below an object of its own: in it a letter swells that has just been found.</summary>
    public Label? arrival;

    private bool[] has = [];

    /// <summary>A new word begins with nothing found.</summary>
    public string Word
    {
        get;
        set
        {
            field = value;
            has = new bool[value.Length];
            arrival?.Text = "";
            Write();
        }
    } = "";

    /// <summary>How many letters are found.</summary>
    public int Count => has.Count(letter => letter);

    public bool IsWhole => Count == Word.Length;

    /// <summary>The first that is missing; the word's length if none is.</summary>
    public int Next => Array.IndexOf(has, false) is var next and >= 0 ? next : Word.Length;

    public bool Has(int letter) => has[letter];

    /// <summary>Where a letter belongs, in the world: for what flies there.</summary>
    public Vector2 PlaceOf(int letter) => Need<Label>().PlaceOf(letter);

    /// <summary>The next letter is found.</summary>
    public void Add()
    {
        if (!IsWhole)
        {
            Add(Next);
        }
    }

    public void Add(int letter)
    {
        has[letter] = true;
        Write();
        if (arrival is not null)
        {
            arrival.Text = Colored(other => other == letter ? found : found.WithAlpha(0));
            // It swells about its own middle, not about that of the word.
            var around = arrival.Object.Parent!;
            around.StopTweens();
            around.LocalScale = Vector2.One;
            around.Position = PlaceOf(letter);
            arrival.Position = Position;
            around.LocalScale = new Vector2(Swelling);
            around.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
        }
    }

    protected override void OnCreate() => Write();

    private void Write() => Get<Label>()?.Text = Colored(letter => has[letter] ? found : null);

    private string Colored(Func<int, Color?> colorOf)
    {
        var text = new StringBuilder();
        for (var i = 0; i < Word.Length; i++)
        {
            text.Append(colorOf(i) is { } color ? $"<color={Hex(color)}>{Word[i]}</color>" : Word[i]);
        }
        return text.ToString();
    }

    private static string Hex(Color color)
    {
        var plain = (SKColor)color;
        return $"#{plain.Red:X2}{plain.Green:X2}{plain.Blue:X2}{plain.Alpha:X2}";
    }
}
