namespace Velundra.Games.Skill.Donuts;

/// <summary>A plate takes one donut of each kind, and no second one. Some lie there already: what a guest lacks is seen beside the others.</summary>
public sealed class DonutChecker : Component
{
    private const float Pale = 0.4f;

    public Vector2[] spot = [];
    public Guest guest = null!;
    public ParticleSystem? pe;

    private readonly List<SceneObject> donuts = [];
    private readonly Dictionary<string, SpriteRenderer> wishes = [];

    /// <param name="kinds">What everybody gets, in the same order on every plate.</param>
    /// <param name="missing">What isn't there yet.</param>
    /// <param name="tells">A pale picture says so all the time; otherwise one asks the guest.</param>
    public void Await(IReadOnlyList<SceneObject> kinds, SceneObject missing, bool tells)
    {
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([missing.Tag], 1);
        var middle = new Vector2(spot.Take(kinds.Count).Average(one => one.X), 0);
        for (var i = 0; i < kinds.Count; i++)
        {
            var donut = new SceneObject(kinds[i].Name) { Position = Position + spot[i] - middle, LocalScale = new Vector2(DonutScaleUp.OnPlate) };
            var sprite = donut.Add<SpriteRenderer>();
            (sprite.Picture, sprite.Order) = (kinds[i].Need<SpriteRenderer>().Picture, 7);
            if (kinds[i] == missing)
            {
                wishes[missing.Tag] = sprite;
                sprite.Alpha = tells ? Pale : 0;
            }
            else
            {
                donuts.Add(donut);
            }
        }
    }

    /// <summary>Its spot, now that this lies here.</summary>
    public Vector2 PlaceDonut(SceneObject donut)
    {
        var at = wishes[donut.Tag].Position;
        wishes[donut.Tag].Object.Destroy();
        wishes.Remove(donut.Tag);
        donuts.Add(donut);
        pe?.Object.Position = at;
        pe?.Play();
        guest.Appear();
        return at;
    }

    /// <summary>The guest has one of these, and thinks of what it would like.</summary>
    public void Decline()
    {
        guest.Object.Refuse();
        ShowWishes();
    }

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

    protected override void OnStart() => guest.Touched += ShowWishes;

    private void ShowWishes()
    {
        foreach (var wish in wishes.Values)
        {
            wish.FadeTo(0.75f, 0.2f).Then(() => wish.FadeTo(0, 0.5f).After(1.6f));
            wish.Object.Hop(0.25f);
        }
    }
}
