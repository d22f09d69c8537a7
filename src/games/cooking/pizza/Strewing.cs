namespace Velundra.Games.Cooking.Pizza;

/// <summary>Grated cheese rains from the child's hand and lies where it falls. In the oven it melts together.</summary>
public sealed class Strewing : Component
{
    private const int Handful = 34;
    private const int Most = 520;

    public Picture[] shreds = [];
    public int enough = 170;

    /// <summary>So far from the middle it can lie, in pixels.</summary>
    public float reach = 232;

    public ParticleSystem? falling;
    public SoundClip? sound;

    /// <summary>A way over the pizza, for the hint hand.</summary>
    public SceneObject? from;
    public SceneObject? to;

    private readonly Grip grip = new(Grip.AllFingers);
    private PaintSurface surface = null!;
    private double heardAt;

    [NotInScene]
    public int Count { get; private set; }

    public bool IsEnough => Count >= enough;

    /// <summary>A hand is at it, and there is some left.</summary>
    public bool IsStrewing => grip.IsHeld && Count < Most;

    /// <summary>What the heat makes of it: the shreds run into each other.</summary>
    public Picture Melt()
    {
        var cold = surface.Copy().Image;
        using var pixels = new SKBitmap(cold.Width, cold.Height);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        // Blurred, near shreds become one; their edge is then drawn sharp again.
        using var soft = SKImageFilter.CreateBlur(8, 8);
        using var sharp = SKColorFilter.CreateColorMatrix([1.04f, 0, 0, 0, 0, 0, 0.97f, 0, 0, 0, 0, 0, 0.8f, 0, 0, 0, 0, 0, 8, -1.5f]);
        using var melting = SKImageFilter.CreateColorFilter(sharp, soft);
        using var paint = new SKPaint { ImageFilter = melting };
        canvas.DrawImage(cold, 0, 0, SKSamplingOptions.Default, paint);
        return Content.MakePicture(pixels, "melted");
    }

    protected override void OnCreate() => surface = Need<PaintSurface>();

    protected override void OnPress(Touch touch)
    {
        if (Enabled)
        {
            grip.Take(touch);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (Enabled && grip.Holds(touch))
        {
            Strew(touch.World, 3, 74);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && Enabled)
        {
            Strew(Position, Handful, reach);
        }
    }

    /// <summary>The hint goes round the pizza with the cheese.</summary>
    private void Aim()
    {
        var (sin, cos) = MathF.SinCos(Count * 0.03f);
        from?.Position = Position + new Vector2(cos, sin) * 1.7f;
        to?.Position = Position + new Vector2(-sin, cos) * 1.7f;
    }

    private void Strew(Vector2 world, int count, float wide)
    {
        var middle = surface.ToPixels(world);
        if (!surface.Has(middle))
        {
            // On its way from the bowl the hand is closed.
            return;
        }
        for (var i = 0; i < count && Count < Most; i++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(0, 2 * MathF.PI));
            var at = middle + new Vector2(cos, sin) * wide * MathF.Sqrt(Chance.Range(0f, 1));
            if (Vector2.Distance(at, surface.Size / 2) > reach)
            {
                continue;
            }
            var shred = Chance.Pick(shreds);
            surface.Stamp(shred, at, new Vector2(shred.Width, shred.Height), Chance.Range(0f, 360));
            Count++;
        }
        Aim();
        falling!.Position = world + new Vector2(0, 0.7f);
        if (Clock.Now > heardAt)
        {
            heardAt = Clock.Now + 0.22;
            falling.Play();
            GameSounds.Effects?.PlayOneShot(sound);
        }
    }
}
