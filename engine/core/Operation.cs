using System.Reflection;

namespace Velundra.Engine;

/// <summary>
/// What a scene binds to a button or a moment of an animation: an operation by name with at most one argument,
/// such as "Bell.Ring" or "Door.Open(2)". Several are separated by ";".
/// </summary>
public sealed class Operation
{
    private readonly List<(SceneObject Target, Component? On, MethodInfo Method, object? Argument)> calls = [];

    public void Invoke()
    {
        foreach (var (target, on, method, argument) in calls)
        {
            if (!target.Exists() || (on is not null && !on.Exists()))
            {
                continue;
            }
            try
            {
                method.Invoke(on ?? (object)target, method.GetParameters().Length == 0 ? null : [argument]);
            }
            catch (TargetInvocationException error)
            {
                Log.Error($"{method.Name} of {target.Path}: {error.InnerException}");
            }
        }
    }

    /// <summary>What "Door.Open(2)" says; without a point it names no target.</summary>
    internal static (string Target, string Method, string? Argument) Read(string text)
    {
        var bracket = text.IndexOf('(');
        var path = bracket < 0 ? text : text[..bracket];
        var dot = path.LastIndexOf('.');
        return (path[..Math.Max(0, dot)], path[(dot + 1)..], bracket < 0 ? null : text[(bracket + 1)..].TrimEnd(')'));
    }

    /// <summary>Adds a call; says what is wrong where the object has no such operation.</summary>
    /// <param name="target">Its own operations come after those of its components.</param>
    /// <param name="method">Its name.</param>
    /// <param name="argument">As written.</param>
    /// <param name="isFromOutside">A downloaded scene asks, which may not call everything.</param>
    /// <param name="find">Finds an object or a component by its name, for operations that take one.</param>
    internal string? Bind(SceneObject target, string method, string? argument, bool isFromOutside = false, Func<string, Type, object?>? find = null)
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public;
        var owners = target.Components.Where(component => !isFromOutside || ComponentTypes.IsOpenToBundles(component.GetType()))
            .Select(object (component) => component).Append(target);
        foreach (var owner in owners)
        {
            foreach (var member in owner.GetType().GetMember(method, MemberTypes.Method, flags))
            {
                var found = (MethodInfo)member;
                var parameters = found.GetParameters();
                // What every component has, such as its own Destroy, is for code: "Star.Destroy" means the whole star.
                if (found.DeclaringType == typeof(Component) || found.DeclaringType == typeof(object)
                    || parameters.Length > 1 || (parameters.Length == 0 && argument is not null))
                {
                    continue;
                }
                object? value = null;
                if (parameters.Length == 1 && !TryArgument(parameters[0], argument, find, out value))
                {
                    continue;
                }
                calls.Add((target, owner as Component, found, value));
                return null;
            }
        }
        return argument is null
            ? $"{target.Path} has no operation {method}{Similar.To(method, owners.SelectMany(owner => owner.GetType().GetMethods(flags)).Select(known => known.Name))}"
            : $"{target.Path} has no operation {method} that takes \"{argument}\"";
    }

    internal Operation For(Dictionary<object, object> twins)
    {
        var copy = new Operation();
        foreach (var (target, on, method, argument) in calls)
        {
            copy.calls.Add((
                (SceneObject)twins.GetValueOrDefault(target, target),
                on is null ? null : (Component)twins.GetValueOrDefault(on, on),
                method,
                argument is null ? null : twins.GetValueOrDefault(argument, argument)));
        }
        return copy;
    }

    private static bool TryArgument(ParameterInfo parameter, string? text, Func<string, Type, object?>? find, out object? value)
    {
        value = parameter.HasDefaultValue ? parameter.DefaultValue : null;
        if (text is null)
        {
            return parameter.HasDefaultValue;
        }
        if (SceneValues.IsReference(parameter.ParameterType))
        {
            value = find?.Invoke(text, parameter.ParameterType);
            return value is not null;
        }
        try
        {
            value = SceneValues.Read(parameter.ParameterType, text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
