namespace Velundra.Games.Art.Runner;

/// <summary>The washing lines at the finish: on each cloth hangs a word, as far as its letters were collected.</summary>
public sealed class ZumiRunnerResultPanel : Component
{
    /// <summary>In the order in which one reads.</summary>
    public List<ResultWord> resultWords = [];
    public SoundClip? flap;

    /// <param name="words">Each with the number of its letters that the child has.</param>
    /// <param name="say">Called for each as it comes.</param>
    public IEnumerator<Wait> Hang(IReadOnlyList<(Word Word, int Letters)> words, Action<Word> say)
    {
        for (var i = 0; i < Math.Min(words.Count, resultWords.Count); i++)
        {
            GameSounds.Effects?.PlayOneShot(flap);
            resultWords[i].Show(words[i].Word, words[i].Letters);
            say(words[i].Word);
            yield return Wait.Seconds(1.2f);
        }
    }
}
