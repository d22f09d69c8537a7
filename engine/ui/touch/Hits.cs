namespace Velundra.Engine;

/// <summary>Finds what a finger touches, from the front to the back of the picture.</summary>
internal static class Hits
{
    /// <param name="except">What the finger itself carries.</param>
    public static Graphic? At(Vector2 world, SceneObject? except = null)
    {
        // Asked for once: it is put in order each time.
        var shown = DrawOrder.Sorted;
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i] is Graphic graphic && Catches(graphic) && graphic.Element.Contains(world)
                && RectMask.Shows(graphic.Object, world) && !IsWithin(graphic.Object, except))
            {
                return graphic;
            }
        }
        return null;
    }

    /// <summary>
    /// What a press at this place means. A finger beside a button, on nothing that could be pressed itself, means the
    /// nearest button that is not covered there.
    /// </summary>
    /// <param name="isExact">Whether the finger is on it, not just beside it.</param>
    public static Graphic? Meant(Vector2 world, out bool isExact)
    {
        Graphic? near = null;
        var distance = Interface.Margin;
        isExact = true;
        var shown = DrawOrder.Sorted;
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i] is not Graphic graphic || !Catches(graphic) || !graphic.Element.Contains(world, Interface.Margin)
                || !RectMask.Shows(graphic.Object, world))
            {
                continue;
            }
            if (graphic.Element.Contains(world))
            {
                isExact = near is null || TouchHandlers.Above(graphic.Object) is not null;
                return isExact ? graphic : near;
            }
            var off = DistanceTo(graphic.Element, world);
            if (off < distance && TouchHandlers.Above(graphic.Object) is not null)
            {
                (near, distance) = (graphic, off);
            }
        }
        isExact = false;
        return near;
    }

    private static bool Catches(Graphic graphic) =>
        graphic is { CatchesTouches: true, Visible: true, Object.Layout: not null } && Group.IsTouchable(graphic.Object);

    private static bool IsWithin(SceneObject? thing, SceneObject? whole)
    {
        while (thing is not null && thing != whole)
        {
            thing = thing.Parent;
        }
        return whole is not null && thing == whole;
    }

    private static float DistanceTo(Element element, Vector2 world)
    {
        var point = element.Object.ToLocal(world);
        var rect = element.Rect;
        var outside = new Vector2(
            Math.Max(0, Math.Max(rect.Left - point.X, point.X - rect.Right)),
            Math.Max(0, Math.Max(rect.Top - point.Y, point.Y - rect.Bottom)));
        return outside.Length();
    }
}
