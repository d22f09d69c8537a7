namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>A car hangs until it is dropped, by the button or by a tap on it, and follows a finger sideways. After a fall a touch pops it.</summary>
public sealed class CarStacking_DragAndDrop : Component
{
    /// <summary>Seen from far away cars are small: so near to one a touch still means it.</summary>
    private const float Near = 0.6f;

    private const float GlideSpeed = 1.5f;

    public float dragSpeed = 15;
    public float minX = -3;
    public float maxX = 3;

    /// <summary>Up to this height cars hang still for a child of four. Beyond, they sway on the cable, more with each car.</summary>
    public int calmScore = 6;

    private readonly Grip grip = new();
    private Body rb = null!;
    private CarStacking_BlockSpawner blockSpawner = null!;
    private CarStacking_GameManager gameManager = null!;
    private float swayTime;
    private float swayPlace;
    private float height;

    [NotInScene]
    public bool hasDropped { get; private set; }

    /// <summary>Hangs in the way of something: −1 is free to the left, 1 to the right. Let go, it glides there.</summary>
    [NotInScene]
    public int wayOut;

    /// <summary>From now on a finger can move it.</summary>
    public void Hang() => (height, swayPlace) = (Position.Y, Position.X);

    public void Drop()
    {
        if (hasDropped)
        {
            return;
        }
        grip.LetGo();
        hasDropped = true;
        rb.GravityScale = 0.6f;
        rb.FreezeRotation = false;
        rb.Velocity = Vector2.Zero;
        Get<CarStacking_RotationController>()?.DisableRotation();
    }

    protected override void OnCreate()
    {
        rb = Need<Body>();
        (rb.GravityScale, rb.FreezeRotation) = (0, true);
        var manager = Find.Named("GameManager")!;
        blockSpawner = manager.Need<CarStacking_BlockSpawner>();
        gameManager = manager.Need<CarStacking_GameManager>();
    }

    protected override void OnFrame()
    {
        // A finger feels what is in the way. Let go, a hanging car only notices it: it would be held in a corner for ever.
        var form = Need<Collider>();
        form.IsTrigger = !hasDropped && (!grip.IsHeld || (form.IsTrigger && wayOut != 0));
        foreach (var touch in Touches.All)
        {
            if (Touches.IsOverInterface(touch.Id))
            {
                continue;
            }
            if (!hasDropped && !blockSpawner.gameOver)
            {
                Follow(touch);
            }
            else if (touch.Phase == TouchPhase.Began && IsMeant(touch.World))
            {
                if (blockSpawner.gameOver)
                {
                    Pop();
                    return;
                }
                Need<CarStacking_BlockController>().Honk();
            }
        }
        if (blockSpawner.canDrop && !hasDropped && !grip.IsHeld)
        {
            Sway();
        }
    }

    /// <summary>Older children get a livelier cable.</summary>
    private int Calm => calmScore + (ChildProfile.Age is { } age ? 4 - age : 0);

    private void MoveAside(float x) => rb.MoveTo(new Vector2(x, height));

    private void Sway()
    {
        var width = Math.Clamp(0.12f * (blockSpawner.score - Calm), 0, 0.9f);
        if (wayOut != 0)
        {
            (swayTime, swayPlace) = (0, Position.X + wayOut * GlideSpeed * Clock.Delta);
            MoveAside(swayPlace);
        }
        else if (width > 0)
        {
            swayTime += Clock.Delta;
            MoveAside(swayPlace + width * MathF.Sin(2 * swayTime));
        }
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            if (!IsMouseNearObject(touch.World))
            {
                grip.Take(touch);
            }
        }
        else if (!touch.IsOver)
        {
            if (blockSpawner.canDrop && grip.HasMoved(touch))
            {
                var target = Math.Clamp(touch.World.X, minX, maxX);
                MoveAside(Position.X + (target - Position.X) * Math.Min(dragSpeed * Clock.Delta, 1));
            }
        }
        else if (grip.Release(touch, out var isTap))
        {
            (swayTime, swayPlace) = (0, Position.X);
            if (!isTap)
            {
                blockSpawner.PointAtDrop();
            }
            else if (DistanceTo(Object, touch.World) < Near)
            {
                blockSpawner.DropCurrentCar();
            }
        }
    }

    /// <summary>A finger so near to a balloon means the balloon.</summary>
    private static bool IsMouseNearObject(Vector2 finger) =>
        Find.All<CarStacking_Env>().Any(one => one.envObjects == EnvObjects.balloon && Vector2.Distance(one.Position, finger) < 1);

    private bool IsMeant(Vector2 point)
    {
        var nearest = blockSpawner.Cars.MinBy(car => DistanceTo(car, point));
        return nearest == Object && DistanceTo(Object, point) < Near;
    }

    private static float DistanceTo(SceneObject car, Vector2 point) =>
        Vector2.Distance(car.Need<Collider>().ClosestPoint(point), point);

    private void Pop()
    {
        Find.Named<AudioSource>("Narrator")?.Play(Need<CarStacking_BlockController>().carVoice);
        gameManager.elapsedTime = 0;
        blockSpawner.SFXAudioSource.PlayOneShot(blockSpawner.dropSpund);
        Find.Named("Hand-Tutorial").Switch(false);
        blockSpawner.PopCar(Object);
    }
}
