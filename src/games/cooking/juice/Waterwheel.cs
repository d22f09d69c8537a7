namespace Velundra.Games.Cooking.Juice;

/// <summary>
/// Turns as the brook drives it, hurries when the press needs it, and under every finger. On a dry morning the child turns it by hand
/// until the water comes.
/// </summary>
public sealed class Waterwheel : Component
{
    private const float Slow = 13;
    private const float Fast = 260;

    /// <summary>Degrees by hand until the water comes.</summary>
    private const float Enough = 420;

    /// <summary>Where its buckets are.</summary>
    private const float Rim = 1.95f;

    public ParticleSystem water = null!;
    public SoundClip? sound;

    /// <summary>What Zumi knows about it.</summary>
    public SoundClip? remark;

    private readonly Grip grip = new();
    private float speed = Slow;
    private float wound = Enough;

    [NotInScene]
    public bool IsDry => wound < Enough;

    public void Hurry() => speed = Fast;

    public void RunDry()
    {
        (wound, speed) = (0, 0);
        water.Stop();
        water.Clear();
    }

    /// <summary>They go round in its buckets, head up, and jump off again.</summary>
    public IEnumerator<Wait> GiveRide(IReadOnlyList<Picture> guests)
    {
        var riders = guests.Select(guest =>
        {
            var rider = new SceneObject("Rider", null) { LocalScale = new Vector2(0.62f) };
            var shown = rider.Add<SpriteRenderer>();
            (shown.Picture, shown.Order) = (guest, 27);
            rider.Add<ComeIn>();
            return rider;
        }).ToList();
        for (var time = 0f; time < 3.4f; time += Clock.Delta)
        {
            speed = 80;
            for (var i = 0; i < riders.Count; i++)
            {
                var (sin, cos) = MathF.SinCos((360f * i / riders.Count - Object.LocalAngle) * -MathF.PI / 180);
                riders[i].Position = Position + new Vector2(cos, sin) * Rim;
                riders[i].Angle = 8 * MathF.Sin(time * 5 + i);
            }
            yield return Wait.Frame;
        }
        foreach (var rider in riders)
        {
            rider.JumpTo(rider.Position + new Vector2(-5, -3), 2, 0.7f).Then(() => rider.Destroy());
        }
    }

    protected override void OnPress(Touch touch)
    {
        grip.Take(touch);
        GameSounds.Effects?.PlayOneShot(sound);
        if (IsDry)
        {
            // One push is half a turn.
            speed = Fast;
            HandTutorial.Here?.Succeed();
        }
        else
        {
            Hurry();
            GameSounds.Narrator.Remark(remark);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (IsDry && grip.Stroke(touch, out var from, 0.1f))
        {
            speed = Fast;
            wound += 40 * Vector2.Distance(from, touch.World);
        }
    }

    protected override void OnRelease(Touch touch) => grip.Release(touch, out _);

    protected override void OnFrame()
    {
        var goal = IsDry ? 0 : Slow;
        speed += (goal - speed) * Math.Min(1, 1.8f * Clock.Delta);
        Object.LocalAngle -= speed * Clock.Delta;
        if (IsDry)
        {
            wound += speed * Clock.Delta;
            if (!IsDry)
            {
                water.Play();
                Hurry();
            }
        }
    }
}
