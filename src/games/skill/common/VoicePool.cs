namespace Velundra.Games.Skill.Common;

/// <summary>What is said after a move: only every other time, so that it stays a pleasure to hear.</summary>
public static class VoicePool
{
    public static void MaybePraise(AudioSource? narrator) => Maybe(narrator, "Audio/CorrectVoices/CorrectVoice", 7);

    public static void MaybeEncourage(AudioSource? narrator) => Maybe(narrator, "Audio/WrongVoices/WrongVoice", 4);

    private static void Maybe(AudioSource? narrator, string path, int count)
    {
        if (narrator is not null && Chance.OneIn(2))
        {
            narrator.Play(Content.Sound($"{path}{Deck.Draw(path, count) + 1}"));
        }
    }
}
