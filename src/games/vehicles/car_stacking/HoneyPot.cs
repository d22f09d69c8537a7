namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>
/// A pot of honey that hangs beside the tower: touched, it is poured over all cars that stand there, and those stick together for
/// good. After some more cars there is another one.
/// </summary>
public sealed class HoneyPot : Component
{
    /// <summary>So many cars later the next pot comes.</summary>
    private const int Apart = 3;

    public CarStacking_BlockSpawner tower = null!;
    public AudioSource narrator = null!;
    public SoundClip? offer;
    public SoundClip? poured;
    public SoundClip? thanks;

    /// <summary>What it hangs on, until it is poured.</summary>
    public SceneObject rope = null!;

    /// <summary>Runs down every roof.</summary>
    public Picture coat = null!;
    public ParticleSystem drops = null!;

    /// <summary>From the middle of the view to where it hangs.</summary>
    public Vector2 place = new(-3.6f, 1.7f);

    /// <summary>The same in an upright window.</summary>
    public Vector2 placeUpright = new(-2.4f, 1.2f);

    private int next;
    private bool isOffered;
    private bool isBusy;

    private IEnumerable<SceneObject> Standing => tower.Cars.Where(car => !car.Need<CarStacking_BlockController>().Enabled);

    private Vector2 Home => Camera.Main.Position + (CarStacking_CameraFollow.IsWide ? place : placeUpright);

    protected override void OnStart()
    {
        Object.ActiveSelf = Plays.Bring(3);
        Position = Home;
    }

    protected override void OnLateFrame()
    {
        if (isBusy)
        {
            return;
        }
        var isThere = tower is { gameHasStarted: true, gameOver: false } && tower.score >= next;
        var way = Home + new Vector2(0, isThere ? 0 : 7) - Position;
        Position += way.Length() < 0.002f ? way : way * Math.Min(1, 4 * Clock.Delta);
        if (isThere && !isOffered && tower.score > 0)
        {
            isOffered = true;
            narrator.SayWhenQuiet(offer, () => isBusy || next > 0);
            Object.Hop(0.3f);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (isBusy || tower.gameOver || !Standing.Any())
        {
            Object.Hop(0.2f);
            return;
        }
        isBusy = true;
        Run(Pour());
    }

    private IEnumerator<Wait> Pour()
    {
        next = tower.score + Apart;
        rope.ActiveSelf = false;
        yield return Object.MoveTo(new Vector2(-1.5f, tower.highestY + 0.9f), 0.4f).Ease(Ease.OutQuad);
        yield return Object.TurnTo(-115, 0.25f);
        Sounds.PlayAt(poured, Position);
        drops.Play();
        foreach (var car in Standing.OrderByDescending(car => car.Position.Y).ToList())
        {
            if (!car.Exists() || tower.gameOver)
            {
                continue;
            }
            car.Need<Body>().Kind = BodyKind.Fixed;
            Cover(car);
            yield return Wait.Seconds(0.12f);
        }
        narrator.SayWhenQuiet(thanks, () => tower.gameOver);
        yield return Wait.Seconds(0.3f);
        yield return Object.TurnTo(0, 0.3f);
        rope.ActiveSelf = true;
        isBusy = false;
    }

    /// <summary>On whichever of its sides is up.</summary>
    private void Cover(SceneObject car)
    {
        if (car.Child("Honey") is not null)
        {
            return;
        }
        var made = new SceneObject("Honey", car);
        var bounds = car.Need<Collider>().Bounds;
        made.Position = new Vector2(bounds.Center.X, bounds.Max.Y - 0.1f);
        made.Angle = 0;
        var shown = made.Add<SpriteRenderer>();
        (shown.Picture, shown.Order) = (coat, 3);
        made.ScaleTo(new Vector2(Math.Min(1, bounds.Size.X / 1.9f), 1), 0.5f).From(new Vector2(0.2f, 0.1f)).Ease(Ease.OutBack);
    }
}
