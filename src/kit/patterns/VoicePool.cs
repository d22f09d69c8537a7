namespace Velundra.Kit;

/// <summary>
/// What is said after a move: only every other time, so that it stays a pleasure to hear, and never where something better
/// is said, such as a number, a name or the praise for a whole stage.
/// </summary>
public static class VoicePool
{
    /// <summary>By then whoever has something better to say has begun.</summary>
    private const float Politeness = 0.1f;

    public static void MaybePraise(AudioSource? narrator) => Maybe(narrator, "Audio/CorrectVoices/CorrectVoice", 7);

    public static void MaybeEncourage(AudioSource? narrator) => Maybe(narrator, "Audio/WrongVoices/WrongVoice", 4);

    private static void Maybe(AudioSource? narrator, string path, int count)
    {
        if (narrator is not null && Chance.OneIn(2))
        {
            narrator.CallLater(() => Say(narrator, path, count), Politeness);
        }
    }

    private static void Say(AudioSource narrator, string path, int count)
    {
        if (Speech.HasRoom)
        {
            narrator.Play(Content.Sound($"{path}{Deck.Draw(path, count) + 1}"));
        }
    }
}
