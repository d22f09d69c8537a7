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
