namespace Velundra.Engine;

/// <summary>The components of a program, as the compiler has written them down.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public abstract class ComponentsAttribute : Attribute
{
    public abstract (string Name, string Space, Type Type)[] All { get; }
}
