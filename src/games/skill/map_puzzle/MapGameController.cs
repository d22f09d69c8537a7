using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>
/// Five provinces have fallen out of the map and come back one after the other. The first two gaps show what stood there,
/// the others only their shape, and the third piece comes upside down. Each that lies in its place fills a balloon, and has
/// something to take along in its basket. Later a cheetah runs about on the map, the map comes rolled up, and it turns out
/// to be a cat.
/// </summary>
public sealed class MapGameController : ClassicSkillGame
{
    private const int Pieces = 5;
    private const int WithTrace = 2;

    /// <summary>Where all of the balloon can still be seen.</summary>
    private const float Highest = 3.4f;

    /// <summary>The pieces, each for the region that it names.</summary>
    public List<CityDragger> Province = [];

    /// <summary>Where the next piece appears.</summary>
    public SceneObject Spot = null!;

    /// <summary>Plays where a piece has been laid.</summary>
    public ParticleSystem? pe;

    public SoundClip[] MapGameVoice = [];
    public SoundClip? WinSound;

    /// <summary>It grows with every piece, and in the end it carries Zumi over all of them.</summary>
    public SceneObject? balloon;
    public SoundClip? swell;
    public SoundClip? wind;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>What the provinces give along, in the order of <see cref="Province"/>.</summary>
    public List<Souvenir> souvenirs = [];

    /// <summary>Takes them.</summary>
    public DropPlace basket = null!;
    public SoundClip? askBasket;

    /// <summary>Face and tail of the country, which looks like a cat.</summary>
    public List<SceneObject> cat = [];
    public SoundClip? meow;
    public SoundClip? looksLikeCat;

    private List<CityDragger> randnum = [];

    /// <summary>The piece that waits to be laid.</summary>
    private CityDragger? piece;

    /// <summary>And then what its province gives along.</summary>
    private Souvenir? souvenir;

    /// <summary>Pieces laid.</summary>
    private int step;

    protected override IReadOnlyList<string> Skills => ["Attention", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    /// <summary>The compass comes to the point without an opening.</summary>
    public override void playeMusic(int number)
    {
        if (number > 0)
        {
            base.playeMusic(number);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = () => InTheWay.Now?.task ?? (souvenir.Exists() ? askBasket : MapGameVoice[0]);
        RandomNum();
        Run(Introduce());
        Run(TryPlayAudio(resetInterval));
        PlayStages(Pieces, PuzzleSpawner, () => !piece.Exists() && !souvenir.Exists(), Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        InTheWay.Now is { } thing ? (thing.Object, null)
        : piece.Exists() ? (piece!.Object, RegionOf(piece).Object)
        : souvenir.Exists() ? (souvenir!.Object, basket.Object)
        : default;

    protected override float Finale()
    {
        if (Plays.Bring(5))
        {
            Run(WakeCat());
            return 7;
        }
        // Over everything that the child has laid.
        Run(Fly());
        return 8.4f;
    }

    /// <summary>What is in the way comes first.</summary>
    private IEnumerator<Wait> Introduce()
    {
        yield return Wait.Until(() => InTheWay.Now is null);
        audioSource1.SayWhenQuiet(MapGameVoice[0]);
    }

    private static MapRegion RegionOf(CityDragger province) => Find.Named<MapRegion>(province.CityName)!;

    /// <summary>Which provinces are missing, in the order in which they come.</summary>
    private void RandomNum()
    {
        randnum = Deck.Draw("Map.provinces", Province, Pieces);
        for (var i = 0; i < Pieces; i++)
        {
            var region = RegionOf(randnum[i]);
            region.Hide(leavesTrace: i < WithTrace);
            region.Need<DropPlace>().Taken += _ => Check(region);
        }
    }

    private void PuzzleSpawner(int number)
    {
        OpenGaps(number);
        piece = randnum[number].Object.Copy<CityDragger>(null, Spot.Position);
        if (number == WithTrace)
        {
            piece.Object.LocalAngle = 180;
        }
        PointHint();
        if (number == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Check(MapRegion region)
    {
        step++;
        region.Show();
        // Only the basket is open for what comes now.
        OpenGaps(Pieces);
        basket.Enabled = true;
        var template = souvenirs[Province.IndexOf(randnum[step - 1])];
        souvenir = template.Object.Copy<Souvenir>(null, region.landmark.Position + new Vector2(0, 0.9f));
        if (step == 1)
        {
            audioSource1.SayWhenQuiet(askBasket, () => !souvenir.Exists());
        }
        pe?.Object.Position = region.landmark.Position;
        pe?.Play();
    }

    /// <param name="laid">So many provinces lie in their places.</param>
    private void OpenGaps(int laid)
    {
        basket.Enabled = false;
        for (var i = 0; i < Pieces; i++)
        {
            RegionOf(randnum[i]).Need<DropPlace>().Enabled = i >= laid;
        }
    }

    private float Leave(int number)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        GameSounds.Effects?.PlayOneShot(swell);
        balloon?.ScaleTo(0.4f + step * 0.07f, 0.8f).Ease(Ease.OutElastic);
        return 1;
    }

    private IEnumerator<Wait> Fly()
    {
        if (balloon is null || zumi is null)
        {
            yield break;
        }
        zumi.Object.SetParent(balloon);
        zumi.Object.ScaleTo(0.36f, 0.7f);
        yield return zumi.Object.JumpLocalTo(new Vector2(0, -2.75f), 2, 0.7f);
        winzumy.SayWhenQuiet(surprise);
        GameSounds.Effects?.PlayOneShot(wind);
        balloon.ScaleTo(0.72f, 1.2f);
        foreach (var province in randnum)
        {
            var region = RegionOf(province);
            var above = region.landmark.Position + new Vector2(0, 2.2f);
            yield return balloon.MoveTo(above with { Y = Math.Min(above.Y, Highest) }, 1.05f).Ease(Ease.InOutSine);
            region.Greet();
            pe?.Object.Position = region.landmark.Position;
            pe?.Play();
            GameSounds.Effects?.PlayOneShot(WinSound, 0.5f);
        }
        balloon.MoveTo(new Vector2(2, 1.5f), 1.4f).Ease(Ease.InOutSine);
        zumi.Wave();
    }

    /// <summary>The whole country opens its eyes.</summary>
    private IEnumerator<Wait> WakeCat()
    {
        foreach (var part in cat)
        {
            part.ActiveSelf = true;
            yield return part.ScaleTo(1, 0.6f).From(Vector2.Zero).Ease(Ease.OutBack);
        }
        GameSounds.Effects?.PlayOneShot(meow);
        cat[^1].TurnTo(14, 0.5f).From(-6).Ease(Ease.InOutSine).BackAndForth(10);
        winzumy.SayWhenQuiet(looksLikeCat);
        zumi?.Cheer();
        foreach (var province in Province)
        {
            RegionOf(province).Greet();
            yield return Wait.Seconds(0.14f);
        }
        GameSounds.Effects?.PlayOneShot(meow, 0.7f);
        cat[0].Hop(0.12f);
    }
}
