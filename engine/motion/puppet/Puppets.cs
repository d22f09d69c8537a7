namespace Velundra.Engine;

/// <summary>All puppets that are shown; they settle when everything else of a frame is done.</summary>
internal static class Puppets
{
    private static readonly List<Puppet> Shown = [];

    public static void Begin()
    {
        Shown.Clear();
        PuppetPlan.Begin();
        Gaits.Begin();
    }

    public static void Add(Puppet puppet) => Shown.Add(puppet);

    public static void Remove(Puppet puppet) => Shown.Remove(puppet);

    public static void Frame()
    {
        foreach (var puppet in Shown)
        {
            puppet.Settle();
        }
    }
}
