namespace Velundra.Engine;

public enum View
{
    Landscape,
    Portrait,
}

/// <summary>One loaded scene: the objects at the top of its tree.</summary>
public sealed class Scene
{
    internal static readonly Scene None = new("");

    private const float SecondTap = 1;

    private double openedAt;

    internal Scene(string name) => Name = name;

    public string Name { get; }

    public View View { get; internal set; }

    /// <summary>
    /// Where its file lies. Names belong to their games: code that asks for "keys/workshop" gets what this folder may use.
    /// Null sees everything.
    /// </summary>
    internal string? Folder { get; set; }

    /// <summary>It came with a bundle.</summary>
    internal bool IsDownloaded
    {
        get;
        set => (field, Allowance) = (value, value ? new Allowance() : null);
    }

    /// <summary>None for our own scenes.</summary>
    internal Allowance? Allowance { get; private set; }

    /// <summary>The name under which something of this scene is kept: what a downloaded one keeps lies apart from all that is the family's.</summary>
    internal string Own(string name) => IsDownloaded ? $"bundle.{Folder?.Replace('/', '-')}.{name}" : name;

    public SteadyList<SceneObject> Roots { get; } = new();

    /// <summary>Its objects may live. Before that they are only being put together.</summary>
    internal bool IsOpen
    {
        get;
        set => (field, openedAt) = (value, Clock.Now);
    }

    /// <summary>
    /// Its ways out and on often lie where that of the scene before did: a second tap so soon was meant for that one.
    /// </summary>
    internal bool IsJustOpen => Clock.Now - openedAt < SecondTap;

    /// <summary>A finger has come down since it opened: somebody is there.</summary>
    public bool WasTouched { get; internal set; }

    /// <summary>Far larger than the view: most of its pictures aren't drawn soon.</summary>
    internal bool IsSpread { get; set; }

    /// <summary>Objects that the file describes to be copied; none of them lives.</summary>
    internal Dictionary<string, SceneObject> Templates { get; } = [];

    /// <summary>One of them; null where the file has none of this name.</summary>
    public SceneObject? Template(string name) => Templates.GetValueOrDefault(name);

    /// <summary>Copies of its pictures, where the window draws them so.</summary>
    internal FittedPictures? Fitted { get; set; }

    internal void Add(SceneObject thing)
    {
        Roots.Add(thing);
        thing.MoveTo(this);
        DrawOrder.Changed();
    }
}
