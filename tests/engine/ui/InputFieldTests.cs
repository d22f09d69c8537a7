using SDL;

namespace Velundra.Tests.Engine.Ui;

public class InputFieldTests : OnCanvas
{
    private readonly InputField field;

    public InputFieldTests()
    {
        field = Field(0);
        Play.Tap(field.Position);
    }

    [Fact]
    public void A_parent_writes_mends_and_copies_Persian()
    {
        Typing.Feed("سلم می‌روم");
        Press(EditKey.Home, EditKey.Left, EditKey.Left);
        Typing.Feed("ا");
        Assert.Equal("سلام می‌روم", field.Value);

        Press(EditKey.End, EditKey.EraseBefore);
        Typing.Feed(EditKey.Home, shift: true);
        Press(EditKey.Cut);
        Assert.Equal(("", "سلام می‌رو"), (field.Value, Desktop.Clipboard));
        Press(EditKey.Paste, EditKey.Paste);
        Assert.Equal("سلام می‌روسلام می‌رو", field.Value);
        Press(EditKey.SelectAll);
        Typing.Feed("👍🏽");
        Press(EditKey.EraseBefore, EditKey.EraseBefore);
        Assert.Equal("", field.Value);
    }

    [Fact]
    public void A_tap_sets_the_caret_and_a_second_one_takes_the_word()
    {
        Typing.Feed("نام من زومی");
        var right = field.Position + At(197, 0);
        Play.Run(1);
        Play.Tap(right);
        Typing.Feed("ـ");
        Assert.Equal("ـنام من زومی", field.Value);
        Play.Run(1);
        Play.Tap(right);
        Play.Tap(right);
        Assert.Equal("ـنام", field.Selected);
    }

    /// <summary>Whoever forgot to change the keyboard taps into the free room to take the letters away again.</summary>
    [Fact]
    public void A_tap_beside_Latin_letters_sets_the_caret_behind_them()
    {
        field.Label!.Align = TextAlign.Right;
        Typing.Feed("sara");
        Play.Run(1);
        Play.Tap(field.Position - At(150, 0));
        Press(EditKey.EraseBefore, EditKey.EraseBefore);
        Assert.Equal("sa", field.Value);
    }

    [Fact]
    public void A_number_is_kept_in_plain_digits_and_shown_in_Persian_ones()
    {
        (field.Kind, field.MaxLength) = (InputKind.Number, 4);
        Typing.Feed("۱۳a٧");
        Typing.Feed("0 5");
        Assert.Equal(("1370", "۱۳۷۰"), (field.Value, field.Label!.Fitted().Shown));
        // The arrow goes where it points, also where digits run the other way.
        Press(EditKey.Left, EditKey.EraseBefore);
        Assert.Equal("130", field.Value);
    }

    [Fact]
    public void The_caret_walks_through_names_and_numbers_from_one_end_to_the_other()
    {
        const string text = "سارا و Zumi 12 ساله";
        Typing.Feed(text);
        Press([.. Enumerable.Repeat(EditKey.Right, text.Length)]);
        Typing.Feed("«");
        Press([.. Enumerable.Repeat(EditKey.Left, text.Length)]);
        Typing.Feed("»");
        Assert.Equal($"«{text}»", field.Value);
    }

    [Fact]
    public void One_field_has_the_keyboard_until_something_else_is_touched()
    {
        var other = Field(-200);
        var submitted = "";
        other.Submitted += text => submitted = text;

        Typing.Feed("یک");
        Press(EditKey.Tab);
        Typing.Feed("دو");
        Assert.Equal(("یک", "دو"), (field.Value, other.Value));
        Press(EditKey.Enter);
        Assert.Equal(("دو", false), (submitted, Typing.IsOn));

        Play.Tap(field.Position);
        Assert.True(Typing.IsOn);
        Play.Tap(At(800, 400));
        Assert.False(Typing.IsOn);
    }

    /// <summary>Else it would run through all pages that lie one behind the other.</summary>
    [Fact]
    public void A_key_that_is_held_goes_on_erasing_and_leads_back_only_once()
    {
        Typing.Feed("سلام");
        var back = 0;
        Typing.Pressed += Count;
        foreach (var key in (SDL_Keycode[])[SDL_Keycode.SDLK_BACKSPACE, SDL_Keycode.SDLK_ESCAPE])
        {
            for (var times = 0; times < 3; times++)
            {
                Keys.Press(new SDL_KeyboardEvent { key = key, repeat = times > 0 });
            }
            Keys.Release(new SDL_KeyboardEvent { key = key });
        }
        Typing.Pressed -= Count;
        Assert.Equal(("س", 1), (field.Value, back));

        void Count(EditKey key, bool shift) => back += key == EditKey.Back ? 1 : 0;
    }

    private static void Press(params EditKey[] keys)
    {
        foreach (var key in keys)
        {
            Typing.Feed(key);
        }
    }

    private InputField Field(float y)
    {
        var box = Box(0, y, 400, 100);
        var text = new SceneObject("Text", box).Add<Label>();
        text.Element.Anchor = Anchor.Fill;
        text.Align = TextAlign.Start;
        return box.Add<InputField>();
    }
}
