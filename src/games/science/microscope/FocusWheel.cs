namespace Velundra.Games.Science.Microscope;

/// <summary>
/// The brass wheel that makes the picture sharp: it answers to circles and strokes, and a tap turns it by a few teeth. Who
/// whirls turns past it; sharp is what stays sharp for a moment.
/// </summary>
public sealed class FocusWheel : Component
{
    /// <summary>From all blurred to all blurred again, in turns.</summary>
    private const float Turns = 0.62f;
    private const float Tolerance = 0.08f;

    /// <summary>Who turns so often in vain finds the sharp place wider with each further time, by so much.</summary>
    private const int Vain = 2;
    private const float Wider = 0.04f;
    private const float Rest = 0.45f;
    private const float Tap = 0.17f;

    /// <summary>In units of the focus.</summary>
    private const float Tooth = 0.07f;

    /// <summary>A stroke through the middle turns nothing.</summary>
    private const float Hub = 0.3f;

    /// <summary>What one move of a hand can turn.</summary>
    private const float Wrist = 110;

    public Dome dome = null!;
    public SoundClip? click;

    /// <summary>Where the hint hand takes the wheel, and how far it turns it.</summary>
    public SceneObject from = null!;
    public SceneObject to = null!;

    private readonly Grip grip = new();
    private float focus;
    private float target;
    private float rest;
    private float heard;
    private bool wasThere;
    private int turns;

    /// <summary>The child has gone past the sharp place.</summary>
    public event Action? Missed;

    [NotInScene]
    public bool IsSharp { get; private set; } = true;

    private float Far => target - focus;

    private float Sharp => Tolerance + Wider * Math.Max(0, turns - Vain);

    /// <summary>Blurs the picture; it is sharp somewhere else than last time.</summary>
    /// <param name="isFar">At the other end of all: that takes a while.</param>
    public void Begin(bool isFar = false)
    {
        IsSharp = wasThere = false;
        rest = turns = 0;
        focus = Math.Clamp(focus, 0.05f, 0.95f);
        var way = isFar ? 0.9f : Chance.Range(0.4f, 0.55f);
        target = focus < 0.5f ? Math.Min(0.95f, focus + way) : Math.Max(0.05f, focus - way);
        ShowFocus();
    }

    protected override void OnPress(Touch touch)
    {
        grip.Take(touch);
        Object.Hop(0.03f);
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Stroke(touch, out var last) && grip.HasMoved(touch))
        {
            var (before, now) = (last - Position, touch.World - Position);
            if (before.Length() > Hub && now.Length() > Hub)
            {
                Turn(MathF.IEEERemainder(MathF.Atan2(before.Y, before.X) - MathF.Atan2(now.Y, now.X), MathF.Tau) / MathF.Tau / Turns);
            }
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        turns++;
        if (isTap)
        {
            var by = Math.Clamp(Far, -Tap, Tap);
            var done = 0f;
            this.Change(0, IsSharp ? Tap : by, 0.18f, part =>
            {
                Turn(part - done);
                done = part;
            }).Ease(Ease.OutQuad);
        }
    }

    protected override void OnFrame()
    {
        var knob = (Object.Angle + 90) * MathF.PI / 180;
        var way = Math.Clamp(Far * Turns * 360, -Wrist, Wrist) * MathF.PI / 180;
        from.Position = Position + 1.1f * new Vector2(MathF.Cos(knob), MathF.Sin(knob));
        to.Position = Position + 1.1f * new Vector2(MathF.Cos(knob - way), MathF.Sin(knob - way));
        if (IsSharp)
        {
            return;
        }
        rest = MathF.Abs(Far) < Sharp ? rest + Clock.Delta : 0;
        if (rest >= Rest)
        {
            IsSharp = true;
            dome.Blur = 0;
        }
    }

    protected override void OnDisable() => grip.LetGo();

    private void Turn(float by)
    {
        var before = Far;
        focus = Math.Clamp(focus + by, 0, 1);
        Object.Angle -= by * Turns * 360;
        heard += MathF.Abs(by);
        if (heard > Tooth)
        {
            heard = 0;
            Sounds.PlayAt(click, Position);
        }
        if (!IsSharp)
        {
            if (MathF.Abs(by) > 0.001f)
            {
                rest = MathF.Abs(by) > 0.02f ? 0 : rest;
            }
            wasThere |= MathF.Abs(Far) < Sharp || before * Far < 0;
            if (wasThere && MathF.Abs(Far) > Sharp + Tolerance)
            {
                wasThere = false;
                Missed?.Invoke();
            }
            ShowFocus();
        }
    }

    private void ShowFocus() => dome.Blur = (MathF.Abs(Far) - Sharp / 2) / 0.34f;
}
