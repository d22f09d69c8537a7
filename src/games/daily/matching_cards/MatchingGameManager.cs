using Velundra.Ui;

namespace Velundra.Games.Daily.MatchingCards;

/// <summary>
/// Neighbours look out of their windows, two with each instrument; then the shutters close, and the child finds the pairs.
/// Whoever is found plays on. Three streets, each higher up; how many windows the next one has depends on how many wrong pairs
/// there were in this one.
/// </summary>
public sealed partial class MatchingGameManager : StageGame, IKeepsScore
{
    /// <summary>Seconds for which all windows stand open.</summary>
    private const float Look = 4;

    /// <summary>Who touches a window after so much of it has seen enough.</summary>
    private const float Glance = 1;

    /// <summary>Seconds in which a found pair is listened to.</summary>
    private const float Enjoy = 0.9f;

    /// <summary>Seconds of the concert at the end.</summary>
    private const float Concert = 7;

    /// <summary>After so many wrong pairs in a row the partner of an open window gives a sign.</summary>
    private const int Patience = 2;

    /// <summary>Cards that stand for no selection at all, while a street changes.</summary>
    private const int Changing = 10;

    /// <summary>Places the windows; they are children of the manager's own object.</summary>
    public SpriteLayoutG layoutManager = null!;
    public List<MatchingCard> allCards = [];

    /// <summary>All who may look out.</summary>
    public List<Card> icons = [];
    public List<MatchingLevel> leves = [];

    /// <summary>Windows in the present street.</summary>
    public int numberOfCards = 6;

    /// <summary>How long the first one's name can be read.</summary>
    public float revealedDuration = 1;
    public float wrongPairHideDelay = 0.6f;

    /// <summary>Above 3, nobody introduces the game.</summary>
    public int nextLevelSuccessfulAttempts = 3;

    public SceneObject? celebrationEffect;
    public SceneObject? nextLevelEffect;
    public SceneObject? gameWonCelebration;
    public AudioSource audio = null!;
    public AudioSource effectAudio = null!;
    public Orchestra orchestra = null!;
    public Street street = null!;

    public List<SoundClip> startingClip = [];
    public List<SoundClip> rememberTheCardsClip = [];
    public List<SoundClip> hitTheCard = [];
    public List<SoundClip> victoryClip = [];
    public List<SoundClip> wrongeClips = [];
    public List<SoundClip> gameWonClips = [];

    /// <summary>Said instead when windows wander, and when the twins have come.</summary>
    public SoundClip? wanderClip;
    public SoundClip? twinsClip;

    /// <summary>Reminders: the partner of an open window, the last pair, the last two, and more.</summary>
    public SoundClip? secondClip;
    public List<SoundClip> leftClips = [];

    public SoundClip? foldEffectClip;
    public SoundClip? foldBackEffectClip;
    public SoundClip? forbiddenEffectClip;
    public SoundClip? sneeze;
    public SoundClip? bravo;
    public SoundClip? stairs;

    private readonly List<MatchingCard> remainingUnAssignedCards = [];
    private readonly List<MatchingCard> pendingWrongCards = [];
    private bool initializing;
    private bool randomizeCards;

    /// <summary>When all windows have opened for a look; null once they are shut.</summary>
    private double? lookBegan;
    private int endLevelSuccessfullAttempts;
    private int currentLevel;
    private int currentDiffLevel;
    private int found;
    private int missed;
    private int vain;

    /// <summary>The first window of a pair.</summary>
    [NotInScene]
    public MatchingCard? selectedCard { get; private set; }

    /// <summary>Windows opened for the present pair.</summary>
    [NotInScene]
    public int selectedCards { get; private set; }

    [NotInScene]
    public bool selectIsForbidden { get; private set; }

    [NotInScene]
    public int currentSuccessfulAttempts { get; private set; }

    [NotInScene]
    public int currentUnsuccessfulAttempts { get; private set; }

    private IEnumerable<MatchingCard> InPlay => allCards.Take(numberOfCards);

    /// <summary>The windows still stand open, but a touch may begin.</summary>
    private bool HasGlanced => lookBegan is { } began && Clock.Now >= began + Glance;

    /// <summary>Once they are shut, the windows change places. For a street's event.</summary>
    public void RandomizeCards() => randomizeCards = true;

    /// <summary>Who has seen enough needn't wait: a touched window stays open as the first of a pair, and all others shut.</summary>
    /// <returns>Whether the game begins with it. Where windows wander, it shuts like the others.</returns>
    public bool BeginWith(MatchingCard first)
    {
        if (!HasGlanced)
        {
            return false;
        }
        EndLook(randomizeCards ? null : first);
        initializing = selectIsForbidden = randomizeCards;
        return !randomizeCards;
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The name stands over the conductor: below, it would hide windows.
        Find.First<ObjectIdentfier>()?.Need<Element>().AnchoredPosition = new Vector2(668, 800);
        Find.First<Reminder>()?.Task = Task;
        selectIsForbidden = true;
        Run(initializeCards());
    }

    protected override void OnFrame()
    {
        PointHint();
        if (initializing || hasWon || currentSuccessfulAttempts < endLevelSuccessfullAttempts)
        {
            return;
        }
        if (currentLevel < leves.Count - 1 && !leves[currentLevel].isLast)
        {
            Run(NextLevel());
        }
        else
        {
            PraiseStage(currentLevel);
            Win();
        }
    }

    /// <summary>The partner of an open window, or any that is still alone; while all stand open, any at all.</summary>
    protected override void PointHint()
    {
        var isOpen = HasGlanced || (!initializing && !selectIsForbidden && !hasWon);
        var next = isOpen ? InPlay.FirstOrDefault(card => !card.isCorrect && card != selectedCard && (selectedCard is null || card.matchingIndex == selectedCard.matchingIndex)) : null;
        Hint?.GetObject(next?.Object, null);
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100f * found / (found + missed)));
        SkillRecords.CountPlay();
    }

    /// <summary>All who were found play together, and a touched window plays alone.</summary>
    protected override float Finale()
    {
        audio.SayNext(Deck.Draw(gameWonClips));
        gameWonCelebration.Switch(true);
        zumi?.Do("Concert");
        return Concert;
    }

    /// <summary>A street is dealt, the windows open for a look, and the child begins.</summary>
    private IEnumerator<Wait> initializeCards()
    {
        initializing = selectIsForbidden = true;
        var neighbours = Deal();
        if (currentLevel == 0 && nextLevelSuccessfulAttempts <= 3)
        {
            audio.Play(Deck.Draw(startingClip));
        }
        // They open while he still speaks of them.
        yield return Wait.Seconds(0.5f);
        lookBegan = Clock.Now;
        audio.SayWhenQuiet(neighbours.Exists(card => card.from == Twins) ? twinsClip : Deck.Draw(rememberTheCardsClip), () => lookBegan is null);
        effectAudio.PlayOneShot(foldEffectClip);
        foreach (var card in InPlay)
        {
            card.Open();
        }
        yield return Wait.Until(() => lookBegan is null || Clock.Now >= lookBegan + Look);
        if (lookBegan is not null)
        {
            EndLook(null);
        }
        if (initializing)
        {
            yield return Wait.Seconds(0.5f);
        }
        if (randomizeCards)
        {
            layoutManager.RandomizeChildren(1);
            audio.SayNext(wanderClip);
            yield return Wait.Seconds(1.4f);
        }
        else if (currentLevel == 0 || !Speech.IsBrisk)
        {
            var tried = found + missed;
            audio.SayWhenQuiet(selectedCard is null ? Deck.Draw(hitTheCard) : secondClip, () => found + missed > tried);
        }
        if (initializing)
        {
            initializing = selectIsForbidden = false;
        }
    }

    private void EndLook(MatchingCard? stays)
    {
        lookBegan = null;
        foreach (var card in InPlay.Where(card => card != stays))
        {
            card.Shut();
        }
    }

    /// <returns>Who lives in the street.</returns>
    private List<Card> Deal()
    {
        layoutManager.columns = numberOfCards == 8 ? 4 : 3;
        endLevelSuccessfullAttempts = numberOfCards / 2;
        remainingUnAssignedCards.Clear();
        for (var i = 0; i < allCards.Count; i++)
        {
            var card = allCards[i];
            card.isCorrect = false;
            card.Object.SetParent(i < numberOfCards ? Object : null, keepPlace: false);
            card.Object.ActiveSelf = i < numberOfCards;
            if (i < numberOfCards)
            {
                remainingUnAssignedCards.Add(card);
            }
        }
        var neighbours = Neighbours(numberOfCards / 2);
        for (var i = 0; i < neighbours.Count * 2; i++)
        {
            remainingUnAssignedCards[^1].MoveIn(neighbours[i / 2], i / 2);
            remainingUnAssignedCards.RemoveAt(remainingUnAssignedCards.Count - 1);
        }
        layoutManager.RandomizeChildren(3);
        layoutManager.Fit();
        orchestra.Gather(neighbours.ConvertAll(card => card.plays));
        return neighbours;
    }

    /// <summary>The play from which on the twins may come; they take two of the places.</summary>
    private const int Twins = 5;

    private List<Card> Neighbours(int pairs)
    {
        var twins = pairs > 3 && Plays.Bring(Twins) ? icons.FindAll(card => card.from == Twins) : [];
        var others = icons.FindAll(card => card.from == 1 || (card.from == 2 && Plays.Bring(2)));
        return [.. Deck.Draw("MatchingCards.neighbours", others, pairs - twins.Count), .. twins];
    }

    /// <summary>Up the stairs. Whoever found the pairs easily comes into a street with more windows.</summary>
    private IEnumerator<Wait> NextLevel()
    {
        randomizeCards = false;
        initializing = true;
        PraiseStage(currentLevel);
        // He says it on the stairs, after the name of the last neighbour.
        audio.SayWhenQuiet(Deck.Draw(victoryClip), () => !initializing);
        yield return Wait.Seconds(Enjoy);
        selectedCard = null;
        currentLevel++;
        selectedCards = Changing;
        foreach (var card in allCards)
        {
            card.Leave();
        }
        nextLevelEffect?.Copy(null, Vector2.Zero).Destroy(3);
        effectAudio.PlayOneShot(stairs);
        orchestra.Rest();
        yield return street.ClimbTo(currentLevel, Object);

        var level = leves[currentLevel];
        if (currentUnsuccessfulAttempts < level.difficultyBar)
        {
            currentDiffLevel++;
            numberOfCards = level.numberOfCardsHighDiff;
            if (Plays.Bring(3) && currentDiffLevel >= level.eventDiffLevel)
            {
                level.nextLEvent?.Invoke();
            }
        }
        else
        {
            numberOfCards = level.numberOfCardsLowDiff;
        }
        currentSuccessfulAttempts = currentUnsuccessfulAttempts = selectedCards = 0;
        Run(initializeCards());
    }

    /// <summary>What there is to do now, for a child that waits.</summary>
    private SoundClip? Task()
    {
        if (initializing || hasWon)
        {
            return null;
        }
        var left = endLevelSuccessfullAttempts - currentSuccessfulAttempts;
        return selectedCard is not null ? secondClip : leftClips.ElementAtOrDefault(Math.Clamp(left, 1, leftClips.Count) - 1);
    }
}
