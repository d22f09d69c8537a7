namespace Velundra.Ui;

/// <summary>
/// Persian letters to tap, below a field that takes no others. They come to whoever writes with another language's keyboard, or
/// with a finger on the glass.
/// </summary>
public sealed class LetterKeys : Component
{
    private const string Letters = "آابپتثجچحخدذرزژسشصضطظعغفقکگلمنوهیئ";

    public InputField field = null!;

    /// <summary>All keys. The first is copied for each letter; the last two are there already.</summary>
    public Group board = null!;
    public Button letter = null!;
    public Button space = null!;
    public Button erase = null!;

    /// <summary>So far the field makes room for them.</summary>
    public float rise = 130;

    /// <summary>What stands below the field and makes room as well, and how far.</summary>
    public Element? below;
    public float fall = 80;

    protected override void OnStart()
    {
        field.Changed += text =>
        {
            if (text.Any(char.IsAsciiLetter))
            {
                Show();
            }
        };
        Bind(space, () => Write(" "));
        Bind(erase, () => Typing.Feed(EditKey.EraseBefore));
    }

    protected override void OnFrame()
    {
        // The mouse is finger 0, and has a keyboard beside it.
        if (field.IsFocused && Touches.First is { Id: > 0 })
        {
            Show();
        }
    }

    private void Show()
    {
        if (board.Object.ActiveSelf)
        {
            return;
        }
        for (var i = 0; i < Letters.Length; i++)
        {
            var (key, written) = (i == 0 ? letter : letter.Object.Copy(letter.Object.Parent).Need<Button>(), $"{Letters[i]}");
            (key.Object.Name, key.Object.SiblingIndex) = (written, i);
            key.Object.GetBelow<Label>(inactive: true).First().Text = written;
            Bind(key, () => Write(written));
        }
        board.Object.ActiveSelf = true;
        board.FadeTo(1, 0.24f).From(0);
        MakeRoom(field.Need<Element>(), rise);
        if (below is not null)
        {
            MakeRoom(below, -fall);
        }
    }

    private static void MakeRoom(Element place, float way) =>
        place.MoveTo(place.AnchoredPosition + new Vector2(0, way), 0.24f).Ease(Ease.OutQuad);

    /// <summary>The field has lost the keyboard to the key.</summary>
    private void Bind(Button key, Action write) => key.Clicked += () =>
    {
        field.Focus();
        write();
    };

    private void Write(string text)
    {
        if (field.Value.Any(char.IsAsciiLetter))
        {
            field.Value = "";
        }
        Typing.Feed(text);
    }
}
