/*
 * Turns a name used in an animation into an AnimatedValue that reads and writes one property of a
 * SceneObject or of one of its components. Find splits off a component's type name if the name has
 * one, else tries the object's own words and then its components. Nothing is cached here, so each
 * lookup builds its result anew.
 */
namespace Velundra.Engine;

/// <summary>Finds what a name in an animation stands for.</summary>
internal static class AnimatedValues
{
    /// <summary>"angle", "SpriteRenderer.Picture", or a member of any component on the object; null where there is none.</summary>
    public static AnimatedValue? Find(SceneObject thing, string name)
    {
        var dot = name.IndexOf('.');
        // Once a component's type matches, the search ends with it: a member it lacks gives null,
        // with no second try elsewhere.
        if (dot > 0 && thing.Components.FirstOrDefault(component => component.GetType().Name == name[..dot]) is { } owner)
        {
            return Of(owner, name[(dot + 1)..]);
        }
        // The object's own words win, so "x" is its position even if a component has a member x.
        // Components follow in their order.
        return OfObject(thing, name) ?? thing.Components.Select(component => Of(component, name)).FirstOrDefault(value => value is not null);
    }

    /// <summary>
    /// x and y each copy the present position and change one axis, so tracks on both don't undo
    /// each other.
    /// </summary>
    private static AnimatedValue? OfObject(SceneObject thing, string name) => name switch
    {
        "at" => AnimatedValue.Of(() => thing.LocalPosition, value => thing.LocalPosition = value),
        "x" => AnimatedValue.Of(() => thing.LocalPosition.X, value => thing.LocalPosition = thing.LocalPosition with { X = value }),
        "y" => AnimatedValue.Of(() => thing.LocalPosition.Y, value => thing.LocalPosition = thing.LocalPosition with { Y = value }),
        "angle" => AnimatedValue.Of(() => thing.LocalAngle, value => thing.LocalAngle = value),
        "scale" => AnimatedValue.Of(() => thing.LocalScale, value => thing.LocalScale = value),
        "scaleX" => AnimatedValue.Of(() => thing.LocalScale.X, value => thing.LocalScale = thing.LocalScale with { X = value }),
        "scaleY" => AnimatedValue.Of(() => thing.LocalScale.Y, value => thing.LocalScale = thing.LocalScale with { Y = value }),
        "depth" => AnimatedValue.Of(() => thing.Depth, value => thing.Depth = value),
        "active" => AnimatedValue.OfThing(() => thing.ActiveSelf, value => thing.ActiveSelf = value),
        "alpha" when thing.Get<IFadable>() is { } shown => AnimatedValue.Of(() => shown.Alpha, value => shown.Alpha = value),
        _ => null,
    };

    private static AnimatedValue? Of(Component component, string name)
    {
        if (name is "Enabled" or "enabled")
        {
            return AnimatedValue.OfThing(() => component.Enabled, value => component.Enabled = value);
        }
        // What a component offers through IAnimated hides a member of the same name.
        return (component as IAnimated)?.Animated(name)
            ?? (Members.Named(component.GetType(), name) is { } member ? AnimatedValue.Of(component, member) : null);
    }
}
