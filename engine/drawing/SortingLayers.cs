namespace Velundra.Engine;

/// <summary>The layers of drawing, from back to front.</summary>
public static class SortingLayers
{
    private static readonly List<string> Names = ["Background", "Default", "Front", "Interface", "Top"];

    /// <summary>Whatever lies there or before it doesn't belong to the scene's own world.</summary>
    internal static readonly int Interface = IndexOf("Interface");

    public static int IndexOf(string name)
    {
        var index = Names.IndexOf(name);
        if (index < 0)
        {
            Log.Error($"There is no sorting layer {name}, but {string.Join(", ", Names)}");
            return 1;
        }
        return index;
    }
}
