namespace Velundra.Games.Skill.RoofGarden;

/// <summary>A pot that thinks of what it needs. When it has got that, it blooms.</summary>
public sealed class FlowerOnDrag : Component
{
    public Picture? blooming;
    public SpriteRenderer wish = null!;
    public Picture? water;
    public Picture? food;

    private readonly Queue<string> needs = [];

    public event Action<FlowerOnDrag>? Served;

    /// <summary>The tag of the tool it needs now.</summary>
    public string Tag => needs.TryPeek(out var tool) ? tool : "";

    public bool NeedsSomething => needs.Count > 0;

    /// <param name="tools">Their tags, in the order in which it needs them.</param>
    public void Await(IEnumerable<string> tools)
    {
        foreach (var tool in tools)
        {
            needs.Enqueue(tool);
        }
        Wish();
    }

    /// <summary>The tool has done its work.</summary>
    public void Serve()
    {
        needs.Dequeue();
        Wish();
        if (!NeedsSomething)
        {
            Need<SpriteRenderer>().Picture = blooming;
            Object.PunchScale(new Vector2(-0.14f, 0.2f), 0.7f, 3);
        }
        Served?.Invoke(this);
    }

    protected override void OnPress(Touch touch) => Object.Hop(0.06f);

    private void Wish()
    {
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([Tag], NeedsSomething ? 1 : 0);
        wish.Object.ActiveSelf = NeedsSomething;
        wish.Picture = Tag == "water" ? water : food;
        wish.Object.Hop(0.2f);
    }
}
