namespace Velundra.Games.Vehicles.Garage.Stable;

/// <summary>
/// Sleeps under its blanket: it breathes steam, and a touch lets it murmur. Woken, it opens its eyes, floods the stable with light
/// and gallops out with the blanket as a cape, at once when it is touched again.
/// </summary>
public sealed class Sleeper : Component
{
    private static readonly Color Night = new(0.62f, 0.68f, 0.95f);

    /// <summary>Where a cape flies, and how much smaller it looks there.</summary>
    private static readonly Vector2 Behind = new(-2.1f, 2.9f);
    private const float Cape = 0.72f;

    /// <summary>Seconds until it gallops: when it is touched, and by itself.</summary>
    private const float Soonest = 0.8f, Latest = 2.2f;

    public GarageCar car = null!;
    public SceneObject blanket = null!;
    public SceneObject beam = null!;
    public ParticleSystem steam = null!;
    public ParticleSystem dust = null!;

    private bool isAwake;
    private bool gallops;

    private Puppet Seen => car.body.Need<Puppet>();

    /// <summary>It moves in its sleep, and says something under the blanket.</summary>
    public void Stir(SoundClip murmur)
    {
        blanket.PunchScale(new Vector2(0.05f, -0.07f), 0.7f, 4);
        blanket.PunchTurn(3, 0.8f, 3);
        car.Car.Need<AudioSource>().PlayOneShot(car.Car.Voice("horn"), 0.35f);
        Sounds.PlayAt(Content.Sound("stable/blanket"), Position, 0.7f);
        car.Car.Need<AudioSource>().Remark(murmur);
    }

    public void Wake(SoundClip words)
    {
        isAwake = true;
        steam.Stop();
        dust.Play();
        Sounds.PlayAt(Content.Sound("stable/blanket"), Position);
        car.Car.Do("Leap");
        car.Car.Honk();
        car.Car.Need<AudioSource>().SayNext(words);
        Seen.TintTo(new Color(1, 1, 1), 0.3f);
        beam.ActiveSelf = true;
        beam.ScaleTo(1, 0.25f).From(new Vector2(0.2f, 0.6f)).Ease(Ease.OutQuad);
        blanket.Get<SpriteRenderer>()!.Order = 3;
        blanket.MoveLocalTo(Behind, 0.6f).Ease(Ease.OutBack);
        blanket.ScaleTo(Cape, 0.6f);
        Run(Gallop());
    }

    protected override void OnStart()
    {
        Seen.Tint = Night;
        car.Car.Do("Sleep");
    }

    protected override void OnFrame()
    {
        if (gallops)
        {
            blanket.LocalAngle = 9 + 8 * (float)Math.Sin(Clock.Now * 17);
        }
        else if (blanket.LocalPosition.Y < 2.2f)
        {
            // It breathes, each at its own pace.
            var breath = (float)Math.Sin(Clock.Now * 1.55f + car.selectedCar);
            blanket.LocalPosition = new Vector2(0, 2.03f + 0.035f * breath);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (isAwake && !gallops)
        {
            car.Car.Honk();
        }
    }

    private IEnumerator<Wait> Gallop()
    {
        var woken = Clock.Now;
        yield return new Impatience().Next(Soonest, Latest);
        car.leaving -= Latest - (float)(Clock.Now - woken);
        gallops = true;
        // The others sleep on where they are.
        car.gms.Enabled = false;
        Sounds.PlayAt(Content.Sound("stable/gallop"), Position);
        dust.Play();
        Object.MoveBy(new Vector2(21, 0), 1.8f).Ease(Ease.InQuad);
        for (var jump = 0; jump < 6; jump++)
        {
            yield return car.body.JumpLocalTo(Vector2.Zero, 0.45f, 0.3f);
        }
    }
}
