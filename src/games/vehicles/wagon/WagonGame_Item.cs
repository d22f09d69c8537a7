namespace Velundra.Games.Vehicles.Wagon;

/// <summary>Sways down under its umbrella. Who misses the bus sits down beside the road and waves.</summary>
public sealed class WagonGame_Item : Component
{
    /// <summary>Where nobody falls any farther.</summary>
    private const float Ground = -3.9f;

    public SpriteRenderer umbrella = null!;
    public SpriteRenderer figure = null!;
    public SceneObject lantern = null!;

    /// <summary>Degrees to which it swings, and how fast.</summary>
    public float maxAngle = 9;
    public float rotationSpeed = 2.2f;

    [NotInScene]
    public Item kind = null!;

    [NotInScene]
    public float fall;

    private double phase;

    /// <summary>On the roof, from the middle.</summary>
    [NotInScene]
    public int seat;

    /// <summary>Nobody has caught it, and it hasn't sat down.</summary>
    [NotInScene]
    public bool IsInTheAir { get; private set; } = true;

    /// <summary>Somebody has sat down beside the road.</summary>
    public event Action<WagonGame_Item>? Missed;

    /// <summary>The umbrella isn't needed any more: the wind takes it.</summary>
    public void LoseUmbrella()
    {
        IsInTheAir = false;
        var cover = umbrella.Object;
        cover.SetParent(null);
        cover.MoveBy(new Vector2(Chance.Range(1.5f, 3), 3), 0.9f).Ease(Ease.OutQuad);
        cover.TurnBy(70, 0.9f);
        umbrella.FadeTo(0, 0.9f).Then(() => cover.Destroy());
        lantern.ActiveSelf = false;
        Object.TurnShortTo(0, 0.2f);
    }

    /// <summary>It flies off: this is not its bus, or there is none any more.</summary>
    public void FlyOff(float side = 1)
    {
        if (!IsInTheAir)
        {
            return;
        }
        IsInTheAir = false;
        Get<Body>()?.Destroy();
        Get<Collider>()?.Enabled = false;
        Object.MoveBy(new Vector2(side * 5, 8), 1.3f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }

    protected override void OnStart() => phase = Chance.Range(0, MathF.Tau);

    protected override void OnFrame()
    {
        if (!IsInTheAir)
        {
            return;
        }
        phase += Clock.Delta * rotationSpeed;
        Object.Angle = maxAngle * (float)Math.Sin(phase);
        if (Get<Body>() is { } body)
        {
            body.Velocity = new Vector2(0.5f * (float)Math.Cos(phase), -fall);
        }
        if (Position.Y < Ground)
        {
            Run(SitDown());
        }
    }

    private IEnumerator<Wait> SitDown()
    {
        Get<Body>()?.Destroy();
        Get<Collider>()?.Enabled = false;
        LoseUmbrella();
        Missed?.Invoke(this);
        Object.Hop(0.2f);
        yield return Object.TurnTo(14, 0.18f).BackAndForth(4);
        yield return figure.FadeTo(0, 0.5f);
        Object.Destroy();
    }
}
