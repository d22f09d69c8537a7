namespace Velundra.Tests.App;

/// <summary>The program as a child has it: its own window, the window system's mouse, and what the screen shows.</summary>
[Trait("kind", "window")]
public sealed class RealWindowTests : IDisposable
{
    // In the view, from its lower left corner: the first key hangs here, and the board beside it is empty.
    private static readonly Vector2 Hook = new(325, 306);
    private static readonly Vector2 Board = new(530, 306);

    private readonly VirtualScreen screen = new();

    [Fact]
    public void A_child_takes_a_key_with_the_mouse_and_it_swings_back_when_let_go()
    {
        var program = screen.Open("KeysGame");
        Until(() => screen.Look().Pixels.Distinct().Count() > 5000, "The window stays blank");
        Until(IsCalm, "The keys never come to rest");
        var before = screen.Look();

        screen.Mouse($"mousemove {InWindow(Hook)} mousedown 1");
        screen.Mouse($"mousemove {InWindow((Hook + Board) / 2)}");
        screen.Mouse($"mousemove {InWindow(Board)}");
        Until(() => Change(before, Hook) > 0.3f && Change(before, Board) > 0.3f, "The key does not follow the mouse");

        screen.Mouse("mouseup 1");
        Until(() => Change(before, Hook) < 0.1f && Change(before, Board) < 0.1f, "The key does not come back");
        Assert.False(program.HasExited);
    }

    public void Dispose() => screen.Dispose();

    private static string InWindow(Vector2 place) => $"{Pixel(place).X} {Pixel(place).Y}";

    private static SKPointI Pixel(Vector2 place) => new(
        (int)(place.X * VirtualScreen.Width / 1920),
        VirtualScreen.Height - (int)(place.Y * VirtualScreen.Height / 1080));

    private static void Until(Func<bool> happened, string complaint)
    {
        for (var tries = 0; tries < 150; tries++)
        {
            if (happened())
            {
                return;
            }
            Thread.Sleep(100);
        }
        Assert.Fail(complaint);
    }

    private bool IsCalm()
    {
        var before = screen.Look();
        Thread.Sleep(500);
        return Change(before, Hook) < 0.02f && Change(before, Board) < 0.02f;
    }

    /// <summary>How many of the pixels around a place are plainly unlike before, from 0 to 1.</summary>
    private float Change(SKBitmap before, Vector2 place)
    {
        const int Reach = 25;
        var (now, middle, unlike) = (screen.Look(), Pixel(place), 0);
        for (var y = middle.Y - Reach; y < middle.Y + Reach; y++)
        {
            for (var x = middle.X - Reach; x < middle.X + Reach; x++)
            {
                var (a, b) = (before.GetPixel(x, y), now.GetPixel(x, y));
                unlike += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > 60 ? 1 : 0;
            }
        }
        return unlike / (4f * Reach * Reach);
    }
}
