namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Which thing begins with the letter that was just written? Some lie on the book, and the child brings one to the card.
/// Whatever is taken says its name, and a wrong one hops home: listening is quicker than trying.
/// </summary>
public sealed class Riddle : Component
{
    private const string Right = "Right";

    /// <summary>Letters of one sound: no ear tells them apart.</summary>
    private static readonly string[] Alike = ["زذضظ", "سثص", "تط", "قغ", "هح", "اع"];

    /// <summary>On the card; it takes what is tagged as right.</summary>
    public DropPlace card = null!;

    /// <summary>Copied for each of them: a <see cref="Carried"/> that is <see cref="Called"/> something.</summary>
    public SceneObject cutout = null!;

    /// <summary>Where they lie.</summary>
    public SceneObject[] places = [];

    private readonly List<SceneObject> things = [];

    /// <summary>The right one lies on the card.</summary>
    [NotInScene]
    public bool IsSolved { get; private set; } = true;

    /// <param name="letter">The one that was written.</param>
    /// <param name="answer">What begins with it.</param>
    /// <param name="question">Said at the end, for whoever hears it for the first time.</param>
    /// <returns>Ends when the right thing has been brought.</returns>
    public IEnumerator<Wait> Ask(Letter letter, Word answer, SoundClip? question)
    {
        (IsSolved, card.room) = (false, 1);
        card.Object.ActiveSelf = true;
        var words = OthersThan(letter, places.Length - 1);
        words.Insert(Chance.Range(0, places.Length), answer);
        Run(Present(words, answer, letter, question));
        yield return Wait.Until(() => IsSolved);
        HandTutorial.Here?.Point(null);
        yield return Wait.Seconds(0.2f);
        foreach (var thing in things)
        {
            thing.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => thing.Destroy());
        }
        things.Clear();
        card.Object.ActiveSelf = false;
    }

    protected override void OnStart()
    {
        card.Taken += _ => IsSolved = true;
        card.Refused += _ => HandTutorial.Here?.CountWrong();
        card.Object.ActiveSelf = false;
    }

    /// <summary>Each comes with its name, and can be taken at once.</summary>
    private IEnumerator<Wait> Present(List<Word> words, Word answer, Letter letter, SoundClip? question)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var thing = cutout.Copy(null, places[i].Position);
            thing.Child("Image")!.Need<SpriteRenderer>().Picture = words[i].Picture;
            thing.Need<Called>().voice = words[i].Voice;
            things.Add(thing);
            if (words[i] == answer)
            {
                thing.Tag = Right;
                HandTutorial.Here?.Point(thing, card.Object);
            }
        }
        foreach (var (thing, word) in things.Zip(words).ToList())
        {
            yield return Speech.Silence(2);
            if (IsSolved)
            {
                yield break;
            }
            thing.Hop();
            GameSounds.Narrator?.Play(word.Voice);
        }
        GameSounds.Narrator.SayWhenQuiet(letter.Voice, () => IsSolved);
        GameSounds.Narrator.SayWhenQuiet(question, () => IsSolved);
    }

    private static List<Word> OthersThan(Letter letter, int count)
    {
        var others = Alphabet.Letters.Where(other => other != letter && !Alike.Any(sound => sound.Contains(letter.Sign) && sound.Contains(other.Sign)))
            .SelectMany(other => other.Things).ToList();
        return Deck.Draw($"Wizard.not-{letter.Name}", others, count);
    }
}
