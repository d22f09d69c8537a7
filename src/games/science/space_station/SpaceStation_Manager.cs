namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// The letters of a word have jumped out of their places and float about in the space station. The child shoots Zumi at them
/// like a slingshot; each says its name and flies home. When the word is whole, its thing floats in; two rooms have a word each.
/// </summary>
public sealed class SpaceStation_Manager : Component, IKeepsScore
{
    /// <summary>What these plays bring: a cat and a longer word; then the longest, whose gaps don't tell whom they wait for.</summary>
    private const int Cat = 3, EmptyGaps = 5;

    /// <summary>Letters in each room that aren't in the word.</summary>
    private const int Strangers = 2;

    private const float FinaleTime = 8;

    public List<SpaceStationMap> mapsList = [];
    public SpriteRenderer room = null!;
    public SlingshotLauncher playerLauncher = null!;
    public SceneObject defaultPlayerSpawnPoint = null!;
    public SceneObject defaultPlayerEntryPoint = null!;
    public float playerEnterDuration = 0.9f;

    public Element wordTargetPanel = null!;
    public DynamicWordFrame wordFrame = null!;
    public ImageView targetWordIconImage = null!;
    public float panelShownAnchoredY = -250;
    public float panelHiddenAnchoredY = -98;
    public float previewDuration = 0.7f;

    public LetterFlock letters = null!;
    public LetterPointer pointer = null!;
    public ShotHint hint = null!;
    public SpaceStation_Voice voice = null!;
    public SceneObject cat = null!;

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

    private readonly Queue<Word> words = [];
    private readonly List<Word> made = [];
    private SpaceStationMap activeMap = null!;
    private int collectedCount;
    private bool hasShot;

    [NotInScene]
    public Word currentWordData { get; private set; } = null!;

    private int Left => currentWordData.Text.Length - collectedCount;

    /// <summary>A letter is in its gap again.</summary>
    /// <param name="bounced">He came to it by way of a wall.</param>
    public void OnLetterArrived(bool bounced)
    {
        collectedCount++;
        if (Left == 0)
        {
            Run(WordAndWinRoutine());
        }
        else
        {
            voice.PlayLetterFound(collectedCount, bounced, () => Left <= 1);
        }
    }

    /// <summary>One has slipped out once more.</summary>
    public void OnLetterLost(int slot)
    {
        collectedCount--;
        wordFrame.GetSlot(slot)?.SetGhost(!Plays.Bring(EmptyGaps));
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
            voice.SayWhere(activeMap.welcome);
        }
    }

    protected override void OnStart()
    {
        cat.ActiveSelf = Plays.Bring(Cat);
        Find.First<Reminder>()?.Task = () => Left > 0 && letters.OpenLetters.Any() ? SpaceStation_Voice.Line($"left{Left}") : null;
        words.Enqueue(DrawWord("short", shortWords));
        words.Enqueue(Plays.Bring(EmptyGaps) ? DrawWord("longest", longestWords) : Plays.Bring(Cat) ? DrawWord("long", longWords) : DrawWord("short", shortWords));
        SetupRandomMap();
        StartWord(words.Dequeue());
    }

    private static Word DrawWord(string length, List<string> from) => Alphabet.Word(Deck.Draw($"SpaceStation.{length}", from));

    /// <summary>Each word has a room of its own.</summary>
    private void SetupRandomMap()
    {
        activeMap = Deck.Draw("SpaceStation.maps", mapsList);
        foreach (var map in mapsList)
        {
            map.Object.ActiveSelf = map == activeMap;
        }
        room.Tint = activeMap.light;
        cat.Position = activeMap.cat.Position;
        hasShot = false;
    }

    private void StartWord(Word word)
    {
        (currentWordData, collectedCount) = (word, 0);
        made.Add(word);
        targetWordIconImage.Picture = word.Picture;
        wordFrame.SetWord(word.Text, true);
        Run(IntroAndScatterRoutine());
    }

    private IEnumerator<Wait> IntroAndScatterRoutine()
    {
        var isFirst = made.Count == 1;
        playerLauncher.SetInputActive(false);
        playerLauncher.Position = defaultPlayerSpawnPoint.Position;
        playerLauncher.Object.MoveTo(defaultPlayerEntryPoint.Position, playerEnterDuration).Ease(Ease.OutCubic);
        voice.zumi.Do("Float");
        MovePanel(panelShownAnchoredY, 1.25f);
        if (Plays.Number > 1 && isFirst)
        {
            voice.PlayIntro();
        }
        voice.SayWord(currentWordData);
        yield return new Impatience().Seconds(playerEnterDuration + previewDuration);
        voice.PlayScatter();
        wordFrame.SetAllSlotsToGhost(!Plays.Bring(EmptyGaps));
        letters.Scatter(currentWordData.Text, activeMap.spawnPoints, Strangers);
        playerLauncher.SetInputActive(true);
        MovePanel(panelHiddenAnchoredY, 1);
        yield return Wait.Seconds(0.9f + 0.1f * currentWordData.Text.Length);
        pointer.EnableTracking(true);
        hint.Think();
        if (isFirst)
        {
            voice.PlayTutorial(Plays.Bring(EmptyGaps), () => collectedCount > 0);
            HandTutorial.Here?.SetTutorial("drag");
        }
        else
        {
            voice.PlayLaunchShip(() => collectedCount > 0);
        }
    }

    private void MovePanel(float height, float scale)
    {
        wordTargetPanel.MoveYTo(height, 0.5f).Ease(Ease.OutCubic);
        wordTargetPanel.Object.ScaleTo(scale, 0.5f).Ease(Ease.OutCubic);
    }

    private IEnumerator<Wait> WordAndWinRoutine()
    {
        var isLast = words.Count == 0;
        if (isLast)
        {
            Win();
        }
        playerLauncher.SetInputActive(false);
        pointer.EnableTracking(false);
        MovePanel(panelShownAnchoredY, 1.25f);
        wordFrame.Join(currentWordData.Text);
        winParticleSystem?.Play();
        voice.zumi.Cheer();
        voice.ReadWord(currentWordData);
        yield return Wait.Seconds(0.8f);
        var arrived = FloatIn(currentWordData);
        if (!isLast)
        {
            voice.SayArrives();
            // Whoever plays with it is soon in the next room.
            hint.Toy = arrived.Object;
            var child = new Impatience();
            yield return child.Seconds(2.4f);
            yield return child.Quiet(2);
            hint.Toy = null;
            yield return Run(TransitionManager.Instance!.PlayTransitionRoutineAt(arrived.Object, () =>
            {
                arrived.Object.Destroy();
                SetupRandomMap();
                StartWord(words.Dequeue());
            }, () => GameSounds.Effects?.PlayOneShot(Content.Sound("effects/swoosh"))));
            yield break;
        }
        voice.PlayWinCheer();
        yield return Wait.Seconds(1.4f);
        // The word has been read; now the window is needed.
        MovePanel(panelHiddenAnchoredY, 1);
        playerLauncher.Celebrate();
        // The thing of the first word has found the way, too.
        FloatIn(made[0]);
        voice.SayWord(made[0]);
        yield return Wait.Seconds(1.5f);
        voice.zumi.Cheer();
    }

    private void Win()
    {
        var right = made.Sum(word => word.Text.Length);
        SkillRecords.KeepScore(MathF.Round(100f * right / (right + 2 * (playerLauncher.WildShots + letters.StrangersMet))));
        SkillRecords.CountPlay();
        Find.Named<WinHandler>("WinManager")?.OnWin(FinaleTime);
    }

    private WordThing FloatIn(Word word)
    {
        var copy = thing.Copy().Need<WordThing>();
        copy.FloatIn(word.Picture, defaultPlayerSpawnPoint.Position + new Vector2(1.7f, 0), new Vector2(4.5f, 1.1f));
        return copy;
    }
}
