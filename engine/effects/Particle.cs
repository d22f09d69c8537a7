namespace Velundra.Engine;

internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Life;
    public float Size;
    public float Angle;
    public float Spin;
    public Color Color;
    public int Picture;
}

/// <summary>The living particles, the oldest first, so that none jumps in front of another.</summary>
internal sealed class ParticleCloud
{
    private Particle[] particles = [];

    public int Count { get; private set; }

    public Span<Particle> All => particles.AsSpan(0, Count);

    public void Add(in Particle particle)
    {
        if (Count == particles.Length)
        {
            Array.Resize(ref particles, Math.Max(16, Count * 2));
        }
        particles[Count++] = particle;
    }

    public void Clear() => Count = 0;

    /// <summary>All that the particles cover, however they are turned.</summary>
    /// <param name="size">The largest they become, in their own sizes.</param>
    public SKRect Bounds(float size)
    {
        if (Count == 0)
        {
            return SKRect.Empty;
        }
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var particle in All)
        {
            var reach = new Vector2(MathF.Abs(particle.Size * size) * 0.71f);
            low = Vector2.Min(low, particle.Position - reach);
            high = Vector2.Max(high, particle.Position + reach);
        }
        return new SKRect(low.X, low.Y, high.X, high.Y);
    }

    public void Move(float seconds, Vector2 pull, float drag)
    {
        var kept = 0;
        var slower = MathF.Exp(-drag * seconds);
        foreach (ref var particle in All)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }
            particle.Velocity = (particle.Velocity + (pull * seconds)) * slower;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            particles[kept++] = particle;
        }
        Count = kept;
    }
}
