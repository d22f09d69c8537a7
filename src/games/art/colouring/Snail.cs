namespace Velundra.Games.Art.Colouring;

/// <summary>It travels through the whole book, a little farther on each page. Who touches it hears where it is going.</summary>
public sealed class Snail : Component
{
    public List<SoundClip> voices = [];

    protected override void OnPress(Touch touch)
    {
        Object.PunchPlace(new Vector2(0.25f, 0), 0.9f, 2);
        GameSounds.Narrator.Remark(voices);
    }
}
