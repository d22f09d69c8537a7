using System.Diagnostics.CodeAnalysis;

namespace Velundra.Engine;

/// <summary>Whether a thing is still there.</summary>
public static class Existence
{
    /// <summary>False for nothing and for what was destroyed: code may still hold such an object.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) =>
        component is { IsDestroyed: false };

    /// <summary>Switches it on or off, where there is one.</summary>
    public static void Switch(this SceneObject? thing, bool on)
    {
        if (thing.Exists())
        {
            thing.ActiveSelf = on;
        }
    }
}
