namespace Velundra.Kit;

/// <summary>
/// The stars in the jar. Each is a ball that falls, rolls and comes to rest on the others, so a new one tumbles down
/// the heap. The first ones lie side by side behind the glass; the more there are, the deeper the jar becomes, until
/// a hundred fill it.
/// </summary>
public sealed class StarHeap : Renderer
{
    public const int Most = 100;

    /// <summary>Where new ones come in, in design pixels above the middle.</summary>
    private const float Mouth = 52;

    /// <summary>One looks a little from above: what lies farther back is higher.</summary>
    private const float Tilt = 0.16f;

    private static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear);
    private static readonly SKColorFilter?[] Lights =
        [null, .. new byte[] { 244, 234, 224 }.Select(light => SKColorFilter.CreateBlendMode(new SKColor(light, light, light), SKBlendMode.Modulate))];

    // A child comes back from every game: the heap is as it was left.
    private static StarPile.Star[] lastHeap = [];

    private readonly StarPile pile = new();
    private int wanted;
    private bool isFilled;
    private double lastDrop;
    private SKImage? still;
    private float stillFor;

    public Picture star = null!;

    /// <summary>Of the picture.</summary>
    public float size = 68;

    public SoundClip? clink;

    /// <summary>How small the stars are in here.</summary>
    [NotInScene]
    public float Scale => size / star.Width;

    [NotInScene]
    public int Count => pile.Stars.Count;

    /// <summary>How many stars the heap is high.</summary>
    [NotInScene]
    public float Height => pile.Height;

    /// <summary>Whether all lie still.</summary>
    [NotInScene]
    public bool IsAtRest => pile.CalmFor > 0.4f && Count == wanted;

    protected override SKRect? Bounds => new(-1.4f, -1.4f, 1.4f, 1.8f);

    /// <summary>At first they lie there; later, new ones fall in and the uppermost leave.</summary>
    public void Fill(int count)
    {
        wanted = Math.Clamp(count, 0, Most);
        if (!isFilled)
        {
            isFilled = true;
            pile.Settle(wanted, lastHeap);
        }
        while (Count > wanted)
        {
            pile.RemoveUppermost();
        }
    }

    /// <summary>A star that arrives at the mouth from outside.</summary>
    public void Drop(Vector2 world, float angle)
    {
        if (Count >= Most)
        {
            return;
        }
        var place = Object.ToWorld(Vector2.Zero) is var middle ? (world - middle) * Screen.PixelsPerUnit : default;
        Add(new Vector3(Math.Clamp(place.X, -50, 50), place.Y, 0), angle);
        wanted = Math.Max(wanted, Count);
    }

    /// <summary>Somebody touches the jar: all stars hop.</summary>
    public void Stir() => pile.Stir();

    protected override int? Look => IsAtRest ? HashCode.Combine(Count, star.Image) : null;

    public override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var ground = canvas.TotalMatrix;
        painter.SetTint(new Color(1, 1, 1));
        painter.Paint.IsAntialias = false;
        if (IsAtRest)
        {
            // A hundred stars that don't move are one picture, as fine as the window.
            if (still is null || stillFor != ground.ScaleX)
            {
                still?.Dispose();
                (still, stillFor) = (Merge(ground.ScaleX), ground.ScaleX);
            }
            canvas.ResetMatrix();
            canvas.DrawImage(still, MathF.Round(ground.TransX) - still.Width / 2, MathF.Round(ground.TransY) - still.Height / 2, SKSamplingOptions.Default, painter.Paint);
        }
        else
        {
            still?.Dispose();
            still = null;
            DrawStars(canvas, painter.Paint);
        }
        painter.Paint.IsAntialias = true;
        painter.ClearTint();
    }

    protected override void OnCreate() => pile.Rang += () => Sounds.PlayAt(clink);

    protected override void OnFrame()
    {
        if (Count < wanted && Clock.Now - lastDrop > 0.12f)
        {
            Add(new Vector3(Chance.Range(-30f, 30f), Mouth, 0), Chance.Range(0, 6f));
        }
        if (!IsAtRest && Clock.Delta > 0)
        {
            pile.Step(Math.Min(Clock.Delta, 1 / 30f));
        }
    }

    protected override void OnDestroy()
    {
        lastHeap = [.. pile.Stars];
        still?.Dispose();
    }

    private SKImage Merge(float scale)
    {
        var side = (int)MathF.Ceiling(1.5f * scale) * 2;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        using var paint = new SKPaint();
        surface.Canvas.Translate(side / 2, side / 2);
        surface.Canvas.Scale(scale, -scale);
        DrawStars(surface.Canvas, paint);
        return surface.Snapshot();
    }

    private void DrawStars(SKCanvas canvas, SKPaint paint)
    {
        var half = size / 2 / Screen.PixelsPerUnit;
        var ground = canvas.TotalMatrix;
        var depth = pile.Depth;
        foreach (var body in pile.Stars)
        {
            var seen = new Vector2(body.Place.X, body.Place.Y + (body.Place.Z + depth) * Tilt) / Screen.PixelsPerUnit;
            canvas.SetMatrix(ground);
            canvas.Translate(seen.X, seen.Y);
            // A star looks the same after every fifth of a turn, so all of them can be lit from above.
            canvas.RotateRadians(MathF.IEEERemainder(body.Angle, MathF.Tau / 5));
            canvas.Scale(1, -1);
            // Distance and glass take a little of the light, in few steps.
            paint.ColorFilter = Lights[(int)(Math.Clamp(body.Place.Z / 60, 0, 1) * (Lights.Length - 1))];
            canvas.DrawImage(star.Image, new SKRect(-half, -half, half, half), Fine, paint);
        }
        paint.ColorFilter = null;
    }

    private void Add(Vector3 place, float angle)
    {
        pile.Add(place, angle);
        lastDrop = Clock.Now;
    }
}
