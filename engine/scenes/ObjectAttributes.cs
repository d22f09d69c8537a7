/*
 * Applies the attributes of an object line, one for each call of Set. Names in OfSprites go to a
 * component that draws, through a member looked up by name; the others go through the switch to
 * the object itself. Knows reads the same two lists, so a new object attribute needs its name in
 * OfObjects as well as a case in the switch.
 */
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>What an &lt;Object&gt; line says about the object itself: where it is and how it looks.</summary>
internal static class ObjectAttributes
{
    private static readonly string[] OfSprites = ["sprite", "tint", "order", "sortingLayer", "beside"];

    private static readonly string[] OfObjects =
        ["name", "when", "tag", "layer", "active", "at", "px", "angle", "scale", "depth"];

    public static bool Knows(string name) => OfSprites.Contains(name) || OfObjects.Contains(name);

    public static bool Sprite(XElement element) => element.Attribute("sprite") is not null;

    /// <exception cref="FormatException">The value can't be read, or there is no such attribute.</exception>
    public static void Set(SceneObject thing, Component? sprite, string name, string text, View view, string? from)
    {
        if (OfSprites.Contains(name))
        {
            // The component handed in comes first, then a Renderer the object already has; with
            // neither, even a valid "tint" throws.
            var owner = sprite ?? thing.Get<Renderer>() ?? throw new FormatException($"{thing.Path} shows no picture");
            // Only "sprite" is renamed, to Picture; "tint" or "order" must match a member of the
            // owner's type under that very name.
            var member = Members.Named(owner.GetType(), name == "sprite" ? "Picture" : name)
                ?? throw new FormatException($"{owner.GetType().Name} has no {name}");
            member.Set(owner, SceneValues.Read(member.Type, text, from));
            return;
        }
        switch (name)
        {
            case "name":
                thing.Name = text;
                break;
            // Known, but it changes nothing on the object; without this case it would fall through
            // to the default and throw.
            case "when":
                break;
            case "tag":
                thing.Tag = text;
                break;
            case "layer":
                thing.Layer = (int)SceneValues.Read(typeof(int), text)!;
                break;
            case "active":
                thing.ActiveSelf = (bool)SceneValues.Read(typeof(bool), text)!;
                break;
            case "at":
                thing.LocalPosition = (Vector2)SceneValues.Read(typeof(Vector2), text)!;
                break;
            case "px":
                // A design place, which the view turns into Position, while "at" sets
                // LocalPosition. If both are given, the one set last decides.
                var place = (Vector2)SceneValues.Read(typeof(Vector2), text)!;
                thing.Position = Screen.FromDesign(place, view);
                break;
            case "angle":
                thing.LocalAngle = (float)SceneValues.Read(typeof(float), text)!;
                break;
            case "scale":
                thing.LocalScale = (Vector2)SceneValues.Read(typeof(Vector2), text)!;
                break;
            case "depth":
                thing.Depth = (float)SceneValues.Read(typeof(float), text)!;
                break;
            default:
                throw new FormatException($"An object has no {name}{Similar.To(name, OfObjects.Concat(OfSprites))}");
        }
    }
}
