namespace Velundra.Games.Skill.Common;

/// <summary>What a skill game's child carries to its place. Right and wrong sound alike in all of them, and a mistake costs a little time.</summary>
public abstract class ReturningItem : Carried
{
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;

    /// <summary>The game it belongs to.</summary>
    protected static ClassicSkillGame? SkillGame => Find.First<ClassicSkillGame>();

    /// <summary>That was right: it sounds so, and now and then somebody says so. The hand gets its next move.</summary>
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        VoicePool.MaybePraise(GameSounds.Narrator);
        SkillGame?.zumi?.Clap();
        SkillGame?.Tutorial();
    }

    /// <summary>That was not right: it costs a little time, and nobody scolds.</summary>
    protected override void BeRefused(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(WrongSound);
        VoicePool.MaybeEncourage(GameSounds.Narrator);
        SkillGame?.AddTime();
        SkillGame?.zumi?.Think();
    }
}
