namespace Velundra.Engine;

/// <summary>Whatever is seen of an element. One object carries one of them.</summary>
public abstract class Graphic : Renderer, ITintable
{
    private Element? element;

    public virtual Color Color { get; set => ChangeColor(ref field, value); } = new(1, 1, 1);

    [NotInScene]
    public float Alpha
    {
        get => Color.Alpha;
        set => Color = Color.WithAlpha(value);
    }

    Color ITintable.Tint
    {
        get => Color;
        set => Color = value;
    }

    /// <summary>A finger on it reaches this element and what is above it in the tree, but nothing behind it.</summary>
    public virtual bool CatchesTouches { get; set; } = true;

    public Element Element => element ??= Object.Get<Element>() ?? Object.Add<Element>();

    protected internal override SKRect? Bounds => Element.Rect;

    internal override float OwnAlpha => Color.Alpha;

    /// <summary>A cloth that goes on ends just outside of the view.</summary>
    internal override bool StandsOut => Beside != Beside.GoesOn && base.StandsOut;

    internal override bool StandsOutBelow => CoversAll || base.StandsOutBelow;

    /// <summary>Whether it covers all of the view, and everything that shows around it, too.</summary>
    protected virtual bool CoversAll => false;

    internal override void Enter()
    {
        _ = Element;
        base.Enter();
    }

    /// <summary>A window of any shape shows no more of the world than this around the view, which an element fills.</summary>
    protected static SKRect Around(SKRect view) => SKRect.Inflate(view, 3 * view.Width, 3 * view.Height);

    protected void ContentChanged() => Object?.Get<Element>()?.ContentChanged();
}

/// <summary>Seen by nobody, but felt: it lets a list be dragged between its cards.</summary>
[InBundles]
public sealed class TouchArea : Graphic
{
    /// <summary>Lets fingers feel an object that shows nothing itself.</summary>
    public static void Ensure(SceneObject thing)
    {
        if (thing.Get<Graphic>() is null)
        {
            thing.Add<TouchArea>();
        }
    }

    protected internal override SKRect? Bounds => SKRect.Empty;

    public override void Draw(Painter painter)
    {
    }
}
