/*
 * Runs the program in a process of its own on a VirtualScreen and judges it by pixels and by
 * whether the process lives. The constructor opens KeysGame, waits until it is painted and still,
 * and keeps that picture in before. Change measures how far the surroundings of Hook or Board have
 * moved away from it, TakeKey drags the key from one to the other, and IsAsBefore tells that it is
 * back. xUnit builds a new instance for each test, so each has its own screen and program.
 */
using System.Diagnostics;

namespace Velundra.Tests.App;

/// <summary>The program as a child has it: its own window, the window system's mouse, and what the screen shows.</summary>
[Trait("kind", "window")]
public sealed class RealWindowTests : IDisposable
{
    // In the view, from its lower left corner: the first key hangs here, and the board beside it is empty.
    private static readonly Vector2 Hook = new(325, 306);
    private static readonly Vector2 Board = new(530, 306);

    private readonly VirtualScreen screen = new();
    private readonly Process program;
    /// <summary>
    /// Taken only when the keys hang still, because the later comparisons rest on it.
    /// </summary>
    private readonly SKBitmap before;

    public RealWindowTests()
    {
        try
        {
            program = screen.Open("KeysGame");
            // Painting comes first: a blank window doesn't move either and would pass for calm.
            Eventually.Seen(() => screen.Look().Pixels.Distinct().Count() > 5000, "The window stays blank");
            Eventually.Seen(IsCalm, "The keys never come to rest");
            before = screen.Look();
        }
        catch
        {
            // Nobody disposes what was never finished, and its screen would outlive the tests.
            screen.Dispose();
            throw;
        }
    }

    [Fact]
    public void A_child_takes_a_key_with_the_mouse_and_it_swings_back_when_let_go()
    {
        TakeKey();
        screen.Mouse("mouseup 1");
        Eventually.Seen(IsAsBefore, "The key does not come back");
        Assert.False(program.HasExited);
    }

    [Fact]
    public void Whatever_button_a_small_hand_presses_it_takes_the_key_and_another_one_does_not_drop_it()
    {
        TakeKey(button: 3);
        // Button 3 still holds the key while button 1 is pressed and released, so the place at the
        // hook must stay changed.
        screen.Mouse("mousedown 1 sleep 0.1 mouseup 1 sleep 0.5");
        Assert.True(Change(Hook) > 0.3f);
        screen.Mouse("mouseup 3");
        Eventually.Seen(IsAsBefore, "The key does not come back");
    }

    [Fact]
    public void The_first_press_counts_after_the_window_was_put_away_in_the_middle_of_a_drag()
    {
        TakeKey();
        // The button is let go while the window is unmapped, so the release does not reach it. The
        // drag must end all the same, and the next press must take the key again.
        screen.Mouse("search --onlyvisible --name Velundra windowunmap mouseup 1 sleep 0.2 windowmap");
        Eventually.Seen(IsAsBefore, "The key does not come back");
        TakeKey();
    }

    /// <param name="temporary">Where the second may put what it passes on: a desktop and a terminal may have folders of their own for it, and some can't be used.</param>
    [Theory]
    [InlineData("/tmp")]
    [InlineData("/proc")]
    [InlineData("/tmp/a-name-that-is-much-longer-than-a-pipe-may-be-called/a-name-that-is-much-longer-than-a-pipe-may-be-called")]
    public void A_second_start_brings_back_the_window_that_is_open(string temporary)
    {
        screen.Mouse("search --onlyvisible --name Velundra windowunmap");
        Eventually.Seen(() => Change(Hook) > 0.3f, "The window does not go away");
        var second = screen.Open("KeysGame", temporary);
        // The second process has to end by itself and leave the first one running.
        Assert.True(second.WaitForExit(Eventually.Longest));
        Eventually.Seen(IsAsBefore, "The window does not come back");
        Assert.False(program.HasExited);
    }

    [Fact]
    public void A_second_start_brings_the_window_to_the_desktop_on_which_it_is_looked_for()
    {
        screen.ManageWindows();
        Eventually.Seen(() => Change(Hook) > 0.3f, "The window gets no frame");
        screen.Mouse("set_desktop 1");
        Eventually.Seen(IsBlank, "The window does not stay behind");
        var second = screen.Open("KeysGame");
        Assert.True(second.WaitForExit(Eventually.Longest));
        Eventually.Seen(() => !IsBlank(), "The window does not come");
        Assert.False(program.HasExited);

        bool IsBlank() => screen.Look().Pixels.Distinct().Count() < 5000;
    }

    /// <summary>By it, parents close and move the window.</summary>
    [Fact]
    public void F11_shows_the_whole_frame_also_on_a_small_screen()
    {
        screen.ManageWindows();
        Eventually.Seen(() => Change(Hook) > 0.3f, "The window gets no frame");
        // The first F11 and the second are two seconds apart, so what is judged is the window
        // after both.
        screen.Mouse($"mousemove {InWindow(Board)} click 1 sleep 0.5 key F11 sleep 2 key F11");
        Eventually.Seen(() => IsDesktop(2) && IsDesktop(VirtualScreen.Height - 3), "The window reaches from edge to edge");

        // A row belongs to the desktop if it has one colour from edge to edge. Rows near the top
        // and the bottom must both be so, which leaves the window's frame in full between them.
        bool IsDesktop(int y) => screen.Look() is var look && Enumerable.Range(0, VirtualScreen.Width).All(x => look.GetPixel(x, y) == look.GetPixel(0, y));
    }

    [Fact]
    public void A_frozen_app_gives_way_to_a_new_one()
    {
        // STOP halts the process without ending it, so it can't answer the second start and has to
        // be ended from outside.
        Process.Start("kill", ["-STOP", $"{program.Id}"]).WaitForExit();
        var second = screen.Open("KeysGame");
        Assert.True(program.WaitForExit(Eventually.Longest));
        Eventually.Seen(() => screen.Look().Pixels.Distinct().Count() > 5000, "The new window stays blank");
        Assert.False(second.HasExited);
    }

    [Fact]
    public void Logging_out_closes_the_app_in_good_order()
    {
        // Without a named signal, kill sends SIGTERM. Exit code 0 shows that the program handled
        // it and was not cut off by it.
        using var tool = Process.Start("kill", [$"{program.Id}"]);
        Assert.True(program.WaitForExit(Eventually.Longest));
        Assert.Equal(0, program.ExitCode);
    }

    public void Dispose() => screen.Dispose();

    private static string InWindow(Vector2 place) => $"{Pixel(place).X} {Pixel(place).Y}";

    /// <summary>
    /// The view measures 1920 by 1080 with y upwards, the screen counts y downwards. On a screen of
    /// 960 by 540, Hook at (325, 306) would be pixel (162, 387).
    /// </summary>
    private static SKPointI Pixel(Vector2 place) => new(
        (int)(place.X * VirtualScreen.Width / 1920),
        VirtualScreen.Height - (int)(place.Y * VirtualScreen.Height / 1080));

    /// <summary>
    /// Returns with the button still down, so the caller has to release it. The wait asks for
    /// change at both places: the key has left the hook and has arrived at the board.
    /// </summary>
    private void TakeKey(int button = 1)
    {
        screen.Mouse($"mousemove {InWindow(Hook)} mousedown {button} sleep 0.1");
        screen.Mouse($"mousemove {InWindow((Hook + Board) / 2)}");
        screen.Mouse($"mousemove {InWindow(Board)}");
        Eventually.Seen(() => Change(Hook) > 0.3f && Change(Board) > 0.3f, "The key does not follow the mouse");
    }

    /// <summary>
    /// Stricter than the 0.3 that counts as moved, so a key halfway back is neither.
    /// </summary>
    private bool IsAsBefore() => Change(Hook) < 0.1f && Change(Board) < 0.1f;

    /// <summary>
    /// Compares two pictures half a second apart. It brings its own earlier one because the
    /// constructor calls it before the field is set.
    /// </summary>
    private bool IsCalm()
    {
        var earlier = screen.Look();
        Thread.Sleep(500);
        return Change(Hook, earlier) < 0.02f && Change(Board, earlier) < 0.02f;
    }

    /// <summary>How many of the pixels around a place are plainly unlike then, from 0 to 1.</summary>
    private float Change(Vector2 place, SKBitmap? then = null)
    {
        // The square is 50 pixels wide, 2500 in all, so a result above 0.3 means more than 750
        // changed pixels.
        const int Reach = 25;
        var (now, middle, unlike) = (screen.Look(), Pixel(place), 0);
        for (var y = middle.Y - Reach; y < middle.Y + Reach; y++)
        {
            for (var x = middle.X - Reach; x < middle.X + Reach; x++)
            {
                var (a, b) = ((then ?? before).GetPixel(x, y), now.GetPixel(x, y));
                // The differences of the three channels are added: 20 in each make 60 and don't
                // count, 21 in each make 63 and do.
                unlike += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > 60 ? 1 : 0;
            }
        }
        return unlike / (4f * Reach * Reach);
    }
}
