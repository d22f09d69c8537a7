namespace Velundra.Kit;

/// <summary>What the child of a <see cref="StageGame"/> carries to its place. Right and wrong sound alike in all of them.</summary>
[InBundles]
public class ReturningItem : Carried
{
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;

    /// <summary>Whether it is a mistake to bring it to a place that refuses it; what only isn't ready yet costs nothing.</summary>
    protected virtual bool IsWrong => true;

    /// <summary>The game it belongs to.</summary>
    protected static StageGame? ItsGame => Find.First<StageGame>();

    /// <summary>That was right: it sounds so, and now and then somebody says so. The hand gets its next move.</summary>
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        VoicePool.MaybePraise(GameSounds.Narrator);
        ItsGame?.zumi?.Clap();
        ItsGame?.Tutorial();
    }

    /// <summary>That was not right: it is counted, and nobody scolds.</summary>
    protected override void BeRefused(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(WrongSound);
        VoicePool.MaybeEncourage(GameSounds.Narrator);
        if (IsWrong)
        {
            ItsGame?.CountMistake();
        }
        ItsGame?.zumi?.Think();
    }
}
