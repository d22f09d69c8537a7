namespace Velundra.Games.Science.MagnetLab;

/// <summary>The table with what is to be sorted. Each finger may carry a thing of its own.</summary>
public sealed class SortingDragManager : Component
{
    public SceneObject itemTemplate = null!;
    public SceneObject itemsParent = null!;

    /// <summary>Where six or eight things lie.</summary>
    public Vector2[] six = [];
    public Vector2[] eight = [];

    /// <summary>Heard when the storm tips the table.</summary>
    public SoundClip? thunder;

    /// <summary>What a box lets go when it is made to laugh.</summary>
    public SoundClip? laugh;

    /// <summary>A box laughs so often that something falls out; then nobody has to begin again for ever.</summary>
    public int laughs = 12;

    private readonly List<SortableItem> items = [];
    private readonly List<(LabThing Thing, Vector2 Home)> sorted = [];
    private readonly HashSet<LabThing> wrong = [];
    private int remainingItems;
    private bool tips;

    public event Action? OnAllItemsSorted;

    /// <summary>What lies here still, from the left.</summary>
    public IEnumerable<SortableItem> Left => items.Where(item => item.Exists() && !item.IsAtHome);

    /// <summary>Of all things, those that were right at once.</summary>
    public int RightAtOnce => Count - wrong.Count;

    [NotInScene]
    public int Count { get; private set; }

    /// <param name="things">Come mixed onto the table.</param>
    /// <param name="tips">Once, in the middle, all change places.</param>
    public void Initialize(IReadOnlyList<LabThing> things, bool tips)
    {
        this.tips = tips;
        var places = (things.Count > 6 ? eight : six).ToList();
        places.Shuffle();
        Count = remainingItems = things.Count;
        for (var i = 0; i < things.Count; i++)
        {
            Lay(things[i], itemsParent.ToWorld(places[i]));
        }
    }

    /// <summary>
    /// Something is in the wrong box: that tickles, and the last thing that went in there falls out as well. So it is quicker
    /// to think than to try.
    /// </summary>
    public void Tickle(SortableItem item, SortingBox box)
    {
        wrong.Add(item.Thing);
        var last = sorted.FindLastIndex(other => other.Thing.IsIron == (box.acceptedType == SortableType.TypeA));
        if (laughs-- <= 0 || last < 0)
        {
            return;
        }
        var (thing, home) = sorted[last];
        sorted.RemoveAt(last);
        remainingItems++;
        GameSounds.Effects?.PlayOneShot(laugh);
        Lay(thing, box.Position).SlideTo(home);
    }

    private SortableItem Lay(LabThing thing, Vector2 place)
    {
        var item = itemTemplate.Copy<SortableItem>(itemsParent, place);
        item.Thing = thing;
        item.Object.Name = thing.Name;
        item.Object.Tag = thing.IsIron ? "iron" : "other";
        item.Need<SpriteRenderer>().Picture = thing.Picture;
        item.OnSorted += HandleItemSorted;
        items.Add(item);
        return item;
    }

    private void HandleItemSorted(SortableItem item)
    {
        sorted.Add((item.Thing, item.Home));
        remainingItems--;
        if (remainingItems == 0)
        {
            OnAllItemsSorted?.Invoke();
        }
        else if (tips && remainingItems <= Count / 2)
        {
            tips = false;
            Tip();
        }
    }

    private void Tip()
    {
        GameSounds.Effects?.PlayOneShot(thunder);
        itemsParent.PunchTurn(3, 0.9f, 4);
        var left = Left.ToList();
        // One may just be in a hand, or over a box.
        var places = left.ConvertAll(item => item.Home);
        for (var i = 0; i < left.Count; i++)
        {
            left[i].SlideTo(places[(i + 1) % left.Count]);
        }
    }
}
