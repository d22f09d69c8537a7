namespace Velundra.Tests.Engine.Platform;

public class FingersTests
{
    private const ulong Mouse = Fingers.Mouse;

    private readonly Fingers fingers = new() { Area = ViewArea.Fit(1280, 1000, View.Landscape) };

    public FingersTests() => Game.Begin(new GameSetup());

    [Fact]
    public void A_press_is_measured_in_the_view_wherever_it_lies_in_the_window()
    {
        fingers.Press(Mouse, new Vector2(640, 620));
        fingers.Move(Mouse, new Vector2(0, 980));

        Assert.Equal((0, TouchPhase.Began, new Vector2(960, 540)), Next());
        Assert.Equal((0, TouchPhase.Moved, Vector2.Zero), Next());
    }

    [Fact]
    public void The_bars_beside_the_view_take_no_press_and_end_a_drag_at_its_edge()
    {
        fingers.Press(Mouse, new Vector2(640, 20));
        Assert.Null(Next());

        fingers.Press(Mouse, new Vector2(640, 620));
        Next();
        fingers.Release(Mouse, new Vector2(640, 20));
        Assert.Equal((0, TouchPhase.Ended, new Vector2(960, 1080)), Next());
    }

    [Fact]
    public void One_finger_that_the_screen_also_reports_as_a_mouse_is_one_touch()
    {
        fingers.Press(77, new Vector2(640, 620));
        fingers.Press(Mouse, new Vector2(640, 620));
        fingers.Release(Mouse, new Vector2(640, 620));
        fingers.Release(77, new Vector2(640, 620));

        Assert.Equal(TouchPhase.Began, Next()?.Phase);
        Assert.Equal((1, TouchPhase.Ended, new Vector2(960, 540)), Next());
        Assert.Null(Next());
    }

    [Fact]
    public void What_is_held_when_the_window_loses_the_pointers_is_cancelled_once()
    {
        fingers.Press(5, new Vector2(640, 620));
        fingers.Press(6, new Vector2(700, 620));
        Next();
        fingers.CancelAll();
        fingers.Release(5, new Vector2(640, 620));

        Game.Frame();
        Assert.Equal([(1, TouchPhase.Cancelled), (2, TouchPhase.Cancelled)], Touches.All.Select(touch => (touch.Id, touch.Phase)));
        Assert.Null(Next());
    }

    private static (long Id, TouchPhase Phase, Vector2 Place)? Next()
    {
        Game.Frame();
        return Touches.First is { } touch ? (touch.Id, touch.Phase, touch.Screen) : null;
    }
}
