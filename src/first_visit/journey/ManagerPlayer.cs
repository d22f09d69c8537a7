using System.Globalization;

namespace Velundra.FirstVisit.Journey;

/// <summary>The balloon in flight: each tap lifts it, and it takes along every star that it touches.</summary>
public sealed class ManagerPlayer : Component
{
    private const float FramesInSecond = 60;
    private const string Best = "HighScore";

    /// <summary>Lift of one tap, for each frame of a steady second.</summary>
    public float jumpForce = 10;
    public Label? leshPtoText;
    public Label? HighScoreText;

    /// <summary>What there is to tell of stars; hidden until the first.</summary>
    public SceneObject? tray;
    public ParticleSystem? particleSystem;
    public CutsceneHandler cutsceneHandler = null!;

    /// <summary>Answers to a caught star.</summary>
    public SoundClip[] BalloonPlayreclip = [];
    public AudioSource BalloonPlayreclipsource = null!;

    /// <summary>The rain, then what sounds with the lightning.</summary>
    public SoundClip[] PlayEffectBackGround = [];
    public AudioSource? playeEffectBack;
    public AudioSource? PlayRain;
    public AudioSource? PlayStar;
    public AudioSource? ClickUp;
    public Zumi skeletonAnimation = null!;

    /// <summary>How high and how low it flies.</summary>
    public float highest = 1.9f;
    public float lowest = -1.9f;

    private readonly List<int> playedTracks = [];
    private Body rb = null!;
    private bool run;
    private double helpedAt = float.MinValue;

    [NotInScene]
    public int numnberCoin { get; private set; }

    [NotInScene]
    public int HighScore { get; private set; }

    [NotInScene]
    public int currentTrackIndex { get; private set; }

    /// <summary>Seconds of flight since the child last tapped.</summary>
    [NotInScene]
    public float SinceTap { get; private set; }

    /// <summary>The flight begins: it falls and rises.</summary>
    public void Free()
    {
        rb.Kind = BodyKind.Dynamic;
        rb.Velocity = new Vector2(0, 2);
    }

    /// <summary>Not every moment.</summary>
    public bool MayBeHelped()
    {
        if (Clock.Now - helpedAt < 6)
        {
            return false;
        }
        helpedAt = Clock.Now;
        return true;
    }

    /// <summary>One of these answers, none twice before all have come.</summary>
    /// <returns>Its number; −1 where the range is none.</returns>
    public int PlayRandomTrack(int minIndex, int maxIndex)
    {
        if (minIndex < 0 || minIndex > maxIndex || maxIndex >= BalloonPlayreclip.Length)
        {
            Log.Error($"There are no answers {minIndex} to {maxIndex}");
            return -1;
        }
        int[] range = [.. Enumerable.Range(minIndex, maxIndex - minIndex + 1)];
        if (range.All(playedTracks.Contains))
        {
            playedTracks.Clear();
        }
        currentTrackIndex = Chance.Pick([.. range.Except(playedTracks)]);
        playedTracks.Add(currentTrackIndex);
        BalloonPlayreclipsource.SayNext(BalloonPlayreclip[currentTrackIndex]);
        return currentTrackIndex;
    }

    public void PlaySpecific(int index) => playeEffectBack?.PlayOneShot(PlayEffectBackGround.ElementAtOrDefault(index), 0.5f);

    public void PlayAnimation(string name) => skeletonAnimation.Do(name);

    public void PlaySequenceAnimations() => PlayAnimation("Talk_Cycle");

    public void PlaySequenceAnimationsend() => PlayAnimation("Talk_Cycle_8seconds");

    public void SomeFunction(string sceneName) => CallLater(
        () =>
        {
            Store.Set("FamilyLoadScene", 1);
            SceneLoader.sceneToLoad = sceneName;
            Scenes.Load("LoadinCutScene");
        },
        0.7f);

    protected override void OnStart()
    {
        rb = Need<Body>();
        HighScore = Store.Int(Best);
        tray.Switch(false);
        ShowCount();
    }

    protected override void OnFrame()
    {
        SinceTap = cutsceneHandler.coinsStarted ? SinceTap + Clock.Delta : 0;
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && cutsceneHandler is { noButionDown: true, coinsStarted: true })
            {
                SinceTap = 0;
                rb.Velocity = new Vector2(0, jumpForce / FramesInSecond);
                ClickUp?.Play();
            }
        }
        if (!cutsceneHandler.fasleSoundConffity && !run)
        {
            run = true;
            PlayRain?.Play(PlayEffectBackGround.FirstOrDefault());
            CallLater(PlaySequenceAnimationsend, 0.7f);
        }
    }

    /// <summary>It neither leaves the sky nor touches the ground.</summary>
    protected override void OnStep()
    {
        if (rb.Kind != BodyKind.Dynamic)
        {
            return;
        }
        var height = Position.Y;
        if ((height < lowest && rb.Velocity.Y < 0) || (height > highest && rb.Velocity.Y > 0))
        {
            rb.Velocity = new Vector2(0, height < lowest ? 0.6f : -0.2f);
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag != "CoinStar")
        {
            return;
        }
        if (cutsceneHandler.fasleSoundConffity)
        {
            PlayRandomTrack(0, 4);
            PlaySequenceAnimations();
            PlayStar?.Play();
        }
        particleSystem?.Object.Position = other.Position;
        particleSystem?.Play();
        other.Object.Destroy();
        numnberCoin++;
        tray.Switch(true);
        tray?.PunchScale(0.2f, 0.5f, 3);
        if (numnberCoin > HighScore)
        {
            HighScore = numnberCoin;
            Store.Set(Best, HighScore);
        }
        ShowCount();
    }

    private void ShowCount()
    {
        leshPtoText?.Text = numnberCoin.ToString(CultureInfo.InvariantCulture);
        HighScoreText?.Text = HighScore > numnberCoin ? $" {HighScore}" : "";
    }
}
