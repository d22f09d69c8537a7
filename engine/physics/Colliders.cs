/*
 * Keeps the list of running colliders and passes arrivals and departures on to Contacts, which
 * does the work of a step. Begin empties the list and starts the layers, contacts and simulation
 * afresh with it.
 */
namespace Velundra.Engine;

/// <summary>All colliders of the running scenes.</summary>
internal static class Colliders
{
    private static readonly List<Collider> Running = [];
    private static int counter;

    public static IReadOnlyList<Collider> All => Running;

    public static void Begin()
    {
        Running.Clear();
        Layers.Begin();
        Contacts.Begin();
        Simulation.Begin();
    }

    public static void Add(Collider collider)
    {
        // Begin does not reset the counter, so numbers go on rising; Contacts tells its pairs
        // apart by them.
        collider.Number = ++counter;
        Running.Add(collider);
        Contacts.Add(collider);
    }

    public static void Remove(Collider collider)
    {
        Running.Remove(collider);
        Contacts.Remove(collider);
        collider.Solid?.Drop();
        collider.Solid = null;
    }

    public static void Step() => Contacts.Step();
}
