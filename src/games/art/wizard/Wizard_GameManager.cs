namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Zumi is a wizard on a stage of paper. The child picks his wand and writes one letter on each of three cards; out of each
/// unfolds a thing that begins with it. In the end the things stand on the stage, and the child's letter on the book's cover.
/// </summary>
public sealed class Wizard_GameManager : Component
{
    /// <summary>In which the writing flies to the cover and is seen there.</summary>
    private const float CoverTime = 2.2f;

    /// <summary>What each of these plays brings.</summary>
    private const int LivingLine = 2, FoldedStage = 3, NoDots = 5;

    /// <summary>The play in which the child knows how everything goes.</summary>
    private const int Known = 3;

    public Wizard_SelectionFlow selectionFlow = null!;
    public SceneObject letterGameplayRoot = null!;
    public LetterGameplaySpawner letterSpawner = null!;
    public LightGuide lightGuide = null!;

    public Zumi Zumi = null!;
    public SceneObject startPoint = null!;
    public SceneObject targetPoint = null!;
    public ParticleSystem? pa_Happy;

    public SceneObject cardsContainer = null!;
    public SceneObject leftCard = null!;
    public SceneObject rightCard = null!;
    public Wizard_CardFlow[] cardsInOrder = [];
    public SceneObject[] cardReturnPoints = [];

    public float delayBeforeFanOut = 0.5f;
    public float fanDuration = 0.35f;
    public float fanAngle = 15;
    public float fanSpreadX = 0.15f;
    public float fanSpreadY = 0.03f;
    public float delayBeforeFirstCard = 0.6f;
    public float delayBeforeCardMoves = 0.2f;
    public float delayAfterHappy = 1.2f;
    public float delayBetweenArrivals = 0.35f;
    public float delayBeforeHighlightStarts = 0.4f;
    public float delayBetweenCardHighlights = 0.25f;

    /// <summary>The stage's pieces, which lie folded from the third play on.</summary>
    public Fold[] stage = [];

    /// <summary>What the line becomes with each wand, from the second play on.</summary>
    public Picture[] lines = [];
    public Color[] dots = [];
    public SoundClip[] lineVoices = [];

    /// <summary>How well the dots are to be seen on each card, and how many there are.</summary>
    public float[] dotAlphas = [1, 0.4f, 0.9f];
    public int[] dotCounts = [999, 999, 7];

    /// <summary>Which thing goes with the letter? Asked from the second card on.</summary>
    public Riddle riddle = null!;
    public BookCover cover = null!;

    public SoundClip? arrival;

    private int currentCardIndex;
    private Wizard_CardFlow? currentCard;
    private Func<SoundClip?> task = () => null;

    private static SoundClip Line(string name) => Content.Sound($"wizard/{name}");

    /// <summary>From the third play on a child is told this only when it waits.</summary>
    private static SoundClip? Explain(string name) => Plays.Number < Known ? Line(name) : null;

    private static SoundClip[] Lines(string name) => [.. Enumerable.Range(1, 3).Select(i => $"wizard/{name}{i}").Where(line => Content.HasSound(line)).Select(line => Content.Sound(line))];

    private AudioSource Voice => Zumi.Need<AudioSource>();

    protected override void OnStart()
    {
        letterSpawner.SelectTargetLetter(Plays.Number);
        selectionFlow.OnSelectionFlowCompleted += index => Run(PlayCards(index));
        cardsContainer.ActiveSelf = false;
        letterGameplayRoot.ActiveSelf = false;
        Find.First<Reminder>()?.Task = () => task();
        Zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(OutfitType.showman);
        Run(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        // Nobody has to wait until he is there.
        Zumi.Position = startPoint.Position;
        Zumi.WalkTo(targetPoint.Position, runs: true);
        if (Plays.Bring(FoldedStage))
        {
            yield return Run(SetUpStage());
        }
        else
        {
            foreach (var piece in stage)
            {
                piece.StandUp();
            }
        }
        Voice.SayWhenQuiet(Deck.Draw(Lines("start")));
        selectionFlow.StartSpawnFlow();
        yield return Wait.Until(() => selectionFlow.IsOpen);
        Ask(Explain("wand"), () => selectionFlow.IsOpen ? Line("wand-again") : null, () => !selectionFlow.IsOpen);
        HandTutorial.Here?.Show(selectionFlow.spawnObjects[1]);
    }

    /// <summary>Roof, wall and drapes lie flat on the book.</summary>
    private IEnumerator<Wait> SetUpStage()
    {
        foreach (var piece in stage)
        {
            piece.Object.ActiveSelf = false;
        }
        Ask(Line("stage"), () => stage.Count(piece => !piece.IsUp) switch { 1 => Line("stage-left1"), _ => Line("stage") }, () => stage.All(piece => piece.IsUp));
        foreach (var piece in stage)
        {
            piece.Object.ActiveSelf = true;
            Show(piece.grip, piece.top);
            yield return Wait.Until(() => piece.IsUp);
            yield return Wait.Seconds(0.45f);
        }
        Zumi.Clap();
    }

    private IEnumerator<Wait> PlayCards(int wand)
    {
        letterSpawner.OnLetterCompleted += () => Run(Unfold());
        HandTutorial.Here?.Point(null);
        Voice.SayWhenQuiet(Line("wand-picked"));
        if (Plays.Bring(LivingLine))
        {
            (letterSpawner.ink, letterSpawner.dotInk) = (lines[wand], dots[wand]);
        }
        lightGuide.AboutLine = Plays.Bring(LivingLine) ? lineVoices[wand] : Line("line-gold");
        cardsContainer.ActiveSelf = true;
        yield return Wait.Seconds(delayBeforeFanOut);
        foreach (var (card, side) in new[] { (leftCard, -1), (rightCard, 1) })
        {
            card.MoveLocalBy(new Vector2(side * fanSpreadX, -fanSpreadY), fanDuration).Ease(Ease.OutQuad);
            card.TurnTo(-side * fanAngle, fanDuration).Ease(Ease.OutQuad);
        }
        yield return Wait.Seconds(fanDuration + delayBeforeFirstCard);
        for (currentCardIndex = 0; currentCardIndex < cardsInOrder.Length; currentCardIndex++)
        {
            yield return Run(PlayCard(cardsInOrder[currentCardIndex]));
        }
        Celebrate();
    }

    private IEnumerator<Wait> PlayCard(Wizard_CardFlow card)
    {
        currentCard = card;
        card.SetSticker(letterSpawner.GetStickerForCard(currentCardIndex));
        Voice.SayWhenQuiet(Deck.Draw(Lines("spell")));
        Zumi.Do(card == cardsInOrder[^1] ? "CastFinal" : "Cast");
        yield return Wait.Seconds(delayBeforeCardMoves);
        yield return card.PlayMagicFlow();
        SetDots();
        letterGameplayRoot.Position = card.Position;
        letterGameplayRoot.ActiveSelf = true;
        yield return Wait.Until(() => letterSpawner.currentHandleInstance is not null);
        AskToTrace();
        var isGone = false;
        void Gone() => isGone = true;
        card.OnCardExitCompleted += Gone;
        yield return Wait.Until(() => isGone);
        card.OnCardExitCompleted -= Gone;
    }

    /// <summary>Bright dots first, faint ones next, then only the first few; one day none.</summary>
    private void SetDots()
    {
        letterSpawner.normalDotColor = letterSpawner.normalDotColor.WithAlpha(dotAlphas[currentCardIndex]);
        letterSpawner.dotsShown = Plays.Bring(NoDots) ? 0 : dotCounts[currentCardIndex];
        if (Plays.Bring(NoDots))
        {
            Voice.SayWhenQuiet(currentCardIndex == 0 ? Line("blot") : null);
        }
    }

    private void AskToTrace()
    {
        var light = letterSpawner.currentHandleInstance!;
        var trace = currentCardIndex == 0 ? Plays.Bring(NoDots) ? Line("blot-trace") : Explain("trace") : null;
        // Whoever has begun needn't be told how, but who rests in the midst of it hears what is left.
        GameSounds.Narrator.SayWhenQuiet(trace, () => light.Reached > 0 || light.currentStrokeIndex > 0);
        task = () => light.IsComplete() ? null : letterSpawner.DotsLeft switch { 0 => Line("trace-again"), 1 => Line("dot"), 2 => Line("dots2"), _ => Line("dots3") };
        if (currentCardIndex == 0)
        {
            Show(light.Object, lightGuide.ahead);
        }
        else
        {
            HandTutorial.Here?.Point(light.Object, lightGuide.ahead);
        }
    }

    private IEnumerator<Wait> Unfold()
    {
        var card = currentCard!;
        letterGameplayRoot.ActiveSelf = false;
        HandTutorial.Here?.Point(null);
        card.Keep(letterSpawner.Writing!);
        var letter = letterSpawner.Target!.Letter;
        GameSounds.Narrator.SayWhenQuiet(letter.Voice);
        Zumi.Clap();
        yield return Wait.Seconds(0.6f);
        if (currentCardIndex == 0)
        {
            card.ShowFold();
            Ask(Explain("unfold"), () => Line("unfold-again"), () => card.fold.IsUp);
            Show(card.fold.grip, card.fold.top);
            yield return Wait.Until(() => card.fold.IsUp);
            HandTutorial.Here?.Point(null);
            // With this letter begins what stands there.
            GameSounds.Narrator.SayWhenQuiet(letter.Voice);
        }
        else
        {
            task = () => riddle.IsSolved ? null : Line("which-again");
            card.MakeRoom();
            yield return Run(riddle.Ask(letter, card.Sticker!, currentCardIndex == 1 ? Explain("which") : null));
            card.ShowFold();
            card.fold.Rise();
        }
        yield return Wait.Seconds(0.4f);
        card.PlayExitFlow();
    }

    private void Celebrate()
    {
        task = () => null;
        BookCover.Remember(letterSpawner.Target!.LetterChar);
        Find.Named<WinHandler>("WinManager")?.OnWin(Run(FillStage()));
    }

    /// <summary>All things fly to the stage and say their names, and the letter goes to the book's cover.</summary>
    private IEnumerator<Wait> FillStage()
    {
        var count = Math.Min(cardsInOrder.Length, cardReturnPoints.Length);
        Zumi.Cheer();
        pa_Happy?.Play();
        Voice.SayWhenQuiet(Line("win1"));
        yield return Wait.Seconds(delayAfterHappy);
        for (var i = 0; i < count; i++)
        {
            cardsInOrder[i].PlayMoveToReturnPoint(cardReturnPoints[i]);
            GameSounds.Effects?.PlayOneShot(arrival);
            yield return Wait.Seconds(delayBetweenArrivals);
        }
        yield return Wait.Seconds(delayBeforeHighlightStarts);
        // Each says its name while it is large, and none waits for Zumi's last word.
        yield return Speech.Silence();
        for (var i = 0; i < count; i++)
        {
            yield return Run(cardsInOrder[i].PlayHighlightSequence());
            yield return Wait.Seconds(delayBetweenCardHighlights);
        }
        cover.Receive(cardsInOrder[^1].Writing!).Then(() => Voice.SayWhenQuiet(Line("win2")));
        // Both hands are free for the party.
        foreach (var wand in selectionFlow.handObjects)
        {
            wand.ScaleTo(0, 0.4f).Ease(Ease.InBack);
        }
        yield return Wait.Seconds(CoverTime);
    }

    /// <summary>Says what to do, and what to say to whoever still waits.</summary>
    private void Ask(SoundClip? line, Func<SoundClip?> again, Func<bool> isDone)
    {
        task = () => isDone() ? null : again();
        GameSounds.Narrator.SayWhenQuiet(line, isDone);
    }

    private static void Show(SceneObject from, SceneObject to)
    {
        HandTutorial.Here?.Point(from, to);
        HandTutorial.Here?.SetTutorial("drag");
    }
}
