namespace Velundra.Games.Skill.Donuts;

/// <summary>A plate takes one donut of each kind, and no second one.</summary>
public sealed class DonutChecker : Component
{
    public Vector2[] spot = [];
    public Guest guest = null!;
    public ParticleSystem? pe;

    private readonly List<SceneObject> donuts = [];
    private Vector2 middle;

    /// <param name="kinds">The tags of what everybody gets.</param>
    public void Await(IReadOnlyList<string> kinds)
    {
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([.. kinds], kinds.Count);
        // However many there will be, they lie in the middle.
        middle = new Vector2(spot.Take(kinds.Count).Average(one => one.X), 0);
    }

    /// <summary>The next free spot, now that this lies here.</summary>
    public Vector2 PlaceDonut(SceneObject donut)
    {
        Need<DropPlace>().takes.Remove(donut.Tag);
        var at = Position + spot[donuts.Count] - middle;
        donuts.Add(donut);
        pe?.Object.Position = at;
        pe?.Play();
        guest.Appear();
        return at;
    }

    /// <summary>The guest has one of these.</summary>
    public void Decline() => guest.Object.Refuse();

    /// <summary>The guest eats it all.</summary>
    public void BeEmptied()
    {
        guest.Eat(donuts.Count);
        for (var i = 0; i < donuts.Count; i++)
        {
            var donut = donuts[i];
            donut.JumpTo(guest.Position + new Vector2(0, -0.4f), 0.4f, 0.3f).After(i * 0.44f);
            donut.ScaleTo(0, 0.3f).Ease(Ease.InQuad).After(i * 0.44f).Then(() => donut.Destroy());
        }
        donuts.Clear();
    }
}
