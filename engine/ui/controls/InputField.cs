/*
 * Turns typed text, key presses and touches into edits of one EditedText and shows the result
 * through a Label. Focus hooks the handlers to Typing and Unfocus takes the same ones off, so just
 * the field in Focused hears the keyboard. Typed and pasted text passes Write, which filters and
 * shortens it, then Replace, which edits, calls Show and then Tell. Moves of the caret end in Show
 * and raise no change. Text still being composed stays outside the value, in composition, and is
 * only laid into the label.
 */
using System.Text;

namespace Velundra.Engine;

public enum InputKind
{
    Text,
    /// <summary>Digits of any script, kept as 0 to 9.</summary>
    Number,
    /// <summary>
    /// Shown as one dot for each char; Copy and Cut do nothing on it.
    /// </summary>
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
    private readonly EditedText edited = new();
    private string composition = "";
    /// <summary>
    /// Counted from the start of the composition, not of the value; CaretInText adds the two.
    /// </summary>
    private int compositionCaret;
    private double blinkStart;
    /// <summary>
    /// So far back that the first tap cannot pass for the second of a pair.
    /// </summary>
    private double lastTap = double.MinValue;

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
        get => edited.Text;
        set
        {
            if (Value != value)
            {
                // Taken as it is: Accepted and MaxLength bind only what comes through Write. The
                // selection goes, and the caret keeps its index unless the new text is shorter:
                // from 5 it falls to 3 in a text of three.
                edited.Set(value);
                Show();
                Tell();
            }
        }
    }

    [NotInScene]
    public bool IsFocused => Focused == this;

    public string Selected => edited.Selected;

    /// <summary>Takes the keyboard, with the caret behind the text.</summary>
    public void Focus()
    {
        if (IsFocused || !Interactable || !Group.IsInteractable(Object))
        {
            return;
        }
        // Must come before Focused is set, since Unfocus does nothing for a field that is not the
        // focused one and its handlers would stay on Typing.
        Focused?.Unfocus();
        Focused = this;
        edited.GoTo(Value.Length);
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
        // Cleared first, so that Show hides the ring and those who hear Left already find the
        // field unfocused. A composition not yet entered is dropped, not written.
        Focused = null;
        composition = "";
        Typing.Entered -= Write;
        Typing.Composing -= Compose;
        Typing.Pressed -= PressKey;
        Typing.End();
        Show();
        Left?.Invoke(Value);
    }

    /// <summary>Along the line it selects; the page around it keeps what goes up or down.</summary>
    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        // A drag of 12 across and 5 up selects; 5 across and 12 up is left to the page, unless the
        // field has many lines.
        return IsFocused && (ManyLines || way.X > way.Y);
    }

    public void OnDragBegun(PointerEvent pointer)
    {
        // The fixed end lies where the finger came down, not where the drag was recognised, so the
        // letters passed in between are selected too.
        edited.GoTo(IndexAt(Camera.Main.ToWorld(pointer.PressPosition)));
        OnDragMoved(pointer);
    }

    public void OnDragMoved(PointerEvent pointer) => MoveTo(IndexAt(pointer.World), keepsSelection: true);

    protected internal override void OnCreate()
    {
        Label ??= Object.GetBelow<Label>(inactive: true).FirstOrDefault();
        TouchArea.Ensure(Object);
        if (Label.Exists())
        {
            // Caret places count the chars of the value, so the label must not read any of them as
            // markup.
            Label.Markup = false;
            Label.Wrap = ManyLines;
            Label.Decorate = DrawCaret;
        }
        Show();
    }

    /// <summary>
    /// Otherwise the static Focused and the events of Typing would still hold a disabled field.
    /// </summary>
    protected internal override void OnDisable() => Unfocus();

    protected internal override void OnClick(Touch touch)
    {
        // Asked before Focus and before lastTap is overwritten: the tap that brings the keyboard
        // only sets the caret. Taps 0.2 s apart select a word, 0.5 s apart they do not.
        var isDouble = IsFocused && Clock.UnscaledNow - lastTap < DoubleTapTime;
        lastTap = Clock.UnscaledNow;
        Focus();
        if (!IsFocused)
        {
            return;
        }
        edited.GoTo(IndexAt(touch.World));
        if (isDouble)
        {
            edited.SelectWord();
        }
        Show();
    }

    private void Write(string text)
    {
        composition = "";
        var accepted = Accepted(text);
        // What is selected will be replaced, so its length is free again: with a limit of 10, 9
        // chars written and 3 of them selected, 4 fit. A value set longer than the limit leaves 0,
        // not less.
        var room = MaxLength > 0 ? Math.Max(0, MaxLength - Value.Length + Selected.Length) : int.MaxValue;
        if (accepted.Length > room)
        {
            // If the cut would fall inside an emoji, its first half goes too: with room for 4 and
            // a high surrogate at index 3, only 3 chars are kept.
            room -= room > 0 && char.IsHighSurrogate(accepted[room - 1]) ? 1 : 0;
            accepted = accepted[..room];
        }
        Replace(accepted);
    }

    private void Compose(string text, int place)
    {
        (composition, compositionCaret) = (text, Math.Min(place, text.Length));
        Show();
    }

    private void PressKey(EditKey key, bool shift)
    {
        // The order of the cases counts: Up and Down in a field of one line fail their condition
        // and fall through to Home and End.
        switch (key)
        {
            case EditKey.Left or EditKey.Right:
                MoveTo(Beside(key == EditKey.Left), shift);
                break;
            case EditKey.Up or EditKey.Down when ManyLines && Label.Exists():
                var place = Label.Fitted().Caret(edited.Caret);
                // A point 2 above or below the caret's box lies in the neighbouring line, at the
                // same distance from the left.
                MoveTo(Label.Fitted().IndexAt(place.Left, key == EditKey.Up ? place.Top - 2 : place.Bottom + 2), shift);
                break;
            case EditKey.Home or EditKey.Up:
                MoveTo(0, shift);
                break;
            case EditKey.End or EditKey.Down:
                MoveTo(Value.Length, shift);
                break;
            case EditKey.EraseBefore:
                Erase(edited.Previous);
                break;
            case EditKey.EraseAfter:
                Erase(edited.Next);
                break;
            case EditKey.SelectAll:
                edited.SelectAll();
                Show();
                break;
            case EditKey.Copy or EditKey.Cut when Kind != InputKind.Password && edited.HasSelection:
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
                // Left is heard before Submit and Submitted, and a handler of these may focus a
                // field without losing it again here.
                Unfocus();
                Submit?.Invoke();
                Submitted?.Invoke(Value);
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
                    // The Persian ۴ becomes 4. Signs and points are dropped, so "-3.5" gives "35".
                    result.Append((char)('0' + (int)char.GetNumericValue(letter)));
                }
            }
            else if (!char.IsControl(letter) || (letter == '\n' && ManyLines))
            {
                result.Append(letter);
            }
            else if (letter == '\n' && Kind == InputKind.Text)
            {
                // Pasted lines stand behind one another, and their words stay apart.
                result.Append(' ');
            }
        }
        return result.ToString();
    }

    /// <summary>What is selected, or else the character up to here.</summary>
    private void Erase(int to)
    {
        if (!edited.HasSelection)
        {
            // At either end of the text there is nothing to select, so Replace does nothing and no
            // change is told.
            edited.GoTo(to, selects: true);
        }
        Replace("");
    }

    private void Replace(string text)
    {
        if (edited.HasSelection || text != "")
        {
            edited.Write(text);
            Show();
            Tell();
        }
    }

    private void MoveTo(int index, bool keepsSelection)
    {
        edited.GoTo(index, keepsSelection);
        Show();
    }

    /// <summary>The arrow moves the caret where it points, through Persian as through the numbers and Latin names in it.</summary>
    private int Beside(bool left)
    {
        // Tries each caret place of the text and keeps the nearest one on the same line that lies
        // the right way, by its place on screen and not its index. With the caret at 50 and others
        // at 42, 58 and 66, right finds 58. Index -1 means none was found.
        var (nearest, shortest) = (-1, float.MaxValue);
        var here = Label.Exists() ? Label.Fitted().Caret(edited.Caret) : default;
        for (var i = 0; i <= Value.Length && Label.Exists(); i++)
        {
            var place = Label.Fitted().Caret(i);
            var way = left ? here.Left - place.Left : place.Left - here.Left;
            if (way > 0.5f && way < shortest && place.Top == here.Top && (i == Value.Length || !char.IsLowSurrogate(Value[i])))
            {
                (nearest, shortest) = (i, way);
            }
        }
        // At the end of a line it goes on with the next one.
        return nearest >= 0 ? nearest : left ? edited.Next : edited.Previous;
    }

    /// <summary>As Tab does: to the next field of this page that can be written in. The only one is left.</summary>
    public void GoToNext()
    {
        var page = Object.GetAbove<Canvas>()?.Object.GetBelow<InputField>() ?? Find.All<InputField>();
        var fields = page.Where(field => field.Interactable && Group.IsInteractable(field.Object)).ToList();
        // After the last field comes the first: of three, index 2 gives 3 % 3 = 0. A field not in
        // the list has index -1 and so also goes to the first.
        var next = fields[(fields.IndexOf(this) + 1) % fields.Count];
        Unfocus();
        if (next != this)
        {
            next.Focus();
        }
    }

    private void Tell()
    {
        // Values set before creation, such as a starting text, raise no events.
        if (IsCreated)
        {
            Change?.Invoke();
            Changed?.Invoke(Value);
        }
    }

    private void Show()
    {
        // The blinking starts anew, so the caret is visible right after each edit or move.
        blinkStart = Clock.UnscaledNow;
        Placeholder.Switch(Value == "" && composition == "");
        Ring.Switch(IsFocused);
        if (!Label.Exists())
        {
            return;
        }
        // One dot for each char keeps the caret's index valid in the label; an emoji therefore
        // shows two.
        var shown = Kind == InputKind.Password ? new string('•', Value.Length) : Value;
        // With "ab", the caret at 1 and "xy" being composed, the label shows "axyb" while Value is
        // still "ab".
        Label.Text = composition == "" ? shown : shown.Insert(Math.Min(edited.Caret, shown.Length), composition);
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
        // Keeps place + Shift between 0 and the width, moving no more than needed. In a width of
        // 100, a caret at 130 pushes the line to -30; back at 90 it stays there, as 60 is in
        // sight.
        Label.Shift = Math.Clamp(Label.Shift, -place, text.Width - place);
    }

    private int CaretInText => edited.Caret + (composition == "" ? 0 : compositionCaret);

    private int IndexAt(Vector2 world)
    {
        if (!Label.Exists())
        {
            return 0;
        }
        var point = Label.Object.ToLocal(world);
        var rect = Label.Element.Rect;
        // Takes the push of KeepCaretInSight off again. Y points up in the element, so Rect.Bottom
        // is its upper edge and the layout gets the distance down from it. The index is capped
        // below because a composition makes the label longer than the value.
        var (text, x) = (Label.Fitted(), point.X - rect.Left - Label.Shift);
        // In a field that is read from the right, the free room at the left follows the last letter, also where all are Latin.
        return !ManyLines && Label.Align == TextAlign.Right && !text.IsRightToLeft && x < text.Caret(0).Left - 4
            ? Value.Length
            : Math.Min(Value.Length, text.IndexAt(x, rect.Bottom - point.Y));
    }

    private void DrawCaret(Painter painter, TextLayout text)
    {
        if (!IsFocused)
        {
            return;
        }
        if (edited.HasSelection)
        {
            text.Selection(edited.Start, edited.End, boxes);
            foreach (var box in boxes)
            {
                painter.Canvas.DrawRect(box, painter.Filled(SelectionColor));
            }
        }
        // Visible for the first half of each second: at 0.3 s yes, at 0.7 s no, at 1.2 s yes.
        if ((Clock.UnscaledNow - blinkStart) % (2 * BlinkTime) < BlinkTime)
        {
            var place = text.Caret(CaretInText);
            // Two wider at each side and 12 % shorter at each end: a height of 50 becomes 38.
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
        // Both corners go from the element's own coordinates through the world to the screen, for
        // Typing.Begin.
        var low = Camera.Main.ToScreen(Object.ToWorld(new Vector2(rect.Left, rect.Top)));
        var high = Camera.Main.ToScreen(Object.ToWorld(new Vector2(rect.Right, rect.Bottom)));
        return new SKRect(low.X, low.Y, high.X, high.Y);
    }
}
