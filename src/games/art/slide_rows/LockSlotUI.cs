namespace Velundra.Games.Art.SlideRows;

/// <summary>An empty frame until somebody looks out of it.</summary>
public sealed class LockSlotUI : Component
{
    public SpriteRenderer iconImage = null!;
    public SoundClip? sound;
    public ParticleSystem? sparkles;

    public void Unlock(Picture icon)
    {
        iconImage.Picture = icon;
        iconImage.Object.LocalScale = Vector2.Zero;
        iconImage.Object.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        Object.PunchScale(0.2f, 0.5f, 3);
        GameSounds.Effects?.PlayOneShot(sound);
        sparkles?.Play();
    }
}
