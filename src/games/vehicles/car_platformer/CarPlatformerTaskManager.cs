namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>The words of this play, which grow letter by letter.</summary>
public sealed class CarPlatformerTaskManager : Component
{
    /// <summary>With these the game begins; each has lines of its own.</summary>
    private static readonly string[] First = ["توپ", "ماه", "سیب", "کتاب"];

    public CarPlatformerMapGeneration cpmgs = null!;
    public int numberOfWords = 3;

    /// <summary>The word that grows, its picture, and the tray on which both stand.</summary>
    public GrowingWord task = null!;
    public ImageView picture = null!;
    public SceneObject panel = null!;
    public AudioSource audio = null!;

    /// <summary>Said for a letter when it is not the word's turn.</summary>
    public SoundClip[] bravoClips = [];
    public SoundClip? click;
    public SoundClip? whole;

    private readonly List<int> collected = [];
    private bool isFirstLetterFromWord = true;
    private int sayLetterNameCounter;

    /// <summary>All words of this play.</summary>
    public IReadOnlyList<Word> Words { get; private set; } = [];

    /// <summary>Letters collected of each.</summary>
    public IReadOnlyList<int> Collected => collected;

    [NotInScene]
    public int wordIndex { get; private set; }

    /// <summary>Which letter of the word comes next.</summary>
    public int currentLetterIndex => task.Word == Current?.Text ? task.Count : 0;

    public bool gameEnded => wordIndex >= Words.Count;

    public Word? Current => gameEnded ? null : Words[wordIndex];

    /// <summary>Where the letter belongs that came last.</summary>
    public Vector2 LastPlace => task.PlaceOf(Math.Max(0, task.Count - 1));

    /// <summary>Seconds that the words are worth.</summary>
    public float Choose(float wordTime, float eachWordOffset)
    {
        var pool = Plays.Number == 1
            ? First.Select(Alphabet.Word).ToList()
            : [.. Alphabet.Words.Where(word => word.Level > 0 && word.Level <= Math.Min(4, 1 + Plays.Number / 2))];
        Take(Deck.Draw($"CarPlatformer.words{(Plays.Number == 1 ? "" : pool.Count)}", pool, numberOfWords));
        return Words.Sum(word => wordTime * word.Text.Length + eachWordOffset);
    }

    /// <summary>Begins with these.</summary>
    public void Take(IReadOnlyList<Word> words)
    {
        Words = words;
        collected.Clear();
        collected.AddRange(words.Select(_ => 0));
        wordIndex = 0;
        ShowWord();
    }

    /// <summary>The next letter clicks onto the word.</summary>
    public void Collect()
    {
        if (Current is not { } word)
        {
            return;
        }
        if (task.Word != word.Text)
        {
            // Quicker than the word before could leave.
            ShowWord();
        }
        var isLast = task.Next == word.Text.Length - 1;
        Speak(word, isLast);
        task.Add();
        collected[wordIndex] = task.Count;
        Sounds.PlayAt(click, Camera.Main.Position, 1, MathF.Pow(2, task.Count * 2 / 12f));
        if (isLast)
        {
            Run(NextWord());
        }
        cpmgs.LetterCollected();
    }

    private IEnumerator<Wait> NextWord()
    {
        var done = Words[wordIndex];
        panel.Hop(0.16f);
        Sounds.PlayAt(whole);
        wordIndex++;
        isFirstLetterFromWord = true;
        cpmgs.WordDone(done);
        yield return Wait.Seconds(0.9f);
        if (Current is { } next)
        {
            if (task.Word != next.Text)
            {
                ShowWord();
            }
            cpmgs.ShowLetters();
        }
    }

    /// <summary>The word itself at its first letter and at each third one after that; praise between.</summary>
    private void Speak(Word word, bool isWhole)
    {
        // The praise for the whole word names it.
        if (isWhole)
        {
            return;
        }
        if (isFirstLetterFromWord || sayLetterNameCounter == 2)
        {
            (isFirstLetterFromWord, sayLetterNameCounter) = (false, 0);
            audio.SaySoon(word.Voice);
        }
        else
        {
            sayLetterNameCounter++;
            if (!isWhole && cpmgs.IsRoadFree)
            {
                audio.Remark(bravoClips);
            }
        }
    }

    private void ShowWord()
    {
        var word = Words[wordIndex];
        task.Word = word.Text;
        picture.Picture = word.Picture;
        panel.Hop(0.1f);
    }
}
