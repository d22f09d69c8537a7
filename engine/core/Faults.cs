namespace Velundra.Engine;

/// <summary>A fault in one component is told and ends there: the child plays on.</summary>
internal static class Faults
{
    public static void Report(Component owner, Exception error) =>
        Log.Error($"{owner.GetType().Name} on {owner.Object.Path}: {error}");
}
