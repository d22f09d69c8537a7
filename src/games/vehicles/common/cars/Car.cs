namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// One of the six cars, alive: it blinks, watches the child's finger, moves its mouth when it speaks. However it is moved,
/// by hand, by a tween or by physics, its wheels turn and its body leans.
/// </summary>
public sealed class Car : Figure
{
    /// <summary>Degrees of leaning for each unit a second that it gains in a second.</summary>
    private const float Lean = 0.28f;
    private const float MostLean = 7;

    /// <summary>Farther in one frame it wasn't driven but put.</summary>
    private const float Jump = 3;

    /// <summary>It is the one that the child has chosen; of whoever has not chosen yet, each in its turn.</summary>
    public bool chosen;

    /// <summary>Semitones from C to the key of the scene's tune: horns are part of it.</summary>
    public int key;

    /// <summary>Units a second at which the land passes by, where that moves instead of the car.</summary>
    [NotInScene]
    public float PassingSpeed { get; set; }

    private readonly PuppetJoint[] wheels = new PuppetJoint[2];
    private readonly float[] radii = new float[2];
    private Puppet puppet = null!;
    private AudioSource horn = null!;
    private PuppetJoint body = null!;
    private Vector2 before;
    private float speed;
    private float gain;

    /// <summary>fandogh, limoo, pahlavoon, bibi, barfi or nokhodi.</summary>
    public string Who => puppet.Figure[(puppet.Figure.IndexOf('/') + 1)..];

    /// <summary>Its own lines and sounds: <c>Voice("horn")</c> is "cars/bibi-horn".</summary>
    public SoundClip? Voice(string what) => Content.HasSound($"{puppet.Figure}-{what}") ? Content.Sound($"{puppet.Figure}-{what}") : null;

    public void Honk()
    {
        Do("Honk");
        Sound();
    }

    /// <summary>What a touch does: it honks, then says something, or shows its weakness. Nobody is interrupted for it.</summary>
    public void Answer()
    {
        switch (Deck.Draw($"{puppet.Figure}.answers", 3))
        {
            case 0:
                Honk();
                Remark("touch1");
                break;
            case 1:
                Honk();
                Remark("touch2");
                break;
            default:
                ShowWeakness();
                Remark("weak");
                break;
        }
    }

    /// <summary>Giggles, jumps into a puddle, brakes for a ladybird, dozes off, fans itself or hiccups: each its own way.</summary>
    public void ShowWeakness()
    {
        Do(Who);
        Sound();
    }

    /// <summary>For almost three seconds, whoever it is.</summary>
    public void Giggle()
    {
        Do("Giggle");
        Sound();
    }

    /// <summary>A part comes off, or is put on again: door, bumper, headlight, mirror, wheel-back, wheel-front.</summary>
    public void Has(string part, bool isOn) => puppet.Joint(part).MoreSize = isOn ? Vector2.One : Vector2.Zero;

    /// <summary>A wheel gives way on its spring.</summary>
    /// <param name="wheel">0 the back one, 1 the front one.</param>
    /// <param name="way">In units, as the car stands.</param>
    public void Spring(int wheel, Vector2 way)
    {
        var unit = Vector2.Distance(puppet.PlaceOn("rider", Vector2.Zero), puppet.PlaceOn("rider", new Vector2(100, 0))) / 100;
        (wheels[wheel].MoreX, wheels[wheel].MoreY) = (way.X / unit, -way.Y / unit);
    }

    /// <summary>Where a part sits, to put on what fits there.</summary>
    public Vector2 PlaceOf(string part) => puppet.PlaceOf(part);

    protected override void OnCreate()
    {
        puppet = Need<Puppet>();
        if (chosen)
        {
            puppet.Figure = $"cars/{(SelectedCar.IsChosen ? SelectedCar.Name : Deck.Draw("Cars", SelectedCar.Names))}";
        }
        base.OnCreate();
        body = puppet.Joint("body");
        (wheels[0], wheels[1]) = (puppet.Joint("wheel-back"), puppet.Joint("wheel-front"));
        horn = Object.Add<AudioSource>();
        horn.Pitch = MathF.Pow(2, key / 12f);
    }

    protected override void OnStart()
    {
        before = Position;
        for (var i = 0; i < 2; i++)
        {
            // They stand on the ground, and so does the car.
            radii[i] = Math.Max(0.05f, Vector2.Distance(puppet.PlaceOf(wheels[i].Name), Position + AlongX(puppet.PlaceOf(wheels[i].Name))));
        }
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var along = Vector2.Normalize(Vector2.TransformNormal(Vector2.UnitX, Object.World));
        var way = Vector2.Dot(Position - before, along);
        before = Position;
        if (Clock.Delta <= 0)
        {
            return;
        }
        way = (Math.Abs(way) > Jump ? 0 : way) + PassingSpeed * Clock.Delta;
        var forwards = puppet.FacesLeft ? -way : way;
        for (var i = 0; i < 2; i++)
        {
            wheels[i].Turn = (wheels[i].Turn + forwards / radii[i] * 180 / MathF.PI) % 360;
        }
        var now = forwards / Clock.Delta;
        gain += (Math.Clamp((now - speed) / Clock.Delta, -60, 60) - gain) * Math.Min(1, 9 * Clock.Delta);
        speed = now;
        // Cars don't shift from one foot to the other as much as others do.
        body.MoreTurn = body.MoreTurn * 0.25f - Math.Clamp(gain * Lean, -MostLean, MostLean);
    }

    protected override bool Says(SoundClip clip) => Speakers.Of(clip) == Who;

    private Vector2 AlongX(Vector2 place)
    {
        var along = Vector2.Normalize(Vector2.TransformNormal(Vector2.UnitX, Object.World));
        return along * Vector2.Dot(place - Position, along);
    }

    private void Sound() => horn.PlayOneShot(Voice("horn"));

    private void Remark(string line) => CallLater(() => Need<AudioSource>().Remark(Voice(line)), 0.7f);
}
