namespace Velundra.Games.Skill.Common;

/// <summary>What is said by the way.</summary>
public static class VoicePool
{
    /// <summary>After a right move: only every other time, so that it stays a pleasure to hear.</summary>
    public static void MaybePraise(AudioSource? narrator) => Maybe(narrator, "Audio/CorrectVoices/CorrectVoice", 7);

    public static void MaybeEncourage(AudioSource? narrator) => Maybe(narrator, "Audio/WrongVoices/WrongVoice", 4);

    /// <summary>A mere remark, one of several: nobody is interrupted for it.</summary>
    public static void Remark(this AudioSource? speaker, params IReadOnlyList<SoundClip?> lines)
    {
        if (speaker is not null && lines.Count > 0 && Sounds.Said is null)
        {
            speaker.Play(Chance.Pick(lines));
        }
    }

    private static void Maybe(AudioSource? narrator, string path, int count)
    {
        if (narrator is not null && Chance.OneIn(2))
        {
            narrator.Play(Content.Sound(path + Chance.Range(1, count + 1)));
        }
    }
}
