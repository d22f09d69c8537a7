namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// The letters of a word have jumped out of their places and float about in the space station. The child shoots Zumi at them
/// like a slingshot; each says its name and flies home. When the word is whole, its thing floats in; two rooms have a word each.
/// </summary>
public sealed class SpaceStation_Manager : Component, IKeepsScore
{
    /// <summary>What these plays bring: a cat and a longer word; then the longest, whose gaps don't tell whom they wait for.</summary>
    private const int Cat = 3, EmptyGaps = 5;

    private const float FinaleTime = 8;

    /// <summary>Of a room's places the nearest stay empty.</summary>
    private const int MostPlaces = 5;

    /// <summary>After so many vain shots the letters come closer.</summary>
    private const int LettersDrift = 4;

    /// <summary>After so many the hand shows how to aim.</summary>
    private const int HandComes = 2;

    /// <summary>So near, and yet a shot away.</summary>
    private const float Near = 2.4f;

    /// <summary>Seconds from one thought about the best shot to the next.</summary>
    private const float Thinking = 0.25f;

    public List<SpaceStationMap> mapsList = [];
    public SpriteRenderer room = null!;

    public Zumi zumi = null!;
    public SlingshotLauncher playerLauncher = null!;
    public SceneObject playerSpawnPoint = null!;
    public SceneObject playerEntryPoint = null!;
    public float playerEnterDuration = 0.9f;

    public Element wordTargetPanel = null!;
    public DynamicWordFrame wordFrame = null!;
    public ImageView targetWordIconImage = null!;
    public float panelShownAnchoredY = -250;
    public float panelHiddenAnchoredY = -98;
    public float previewDuration = 0.7f;

    public SceneObject letterCardPrefab = null!;
    public LetterPointer pointer = null!;
    public SceneObject cat = null!;

    /// <summary>Marks for the hint hand where to pull to.</summary>
    public SceneObject pull = null!;

    /// <summary>By their length.</summary>
    public List<string> shortWords = [];
    public List<string> longWords = [];
    public List<string> longestWords = [];

    public float defaultCamOrthoSize = 5;
    public float launchZoomOrthoSize = 4.85f;
    public float launchZoomInDuration = 0.25f;
    public float launchZoomOutDuration = 1.2f;

    /// <summary>Carries the picture of what the word means.</summary>
    public SceneObject thing = null!;
    public ParticleSystem? winParticleSystem;
    public SoundClip? letterCollectSfx;
    public SoundClip? wordCompleteSfx;

    private readonly Queue<Word> words = [];
    private readonly List<Word> made = [];
    private readonly List<WorldLetterCard> spawnedCards = [];
    private SpaceStationMap activeMap = null!;
    private int collectedCount;
    private int missed;
    private bool hasShot;
    private bool hasPushed;
    private float nextThought;

    [NotInScene]
    public Word currentWordData { get; private set; } = null!;

    /// <summary>Letters that can be caught now.</summary>
    public IEnumerable<WorldLetterCard> OpenLetters => spawnedCards.Where(card => card.Exists() && card.IsOpen);

    private AudioSource Voice => zumi.Need<AudioSource>();

    private int Left => currentWordData.Text.Length - collectedCount;

    /// <summary>The nearest one to which the way is free, or else the nearest.</summary>
    public WorldLetterCard? NearestLetter(Vector2 from) =>
        OpenLetters.MinBy(card => Vector2.Distance(card.Position, from) + (Course.IsFree(from, card.Position) ? 0 : 100));

    public void CollectLetter(WorldLetterCard card)
    {
        if (wordFrame.GetSlot(card.TargetSlotIndex) is not { } slot)
        {
            return;
        }
        var isLast = OpenLetters.All(other => other == card) && Left == spawnedCards.Count(other => other.Exists() && (other.IsOpen || other == card));
        playerLauncher.DampenVelocity(0.35f, 0.2f);
        HandTutorial.Here?.Succeed();
        missed = 0;
        GameSounds.Narrator.SayWhenQuiet(Alphabet.Letter(card.Letter).Voice);
        GameSounds.Effects?.PlayOneShot(isLast ? wordCompleteSfx : letterCollectSfx);
        zumi.Clap();
        var bounced = playerLauncher.HasBounced;
        playerLauncher.Succeed();
        card.FlyToSlot(slot.Object, () =>
        {
            slot.Fill(true);
            collectedCount++;
            if (Left == 0)
            {
                Run(CompleteWord());
            }
            else
            {
                Praise(bounced);
            }
        });
    }

    /// <summary>A letter is on its way home.</summary>
    public bool IsCatching => spawnedCards.Exists(card => card.Exists() && card.IsCollected);

    /// <summary>A shot that met nobody.</summary>
    /// <param name="times">That were aimed, in a row.</param>
    public void MissLetter(int times)
    {
        missed++;
        if (times >= LettersDrift)
        {
            BringCloser();
        }
        if (NearestLetter(playerLauncher.Position) is { } letter && times == 2 && Course.To(playerLauncher.Position, letter.Position, 9).Bounces)
        {
            GameSounds.Narrator.SayWhenQuiet(Line("corner"), () => playerLauncher.IsDragging);
        }
        else
        {
            Voice.Remark(Line("miss1"), Line("miss2"));
        }
    }

    public void SayWeak() => Voice.Remark(Line("weak"));

    public void SayPushed()
    {
        if (!hasPushed)
        {
            hasPushed = true;
            Voice.Remark(Line("push"));
        }
    }

    /// <summary>The eye goes along a little with each shot.</summary>
    public void TriggerLaunchCameraZoom()
    {
        var camera = Camera.Main;
        camera.StopTweens();
        camera.SizeTo(launchZoomOrthoSize, launchZoomInDuration).Ease(Ease.OutQuad)
            .Then(() => camera.SizeTo(defaultCamOrthoSize, launchZoomOutDuration).Ease(Ease.InOutSine));
        if (!hasShot)
        {
            hasShot = true;
            Voice.Remark(activeMap.welcome);
        }
    }

    protected override void OnStart()
    {
        cat.ActiveSelf = Plays.Bring(Cat);
        Find.First<Reminder>()?.Task = () => Left > 0 && OpenLetters.Any() ? Line($"left{Left}") : null;
        words.Enqueue(DrawWord("short", shortWords));
        words.Enqueue(Plays.Bring(EmptyGaps) ? DrawWord("longest", longestWords) : Plays.Bring(Cat) ? DrawWord("long", longWords) : DrawWord("short", shortWords));
        EnterRoom();
    }

    protected override void OnFrame()
    {
        if (HandTutorial.Here is not { } hand || playerLauncher.IsDragging || (nextThought -= Clock.Delta) > 0)
        {
            return;
        }
        nextThought = Thinking;
        var from = playerLauncher.Position;
        if (playerLauncher is { isInputActive: true, IsAtRest: true } && NearestLetter(from) is { } letter)
        {
            var (direction, way, _) = Course.To(from, letter.Position, 9);
            pull.Position = playerLauncher.PullFor(direction, way);
            hand.gameType = "drag";
            hand.GetObject(playerLauncher.Object, pull);
            if (missed >= HandComes)
            {
                missed = 0;
                hand.SetTutorial("drag");
            }
        }
        else
        {
            // Where to pull to from there is known when he is there.
            hand.GetObject(null, null);
        }
    }

    private static SoundClip Line(string name) => Content.Sound($"space_station/{name}");

    private static Word DrawWord(string length, List<string> from) => Alphabet.Word(Deck.Draw($"SpaceStation.{length}", from));

    /// <summary>Another room, another word.</summary>
    private void EnterRoom()
    {
        activeMap = Deck.Draw("SpaceStation.maps", mapsList);
        foreach (var map in mapsList)
        {
            map.Object.ActiveSelf = map == activeMap;
        }
        room.Tint = activeMap.light;
        cat.Position = activeMap.cat.Position;
        hasShot = false;
        StartWord(words.Dequeue());
    }

    private void StartWord(Word word)
    {
        (currentWordData, collectedCount) = (word, 0);
        made.Add(word);
        spawnedCards.Clear();
        targetWordIconImage.Picture = word.Picture;
        wordFrame.SetWord(word.Text, true);
        Run(IntroAndScatterRoutine());
    }

    private IEnumerator<Wait> IntroAndScatterRoutine()
    {
        playerLauncher.SetInputActive(false);
        playerLauncher.Position = playerSpawnPoint.Position;
        playerLauncher.Object.MoveTo(playerEntryPoint.Position, playerEnterDuration).Ease(Ease.OutCubic);
        zumi.Do("Float");
        MovePanel(panelShownAnchoredY, 1.25f);
        if (Plays.Number > 1 && made.Count == 1)
        {
            Voice.SayWhenQuiet(Deck.Draw([Line("intro1"), Line("intro2")]));
        }
        GameSounds.Narrator.SayWhenQuiet(currentWordData.Voice);
        yield return Wait.Seconds(playerEnterDuration + previewDuration);
        Scatter();
        playerLauncher.SetInputActive(true);
        MovePanel(panelHiddenAnchoredY, 1);
        yield return Wait.Seconds(0.9f + 0.1f * currentWordData.Text.Length);
        pointer.EnableTracking(true);
        nextThought = 0;
        OnFrame();
        if (made.Count == 1)
        {
            GameSounds.Narrator.SayWhenQuiet(Line(Plays.Bring(EmptyGaps) ? "gaps" : "pull"), () => collectedCount > 0);
            HandTutorial.Here?.SetTutorial("drag");
        }
        else
        {
            Voice.SayWhenQuiet(Line("launch1"), () => collectedCount > 0);
        }
    }

    /// <summary>Each letter jumps to a place of its own; some of these are easy, some are not.</summary>
    private void Scatter()
    {
        Voice.Remark(Line("scatter1"), Line("scatter2"));
        wordFrame.SetAllSlotsToGhost(!Plays.Bring(EmptyGaps));
        // Not right before his nose.
        var places = activeMap.spawnPoints.OrderByDescending(place => Vector2.Distance(place.Position, playerEntryPoint.Position))
            .Take(Math.Max(currentWordData.Text.Length, MostPlaces)).ToList();
        places.Shuffle();
        for (var i = 0; i < currentWordData.Text.Length; i++)
        {
            var card = letterCardPrefab.Copy(null, wordFrame.GetSlot(i)!.Position).Need<WorldLetterCard>();
            card.Setup(this, currentWordData.Text[i], i);
            card.LaunchToWorld(places[i % places.Count].Position, i * 0.1f);
            spawnedCards.Add(card);
        }
    }

    /// <summary>A letter that is hard to get at drifts to where the way is free.</summary>
    private void BringCloser()
    {
        var from = playerLauncher.Position;
        if (NearestLetter(from) is { } letter && !Course.IsFree(from, letter.Position))
        {
            var places = Enumerable.Range(0, 16).Select(i => from + Near * new Vector2(MathF.Cos(i * MathF.Tau / 16), MathF.Sin(i * MathF.Tau / 16)));
            letter.DriftTo(places.Where(place => Course.IsFree(from, place)).DefaultIfEmpty(from).MinBy(place => Vector2.Distance(place, letter.Position)));
        }
    }

    private void MovePanel(float height, float scale)
    {
        wordTargetPanel.MoveYTo(height, 0.5f).Ease(Ease.OutCubic);
        wordTargetPanel.Object.ScaleTo(scale, 0.5f).Ease(Ease.OutCubic);
    }

    private void Praise(bool bounced)
    {
        if (collectedCount == 2)
        {
            // Told while he flies.
            GameSounds.Narrator.SayWhenQuiet(Deck.Draw([Line("sunrise-fact"), Line("water-fact"), Line("sleep-fact")]), () => Left <= 1);
        }
        else if (bounced)
        {
            Voice.Remark(Line("found-bounce"));
        }
        else
        {
            Voice.Remark(Line("found1"), Line("found2"), Line("found4"));
        }
    }

    private IEnumerator<Wait> CompleteWord()
    {
        var isLast = words.Count == 0;
        if (isLast)
        {
            var letters = made.Sum(word => word.Text.Length);
            SkillRecords.AppendFor("SpaceStation", MathF.Round(100f * letters / (letters + 2 * playerLauncher.WildShots)));
            SkillRecords.CountPlay();
            Find.Named<WinHandler>("WinManager")?.OnWin(FinaleTime);
        }
        playerLauncher.SetInputActive(false);
        pointer.EnableTracking(false);
        MovePanel(panelShownAnchoredY, 1.25f);
        wordFrame.Join(currentWordData.Text);
        winParticleSystem?.Play();
        zumi.Cheer();
        GameSounds.Narrator.SayWhenQuiet(currentWordData.Voice);
        yield return Wait.Seconds(0.8f);
        var things = new List<WordThing> { FloatIn(currentWordData) };
        if (!isLast)
        {
            Voice.SayWhenQuiet(Line("arrives2"));
            yield return Wait.Seconds(2.4f);
            yield return Speech.Silence(2);
            yield return Run(TransitionManager.Instance!.PlayTransitionRoutineAt(things[0].Object, () =>
            {
                things[0].Object.Destroy();
                EnterRoom();
            }, () => GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"))));
            yield break;
        }
        Voice.SayWhenQuiet(Deck.Draw([Line("cheer1"), Line("cheer3")]));
        yield return Wait.Seconds(1.4f);
        // The thing of the first word has found the way, too.
        things.Add(FloatIn(made[0]));
        GameSounds.Narrator.SayWhenQuiet(made[0].Voice);
        yield return Wait.Seconds(1.5f);
        zumi.Cheer();
    }

    private WordThing FloatIn(Word word)
    {
        var copy = thing.Copy().Need<WordThing>();
        copy.FloatIn(word.Picture, playerSpawnPoint.Position + new Vector2(1.7f, 0), new Vector2(4.5f, 1.1f));
        return copy;
    }
}
