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

    /// <summary>All that it covers, however it is turned.</summary>
    /// <param name="size">The largest it becomes, in its own size.</param>
    public readonly SKRect Bounds(float size)
    {
        var reach = MathF.Abs(Size * size) * 0.71f;
        return new SKRect(Position.X - reach, Position.Y - reach, Position.X + reach, Position.Y + reach);
    }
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

    /// <summary>All that the particles cover; see <see cref="Particle.Bounds"/>.</summary>
    public SKRect Bounds(float size)
    {
        if (Count == 0)
        {
            return SKRect.Empty;
        }
        var bounds = All[0].Bounds(size);
        foreach (ref readonly var particle in All)
        {
            bounds.Union(particle.Bounds(size));
        }
        return bounds;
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
