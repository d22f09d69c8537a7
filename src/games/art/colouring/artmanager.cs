namespace Velundra.Games.Art.Colouring;

#pragma warning disable CS8981 // Scenes know it by this name.

/// <summary>Opens the book with a word, and counts the visit.</summary>
public sealed class artmanager : Component
{
    public AudioSource? playaudiosource;
    public SoundClip[] lernSound = [];

    protected override void OnStart()
    {
        playaudiosource.Remark(lernSound);
        SkillRecords.CountPlay();
    }
}
