namespace Velundra.Games.Science.SpaceStation;

/// <summary>What is said in the station: the narrator tells the task and names the letters, Zumi remarks on his flights.</summary>
public sealed class SpaceStation_Voice : Component
{
    /// <summary>So long a whole word lets others finish.</summary>
    private const float Politeness = 2.5f;

    public Zumi zumi = null!;

    private bool hasPushed;

    private static AudioSource? Narrator => GameSounds.Narrator;

    private AudioSource Zumis => zumi.Need<AudioSource>();

    public static SoundClip Line(string name) => Content.Sound($"space_station/{name}");

    public void PlayIntro() => Zumis.SayWhenQuiet(Deck.Draw([Line("intro1"), Line("intro2")]));

    public void PlayScatter() => Zumis.Remark(Line("scatter1"), Line("scatter2"));

    /// <summary>How it goes, or that the gaps don't tell.</summary>
    public void PlayTutorial(bool hasEmptyGaps, Func<bool> isLate) => Narrator.SayWhenQuiet(Line(hasEmptyGaps ? "gaps" : "pull"), isLate);

    public void PlayLaunchShip(Func<bool> isLate) => Zumis.SayWhenQuiet(Line("launch1"), isLate);

    public void SayWhere(SoundClip? room) => Zumis.Remark(room);

    public void SayLetter(char letter) => Narrator.SayWhenQuiet(Alphabet.Letter(letter).Voice);

    public void SayWord(Word word) => Narrator.SayWhenQuiet(word.Voice);

    /// <summary>Its letters have come together: now everybody hears what they say.</summary>
    public void ReadWord(Word word) => Run(Read(word));

    /// <param name="count">So many letters of the word are back.</param>
    /// <param name="bounced">He came by way of a wall.</param>
    /// <param name="isLate">The word is nearly whole.</param>
    public void PlayLetterFound(int count, bool bounced, Func<bool> isLate)
    {
        if (count == 2)
        {
            // Told while he flies.
            Narrator.SayWhenQuiet(Deck.Draw([Line("sunrise-fact"), Line("water-fact"), Line("sleep-fact")]), isLate);
        }
        else if (bounced)
        {
            Zumis.Remark(Line("found-bounce"));
        }
        else
        {
            Zumis.Remark(Line("found1"), Line("found2"), Line("found4"));
        }
    }

    /// <summary>He has hugged somebody who isn't in the word.</summary>
    public void SayStranger() => Zumis.Remark(Line("stranger1"), Line("stranger2"));

    public void SayMissed() => Zumis.Remark(Line("miss1"), Line("miss2"));

    /// <summary>That letter is behind a corner: the wall opposite helps.</summary>
    public void SayCorner(Func<bool> isLate) => Narrator.SayWhenQuiet(Line("corner"), isLate);

    public void SayWeak() => Zumis.Remark(Line("weak"));

    public void SayPushed()
    {
        if (!hasPushed)
        {
            hasPushed = true;
            Zumis.Remark(Line("push"));
        }
    }

    public void SayArrives() => Zumis.SayWhenQuiet(Line("arrives2"));

    public void PlayWinCheer() => Zumis.SayWhenQuiet(Deck.Draw([Line("cheer1"), Line("cheer3")]));

    private static IEnumerator<Wait> Read(Word word)
    {
        yield return Speech.Silence(Politeness);
        Narrator?.Play(word.Voice);
    }
}
