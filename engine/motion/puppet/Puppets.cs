namespace Velundra.Engine;

/// <summary>All puppets that are shown; they settle when everything else of a frame is done.</summary>
internal static class Puppets
{
    private static readonly List<Puppet> Shown = [];

    // Whoever draws a part anew sees it at once.
    static Puppets() => Content.Changed += _ => Forget();

    public static void Begin()
    {
        Shown.Clear();
        Forget();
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

    private static void Forget()
    {
        PuppetPlan.Begin();
        Gaits.Begin();
        PuppetSheet.Begin();
        PuppetOutfit.Begin();
    }
}
