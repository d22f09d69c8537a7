namespace Velundra.Spare;

/// <summary>Three lists that move as one: whichever moves takes the others along.</summary>
public sealed class SyncScrollRects : Component
{
    public ScrollView? scroll1;
    public ScrollView? scroll2;
    public ScrollView? scroll3;

    private readonly Dictionary<ScrollView, Vector2> copied = [];
    private bool isSyncing;

    private IEnumerable<ScrollView> All => new[] { scroll1, scroll2, scroll3 }.Where(list => list.Exists())!;

    public void OnScrollChanged(ScrollView source, Vector2 position)
    {
        // A list tells of its movement a moment later, also of one that was only copied to it.
        if (isSyncing || (copied.Remove(source, out var known) && Vector2.Distance(known, position) < 0.0005f))
        {
            return;
        }
        // One that still glides does not pull the list out of a finger's hold.
        if (!source.IsDragged && All.Any(list => list.IsDragged))
        {
            source.Velocity = Vector2.Zero;
            return;
        }
        isSyncing = true;
        foreach (var list in All)
        {
            if (list != source)
            {
                list.Velocity = Vector2.Zero;
                list.NormalizedPosition = position;
                copied[list] = position;
            }
        }
        isSyncing = false;
    }

    protected override void OnStart()
    {
        foreach (var list in All)
        {
            list.Changed += position => OnScrollChanged(list, position);
        }
    }
}
