namespace Velundra.Games.Skill.Swings;

/// <summary>A sand mould that sits on a swing, and goes to and fro with it until a hand takes it.</summary>
public sealed class ShapeOnClick : ReturningItem
{
    private const float Arrived = 0.02f;

    /// <summary>Which of the shapes it is.</summary>
    public int shapeNum;

    /// <summary>What its print in the sand looks like, and who comes out of it.</summary>
    public Picture? print;
    public Picture? friend;

    public SoundClip? voice;
    public SoundClip? friendVoice;

    /// <summary>All moulds look alike from behind.</summary>
    public Picture? back;

    private Picture? front;
    private SceneObject? seat;
    private bool isAway;
    private bool isHeld;

    /// <summary>Nobody sees what it is before a finger has turned it round.</summary>
    [NotInScene]
    public bool IsTurned { get; private set; }

    public bool IsInHand => IsHeld;

    public void TurnAway()
    {
        var sprite = Need<SpriteRenderer>();
        (front, sprite.Picture, IsTurned) = (sprite.Picture, back, true);
    }

    /// <summary>Somebody else has it now.</summary>
    public void BeHat()
    {
        Need<Collider>().Enabled = Enabled = false;
        Object.TurnShortTo(0, 0.2f);
    }

    public void Sit(SceneObject on)
    {
        seat = on;
        Position = on.Position;
    }

    protected override void OnPress(Touch touch)
    {
        var game = Find.First<SwingGameController>();
        if (IsAtHome)
        {
            game?.Pat(this);
            return;
        }
        game?.Say(this);
        if (IsTurned)
        {
            IsTurned = false;
            Need<SpriteRenderer>().Picture = front;
            Object.Hop(0.2f);
            game?.Tutorial();
            return;
        }
        base.OnPress(touch);
    }

    protected override void PickUp()
    {
        base.PickUp();
        isAway = isHeld = true;
        Object.TurnShortTo(0, 0.2f);
    }

    protected override void PutDown()
    {
        base.PutDown();
        isHeld = false;
    }

    protected override void OnFrame()
    {
        if (seat is null || IsAtHome)
        {
            return;
        }
        // Its seat doesn't wait where it was.
        StartPosition = seat.Position;
        isAway &= isHeld || Vector2.Distance(Position, StartPosition) > Arrived;
        if (!isAway)
        {
            Position = StartPosition;
            Object.Angle = seat.Angle;
        }
    }

    /// <summary>It lies in its print, full of sand.</summary>
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        ItsGame?.zumi?.Clap();
        Object.MoveTo(place.Position, 0.15f).Ease(Ease.OutCubic);
        Object.TurnShortTo(place.Object.Angle, 0.15f);
    }
}
