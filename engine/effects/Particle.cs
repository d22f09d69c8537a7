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
    /// <summary>In this share of its life no particle visibly grows or fades.</summary>
    private const float Moment = 1f / 40;

    private Particle[] particles = [];
    private float way;
    private float aged;

    public int Count { get; private set; }

    public Span<Particle> All => particles.AsSpan(0, Count);

    public void Add(in Particle particle)
    {
        if (Count == particles.Length)
        {
            Array.Resize(ref particles, Math.Max(16, Count * 2));
        }
        particles[Count++] = particle;
        way = float.PositiveInfinity;
    }

    public void Clear()
    {
        way = Count > 0 ? float.PositiveInfinity : way;
        Count = 0;
    }

    /// <summary>Whether it looks different from when it was last taken: something is new or gone, or has moved farther than that.</summary>
    public bool HasChanged(float least) => way > least || aged > Moment;

    public void Take(ParticleCloud other)
    {
        if (particles.Length < other.Count)
        {
            particles = new Particle[other.particles.Length];
        }
        other.All.CopyTo(particles);
        Count = other.Count;
        other.way = other.aged = 0;
    }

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
        var (kept, farthest, oldest) = (0, 0f, 0f);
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
            farthest = Math.Max(farthest, particle.Velocity.Length() + MathF.Abs(particle.Spin * particle.Size) * (MathF.PI / 360));
            oldest = Math.Max(oldest, 1 / particle.Life);
            particles[kept++] = particle;
        }
        way = kept < Count ? float.PositiveInfinity : way + farthest * seconds;
        aged += oldest * seconds;
        Count = kept;
    }
}
