namespace Velundra.Engine;

/// <summary>
/// Anything in a scene: a name, a place in the tree and in the world, and components that make it do something.
/// </summary>
public sealed partial class SceneObject
{
    private readonly SteadyList<Component> components = [];
    private readonly SteadyList<SceneObject> children = [];
    private bool activeSelf = true;

    public SceneObject(string name = "Object", SceneObject? parent = null)
    {
        Name = name;
        Population.Add(this);
        Scene = Scenes.Active;
        if (parent is null)
        {
            Scene.Add(this);
            RefreshActive();
        }
        else
        {
            SetParent(parent, keepPlace: false);
        }
    }

    /// <summary>For readers and copies: it stands nowhere yet, and a template never will.</summary>
    private SceneObject(string name, bool counts)
    {
        Name = name;
        if (counts)
        {
            Population.Add(this);
        }
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    public Scene Scene { get; internal set; } = Scene.None;

    public SceneObject? Parent { get; private set; }

    public SteadyList<SceneObject> Children => children;

    public SteadyList<Component> Components => components;

    /// <summary>The object's own switch. Its routines end for good when it goes off.</summary>
    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf != value)
            {
                activeSelf = value;
                Parent?.Layout?.ChildrenChanged();
                RefreshActive();
            }
        }
    }

    /// <summary>Switched on, and so is everything above it.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Names from the top of the tree down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among its brothers and sisters, which is also the order of drawing and layout.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TreeChanged();
        }
    }

    internal bool IsDestroyed { get; private set; }

    private SteadyList<SceneObject> Siblings => Parent?.children ?? Scene.Roots;

    /// <param name="parent">Nothing hangs it at the top of its scene.</param>
    /// <param name="keepPlace">Stays where it is seen; else its local values count from the new parent.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
            {
                throw new ArgumentException($"{Path} can't hang below itself");
            }
        }
        if (parent is { IsDestroyed: true })
        {
            // What hangs below something goes with it, however late it came.
            Destroy();
            return;
        }
        var (position, angle, scale) = keepPlace ? (Position, Angle, Scale) : default;
        Siblings.Remove(this);
        Parent?.Layout?.ChildrenChanged();
        Parent = parent;
        if (parent is not null)
        {
            parent.children.Add(this);
            MoveTo(parent.Scene);
        }
        else if (Scene != Scene.None)
        {
            Scene.Add(this);
        }
        Moved();
        if (keepPlace)
        {
            (Position, Angle) = (position, angle);
            var above = parent?.Scale ?? Vector2.One;
            LocalScale = new Vector2(Share(scale.X, above.X, LocalScale.X), Share(scale.Y, above.Y, LocalScale.Y));
        }
        TreeChanged();
        RefreshActive();
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted)
            {
                return wanted;
            }
        }
        return null;
    }

    public T Need<T>()
        where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}");

    public IEnumerable<T> GetAll<T>()
        where T : class => components.OfType<T>();

    /// <summary>On this object or the nearest above it.</summary>
    public T? GetAbove<T>()
        where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>On this object and all below it, in the order of the tree.</summary>
    public IEnumerable<T> GetBelow<T>(bool inactive = false)
        where T : class
    {
        if (!inactive && !IsActive)
        {
            yield break;
        }
        foreach (var component in components)
        {
            if (component is T wanted)
            {
                yield return wanted;
            }
        }
        foreach (var child in children)
        {
            foreach (var wanted in child.GetBelow<T>(inactive))
            {
                yield return wanted;
            }
        }
    }

    /// <summary>
    /// Created and enabled inside this call, started before its next frame. What OnCreate needs is given before:
    /// <c>Add(new Body { Mass = 3 })</c>.
    /// </summary>
    public T Add<T>()
        where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        Attach(component);
        if (IsActive)
        {
            Lifecycle.Create(component);
            Lifecycle.Refresh(component);
        }
        return component;
    }

    /// <summary>The object at a path such as "panel/buttons/play" below this one, also when it is inactive.</summary>
    public SceneObject? Child(string path)
    {
        var found = this;
        foreach (var name in path.Split('/'))
        {
            found = found?.children.FirstOrDefault(child => child.Name == name);
        }
        return found;
    }

    /// <summary>With all that hangs below it. Gone at once for everybody; its components hear of it after the frame.</summary>
    /// <param name="after">Seconds to wait first.</param>
    public void Destroy(float after = 0)
    {
        if (IsDestroyed)
        {
            return;
        }
        if (after > 0)
        {
            Lifecycle.DestroyLater(this, after);
        }
        else
        {
            Lifecycle.Destroy(this);
        }
    }

    public override string ToString() => Path;

    /// <summary>A model for copies: neither it nor its components live.</summary>
    public static SceneObject Template(string name, SceneObject? parent = null)
    {
        var template = Unplaced(name, isTemplate: true);
        if (parent is not null)
        {
            template.PutBelow(parent, Scene.None);
        }
        return template;
    }

    internal static SceneObject Unplaced(string name, bool isTemplate) => new(name, counts: !isTemplate);

    /// <summary>Hangs a new, still sleeping object into the tree.</summary>
    internal void PutBelow(SceneObject? parent, Scene scene)
    {
        Parent = parent;
        Scene = scene;
        (parent?.children ?? scene.Roots).Add(this);
        TreeChanged();
    }

    internal void Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        component.Attached();
    }

    internal void Forget(Component component) => components.Remove(component);

    internal void MarkDestroyed()
    {
        Siblings.Remove(this);
        MarkAllDestroyed();
        TreeChanged();
    }

    /// <summary>Switches on what a scene or a copy has just built.</summary>
    internal void Awaken() => RefreshActive();

    internal void MoveTo(Scene scene)
    {
        Scene = scene;
        foreach (var child in children)
        {
            child.MoveTo(scene);
        }
    }

    /// <summary>This object has come, gone, or stands elsewhere among its brothers and sisters.</summary>
    private void TreeChanged()
    {
        DrawOrder.Changed();
        Parent?.Layout?.ChildrenChanged();
    }

    private static float Share(float wanted, float above, float otherwise) => above == 0 ? otherwise : wanted / above;

    private void MarkAllDestroyed()
    {
        IsDestroyed = true;
        IsActive = false;
        Population.Remove(this);
        foreach (var child in children)
        {
            child.MarkAllDestroyed();
        }
    }

    private void RefreshActive()
    {
        var active = !IsDestroyed && activeSelf && Scene.IsOpen && (Parent?.IsActive ?? true);
        if (active == IsActive)
        {
            return;
        }
        SetActiveBelow(active);
        if (active)
        {
            Lifecycle.Activate(this);
        }
        else
        {
            Lifecycle.Deactivate(this);
        }
    }

    private void SetActiveBelow(bool active)
    {
        IsActive = active;
        DrawOrder.Changed();
        foreach (var child in children)
        {
            if (child.activeSelf)
            {
                child.SetActiveBelow(active);
            }
        }
    }
}
