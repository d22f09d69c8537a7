namespace Velundra.Hub.Stars;

/// <summary>The reward star of the hub.</summary>
public sealed class StarRewardController : Component
{
    /// <summary>Sparkles while the star waits.</summary>
    public ParticleSystem? Idle_Y;
}
