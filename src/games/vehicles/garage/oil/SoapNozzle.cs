using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>Hangs beside the petrol and looks much like it, but blows soap bubbles, which make any car sneeze.</summary>
public sealed class SoapNozzle : Component
{
    private const float Below = 2.6f;

    /// <summary>From the tank to its middle while it blows.</summary>
    private static readonly Vector2 Beside = new(1.5f, 1);

    public SceneObject filler = null!;
    public LineRenderer hose = null!;
    public SceneObject hoseStart = null!;
    public ParticleSystem bubbles = null!;
    public AudioSource zumi = null!;

    private Car car = null!;
    private bool isBusy;

    private Vector2 Home => hoseStart.Position - new Vector2(0, Below);

    /// <summary>Where the hose comes from: in a high window, too, nobody sees its end.</summary>
    private Vector2 Above => hoseStart.Position + new Vector2(0, Camera.Main.Outside.Above);

    public void Come(Car hungry)
    {
        car = hungry;
        Object.ActiveSelf = hose.Object.ActiveSelf = true;
        Object.MoveTo(Home, 0.6f).From(Above).Ease(Ease.OutBack);
    }

    public void Leave()
    {
        // It may be blowing just now.
        StopAll();
        isBusy = true;
        Object.MoveTo(Above + new Vector2(0, 2.5f), 0.6f).Ease(Ease.InQuad);
    }

    protected override void OnStart() => Object.ActiveSelf = hose.Object.ActiveSelf = false;

    protected override void OnLateFrame()
    {
        hose.Clear();
        hose.Add(Above + new Vector2(0, 1));
        hose.Add(Position + new Vector2(0.3f, 0.35f));
    }

    protected override void OnPress(Touch touch)
    {
        if (!isBusy)
        {
            isBusy = true;
            HandTutorial.Here?.CountWrong();
            Run(Blow());
        }
    }

    private IEnumerator<Wait> Blow()
    {
        yield return Object.MoveTo(filler.Position + Beside, 0.45f).Ease(Ease.InOutSine);
        bubbles.Position = filler.Position;
        bubbles.Play();
        Sounds.PlayAt(Content.Sound("effects/bubble"), Position);
        zumi.SaySoon(Content.Sound("oil/bubbles"));
        yield return Wait.Seconds(0.7f);
        car.Do("Honk");
        Sounds.PlayAt(Content.Sound("effects/boing"), car.Position, 0.7f);
        yield return Wait.Seconds(0.6f);
        yield return Object.MoveTo(Home, 0.5f).Ease(Ease.InOutSine);
        isBusy = false;
    }
}
