namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>A car: tells the tower when it has come to rest on it.</summary>
public sealed class CarStacking_BlockController : Component
{
    /// <summary>After so many seconds on the tower a little rocking is rest enough, and after twice as many any.</summary>
    private const float Patience = 4;

    public float velocityThreshold = 0.01f;
    public float angularThreshold = 1;

    /// <summary>Comes from the right.</summary>
    public bool positiveDirection = true;

    public SoundClip? carVoice;
    public SoundClip? dropSound;
    public SoundClip? landSound;
    public string carName = "";
    public Color titleTextColor = new(0.29f, 0.22f, 0.4f);
    public float handTutorialDuration = 1;

    private Body rb = null!;
    private CarStacking_BlockSpawner spawner = null!;
    private CarStacking_RotationController controller = null!;
    private CarStacking_DragAndDrop drag = null!;
    private SpriteRenderer? handTutorial;
    private Routine? handTutorialRoutine;
    private bool touchedSomething;
    private float sinceTouch;

    public void StartHandTutorial(Vector2 start, Vector2 end, float duration)
    {
        if (handTutorial.Exists())
        {
            StopHandTutorial();
            handTutorialRoutine = Run(MoveHand(handTutorial, start, end, duration));
        }
    }

    public void StopHandTutorial()
    {
        Stop(handTutorialRoutine);
        if (handTutorial.Exists())
        {
            handTutorial.Object.StopTweens();
            handTutorial.Visible = false;
        }
    }

    /// <summary>A car on the tower answers a finger.</summary>
    public void Honk()
    {
        spawner.SFXAudioSource.PlayOneShot(dropSound);
        spawner.Puff(Position);
    }

    /// <summary>The springs give: flatter, higher, and back.</summary>
    public void EnableCollisionAnimation() => Run(CollisionScale());

    protected override void OnCreate()
    {
        rb = Need<Body>();
        controller = Need<CarStacking_RotationController>();
        drag = Need<CarStacking_DragAndDrop>();
        spawner = Find.First<CarStacking_BlockSpawner>()!;
        handTutorial = Find.Named<SpriteRenderer>("Hand-Tutorial");
        if (handTutorial is null)
        {
            Log.Warn("Hand-Tutorial not found in scene. Tutorial hand will not work.");
        }
        else
        {
            handTutorial.Visible = false;
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Lap")
        {
            spawner.CarLost();
            Object.Destroy();
        }
        else if (other.IsTrigger)
        {
            return;
        }
        else if (!drag.hasDropped)
        {
            Bump(other);
        }
        else if (other.Object.Tag == "Stack" && !touchedSomething)
        {
            touchedSomething = true;
            spawner.SFXAudioSource.PlayOneShot(landSound);
            spawner.Puff(new Vector2(Position.X, Need<Collider>().Bounds.Min.Y));
            EnableCollisionAnimation();
        }
    }

    protected override void OnContactLeave(Collider other)
    {
        if (!drag.hasDropped && !other.IsTrigger && !spawner.gameOver)
        {
            drag.wayOut = 0;
            spawner.Run(spawner.EnableAllButtons(spawner.canDrop, 0));
            spawner.ShowNextMove();
            controller.EnableRotation();
            rb.Velocity = Vector2.Zero;
            StopHandTutorial();
        }
    }

    protected override void OnFrame()
    {
        if (!touchedSomething)
        {
            return;
        }
        sinceTouch += Clock.Delta;
        var leniency = sinceTouch < Patience ? 1 : 10;
        if (Math.Abs(rb.Velocity.X) < velocityThreshold * leniency && Math.Abs(rb.Velocity.Y) < velocityThreshold * leniency
            && Math.Abs(rb.AngularVelocity) < angularThreshold * leniency)
        {
            spawner.CarLanded(Object);
            (rb.Velocity, rb.AngularVelocity) = (Vector2.Zero, 0);
            rb.Sleep();
            Enabled = false;
        }
    }

    /// <summary>A held car has run into something: the hand shows the way out, and nothing else works until then.</summary>
    private void Bump(Collider other)
    {
        spawner.Run(spawner.EnableAllButtons(false, 0));
        spawner.hint?.PauseTutorial();
        controller.DisableRotation();
        drag.wayOut = other.Bounds.Center.X > 0 ? -1 : 1;
        StartHandTutorial(Position, Position + new Vector2(drag.wayOut, 0), handTutorialDuration);
    }

    private IEnumerator<Wait> MoveHand(SpriteRenderer hand, Vector2 start, Vector2 end, float duration)
    {
        hand.Picture = spawner.Need<PoppingHand>().handSp2;
        hand.Visible = true;
        yield return hand.Object.MoveTo(end, duration).From(start).Ease(Ease.Linear);
        yield return Wait.Seconds(0.4f);
        hand.Visible = false;
    }

    private IEnumerator<Wait> CollisionScale()
    {
        var scale = Object.LocalScale;
        var up = Vector2.TransformNormal(Vector2.UnitY, Object.World);
        var upright = Math.Abs(up.X) > Math.Abs(up.Y) ? Vector2.UnitX : Vector2.UnitY;
        yield return Object.ScaleTo(scale * (Vector2.One - 0.05f * upright), 0.05f).Ease(Ease.InOutSine);
        yield return Object.ScaleTo(scale * (Vector2.One + 0.05f * upright), 0.05f).Ease(Ease.InOutSine);
        yield return Wait.Seconds(0.05f);
        yield return Object.ScaleTo(scale, 0.05f).Ease(Ease.InOutSine);
    }
}
