namespace Velundra.Games.Science.Maze;

/// <summary>
/// What Zumi rides, and how he sits in it. Seen from the side, from before and from behind it is drawn; he is the living figure
/// in it.
/// </summary>
public sealed class Vehicle : Component
{
    private const float Bob = 0.025f;

    /// <summary>Of the rider, and of what stands on the ground.</summary>
    private const int InFront = 2, Behind = -1;

    /// <summary>Three for each kind: from the side, from before, from behind.</summary>
    public Picture[] pictures = [];

    /// <summary>Where his feet would stand under the seat, and how much of him is hidden there, in units.</summary>
    public Vector2 seat;
    public float hidden;

    /// <summary>What he takes his photos with.</summary>
    public SceneObject? camera;
    public SpriteRenderer body = null!;

    private Puppet figure = null!;
    private int kind;
    private int view;
    private bool moves;
    private float driven;

    public Zumi Zumi = null!;

    /// <summary>In the world.</summary>
    public Vector2 Seat => Position + seat;

    public void Show(PlayerController.PlayerMode mode)
    {
        var rides = mode is PlayerController.PlayerMode.Motor or PlayerController.PlayerMode.Car or PlayerController.PlayerMode.Boat;
        kind = rides ? (int)mode - 1 : kind;
        (figure.Sunk, figure.HasShadow) = rides ? (hidden, false) : (0, true);
        camera.Switch(mode == PlayerController.PlayerMode.Take_Photo);
        if (rides)
        {
            Zumi.Object.Position = Seat;
        }
        else
        {
            figure.View = "front";
        }
        Draw();
    }

    /// <param name="direction">Where it is going. At rest it keeps looking where it went.</param>
    public void Face(Vector2 direction)
    {
        moves = direction != Vector2.Zero;
        if (!moves)
        {
            return;
        }
        view = Math.Abs(direction.X) > Math.Abs(direction.Y) ? 0 : direction.Y < 0 ? 1 : 2;
        body.FlipX = view == 0 && direction.X < 0;
        figure.FacesLeft = body.FlipX;
        figure.View = view switch
        {
            0 => "side",
            1 => "front",
            _ => "back",
        };
        Draw();
    }

    /// <summary>Runs its nose against something.</summary>
    public void Bump(Vector2 way)
    {
        Face(way);
        moves = false;
        body.Object.PunchPlace(way * 0.16f, 0.5f, 5);
        Zumi.Do("Surprised");
    }

    /// <summary>Rolls back a little, so that it doesn't stand in the picture, or comes again.</summary>
    /// <param name="aside">From where he has stopped.</param>
    /// <param name="isBeyond">Behind all else.</param>
    public void Park(Vector2 aside, bool isBeyond = false)
    {
        body.Order = isBeyond || aside.Y > 0.1f ? Behind : InFront;
        body.Object.MoveLocalTo(aside, 0.4f).Ease(Ease.InOutSine);
    }

    /// <summary>On foot beside a sight he turns to it for a moment, and then to the child.</summary>
    public void LookBackAt(Vector2 place) => Zumi.LookAt(place, 0.3f);

    protected override void OnCreate()
    {
        figure = Zumi.Need<Puppet>();
        Draw();
    }

    protected override void OnFrame()
    {
        if (moves)
        {
            driven += Clock.Delta;
            body.LocalPosition = new Vector2(0, Bob * MathF.Abs(MathF.Sin(driven * 13)));
        }
    }

    private void Draw() => body.Picture = pictures.ElementAtOrDefault(kind * 3 + view);
}
