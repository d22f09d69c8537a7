namespace Velundra.Engine;

/// <summary>
/// The life of every component: created, enabled, started, disabled, destroyed. All of a tree is created before
/// any of it is enabled, parents before children, in the order of the scene file.
/// </summary>
internal static class Lifecycle
{
    private static readonly CallbackList Steps = new(Callbacks.Step, component => component.OnStep());
    private static readonly CallbackList Frames = new(Callbacks.Frame, component => component.OnFrame());
    private static readonly CallbackList LateFrames = new(Callbacks.LateFrame, component => component.OnLateFrame());
    private static readonly Queue<Component> ToStart = new();
    private static readonly List<SceneObject> ToBury = [];
    private static readonly List<(SceneObject Object, double Due)> Dying = [];

    public static void Begin()
    {
        Steps.Clear();
        Frames.Clear();
        LateFrames.Clear();
        ToStart.Clear();
        ToBury.Clear();
        Dying.Clear();
    }

    public static void Step() => Steps.CallAll();

    public static void Frame() => Frames.CallAll();

    public static void LateFrame() => LateFrames.CallAll();

    /// <summary>Creates and enables what has become active below this object.</summary>
    public static void Activate(SceneObject root)
    {
        var components = new List<Component>();
        Collect(root, components);
        foreach (var component in components)
        {
            if (component.Object.IsActive && component.Exists())
            {
                Create(component);
            }
        }
        foreach (var component in components)
        {
            Refresh(component);
        }
    }

    public static void Deactivate(SceneObject root)
    {
        var components = new List<Component>();
        Collect(root, components);
        foreach (var component in components)
        {
            component.StopAll();
            Refresh(component);
        }
    }

    /// <summary>Brings the component to the state that its own and its object's switches say.</summary>
    public static void Refresh(Component component)
    {
        var shouldRun = component.Exists() && component.IsCreated && component.Enabled && component.Object.IsActive;
        if (shouldRun == component.IsRunning)
        {
            return;
        }
        component.IsRunning = shouldRun;
        if (shouldRun)
        {
            Steps.Add(component);
            Frames.Add(component);
            LateFrames.Add(component);
            if (!component.IsStarted)
            {
                ToStart.Enqueue(component);
            }
            Try(component, c => c.Enter());
            Try(component, c => c.OnEnable());
        }
        else
        {
            Steps.Remove(component);
            Frames.Remove(component);
            LateFrames.Remove(component);
            component.Leave();
            Try(component, c => c.OnDisable());
        }
    }

    public static void Create(Component component)
    {
        if (!component.IsCreated)
        {
            if (component.Object.Scene.Allowance?.Take(component) == false)
            {
                Destroy(component);
                return;
            }
            component.IsCreated = true;
            Try(component, c => c.OnCreate());
        }
    }

    public static void StartAll()
    {
        // Starting one object often makes others. What was switched off before its start waits for the next time.
        while (ToStart.TryDequeue(out var component))
        {
            if (component.IsRunning && !component.IsStarted)
            {
                component.IsStarted = true;
                Try(component, c => c.OnStart());
            }
        }
    }

    public static void Destroy(Component component)
    {
        if (!component.Exists())
        {
            return;
        }
        component.StopAll();
        component.CancelCalls();
        component.WasRemoved = true;
        Refresh(component);
        component.Object.Forget(component);
        End(component);
    }

    /// <summary>Gone at once for every look-up; told to its components at the end of the frame.</summary>
    public static void Destroy(SceneObject thing)
    {
        var components = new List<Component>();
        Collect(thing, components, all: true);
        foreach (var component in components)
        {
            component.StopAll();
            component.CancelCalls();
        }
        thing.MarkDestroyed();
        foreach (var component in components)
        {
            Refresh(component);
        }
        ToBury.Add(thing);
    }

    public static void DestroyLater(SceneObject thing, float seconds) =>
        Dying.Add((thing, Clock.Now + seconds));

    public static void Bury()
    {
        for (var i = Dying.Count - 1; i >= 0; i--)
        {
            if (Dying[i].Object.IsDestroyed || Dying[i].Due <= Clock.Now)
            {
                var thing = Dying[i].Object;
                Dying.RemoveAt(i);
                thing.Destroy();
            }
        }
        for (var i = 0; i < ToBury.Count; i++)
        {
            var components = new List<Component>();
            Collect(ToBury[i], components, all: true);
            foreach (var component in components)
            {
                End(component);
            }
        }
        ToBury.Clear();
    }

    public static void Try(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Faults.Report(component, error);
        }
    }

    private static void End(Component component)
    {
        if (component.IsCreated)
        {
            component.Object.Scene.Allowance?.GiveBack(component);
            Try(component, c => c.OnDestroy());
        }
    }

    private static void Collect(SceneObject thing, List<Component> into, bool all = false)
    {
        into.AddRange(thing.Components);
        foreach (var child in thing.Children)
        {
            if (all || child.ActiveSelf)
            {
                Collect(child, into, all);
            }
        }
    }
}
