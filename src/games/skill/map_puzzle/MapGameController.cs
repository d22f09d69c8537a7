using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>
/// Five provinces have fallen out of the map and come back one after the other. The first two gaps show what stood there,
/// the others only their shape, and the third piece comes upside down. Each that lies in its place fills a balloon.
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

    private List<CityDragger> randnum = [];

    /// <summary>The piece that waits to be laid.</summary>
    private CityDragger? piece;

    /// <summary>Pieces laid.</summary>
    private int step;

    protected override IReadOnlyList<string> Skills => ["Attention", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, MapGameVoice);
        RandomNum();
        Run(TryPlayAudio(resetInterval));
        PlayStages(Pieces, PuzzleSpawner, () => !piece.Exists(), Leave);
    }

    protected override void PointHint()
    {
        if (piece.Exists())
        {
            Hint?.GetObject(piece!.Object, RegionOf(piece).Object);
        }
    }

    /// <summary>Over everything that the child has laid.</summary>
    protected override float Finale()
    {
        Run(Fly());
        return 8.4f;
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
        pe?.Object.Position = region.landmark.Position;
        pe?.Play();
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
}
