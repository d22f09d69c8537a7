namespace Velundra.Kit;

/// <summary>
/// What is in a glass, a bowl or a jug: it rises with <see cref="Level"/>, sways when its vessel is moved, and comes to rest.
/// In a vessel that leans it stays level, until it reaches the lip:
/// <code>if (jug.IsAtLip) { jug.Level -= Clock.Delta / 2; jet.Fall(jug.Lip, glass); }</code>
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

    /// <summary>The vessel leans so far, or is so full, that it runs over.</summary>
    [NotInScene]
    public bool IsAtLip => Level > 0 && form.Length > 1 && Vector2.Dot(new Vector2(0, Surface), Up) >= Vector2.Dot(LowerLip, Up);

    /// <summary>Where in the world it runs over.</summary>
    [NotInScene]
    public Vector2 Lip => Object.ToWorld(LowerLip);

    private Vector2 LowerLip => Up.X < 0 ? form[^1] : form[^1] with { X = -form[^1].X };

    /// <summary>The world's, seen from the vessel.</summary>
    private Vector2 Up => Vector2.Transform(Vector2.UnitY, Matrix3x2.CreateRotation(-Object.Angle * MathF.PI / 180));

    protected override SKRect? Bounds
    {
        get
        {
            var widest = form.Length == 0 ? 0 : form.Max(point => point.X);
            return form.Length == 0 ? SKRect.Empty : new SKRect(-widest, form[0].Y - 0.1f, widest, form[^1].Y + 0.2f);
        }
    }

    protected override int? Look => HashCode.Combine(Changes, slope, Object.Angle);

    /// <summary>Something has fallen into it.</summary>
    public void Splash(float strength = 1) => swing += (swing < 0 ? -1.6f : 1.6f) * strength;

    public override void Draw(Painter painter)
    {
        if (Level <= 0 || form.Length < 2)
        {
            return;
        }
        // In a wide vessel a wave is no higher than in a narrow one.
        var half = HalfWidth(Surface);
        var up = Vector2.Normalize(Up - slope * Math.Min(1, Widest / half) * new Vector2(Up.Y, -Up.X));
        var height = Math.Min(Vector2.Dot(new Vector2(0, Surface), up), Vector2.Dot(LowerLip, up));
        var (left, right) = AddBody(up, height);
        using var body = path.Detach();
        painter.Canvas.DrawPath(body, painter.Filled(Color.WithAlpha(0.93f)));
        // The surface catches the light.
        var (middle, dip) = ((left + right) / 2, up * Vector2.Distance(left, right) * Depth);
        path.MoveTo(left.X, left.Y);
        path.QuadTo(middle.X - dip.X, middle.Y - dip.Y, right.X, right.Y);
        path.QuadTo(middle.X + dip.X, middle.Y + dip.Y, left.X, left.Y);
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

    /// <summary>All of the vessel's inside that lies below a height.</summary>
    /// <returns>The ends of the surface.</returns>
    private (Vector2 Left, Vector2 Right) AddBody(Vector2 up, float height)
    {
        var across = new Vector2(up.Y, -up.X);
        var (left, right, isBegun) = (new Vector2(0, Surface), new Vector2(0, Surface), false);
        for (var (i, before) = (0, Corner(-1)); i < form.Length * 2; i++)
        {
            var corner = Corner(i);
            var (low, high) = (Vector2.Dot(before, up) - height, Vector2.Dot(corner, up) - height);
            if (low < 0 != high < 0)
            {
                var end = Vector2.Lerp(before, corner, low / (low - high));
                Add(end);
                left = Vector2.Dot(end - left, across) < 0 ? end : left;
                right = Vector2.Dot(end - right, across) > 0 ? end : right;
            }
            if (high < 0)
            {
                Add(corner);
            }
            before = corner;
        }
        path.Close();
        return (left, right);

        void Add(Vector2 point)
        {
            if (isBegun)
            {
                path.LineTo(point.X, point.Y);
            }
            else
            {
                path.MoveTo(point.X, point.Y);
            }
            isBegun = true;
        }
    }

    /// <summary>Down the left side and up the right one.</summary>
    private Vector2 Corner(int number)
    {
        var i = (number + form.Length * 2) % (form.Length * 2);
        return i < form.Length ? form[^(i + 1)] with { X = -form[^(i + 1)].X } : form[i - form.Length];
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
