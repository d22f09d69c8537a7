namespace Velundra.Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Override the callbacks you need. Public fields and
/// properties are what a scene file sets and what a copy takes over.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    [NotInScene]
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>A disabled component gets no frames, but its routines go on.</summary>
    [NotInScene]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled != value)
            {
                enabled = value;
                Lifecycle.Refresh(this);
            }
        }
    }

    [NotInScene]
    public Vector2 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    [NotInScene]
    public Vector2 LocalPosition
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    internal bool IsDestroyed => WasRemoved || Object.IsDestroyed;

    /// <summary>Removed alone, while its object lives on.</summary>
    internal bool WasRemoved { get; set; }

    internal bool IsCreated { get; set; }

    internal bool IsStarted { get; set; }

    /// <summary>Enabled, on an active object, and told so.</summary>
    internal bool IsRunning { get; set; }

    internal List<Routine> Routines { get; } = [];

    internal List<DelayedCalls.Call> Calls { get; } = [];

    public T? Get<T>()
        where T : class => Object.Get<T>();

    public T Need<T>()
        where T : class => Object.Need<T>();

    /// <summary>Runs at once to its first wait, then goes on with the frames.</summary>
    public Routine Run(IEnumerator<Wait> routine) => Engine.Routines.Start(this, routine);

    public void Stop(Routine? routine) => routine?.Stop();

    public void StopAll()
    {
        foreach (var routine in Routines)
        {
            routine.Stop();
        }
        Routines.Clear();
    }

    public void CallLater(Action operation, float seconds) => DelayedCalls.Add(this, operation, seconds, 0);

    public void CallEvery(Action operation, float first, float interval) =>
        DelayedCalls.Add(this, operation, first, Math.Max(interval, 0.001f));

    /// <summary>Forgets every waiting call of this operation.</summary>
    public void CancelCalls(Action operation) => Calls.RemoveAll(call => call.Operation == operation && DelayedCalls.Cancel(call));

    public void CancelCalls() => Calls.RemoveAll(DelayedCalls.Cancel);

    /// <summary>Removes this component alone; the object stays. <c>Object.Destroy()</c> takes the whole thing.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    /// <summary>For the engine's own kinds: it has just been put on its object, which may not live yet.</summary>
    internal virtual void Attached()
    {
    }

    /// <summary>For the engine's own kinds: begins to take part, before anything of the app hears of it.</summary>
    internal virtual void Enter()
    {
    }

    internal virtual void Leave()
    {
    }

    protected internal virtual void OnCreate()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Before the first frame and before the object is first drawn.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Every 0.02 s of game time.</summary>
    protected internal virtual void OnStep()
    {
    }

    protected internal virtual void OnFrame()
    {
    }

    /// <summary>After routines, tweens and animation have done this frame's work.</summary>
    protected internal virtual void OnLateFrame()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    protected internal virtual void OnDestroy()
    {
    }

    /// <summary>The game was paused (minimised or hidden) or goes on.</summary>
    protected internal virtual void OnPause(bool paused)
    {
    }

    /// <summary>The window is closing.</summary>
    protected internal virtual void OnQuit()
    {
    }

    /// <summary>
    /// A collider begins to touch one of this object's, however either got there. Disabled components hear of
    /// contacts too. <see cref="Contact.Now"/> tells where and how fast.
    /// </summary>
    protected internal virtual void OnContactEnter(Collider other)
    {
    }

    /// <summary>In every step after the first.</summary>
    protected internal virtual void OnContactStay(Collider other)
    {
    }

    /// <summary>They part, or the other one was switched off or destroyed.</summary>
    protected internal virtual void OnContactLeave(Collider other)
    {
    }

    protected internal virtual void OnPress(Touch touch)
    {
    }

    /// <summary>Every frame while pressed, moving or not.</summary>
    protected internal virtual void OnDrag(Touch touch)
    {
    }

    protected internal virtual void OnRelease(Touch touch)
    {
    }

    /// <summary>Released over the object on which it was pressed.</summary>
    protected internal virtual void OnClick(Touch touch)
    {
    }
}
