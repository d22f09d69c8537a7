using System.Text;

namespace Velundra.Engine;

public enum InputKind
{
    Text,
    /// <summary>Digits of any script, kept as 0 to 9.</summary>
    Number,
    Password,
}

/// <summary>
/// A line or more that one can write in. It holds the text just as it was typed; its label shows it. A tap sets the
/// caret, a second tap a word; one field at a time has the keyboard.
/// </summary>
public sealed class InputField : Component, IDragChooser, IDragBegun, IDragMoved
{
    private const float BlinkTime = 0.5f;
    private const float DoubleTapTime = 0.35f;
    private static readonly Color SelectionColor = new(0.106f, 0.686f, 0.667f, 0.3f);

    private readonly List<SKRect> boxes = [];
    private string value = "";
    private string composition = "";
    private int compositionCaret;
    private int caret;
    private int fixedEnd;
    private float blinkStart;
    private float lastTap = float.MinValue;

    /// <summary>The field that has the keyboard.</summary>
    public static InputField? Focused { get; private set; }

    public Label? Label { get; set; }

    /// <summary>Shown while nothing is written.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Shown while one writes here.</summary>
    public SceneObject? Ring { get; set; }

    public InputKind Kind { get; set; }

    public bool ManyLines { get; set; }

    /// <summary>0 is as long as one likes.</summary>
    public int MaxLength { get; set; }

    public bool Interactable { get; set; } = true;

    public Operation? Change { get; set; }

    /// <summary>Done on Enter.</summary>
    public Operation? Submit { get; set; }

    public event Action<string>? Changed;

    public event Action<string>? Submitted;

    /// <summary>The keyboard has gone elsewhere.</summary>
    public event Action<string>? Left;

    public string Value
    {
        get => value;
        set
        {
            if (this.value != value)
            {
                this.value = value;
                caret = fixedEnd = Math.Min(caret, value.Length);
                Show();
                Tell();
            }
        }
    }

    [NotInScene]
    public bool IsFocused => Focused == this;

    public string Selected => value[Math.Min(caret, fixedEnd)..Math.Max(caret, fixedEnd)];

    /// <summary>Takes the keyboard, with the caret behind the text.</summary>
    public void Focus()
    {
        if (IsFocused || !Interactable || !Group.IsInteractable(Object))
        {
            return;
        }
        Focused?.Unfocus();
        Focused = this;
        caret = fixedEnd = value.Length;
        Typing.Entered += Write;
        Typing.Composing += Compose;
        Typing.Pressed += PressKey;
        Typing.Begin(PlaceOnScreen());
        Show();
    }

    public void Unfocus()
    {
        if (!IsFocused)
        {
            return;
        }
        Focused = null;
        composition = "";
        Typing.Entered -= Write;
        Typing.Composing -= Compose;
        Typing.Pressed -= PressKey;
        Typing.End();
        Show();
        Left?.Invoke(value);
    }

    public bool WantsDrag(PointerEvent pointer) => IsFocused;

    public void OnDragBegun(PointerEvent pointer)
    {
        caret = fixedEnd = IndexAt(Camera.Main.ToWorld(pointer.PressPosition));
        OnDragMoved(pointer);
    }

    public void OnDragMoved(PointerEvent pointer)
    {
        caret = IndexAt(pointer.World);
        Show();
    }

    protected internal override void OnCreate()
    {
        Label ??= Object.GetBelow<Label>(inactive: true).FirstOrDefault();
        if (Get<Graphic>() is null)
        {
            Object.Add<TouchArea>();
        }
        if (Label.Exists())
        {
            Label.Markup = false;
            Label.Wrap = ManyLines;
            Label.Decorate = DrawCaret;
        }
        Show();
    }

    protected internal override void OnDisable() => Unfocus();

    protected internal override void OnClick(Touch touch)
    {
        var isDouble = IsFocused && Clock.UnscaledNow - lastTap < DoubleTapTime;
        lastTap = Clock.UnscaledNow;
        Focus();
        if (!IsFocused)
        {
            return;
        }
        caret = fixedEnd = IndexAt(touch.World);
        if (isDouble)
        {
            SelectWord();
        }
        Show();
    }

    private void Write(string text)
    {
        composition = "";
        var accepted = Accepted(text);
        var (start, end) = (Math.Min(caret, fixedEnd), Math.Max(caret, fixedEnd));
        var room = MaxLength > 0 ? Math.Max(0, MaxLength - value.Length + end - start) : int.MaxValue;
        if (accepted.Length > room)
        {
            room -= room > 0 && char.IsHighSurrogate(accepted[room - 1]) ? 1 : 0;
            accepted = accepted[..room];
        }
        Replace(start, end, accepted);
    }

    private void Compose(string text, int place)
    {
        (composition, compositionCaret) = (text, Math.Min(place, text.Length));
        Show();
    }

    private void PressKey(EditKey key, bool shift)
    {
        switch (key)
        {
            case EditKey.Left or EditKey.Right:
                // The arrow moves the caret where it points: in Persian, left is onwards.
                var isOnwards = key == EditKey.Left == (Label?.Fitted().IsRightToLeft ?? true);
                MoveTo(isOnwards ? Next(caret) : Previous(caret), shift);
                break;
            case EditKey.Up or EditKey.Down when ManyLines && Label.Exists():
                var place = Label.Fitted().Caret(caret);
                MoveTo(Label.Fitted().IndexAt(place.Left, key == EditKey.Up ? place.Top - 2 : place.Bottom + 2), shift);
                break;
            case EditKey.Home or EditKey.Up:
                MoveTo(0, shift);
                break;
            case EditKey.End or EditKey.Down:
                MoveTo(value.Length, shift);
                break;
            case EditKey.EraseBefore:
                Replace(caret == fixedEnd ? Previous(caret) : Math.Min(caret, fixedEnd), Math.Max(caret, fixedEnd), "");
                break;
            case EditKey.EraseAfter:
                Replace(Math.Min(caret, fixedEnd), caret == fixedEnd ? Next(caret) : Math.Max(caret, fixedEnd), "");
                break;
            case EditKey.SelectAll:
                (fixedEnd, caret) = (0, value.Length);
                Show();
                break;
            case EditKey.Copy or EditKey.Cut when Kind != InputKind.Password && caret != fixedEnd:
                Desktop.Clipboard = Selected;
                if (key == EditKey.Cut)
                {
                    Write("");
                }
                break;
            case EditKey.Paste:
                Write(Desktop.Clipboard);
                break;
            case EditKey.Enter when ManyLines:
                Write("\n");
                break;
            case EditKey.Enter:
                Unfocus();
                Submit?.Invoke();
                Submitted?.Invoke(value);
                break;
            case EditKey.Tab:
                GoToNext();
                break;
            case EditKey.Back:
                Unfocus();
                break;
        }
    }

    private string Accepted(string text)
    {
        var result = new StringBuilder(text.Length);
        foreach (var letter in text)
        {
            if (Kind == InputKind.Number)
            {
                if (char.IsDigit(letter))
                {
                    result.Append((char)('0' + (int)char.GetNumericValue(letter)));
                }
            }
            else if (!char.IsControl(letter) || (letter == '\n' && ManyLines))
            {
                result.Append(letter);
            }
        }
        return result.ToString();
    }

    private void Replace(int start, int end, string text)
    {
        if (start == end && text == "")
        {
            return;
        }
        value = value[..start] + text + value[end..];
        caret = fixedEnd = start + text.Length;
        Show();
        Tell();
    }

    private void MoveTo(int index, bool keepsSelection)
    {
        caret = index;
        fixedEnd = keepsSelection ? fixedEnd : index;
        Show();
    }

    private int Next(int index) =>
        index >= value.Length ? index : index + (char.IsSurrogatePair(value, index) ? 2 : 1);

    private int Previous(int index) =>
        index <= 0 ? 0 : index - (index > 1 && char.IsSurrogatePair(value, index - 2) ? 2 : 1);

    private void SelectWord()
    {
        while (fixedEnd > 0 && !char.IsWhiteSpace(value[fixedEnd - 1]))
        {
            fixedEnd--;
        }
        while (caret < value.Length && !char.IsWhiteSpace(value[caret]))
        {
            caret++;
        }
    }

    private void GoToNext()
    {
        var fields = Find.All<InputField>().Where(field => field.Interactable && Group.IsInteractable(field.Object)).ToList();
        var next = fields[(fields.IndexOf(this) + 1) % fields.Count];
        Unfocus();
        next.Focus();
    }

    private void Tell()
    {
        if (IsCreated)
        {
            Change?.Invoke();
            Changed?.Invoke(value);
        }
    }

    private void Show()
    {
        blinkStart = Clock.UnscaledNow;
        if (Placeholder.Exists())
        {
            Placeholder.ActiveSelf = value == "" && composition == "";
        }
        if (Ring.Exists())
        {
            Ring.ActiveSelf = IsFocused;
        }
        if (!Label.Exists())
        {
            return;
        }
        var shown = Kind == InputKind.Password ? new string('•', value.Length) : value;
        Label.Text = composition == "" ? shown : shown.Insert(Math.Min(caret, shown.Length), composition);
        KeepCaretInSight();
    }

    /// <summary>A line longer than the field is pushed so far that one sees where one writes.</summary>
    private void KeepCaretInSight()
    {
        var text = Label!.Fitted();
        if (ManyLines || text.TextWidth <= text.Width)
        {
            Label.Shift = 0;
            return;
        }
        var place = text.Caret(CaretInText).Left;
        Label.Shift = Math.Clamp(Label.Shift, -place, text.Width - place);
    }

    private int CaretInText => caret + (composition == "" ? 0 : compositionCaret);

    private int IndexAt(Vector2 world)
    {
        if (!Label.Exists())
        {
            return 0;
        }
        var point = Label.Object.ToLocal(world);
        var rect = Label.Element.Rect;
        return Math.Min(value.Length, Label.Fitted().IndexAt(point.X - rect.Left - Label.Shift, rect.Bottom - point.Y));
    }

    private void DrawCaret(Painter painter, TextLayout text)
    {
        if (!IsFocused)
        {
            return;
        }
        if (caret != fixedEnd)
        {
            text.Selection(caret, fixedEnd, boxes);
            foreach (var box in boxes)
            {
                painter.Canvas.DrawRect(box, painter.Filled(SelectionColor));
            }
        }
        if ((Clock.UnscaledNow - blinkStart) % (2 * BlinkTime) < BlinkTime)
        {
            var place = text.Caret(CaretInText);
            place.Inflate(2, -place.Height * 0.12f);
            painter.Canvas.DrawRect(place, painter.Filled(text.Color));
        }
    }

    private SKRect PlaceOnScreen()
    {
        var element = Object.Get<Element>();
        if (element is null)
        {
            return SKRect.Empty;
        }
        var rect = element.Rect;
        var low = Camera.Main.ToScreen(Object.ToWorld(new Vector2(rect.Left, rect.Top)));
        var high = Camera.Main.ToScreen(Object.ToWorld(new Vector2(rect.Right, rect.Bottom)));
        return new SKRect(low.X, low.Y, high.X, high.Y);
    }
}
