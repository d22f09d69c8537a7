namespace Velundra.FirstVisit.Journey;

/// <summary>
/// The journey to the town: Zumi tells of the little cloud that has no friend, the child flies, the weather turns, and after 25
/// seconds the cloud takes the balloon into its arms, whatever the child has caught. Behind it lies the town.
/// </summary>
public sealed partial class CutsceneHandler : Component
{
    private const float IntroScale = 1.7955f, Change = 1;
    private const float Lightning = 10, VoicesBack = 13, Rain = 20, LastStar = 23, End = 25, UntilDark = 5.3f;
    private const float HelpAfter = 3;

    /// <summary>Its flight begins with this one's.</summary>
    public ManagerPlayer managerPlayer = null!;
    public SceneObject otherObject = null!;

    /// <summary>Sizes the balloon: large while the story is told.</summary>
    public SceneObject ScaleBallon = null!;

    /// <summary>Glides aside for the flight.</summary>
    public SceneObject? game;

    /// <summary>Two of fair weather, two of the storm, and what passes below in both; they come again.</summary>
    public List<SceneObject> backgroundLoops = [];
    public List<SpriteRenderer> backColor = [];
    public List<SpriteRenderer> cloudsDark = [];

    /// <summary>Fly off when the flight begins.</summary>
    public List<SceneObject> stars = [];

    /// <summary>Stars to be caught; copies come from <see cref="R"/>.</summary>
    public List<SceneObject> coins = [];
    public SceneObject R = null!;

    /// <summary>The tracks: 0 story, 1 before it, 2 the bell, 3 and 4 the storm, 5 in the dark, 6 help, 7 the last quiet, 8 up!</summary>
    public SoundClip[] BalloonPlayreclip = [];
    public AudioSource BalloonPlayreclipsource = null!;
    public AudioSource? playSoundBackGround;
    public Animator? animator;

    /// <summary>Closes the scene.</summary>
    public Animator? animatordead;

    /// <summary>Two taps on it skip the story.</summary>
    public SceneObject? DublleClick;

    /// <summary>The bell that starts the flight, also in the middle of the story.</summary>
    public SceneObject? falseFamily;
    public SceneObject? SoundTrueFals;
    public SceneObject? lightning1;
    public SceneObject? lightning2;
    public SceneObject? rain;
    public DetectCollision? detectCollision;
    public ParticleSystem? pe;
    public SceneObject? BlackIanime;

    /// <summary>Hidden as the scene begins.</summary>
    public SceneObject? gb;

    /// <summary>What it does is done as the scene begins.</summary>
    public Button? myButton;
    public string textLaodingCut = "";

    /// <summary>The little cloud, for whom all this is.</summary>
    public LittleCloud? friend;

    public float speedCloudMax = 2;
    public float minY = 2;
    public float maxY = 5;
    public float targetX;
    public float speed = 1;
    public float minYStar = 2;
    public float maxYStar = 2;
    public float moveSpeed = 5;
    public float spawnInterval = 5;
    public float moveSpeedf = 1;
    public float catchTime = 0.25f;

    private readonly Dictionary<SceneObject, List<SceneObject>> relatedObjects = [];
    private bool gameStarted;
    private bool canSpawnCoins = true;
    private bool hasWon;
    private bool hasRun;
    private bool hasScenarioRun;
    private bool isClickable = true;
    private bool isStopped;
    private bool loadgametrue = true;
    private bool canMoveStars = true;
    private bool saysLast;
    private int starsProcessed;
    private float winTimer;
    private double lastClickTime = float.MinValue;

    /// <summary>The flight has begun.</summary>
    [NotInScene]
    public bool coinsStarted { get; private set; }

    /// <summary>Taps lift the balloon.</summary>
    [NotInScene]
    public bool noButionDown { get; private set; } = true;

    /// <summary>A caught star is answered by a line.</summary>
    [NotInScene]
    public bool fasleSoundConffity { get; private set; } = true;

    [NotInScene]
    public int currentTrackIndex { get; private set; } = -1;

    public void BtnStart()
    {
        if (gameStarted)
        {
            return;
        }
        PlaySpecificTrack(8);
        SetMusic(0.5f);
        falseFamily.Switch(false);
        DublleClick.Switch(false);
        gameStarted = coinsStarted = true;
        managerPlayer.Free();
        Run(SpawnStars());
        MoveStars();
    }

    /// <summary>The whole journey once more, from its first picture.</summary>
    public void RISTARTTEST()
    {
        Clock.Scale = 1;
        Scenes.Load(Scenes.Active.Name);
    }

    /// <summary>Ends the story where it stands, without leading anywhere.</summary>
    public void GoHomeSenarioe() => Object.ActiveSelf = false;

    public void SomeFunction(string sceneName) => CallLater(() => LeadTo(sceneName), 4);

    public void PlayAnimation(string name) => managerPlayer.PlayAnimation(name);

    public void PlaySpecificTrack(int index)
    {
        if (index >= 0 && index < BalloonPlayreclip.Length)
        {
            currentTrackIndex = index;
            BalloonPlayreclipsource.Play(BalloonPlayreclip[index]);
        }
    }

    /// <summary>The stars of the quiet sky make room for those that come flying.</summary>
    public void MoveStars()
    {
        if (!canMoveStars)
        {
            return;
        }
        foreach (var star in stars)
        {
            Run(FlyOff(star));
        }
    }

    public void AddRelatedObject(SceneObject parent, SceneObject child)
    {
        relatedObjects.TryAdd(parent, []);
        relatedObjects[parent].Add(child);
    }

    protected override void OnStart()
    {
        DublleClick.Switch(false);
        falseFamily.Switch(false);
        myButton?.Push();
        gb.Switch(false);
        backgroundLoops.ElementAtOrDefault(2).Switch(false);
        backgroundLoops.ElementAtOrDefault(3).Switch(false);
    }

    protected override void OnFrame()
    {
        if (!gameStarted)
        {
            return;
        }
        if (loadgametrue)
        {
            loadgametrue = false;
            ScaleBallon.ScaleTo(1, 0.5f);
            pe?.Play();
            PlayAnimation("Happy_Cycle");
        }
        MoveScenery();
        winTimer += Clock.Delta;
        canSpawnCoins &= winTimer < LastStar;
        if (!hasWon)
        {
            TurnWeather();
        }
    }

    private void MoveScenery()
    {
        if (game is not null)
        {
            var share = Math.Min(1, speed * Clock.Delta);
            game.LocalPosition = game.LocalPosition with { X = game.LocalPosition.X + (targetX - game.LocalPosition.X) * share };
        }
        foreach (var piece in backgroundLoops)
        {
            var place = piece.LocalPosition;
            place.X -= speedCloudMax * Clock.Delta;
            // Exactly behind the others, so that no gap shows.
            piece.LocalPosition = place.X <= -maxY ? place with { X = place.X + minY + maxY } : place;
        }
    }

    private void Switch(SceneObject thing, bool isThere)
    {
        thing.ActiveSelf = isThere;
        relatedObjects.GetValueOrDefault(thing)?.ForEach(related => related.ActiveSelf = isThere);
    }

    private void SetMusic(float volume)
    {
        if (playSoundBackGround is not null)
        {
            this.Change(playSoundBackGround.Volume, volume, 0.8f, now => playSoundBackGround.Volume = now);
        }
    }

    private IEnumerator<Wait> SpawnStars()
    {
        while (canSpawnCoins)
        {
            var star = Deck.Draw("Journey.stars", coins).Copy(null, new Vector2(R.Position.X, Chance.Range(minYStar, maxYStar)));
            Run(Pass(star));
            yield return Wait.Seconds(spawnInterval);
        }
    }

    private IEnumerator<Wait> Pass(SceneObject star)
    {
        while (star.Exists() && star.Position.X > -10)
        {
            star.Position -= new Vector2(moveSpeed * Clock.Delta, 0);
            yield return Wait.Frame;
        }
        if (star.Exists())
        {
            star.Destroy();
        }
    }

    private IEnumerator<Wait> FlyOff(SceneObject star)
    {
        while (star.Exists() && star.LocalPosition.X > -29.99f)
        {
            var place = star.LocalPosition;
            star.LocalPosition = place with { X = place.X + (-30 - place.X) * Math.Min(1, moveSpeedf * Clock.Delta) };
            yield return Wait.Frame;
        }
        starsProcessed++;
        canMoveStars = starsProcessed < stars.Count;
    }

    private IEnumerator<Wait> Finish()
    {
        SoundTrueFals.Switch(false);
        // Nothing is left to tap: no hand lies on the cloud's face.
        HandTutorial.Here?.PauseTutorial();
        friend?.Hug(otherObject);
        yield return Wait.Seconds(UntilDark);
        noButionDown = false;
        Store.Set(WayMarks.HasFlown, 1);
        Store.Set("CutScenePlayed", 0);
        if (!Store.Has(WayMarks.FilmSeen))
        {
            Store.Set(WayMarks.FilmSeen, 1);
        }
        CallLater(
            () =>
            {
                BlackIanime.Switch(true);
                // Inside the cloud it is dry.
                rain.Switch(false);
                PlaySpecificTrack(4);
                animator?.Trigger("deadMan");
                // Of that, only the first cry is heard.
                CallLater(() => PlaySpecificTrack(5), 0.7f);
            },
            0.5f);
        CallLater(() => animatordead?.Trigger("Login"), 3);
        CallLater(() => LeadTo("Map"), 4);
    }

    private void LeadTo(string scene)
    {
        (SceneLoader.sceneToLoad, SceneLoader.textsceneToLoad) = (scene, textLaodingCut);
        Scenes.Load("LoadinCutScene");
    }
}
