namespace Velundra.Games.Science.Planets;

/// <summary>
/// A planet. Carried home it is awake and begins to roll on its ring; sent there by a tap it has fallen asleep on the way, and
/// wants to be woken. At home it answers each finger, and later shows its card.
/// </summary>
public sealed class PlanetItem : Carried
{
    private const float FaceTime = 0.9f;

    /// <summary>So near to its ring it is on it, and so far from the tray nobody puts it back.</summary>
    private const float OnRing = 0.7f, FromTray = 2;

    public Picture? awake;
    public Picture? asleep;
    public Picture? glad;

    private SceneObject face = null!;
    private OrbitSlot slot = null!;
    private Step1OrbitManager orbits = null!;
    private bool isInHand;
    private float rolling;
    private double time;

    [NotInScene]
    public PlanetData Data { get; private set; } = null!;

    public OrbitSlot Slot => slot;

    /// <summary>Its place in the tray.</summary>
    public Vector2 Home => StartPosition;

    /// <summary>It is where it belongs, but doesn't know it yet.</summary>
    [NotInScene]
    public bool IsAsleep { get; private set; }

    [NotInScene]
    public bool IsPlaced { get; private set; }

    /// <summary>Nobody holds it and it isn't under way.</summary>
    public bool IsInTray => !IsAtHome && !IsHeld && Lifted != this && Vector2.Distance(Position, StartPosition) < 0.05f;

    public void Setup(PlanetData planetData, OrbitSlot target, Step1OrbitManager owner)
    {
        (Data, slot, orbits) = (planetData, target, owner);
        Object.Tag = planetData.planetType.ToString();
        face = Object.Child("Eyes")!;
        Object.LocalScale = new Vector2(planetData.trayScale);
    }

    public void Show(Picture? look)
    {
        face.Need<SpriteRenderer>().Picture = look;
        CancelCalls(LookUp);
    }

    /// <summary>Laughs, burps or rattles.</summary>
    public void Answer()
    {
        Object.Child("Body")!.Hop(0.14f);
        face.Hop(0.2f);
        Sounds.PlayAt(Data.sound, Position, 0.8f);
        Laugh();
    }

    public void Laugh()
    {
        Show(glad);
        CallLater(LookUp, FaceTime);
    }

    /// <summary>Its note in the song of all.</summary>
    public void Sing() => Sounds.PlayAt(Content.Sound("planets/note"), Position, 0.9f, Data.Pitch);

    /// <summary>Lets somebody pass at this height, and sings.</summary>
    public void StepAside(float height)
    {
        rolling = 0;
        Object.LocalAngle = 0;
        Laugh();
        Sing();
        var way = Position.Y > height ? 1.5f : -1.5f;
        Object.MoveBy(new Vector2(0, way), 0.3f).Ease(Ease.OutBack).Then(() => Object.MoveLocalTo(Vector2.Zero, 0.5f).Ease(Ease.InOutSine));
    }

    /// <summary>Stands still for whoever moves it.</summary>
    public void StopRolling() => rolling = 0;

    protected override void OnPress(Touch touch)
    {
        if (IsAtHome)
        {
            if (IsPlaced)
            {
                Answer();
            }
            return;
        }
        base.OnPress(touch);
        if (IsHeld)
        {
            orbits.voices.PlayPlanetVoice(Data);
        }
    }

    protected override void OnClick(Touch touch)
    {
        if (IsAsleep && slot.IsOccupied)
        {
            IsAsleep = false;
            GameSounds.Effects?.PlayOneShot(Content.Sound("planets/yawn"));
            Settle();
        }
        else if (IsPlaced)
        {
            Find.First<PlanetGameManager>()?.ShowPlanetInfoCard(this);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        isInHand = true;
        base.OnRelease(touch);
        isInHand = false;
    }

    /// <summary>In the hand it is as large as it will be in the sky.</summary>
    protected override void PickUp()
    {
        var size = Object.LocalScale;
        base.PickUp();
        Object.LocalScale = size;
        Object.ScaleTo(slot.Object.Scale, 0.15f).Ease(Ease.OutQuad);
    }

    protected override void PutDown()
    {
        var size = Object.LocalScale;
        base.PutDown();
        Object.LocalScale = size;
        Object.ScaleTo(Data.trayScale, 0.35f).Ease(Ease.OutQuad);
    }

    /// <summary>"Beside the sun", "after Venus": that is a whole ring, and not only the place where the shadow waits.</summary>
    protected override DropPlace? PlaceUnder() =>
        base.PlaceUnder() ?? (IsOnItsRing && Vector2.Distance(Position, StartPosition) > FromTray ? slot.Get<DropPlace>() : null);

    protected override void BeTaken(DropPlace place)
    {
        Object.StopTweens();
        Object.SetParent(slot.Object);
        Object.MoveLocalTo(Vector2.Zero, 0.28f).Ease(Ease.OutCubic);
        Object.ScaleTo(1, 0.28f).Ease(Ease.OutCubic).Then(Arrive);
        IsAsleep = !isInHand && !KnowsTheWay;
        if (IsAsleep)
        {
            Show(asleep);
        }
    }

    protected override void BeRefused(DropPlace place) => orbits.voices.SayMissed(Data);

    protected override void OnFrame()
    {
        if (rolling > 0)
        {
            // To and fro on its ring.
            time += Clock.Delta;
            var sway = (float)Math.Sin(time * 0.9f);
            var ring = Vector2.Normalize(new Vector2(-slot.LocalPosition.Y, slot.LocalPosition.X));
            Object.LocalPosition = ring * (sway * rolling);
            Object.LocalAngle = -sway * 7;
        }
    }

    private bool IsOnItsRing
    {
        get
        {
            var sun = slot.Object.Parent!.Position;
            return Math.Abs(Vector2.Distance(Position, sun) - Vector2.Distance(slot.Position, sun)) < OnRing;
        }
    }

    private void LookUp() => Show(awake);

    private void Arrive()
    {
        slot.OnPlanetPlaced();
        if (IsAsleep)
        {
            GameSounds.Effects?.PlayOneShot(Content.Sound("effects/snore"), 0.6f);
            orbits.voices.SayAsleep(this);
        }
        else
        {
            Settle();
        }
    }

    private void Settle()
    {
        IsPlaced = true;
        Object.PunchScale(0.15f, 0.3f, 3);
        Laugh();
        Sing();
        rolling = 0.16f / Object.Scale.X;
        orbits.OnPlanetPlacedSuccessfully(this);
    }
}
