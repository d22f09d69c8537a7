namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// What is in the glass. It rises while somebody pours; its surface ripples, stays level however the glass is held, and sways
/// when the glass is moved.
/// </summary>
public sealed class Round1Water : Renderer
{
    private const float Stiffness = 90;
    private const float Damping = 5;
    private const float MostSway = 0.5f;

    /// <summary>Half the glass's width at its foot and at its rim, and their heights.</summary>
    public Vector2 foot = new(0.41f, -0.62f);
    public Vector2 rim = new(0.52f, 0.62f);

    /// <summary>How high it stands in a full glass.</summary>
    public float fullHeight = 0.42f;
    public float fillDuration = 1.4f;
    public float emptyDuration = 0.95f;

    private readonly SKPathBuilder surface = new();
    private SKPath glass = null!;
    private float level;
    private float flow;
    private float sway;
    private float swaySpeed;
    private Vector2 lastPosition;
    private float lastSpeed;

    [NotInScene]
    public Color Color { get; private set => Change(ref field, value); } = new(1, 1, 1);

    /// <summary>What ripples add to the surface, from left to right; see <see cref="Round1WaterWave"/>.</summary>
    [NotInScene]
    public float[] Waves { get; set; } = [];

    public bool IsFull => level >= 1;

    /// <summary>Its middle, in the world.</summary>
    public Vector2 Surface => Object.ToWorld(new Vector2(0, Height));

    protected override SKRect? Bounds => new SKRect(-rim.X, foot.Y - 0.1f, rim.X, rim.Y);

    protected override int? Look => Changes;

    private float Height => foot.Y + (fullHeight - foot.Y) * level;

    public void StartFilling(Color drink)
    {
        Color = drink;
        flow = 1 / fillDuration;
    }

    public void StopFilling() => flow = 0;

    public void StartEmptying() => flow = -1 / emptyDuration;

    /// <summary>Something in it has moved; in an empty glass nobody sees that.</summary>
    public void Changed() => Changes += level > 0 ? 1 : 0;

    public override void Draw(Painter painter)
    {
        if (level <= 0)
        {
            return;
        }
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.ClipPath(glass, SKClipOperation.Intersect, antialias: true);
        canvas.Translate(0, Height);
        canvas.RotateDegrees(-Object.Angle);
        surface.MoveTo(-2, -3);
        for (var i = 0; i < Waves.Length; i++)
        {
            var x = 2f * i / (Waves.Length - 1) - 1;
            surface.LineTo(x, Waves[i] + x * sway);
        }
        surface.LineTo(2, -3);
        using var water = surface.Detach();
        canvas.DrawPath(water, painter.Filled(Color));
        var light = painter.Filled(new Color((Color.Red + 1) / 2, (Color.Green + 1) / 2, (Color.Blue + 1) / 2));
        light.Style = SKPaintStyle.Stroke;
        light.StrokeWidth = 0.07f;
        canvas.DrawPath(water, light);
        light.Style = SKPaintStyle.Fill;
        canvas.Restore();
    }

    protected override void OnCreate()
    {
        surface.MoveTo(-rim.X, rim.Y);
        surface.LineTo(-foot.X, foot.Y);
        surface.QuadTo(0, foot.Y - 0.1f, foot.X, foot.Y);
        surface.LineTo(rim.X, rim.Y);
        glass = surface.Detach();
    }

    protected override void OnStart() => lastPosition = Position;

    protected override void OnDestroy()
    {
        glass.Dispose();
        surface.Dispose();
    }

    protected override void OnFrame()
    {
        if (flow != 0)
        {
            level = Math.Clamp(level + flow * Clock.Delta, 0, 1);
            flow = level is 0 or 1 ? 0 : flow;
            Changes++;
        }
        Sway(Clock.Delta);
    }

    /// <summary>A jerk of the glass leaves the water behind; then it swings until it is calm.</summary>
    private void Sway(float time)
    {
        var speed = time > 0 ? (Position.X - lastPosition.X) / time : 0;
        swaySpeed += (speed - lastSpeed) * 0.4f - (Stiffness * sway + Damping * swaySpeed) * time;
        (lastPosition, lastSpeed) = (Position, speed);
        if (Math.Abs(sway) + Math.Abs(swaySpeed) < 0.01f)
        {
            (sway, swaySpeed) = (0, 0);
            return;
        }
        sway = Math.Clamp(sway + swaySpeed * time, -MostSway, MostSway);
        Changed();
    }
}
