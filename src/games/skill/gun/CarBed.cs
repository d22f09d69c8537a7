namespace Velundra.Games.Skill.Gun;

/// <summary>The back of the police car. What is found lies there until the car takes it home.</summary>
public sealed class CarBed : Component
{
    private const int Flying = 30;
    private const int Lying = 12;

    /// <summary>Where things come to lie, one upon the other.</summary>
    public Vector2[] places = [];

    public SceneObject found = null!;
    public SoundClip? landing;

    private readonly List<SceneObject> load = [];

    public bool IsEmpty => load.Count == 0;

    public void Take(SpriteRenderer thing)
    {
        var place = places[load.Count % places.Length];
        var copy = found.Copy(Object, thing.Position);
        copy.Angle = thing.Object.Angle;
        var sprite = copy.Need<SpriteRenderer>();
        sprite.Picture = thing.Picture;
        sprite.Order = Flying;
        load.Add(copy);
        copy.JumpLocalTo(place, 1.6f, 0.75f).Then(() => Land(copy));
        copy.ScaleTo(0.62f, 0.75f);
        copy.TurnShortTo(Chance.Range(-20f, 20f), 0.75f);
        // On its way down it falls behind the side of the car.
        CallLater(() => sprite.Order = Lying + load.Count, 0.5f);
    }

    /// <summary>Far away, where nobody sees it, everything finds its child.</summary>
    public void Empty()
    {
        foreach (var thing in load)
        {
            thing.Destroy();
        }
        load.Clear();
    }

    private void Land(SceneObject thing)
    {
        thing.PunchScale(new Vector2(0.08f, -0.1f), 0.35f, 2);
        Sounds.PlayAt(landing, Position);
    }
}
