using System.Reflection;

namespace Velundra.Engine;

/// <summary>Which callbacks a kind of component has, so that what it lacks costs nothing.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Step = 1,
    Frame = 2,
    LateFrame = 4,
    Contacts = 8,
    Touches = 16,

    /// <summary>One of the touches: it follows the finger.</summary>
    Drag = 32,
}

internal static class CallbackTable
{
    private static readonly Dictionary<Type, Callbacks> Known = [];

    public static bool Has(Component component, Callbacks callback) => (Of(component.GetType()) & callback) != 0;

    private static Callbacks Of(Type type)
    {
        if (!Known.TryGetValue(type, out var callbacks))
        {
            // What a class takes over from another is known since that one was looked at.
            callbacks = type == typeof(Component) ? Callbacks.None : Read(type) | Of(type.BaseType!);
            Known[type] = callbacks;
        }
        return callbacks;
    }

    private static Callbacks Read(Type type) =>
        If(type, Callbacks.Step, "OnStep")
        | If(type, Callbacks.Frame, "OnFrame")
        | If(type, Callbacks.LateFrame, "OnLateFrame")
        | If(type, Callbacks.Contacts, "OnContactEnter", "OnContactStay", "OnContactLeave")
        | If(type, Callbacks.Touches, "OnPress", "OnDrag", "OnRelease", "OnClick")
        | If(type, Callbacks.Drag, "OnDrag");

    private static Callbacks If(Type type, Callbacks callback, params string[] methods)
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;
        foreach (var name in methods)
        {
            foreach (var method in type.GetMember(name, MemberTypes.Method, flags))
            {
                if (((MethodInfo)method).IsVirtual)
                {
                    return callback;
                }
            }
        }
        return Callbacks.None;
    }
}
