namespace Velundra.Games.Daily.Dentist;

/// <summary>The camera looks through cheeks and teeth while it is held. Somewhere a germ hides; there it stays.</summary>
public sealed class DentistCamera : DentistGame_Drag
{
    /// <summary>So near to its middle the germ is found.</summary>
    public float reach = 0.55f;

    public SpriteMask screenMask = null!;

    /// <summary>Where it hides, one of many places.</summary>
    public SceneObject germ = null!;

    private readonly List<SceneObject> seen = [];
    private CameraStep step = null!;

    /// <summary>Where germs like to hide.</summary>
    [NotInScene]
    public List<SceneObject> Places { get; set; } = [];

    /// <summary>The nearest place that it hasn't looked at: the search is the child's.</summary>
    protected override Vector2? ToDo =>
        (Places.Where(place => !seen.Contains(place)).MinBy(place => Vector2.Distance(place.Position, Position)) ?? germ).Position;

    protected override Vector2 Rub(double time) => default;

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (Vector2.Distance(to, germ.Position) < reach * Help)
        {
            Target = germ.Position;
            Succeed();
            step.GermWasFound();
            return;
        }
        foreach (var place in Places.Where(place => Vector2.Distance(place.Position, to) < reach && !seen.Contains(place)))
        {
            Succeed();
            seen.Add(place);
            break;
        }
    }

    protected override void OnStart() => step = Find.First<CameraStep>()!;

    protected override void OnFrame()
    {
        base.OnFrame();
        // It goes on showing what it has found.
        screenMask.Enabled = Works || step.germFound;
    }
}
