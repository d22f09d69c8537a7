using Velundra.Games.Art.Common;

namespace Velundra.Games.Art.Colouring;

/// <summary>Two minutes over a page earn a star and a place among the artists, once a visit. Nobody can paint wrongly.</summary>
public sealed class ArtAchivement : Component
{
    public float achivementTime = 120;
    public ColoringBookManager book = null!;
    public FallenStar star = null!;
    public SoundClip? voice;

    private float currentAchivementTime;

    protected override void OnFrame()
    {
        if (star.HasCome || !book.IsOpen || !book.HasPainted)
        {
            return;
        }
        currentAchivementTime += Clock.Delta;
        if (currentAchivementTime >= achivementTime)
        {
            SkillRecords.MarkPlayed();
            Badges.Add("Artist", Scenes.Active.Name);
            star.Come();
            GameSounds.Narrator.SayNext(voice);
        }
    }
}
