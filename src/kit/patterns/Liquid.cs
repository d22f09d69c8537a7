namespace Velundra.Kit;

/// <summary>
/// What is in a glass, a bowl or a jug: it rises with <see cref="Level"/>, sways when its vessel is moved, and comes to rest.
/// </summary>
[InBundles]
public sealed class Liquid : Renderer
{
    /// <summary>How fast it swings, and how soon it is calm again.</summary>
    private const float Stiffness = 70;
    private const float Calming = 2.4f;
    private const float Steepest = 0.3f;
    private const float Widest = 1.1f;

    private readonly SKPathBuilder path = new();
    private Vector2[] form = [];
    private Vector2 placeBefore;
    private float speedBefore;
    private float slope;
    private float swing;

    /// <summary>The right half of the vessel's inside from its foot to its rim, in design pixels around the object.</summary>
    public Vector2[] Form
    {
        get => form;
        set => Change(ref form, [.. value.Select(point => point / Screen.PixelsPerUnit)]);
    }

    public Color Color { get; set => Change(ref field, value); } = new(1, 0.7f, 0.25f);

    /// <summary>From 0, empty, to 1, full to a finger below the rim.</summary>
    public float Level { get; set => Change(ref field, value); }

    /// <summary>How deep the surface is, seen a little from above.</summary>
    public float Depth { get; set => Change(ref field, value); } = 0.14f;

    [NotInScene]
    public bool IsCalm => slope == 0 && swing == 0;

    /// <summary>Where its surface is, in the object's own space.</summary>
    [NotInScene]
    public float Surface => form.Length == 0 ? 0 : form[0].Y + (form[^1].Y - form[0].Y) * 0.86f * Math.Clamp(Level, 0, 1);

    protected override SKRect? Bounds
    {
        get
        {
            var widest = form.Length == 0 ? 0 : form.Max(point => point.X);
            return form.Length == 0 ? SKRect.Empty : new SKRect(-widest, form[0].Y - 0.1f, widest, form[^1].Y + 0.2f);
        }
    }

    protected override int? Look => HashCode.Combine(Changes, slope);

    /// <summary>Something has fallen into it.</summary>
    public void Splash(float strength = 1) => swing += (swing < 0 ? -1.6f : 1.6f) * strength;

    public override void Draw(Painter painter)
    {
        if (Level <= 0 || form.Length < 2)
        {
            return;
        }
        var surface = Surface;
        // In a wide vessel a wave is no higher than in a narrow one.
        var rise = slope * Math.Min(HalfWidth(surface), Widest);
        var left = new Vector2(-HalfWidth(surface - rise), surface - rise);
        var right = new Vector2(HalfWidth(surface + rise), surface + rise);
        var dip = HalfWidth(surface) * Depth * 2;
        path.MoveTo(-form[0].X, form[0].Y);
        foreach (var point in form)
        {
            if (point.Y < left.Y)
            {
                path.LineTo(-point.X, point.Y);
            }
        }
        path.LineTo(left.X, left.Y);
        path.QuadTo(0, surface - dip, right.X, right.Y);
        for (var i = form.Length - 1; i >= 0; i--)
        {
            if (form[i].Y < right.Y)
            {
                path.LineTo(form[i].X, form[i].Y);
            }
        }
        path.Close();
        using var body = path.Detach();
        painter.Canvas.DrawPath(body, painter.Filled(Color.WithAlpha(0.93f)));
        // The surface catches the light.
        path.MoveTo(left.X, left.Y);
        path.QuadTo(0, surface - dip, right.X, right.Y);
        path.QuadTo(0, surface + dip, left.X, left.Y);
        path.Close();
        using var top = path.Detach();
        painter.Canvas.DrawPath(top, painter.Filled(new Color(Brighter(Color.Red), Brighter(Color.Green), Brighter(Color.Blue))));
    }

    protected override void OnEnable() => (placeBefore, speedBefore, slope, swing) = (Position, 0, 0, 0);

    protected override void OnFrame()
    {
        var time = Math.Clamp(Clock.Delta, 0.001f, 0.05f);
        var speed = Math.Clamp((Position.X - placeBefore.X) / time, -12, 12);
        (placeBefore, var push, speedBefore) = (Position, speed - speedBefore, speed);
        swing += push * 0.22f - (Stiffness * slope + Calming * swing) * time;
        slope = Math.Clamp(slope + swing * time, -Steepest, Steepest);
        if (Math.Abs(slope) < 0.002f && Math.Abs(swing) < 0.02f)
        {
            (slope, swing) = (0, 0);
        }
    }

    private static float Brighter(float part) => part + (1 - part) * 0.35f;

    private float HalfWidth(float height)
    {
        for (var i = 1; i < form.Length; i++)
        {
            if (form[i].Y >= height)
            {
                var share = (height - form[i - 1].Y) / Math.Max(0.001f, form[i].Y - form[i - 1].Y);
                return form[i - 1].X + (form[i].X - form[i - 1].X) * Math.Clamp(share, 0, 1);
            }
        }
        return form[^1].X;
    }
}
