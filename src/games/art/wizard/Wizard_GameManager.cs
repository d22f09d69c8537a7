namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Zumi is a wizard on a stage of paper. The child picks his wand and writes one letter on each of three cards; out of each
/// unfolds a thing that begins with it. In the end the things stand on the stage, and the child's letter on the book's cover.
/// </summary>
public sealed class Wizard_GameManager : Component
{
    private const string Written = "WizardGame_Letters";

    /// <summary>In which the writing flies to the cover and is seen there.</summary>
    private const float CoverTime = 2.2f;

    /// <summary>How many letters of earlier plays the cover shows.</summary>
    private const int OnCover = 6;

    /// <summary>What each of these plays brings.</summary>
    private const int LivingLine = 2, FoldedStage = 3, NoDots = 5;

    /// <summary>From so many scribbles on the light says something.</summary>
    private const int Scribbles = 2;

    /// <summary>So much farther along the letter, and a touch wasn't in vain.</summary>
    private const float Farther = 0.4f;

    public Wizard_SelectionFlow selectionFlow = null!;
    public SceneObject letterGameplayRoot = null!;
    public LetterGameplaySpawner letterSpawner = null!;

    /// <summary>Marks the next bit of the way for the hint hand.</summary>
    public SceneObject ahead = null!;

    public Zumi Zumi = null!;
    public SceneObject startPoint = null!;
    public SceneObject targetPoint = null!;
    public ParticleSystem? pa_Happy;
    public ParticleSystem? p_win;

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

    /// <summary>On the book's cover: the child's letter, and those of earlier plays.</summary>
    public SceneObject coverPlace = null!;
    public Label coverLetters = null!;

    public SoundClip[] notes = [];
    public SoundClip? tear;
    public SoundClip? arrival;

    private int currentCardIndex;
    private int scribbles;
    private float reached;
    private bool hasTraced;
    private Wizard_CardFlow? currentCard;
    private Func<SoundClip?> task = () => null;

    private static SoundClip Line(string name) => Content.Sound($"wizard/{name}");

    private static SoundClip[] Lines(string name) => [.. Enumerable.Range(1, 3).Select(i => $"wizard/{name}{i}").Where(line => Content.HasSound(line)).Select(line => Content.Sound(line))];

    private AudioSource Voice => Zumi.Need<AudioSource>();

    protected override void OnStart()
    {
        letterSpawner.SelectTargetLetter(Plays.Number);
        selectionFlow.OnSelectionFlowCompleted += index => Run(PlayCards(index));
        cardsContainer.ActiveSelf = false;
        letterGameplayRoot.ActiveSelf = false;
        var known = Known();
        coverLetters.Text = string.Join(' ', known.TakeLast(OnCover));
        Find.First<Reminder>()?.Task = () => task();
        Zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(OutfitType.showman);
        Run(Begin());
    }

    protected override void OnFrame()
    {
        if (letterSpawner.currentHandleInstance is not { IsWaiting: true } light)
        {
            return;
        }
        ahead.Position = light.Ahead;
        if (MathF.Abs(light.Reached - reached) > Farther)
        {
            reached = light.Reached;
            HandTutorial.Here?.Succeed();
        }
        foreach (var touch in Touches.All)
        {
            // Whoever scribbles beside the line is called by the light.
            if (touch.IsOver && !light.IsDragging && Vector2.Distance(touch.World, light.Position) > light.fingerHoldRadius && ++scribbles >= Scribbles)
            {
                scribbles = 0;
                light.Object.Child("Star")!.PunchPlace(new Vector2(0, 0.16f), 0.7f, 6, 0);
                Voice.Remark(Lines("wait"));
            }
        }
    }

    private static string[] Known() => Store.Text(Written).Split('|', StringSplitOptions.RemoveEmptyEntries);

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
        Ask(Line("wand"), () => selectionFlow.IsOpen ? Line("wand-again") : null, () => !selectionFlow.IsOpen);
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
        letterSpawner.OnStrokeCompleted += PraiseStroke;
        letterSpawner.OnLetterCompleted += () => Run(Unfold());
        HandTutorial.Here?.Point(null);
        Voice.SayWhenQuiet(Line("wand-picked"));
        if (Plays.Bring(LivingLine))
        {
            (letterSpawner.ink, letterSpawner.dotInk) = (lines[wand], dots[wand]);
        }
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
            yield return Run(PlayCard(cardsInOrder[currentCardIndex], wand));
        }
        Run(Celebrate());
    }

    private IEnumerator<Wait> PlayCard(Wizard_CardFlow card, int wand)
    {
        currentCard = card;
        card.SetSticker(letterSpawner.Target?.GetStickerData(currentCardIndex));
        Voice.SayWhenQuiet(Deck.Draw(Lines("spell")));
        Zumi.Do("Cast");
        yield return Wait.Seconds(delayBeforeCardMoves);
        yield return card.PlayMagicFlow();
        SetDots();
        letterGameplayRoot.Position = card.Position;
        letterGameplayRoot.ActiveSelf = true;
        yield return Wait.Until(() => letterSpawner.currentHandleInstance is not null);
        AskToTrace(wand);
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

    private void AskToTrace(int wand)
    {
        var light = letterSpawner.currentHandleInstance!;
        Ask(currentCardIndex == 0 ? Line(Plays.Bring(NoDots) ? "blot-trace" : "trace") : null, () => letterSpawner.DotsLeft switch { 0 => Line("trace-again"), 1 => Line("dot"), 2 => Line("dots2"), _ => Line("dots3") }, () => light.Reached > 0);
        light.OnStrokeStarted += _ => GameSounds.Trail?.Play(tear);
        if (currentCardIndex == 0)
        {
            Show(light.Object, ahead);
        }
        else
        {
            HandTutorial.Here?.Point(light.Object, ahead);
        }
        if (Plays.Bring(LivingLine) && !hasTraced)
        {
            light.OnStrokeCompleted += _ => Voice.Remark(lineVoices[wand]);
        }
    }

    /// <summary>A note higher with each stroke.</summary>
    private void PraiseStroke(int stroke, bool isDot)
    {
        scribbles = 0;
        GameSounds.Trail?.Clip = null;
        GameSounds.Effects?.PlayOneShot(notes[Math.Min(stroke, notes.Length - 1)]);
        HandTutorial.Here?.Succeed();
        if (letterSpawner.currentHandleInstance!.IsComplete())
        {
            // Its name comes next.
        }
        else if (isDot)
        {
            Voice.Remark(Line("dotted1"));
        }
        else if (!hasTraced && !Plays.Bring(LivingLine))
        {
            Voice.Remark(Line("line-gold"));
        }
        hasTraced = true;
    }

    private IEnumerator<Wait> Unfold()
    {
        var card = currentCard!;
        letterGameplayRoot.ActiveSelf = false;
        HandTutorial.Here?.Point(null);
        card.Keep(letterSpawner.Writing!);
        GameSounds.Narrator.SayWhenQuiet(letterSpawner.Target!.Letter.Voice);
        Zumi.Clap();
        yield return Wait.Seconds(0.6f);
        var fold = card.fold;
        Ask(currentCardIndex == 0 ? Line("unfold") : null, () => Line("unfold-again"), () => fold.IsUp);
        if (currentCardIndex == 0)
        {
            Show(fold.grip, fold.top);
        }
        else
        {
            HandTutorial.Here?.Point(fold.grip, fold.top);
        }
        yield return Wait.Until(() => fold.IsUp);
        HandTutorial.Here?.Point(null);
        // With this sound begins what stands there.
        GameSounds.Narrator.SayWhenQuiet(letterSpawner.Target!.Letter.Sound);
        yield return Wait.Seconds(0.4f);
        card.PlayExitFlow();
    }

    private IEnumerator<Wait> Celebrate()
    {
        task = () => null;
        var sign = letterSpawner.Target!.LetterChar.ToString();
        Store.Set(Written, string.Join('|', Known().Where(letter => letter != sign).Append(sign)));
        var count = Math.Min(cardsInOrder.Length, cardReturnPoints.Length);
        var highlight = cardsInOrder[0].highlightHoldDuration + 2 * cardsInOrder[0].popDuration + delayBetweenCardHighlights;
        Find.Named<WinHandler>("WinManager")?.OnWin(delayAfterHappy + delayBeforeHighlightStarts + count * (delayBetweenArrivals + highlight) + CoverTime);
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
        for (var i = 0; i < count; i++)
        {
            yield return Run(cardsInOrder[i].PlayHighlightSequence());
            yield return Wait.Seconds(delayBetweenCardHighlights);
        }
        WriteOnCover();
    }

    /// <summary>The child's own writing flies onto the book.</summary>
    private void WriteOnCover()
    {
        var writing = cardsInOrder[^1].Writing!;
        writing.SetParent(coverPlace);
        writing.ScaleTo(1, 0.7f).Ease(Ease.InOutSine);
        writing.JumpTo(coverPlace.Position, 1, 0.7f).Then(() =>
        {
            GameSounds.Effects?.PlayOneShot(arrival);
            coverPlace.Parent!.Hop();
            p_win?.Play();
            Voice.SayWhenQuiet(Line("win2"));
        });
        // Both hands are free for the party.
        foreach (var wand in selectionFlow.handObjects)
        {
            wand.ScaleTo(0, 0.4f).Ease(Ease.InBack);
        }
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
