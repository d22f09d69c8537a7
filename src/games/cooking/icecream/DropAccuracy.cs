namespace Velundra.Games.Cooking.Icecream;

/// <summary>Sparkles when a scoop has landed right in the middle.</summary>
public sealed class DropAccuracy : Component
{
    public ParticleSystem dropParticle = null!;
    public SoundClip? perfect;

    /// <summary>So far beside it still counts.</summary>
    public float maxX = 0.3f;

    private float releasedAt;

    /// <summary>Where it was let go.</summary>
    public void DropReset(float x) => releasedAt = x;

    public void Judge(SceneObject scoop)
    {
        if (Math.Abs(releasedAt - Position.X) < maxX)
        {
            dropParticle.Position = scoop.Position;
            dropParticle.Play();
            GameSounds.Narrator.Remark(perfect);
        }
    }
}
