namespace Velundra.Games.Daily.Boxes;

/// <summary>It has been stuck for years. Enough noise opens it.</summary>
public sealed class AtticWindow : Component
{
    public SoundClip? sound;

    public void SpringOpen()
    {
        Object.ActiveSelf = true;
        Object.ScaleTo(1, 0.5f).From(new Vector2(0.2f, 1)).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(sound);
    }
}
