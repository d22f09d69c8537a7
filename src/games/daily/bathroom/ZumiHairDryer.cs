namespace Velundra.Games.Daily.Bathroom;

/// <summary>The hair dryer stands beside Zumi's head, on the side of the finger, and blows his fur to the other one.</summary>
public sealed class ZumiHairDryer : HandTool
{
    /// <summary>Seconds of drying, both sides together.</summary>
    private const float Dry = 4;

    /// <summary>On one side no more than this counts.</summary>
    private const float MostOfSide = 5;

    /// <summary>It never comes nearer to the middle of the head.</summary>
    private const float Beside = 4.1f;

    public ZumiToothbrushManager ms = null!;
    public Fur fur = null!;
    public List<ParticleSystem> winds = [];

    /// <summary>Blows to the left, until it is turned round.</summary>
    public SpriteRenderer spr = null!;

    /// <summary>Where the air comes out.</summary>
    public SceneObject wind = null!;
    public float rightRotSpeed = 3;
    public float leftRotSpeed = -3;

    [NotInScene]
    public float rightPrograss { get; private set; }

    [NotInScene]
    public float leftPrograss { get; private set; }

    public float Done => Math.Min(1, (rightPrograss + leftPrograss) / Dry);

    /// <summary>One side has had enough, the other one hardly anything.</summary>
    public bool IsOneSided => Done > 0.45f && Math.Min(rightPrograss, leftPrograss) < 0.5f;

    protected override Vector2? ToDo => ms.Head + new Vector2(rightPrograss <= leftPrograss && (rightPrograss < leftPrograss || Position.X >= ms.Head.X) ? Beside : -Beside, 0.4f);

    protected override Vector2 Rub(double time) => new(0, (float)Math.Sin(time * 7) * 0.7f);

    protected override Vector2 Aim(Vector2 place)
    {
        var side = place.X >= ms.Head.X ? 1 : -1;
        return new Vector2(ms.Head.X + side * Math.Max(Beside, Math.Abs(place.X - ms.Head.X)), place.Y);
    }

    protected override void PickUp() => GameSounds.Effects?.PlayOneShot(ms.itemPickupClip);

    protected override void PutDown() => ms.dialogue.Hush();

    protected override void Work(Vector2 from, Vector2 to)
    {
        var isRight = Position.X > ms.Head.X;
        if (isRight)
        {
            rightPrograss = Math.Min(MostOfSide, rightPrograss + Clock.Delta);
        }
        else
        {
            leftPrograss = Math.Min(MostOfSide, leftPrograss + Clock.Delta);
        }
        Succeed();
        fur.Blow(isRight ? FurLook.Left : FurLook.Right, Done);
        ms.dialogue.Hum(ms.dryingClip);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var isLeft = Position.X < ms.Head.X;
        spr.FlipX = isLeft;
        wind.LocalPosition = new Vector2(isLeft ? 1.4f : -1.4f, 0.5f);
        wind.Angle = isLeft ? 0 : 180;
        var lean = (isLeft ? rightRotSpeed : leftRotSpeed) * (Position.Y - ms.Head.Y);
        Object.Angle += (lean - Object.Angle) * FrameConsistentSmoothnes.Smoothness(10);
        Blow(Works);
    }

    protected override void OnDisable() => Blow(false);

    private void Blow(bool blows)
    {
        foreach (var air in winds)
        {
            air.Rate = blows ? 22 : 0;
        }
        if (blows && GameSounds.Trail is { Clip: null } silent)
        {
            silent.Play(ms.dryerClip);
        }
        else if (!blows && GameSounds.Trail is { Clip: not null } sound && sound.Clip == ms.dryerClip)
        {
            sound.Clip = null;
        }
    }
}
