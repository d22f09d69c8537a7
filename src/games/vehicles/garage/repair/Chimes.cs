namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>Old parts that hang from a beam and ring. They stay: the next car is welcomed by those of the last one.</summary>
public sealed class Chimes : Component
{
    private const string Kept = "RepairWorkshop_Chimes";

    /// <summary>Where they hang.</summary>
    public List<SceneObject> hooks = [];

    /// <summary>A string with a part at its end: <see cref="Swing"/>, Thing.</summary>
    public SceneObject chime = null!;

    /// <summary>Shows what hung in the gate the last time.</summary>
    public bool isOld;
    public SoundClip[] notes = [];

    private readonly List<SceneObject> hanging = [];

    /// <param name="parts">Their pictures.</param>
    public void Hang(IReadOnlyList<Picture> parts)
    {
        for (var i = 0; i < Math.Min(parts.Count, hooks.Count); i++)
        {
            var made = chime.Copy(hooks[i]);
            made.LocalPosition = Vector2.Zero;
            made.Need<Swing>().creak = notes[i % notes.Length];
            var thing = made.Child("Thing")!;
            thing.Need<SpriteRenderer>().Picture = parts[i];
            // Small parts are held nearer.
            thing.LocalScale = new Vector2(parts[i].Name.Contains("door", StringComparison.Ordinal) ? 0.5f : 1.5f);
            hanging.Add(made);
        }
    }

    public void Keep(IReadOnlyList<Picture> parts) => Store.Set(Kept, string.Join('|', parts.Select(part => part.Name)));

    /// <summary>Somebody drives through below.</summary>
    public IEnumerator<Wait> Ring()
    {
        foreach (var one in hanging)
        {
            one.Need<Swing>().Push(34);
            Sounds.PlayAt(one.Need<Swing>().creak, one.Position);
            yield return Wait.Seconds(0.28f);
        }
    }

    protected override void OnStart()
    {
        if (isOld)
        {
            Hang([.. Store.Text(Kept).Split('|', StringSplitOptions.RemoveEmptyEntries).Where(name => Content.HasPicture(name)).Select(name => Content.Picture(name))]);
        }
    }
}
