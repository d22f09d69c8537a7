namespace Velundra.Tests.Engine.Physics;

/// <summary>Remembers whom its object met.</summary>
internal sealed class Witness : Component
{
    private readonly List<string> seen = [];

    public int Stays { get; private set; }

    public Contact Last { get; private set; }

    public Action<Collider>? Answer { get; set; }

    public string Take()
    {
        var text = string.Join(", ", seen);
        seen.Clear();
        return text;
    }

    protected internal override void OnContactEnter(Collider other)
    {
        seen.Add($"enter {other.Object.Name}");
        Last = Contact.Now;
        Answer?.Invoke(other);
    }

    protected internal override void OnContactStay(Collider other) => Stays++;

    protected internal override void OnContactLeave(Collider other) => seen.Add($"leave {other.Object.Name}");
}
