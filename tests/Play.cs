using System.Diagnostics;

namespace Velundra.Tests;

/// <summary>
/// Plays like a child: opens a scene without a window, lets time run as fast as it will go, and touches things through
/// the same pointer stream as a real finger. An error in the log fails the test. To watch it: see <see cref="Film"/>.
/// </summary>
public sealed class Play : IDisposable
{
    private readonly List<string> errors = [];
    private readonly Film? film = Film.Begin();
    private readonly Listener listener = new();
    private readonly HeardLines? lines = HeardLines.Begin();
    private long nextFinger = 1;

    /// <summary>After each frame.</summary>
    public event Action? Seen;

    /// <summary>So many seconds the app has been open when a play begins.</summary>
    public static float OpenFor { get; set; }

    /// <param name="scene">What it opens.</param>
    /// <param name="seed">The luck of this play.</param>
    /// <param name="number">Which time the child plays this game; earlier ones were won.</param>
    public Play(string? scene = null, int seed = 1, int number = 1)
    {
        Chance.Seed(seed);
        Store.OpenInMemory();
        Reports.OpenInMemory();
        Log.Written += Listen;
        Game.Begin(new GameSetup { Assemblies = [typeof(Velundra.App.Startup).Assembly, typeof(Play).Assembly], Games = Velundra.App.Startup.Games });
        Web.StaysHome = true;
        Clock.Advance(OpenFor);
        if (number > 1)
        {
            Store.Set(Velundra.Kit.Plays.Key(scene!), number - 1);
        }
        if (scene is not null)
        {
            Open(scene);
        }
        else
        {
            Frame();
        }
    }

    /// <summary>Errors that the test expects; reading them takes them off the list.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }

    /// <summary>Lines that others have cut off.</summary>
    public IReadOnlyList<string> CutLines => listener.Cut;

    /// <summary>In so many of a hundred seconds somebody spoke.</summary>
    public int Talk => listener.Talk;

    public void Open(string scene)
    {
        var before = Scenes.Active;
        Scenes.Load(scene);
        // The one before plays on while the next is built.
        for (var frames = 30; frames > 0 && Scenes.Active == before; frames--)
        {
            Frame();
        }
        Run(0.03f);
        Assert.Equal(scene, Scenes.Active.Name);
    }

    /// <summary>As if the window was closed and the app started again: what counts is what is stored.</summary>
    public void Restart(string scene)
    {
        Game.End();
        Game.Begin(new GameSetup { Assemblies = [typeof(Velundra.App.Startup).Assembly], Games = Velundra.App.Startup.Games, FirstScene = scene });
        Run(0.1f);
    }

    public void Run(float seconds)
    {
        for (var frames = (int)MathF.Ceiling(seconds * 60 - 0.01f); frames > 0; frames--)
        {
            Frame();
        }
    }

    /// <summary>Lets time run until something has happened, and says what was missing where it never does.</summary>
    public void RunUntil(Func<bool> happened, string what, float atMost = 30)
    {
        for (var frames = atMost * 60; frames > 0; frames--)
        {
            if (happened())
            {
                return;
            }
            Frame();
        }
        Assert.Fail($"{what} did not happen within {atMost} s");
    }

    /// <summary>As <see cref="RunUntil"/>, for what a server or a worker has to do first, however busy the machine is.</summary>
    public void Await(Func<bool> happened, string what = "It")
    {
        for (var began = Stopwatch.StartNew(); !happened();)
        {
            Assert.True(began.Elapsed.TotalSeconds < 60, $"{what} did not happen in {Scenes.Active.Name}");
            Frame();
            // Nobody loses patience sooner than a child would.
            SpinWait.SpinUntil(() => !WebCall.IsAnyOpen, 16);
        }
    }

    /// <summary>Lets time run, but for servers it stands still: each answer comes at once.</summary>
    public void RunWithAnswers(float seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;)
        {
            Frame();
            Eventually.True(() => !WebCall.IsAnyOpen, "The answer");
        }
    }

    public void Tap(Vector2 world, float hold = 0.08f)
    {
        var finger = Press(world);
        Run(hold);
        Release(finger, world);
    }

    public void Tap(SceneObject thing) => Tap(thing.Position);

    public void Drag(Vector2 from, Vector2 to, float seconds = 0.3f)
    {
        var finger = Press(from);
        Run(0.04f);
        var frames = Math.Max(2, (int)(seconds * 60));
        for (var i = 1; i <= frames; i++)
        {
            Move(finger, Vector2.Lerp(from, to, i / (float)frames));
        }
        Release(finger, to);
    }

    public long Press(Vector2 world)
    {
        var finger = nextFinger++;
        Touches.Feed(finger, TouchPhase.Began, Camera.Main.ToScreen(world));
        Frame();
        return finger;
    }

    public void Move(long finger, Vector2 world)
    {
        Touches.Feed(finger, TouchPhase.Moved, Camera.Main.ToScreen(world));
        Frame();
    }

    public void Release(long finger, Vector2 world)
    {
        Touches.Feed(finger, TouchPhase.Ended, Camera.Main.ToScreen(world));
        Frame();
    }

    /// <summary>The system takes the finger away: a hand came down on the edge, a notice slid in.</summary>
    public void Cancel(long finger, Vector2 world)
    {
        Touches.Feed(finger, TouchPhase.Cancelled, Camera.Main.ToScreen(world));
        Frame();
    }

    /// <summary>A touch that meets nothing, and the game is won.</summary>
    public void Win()
    {
        Touch();
        Find.First<Velundra.Kit.WinHandler>()!.OnWin();
    }

    /// <summary>Somebody is there, but touches nothing of the game.</summary>
    public void Touch()
    {
        var outside = Camera.Main.Position - new Vector2(99);
        Release(Press(outside), outside);
    }

    public void Dispose()
    {
        film?.Save();
        if (lines is not null)
        {
            HeardLines.Keep();
        }
        Game.End();
        Log.Written -= Listen;
        Store.Close();
        // Whatever the test has set, the next one begins with the world as it is.
        Settings.Forget();
        Clock.WallClock = () => DateTime.Now;
        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }

    private void Frame()
    {
        Game.Frame();
        listener.Frame();
        lines?.Frame();
        Seen?.Invoke();
        film?.Frame();
    }

    private void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
        {
            errors.Add(text);
        }
    }
}
