namespace Velundra.Games.Art.Colouring;

/// <summary>Two minutes over a page earn a star and a place among the artists, once a visit.</summary>
public sealed class ArtAchivement : Component
{
    public float achivementTime = 120;
    public ColoringBookManager book = null!;
    public targetFrameRate end = null!;

    /// <summary>Falls between the pages, shines, and flies off.</summary>
    public SceneObject star = null!;
    public SoundClip? voice;
    public SoundClip? sound;

    private float currentAchivementTime;
    private bool achivementSet;

    protected override void OnFrame()
    {
        if (achivementSet || !book.IsOpen || !book.HasPainted)
        {
            return;
        }
        currentAchivementTime += Clock.Delta;
        if (currentAchivementTime >= achivementTime)
        {
            achivementSet = true;
            SkillRecords.MarkPlayed();
            Badges.Add("Artist", Scenes.Active.Name);
            ReturnProtocol.MarkWon();
            end.GrantWinReward();
            Run(ShowStar());
        }
    }

    private IEnumerator<Wait> ShowStar()
    {
        var place = star.Position;
        star.Position = place + new Vector2(0, 8);
        star.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(sound);
        GameSounds.Narrator.SayNext(voice);
        yield return star.MoveTo(place, 0.8f).Ease(Ease.OutBounce);
        yield return Wait.Seconds(2.2f);
        star.TurnBy(-360, 0.7f);
        star.ScaleTo(0.2f, 0.7f);
        yield return star.JumpTo(place + new Vector2(9, 5), 1, 0.7f);
        star.ActiveSelf = false;
    }
}
