namespace Velundra.Games.Cooking.Jelly;

/// <summary>The jelly game's voices and effects.</summary>
public sealed class JellyGame_AudioManager : VoiceLineBank
{
    private const string Design = "DesignJelly";

    /// <summary>Asks what comes next; the next thing taken then says its name at once.</summary>
    public SoundClip? followUpClip;

    [NotInScene]
    public bool followUpVoice;

    /// <summary>Only every other piece gets a remark, so that it stays a pleasure to hear.</summary>
    protected override bool MaySpeak(string line) => (line != Design || Chance.OneIn(2)) && base.MaySpeak(line);

    protected override void Spoken(SoundClip clip) => followUpVoice |= clip == followUpClip;
}
