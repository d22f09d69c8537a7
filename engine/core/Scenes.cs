namespace Velundra.Engine;

/// <summary>
/// Loads scenes by name. The present one plays on for the few frames in which the next is built, so that no frame is late.
/// </summary>
public static class Scenes
{
    private static SceneLoad? next;
    private static Scene open = Scene.None;
    private static Scene kept = new("kept");

    /// <summary>The scene that plays; for whatever is being built of another one, that.</summary>
    public static Scene Active => SceneBuild.Now?.Scene ?? open;

    /// <summary>All creation is done; nothing has started yet.</summary>
    public static event Action<Scene>? ActiveChanged;

    public static event Action<Scene>? Loaded;

    /// <summary>A scene that was asked for can't be opened, whatever is wrong with it: the present one plays on.</summary>
    public static event Action<string>? Failed;

    /// <summary>One was asked for and hasn't opened yet.</summary>
    public static bool IsOpening => next is not null;

    public static bool CanLoad(string name) => SceneReader.Exists(name);

    /// <summary>
    /// What the first line of a scene's file says of it, beside what the engine reads there; empty if nothing. Others ask it
    /// before they lead there, so a scene that was downloaded has no say.
    /// </summary>
    public static string Says(string name, string what) => SceneReader.Says(name, what);

    /// <summary>The shape in which a scene would open now.</summary>
    public static View ViewOf(string name) => SceneReader.ViewOf(Says(name, "view"));

    public static void Load(string name) => LoadInBackground(name).Allow = true;

    /// <summary>It will soon be opened: it is built meanwhile, so that the change doesn't hold up the game.</summary>
    public static void Expect(string name)
    {
        if (CanLoad(name))
        {
            SceneAhead.Begin(name);
        }
    }

    /// <summary>Prepares a scene while this one plays on; it opens when <see cref="SceneLoad.Allow"/> is set.</summary>
    public static SceneLoad LoadInBackground(string name)
    {
        var load = new SceneLoad(name);
        if (CanLoad(name))
        {
            // The first has no other to wait behind.
            if (Active.Name != "")
            {
                SceneAhead.Begin(name);
            }
            Ask(load);
        }
        else
        {
            Log.Error($"There is no scene {name}");
            Fail(load);
        }
        return load;
    }

    /// <summary>Puts a part, such as a panel, into the scene that is open, and gives its first object.</summary>
    public static SceneObject? Put(string part)
    {
        var problems = new List<SceneProblem>();
        var reader = new SceneReader(Active, problems);
        var things = reader.Put(part);
        Population.Add(reader.Context.Objects);
        foreach (var problem in problems)
        {
            Log.Error(problem.ToString());
        }
        foreach (var thing in things)
        {
            thing.Awaken();
        }
        return things.FirstOrDefault();
    }

    /// <summary>The object, with all below it, lives on when the scene changes.</summary>
    public static void Keep(SceneObject thing)
    {
        if (thing.Parent is not null)
        {
            thing.SetParent(null);
        }
        thing.Scene.Roots.Remove(thing);
        kept.Add(thing);
    }

    internal static void Begin()
    {
        next = null;
        SceneAhead.Drop();
        kept = new Scene("kept") { IsOpen = true };
        open = new Scene("") { IsOpen = true };
        ActiveChanged = null;
        Loaded = null;
        Failed = null;
    }

    internal static void End()
    {
        Empty(Active);
        Empty(kept);
        Active.Folder = null;
    }

    /// <summary>This thread is building the next scene.</summary>
    internal static bool IsAhead => Active != open;

    internal static SteadyList<SceneObject> KeptRoots => kept.Roots;

    /// <summary>Between two frames: the old scene goes, the new one is created whole.</summary>
    internal static void Change()
    {
        if (next is { Allow: true } load && !SceneAhead.IsMaking(load.Name))
        {
            next = null;
            Open(load);
        }
        else
        {
            SceneAhead.Frame();
        }
    }

    /// <summary>The last one asked for counts; nobody waits for the one before any more.</summary>
    private static void Ask(SceneLoad load)
    {
        next?.Finish();
        next = load;
    }

    private static void Open(SceneLoad load)
    {
        var reader = SceneAhead.Take(load.Name) ?? Build(load.Name);
        foreach (var problem in reader.Problems)
        {
            Log.Error(problem.ToString());
        }
        if (!reader.IsRead && Active.Name != "")
        {
            // The child keeps what it has.
            Fail(load);
            return;
        }
        var scene = reader.Scene;
        // Whoever works on a first scene that can't be read will mend the file, and it opens anew.
        Replace(scene);
        Population.Add(reader.Context.Objects);
        scene.IsOpen = true;
        foreach (var thing in scene.Roots)
        {
            thing.Awaken();
        }
        load.Finish();
        Tell(ActiveChanged, scene, $"After {scene.Name} was loaded");
        Tell(Loaded, scene, $"After {scene.Name} was loaded");
    }

    /// <summary>While the scene before is still there: it stays if this one can't be built.</summary>
    private static SceneReader Build(string name)
    {
        var reader = new SceneReader(name);
        try
        {
            reader.Build();
        }
        catch (Exception fault)
        {
            reader.GiveUp(fault);
        }
        return reader;
    }

    private static void Fail(SceneLoad load)
    {
        load.Finish();
        Tell(Failed, load.Name, $"After {load.Name} could not be opened");
    }

    /// <summary>A fault in one listener ends there, as in a component.</summary>
    private static void Tell<T>(Action<T>? listeners, T what, string when)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(what);
            }
            catch (Exception error)
            {
                Log.Error($"{when}: {error}");
            }
        }
    }

    private static void Replace(Scene scene)
    {
        Empty(Active);
        Active.Fitted?.Dispose();
        Active.Templates.Clear();
        Content.BeginScene();
        open = scene;
    }

    private static void Empty(Scene scene)
    {
        // Things may make others while they go, such as a last puff of smoke; those go too.
        for (var rounds = 0; rounds < 5 && scene.Roots.Count > 0; rounds++)
        {
            foreach (var thing in scene.Roots)
            {
                thing.Destroy();
            }
            Lifecycle.Bury();
        }
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string name) : IWaitable
{
    public string Name { get; } = name;

    /// <summary>Lets the scene open; until then progress stops at 0.9.</summary>
    public bool Allow { get; set; }

    public float Progress => IsDone ? 1 : 0.9f;

    public bool IsDone { get; private set; }

    internal void Finish() => IsDone = true;
}
