using System.Diagnostics;

namespace Velundra.Engine;

/// <summary>
/// Who stirs in a scene that nobody touches, and what that costs without a graphics card: how many pixels of the window each
/// thing spoils, and how long it takes to draw.
/// </summary>
internal static class Stirs
{
    /// <summary>Until the greeting is over and what rests has become the backdrop.</summary>
    private const int FramesBefore = 640;

    private const int Seconds = 4;
    private const int Shown = 30;
    private static readonly SKSizeI Size = new(1920, 1080);
    private static readonly Stale Spoiled = new();
    private static readonly Dictionary<string, (long Pixels, TimeSpan Drawing)> Shares = [];

    /// <summary>Somebody wants to know.</summary>
    public static bool AreWatched { get; private set; }

    public static int Tell(string scene, Action<string?> begin)
    {
        Workbench.NeedScene(scene);
        Store.OpenInMemory();
        Folders.Borrow();
        Sheet.Format = SKColorType.Bgra8888;
        Chance.Seed(1);
        begin(scene);
        using var window = SKSurface.Create(new SKImageInfo(Size.Width, Size.Height, Sheet.Format, SKAlphaType.Opaque));
        Play(window.Canvas, FramesBefore);
        AreWatched = true;
        Play(window.Canvas, Seconds * 60);
        AreWatched = false;
        Console.WriteLine($"{"pixels/s",10}{"ms/s",7}   {scene}");
        foreach (var (name, share) in Shares.OrderByDescending(share => share.Value.Pixels).ThenByDescending(share => share.Value.Drawing).Take(Shown))
        {
            Console.WriteLine($"{share.Pixels / Seconds,10}{share.Drawing.TotalMilliseconds / Seconds,7:0.0}   {name}");
        }
        Game.End();
        return 0;
    }

    /// <summary>Where the window no longer looks right because of this one.</summary>
    public static List<SKRectI> Spoil(Renderer renderer, in Trace before, in Trace now)
    {
        Spoiled.Clear();
        renderer.Spoil(Spoiled, before, now);
        Count(renderer, Spoiled.Areas.Sum(area => (long)area.Width * area.Height), default);
        return Spoiled.Areas;
    }

    public static void Draw(Renderer renderer, Painter painter)
    {
        var began = Stopwatch.GetTimestamp();
        renderer.Draw(painter);
        Count(renderer, 0, Stopwatch.GetElapsedTime(began));
    }

    private static void Count(Renderer renderer, long pixels, TimeSpan drawing)
    {
        var (thing, picture) = (renderer.Object, (renderer as SpriteRenderer)?.Picture?.Name);
        var name = $"{renderer.GetType().Name} {thing.Parent?.Name}/{thing.Name} {picture}";
        var known = Shares.GetValueOrDefault(name);
        Shares[name] = (known.Pixels + pixels, known.Drawing + drawing);
    }

    /// <summary>Who only watches sees every second frame.</summary>
    private static void Play(SKCanvas canvas, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Game.Frame();
            if (i % 2 == 0)
            {
                Game.Draw(canvas, Size.Width, Size.Height, holdsPicture: true);
            }
        }
    }
}
