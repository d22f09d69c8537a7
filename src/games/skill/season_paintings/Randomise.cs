using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.SeasonPaintings;

/// <summary>
/// The easel shows a season, and its paintings belong to it; what is painted on them jumps out and stays. Four seasons make
/// a year. In the third the paintings hang upside down, in the fourth they swing.
/// </summary>
public sealed class Randomise : ClassicSkillGame
{
    private const int Steps = 4;
    private const int PointTOwin = 2;

    public DestroingObjcts box = null!;
    public List<SceneObject> spawnPoints = [];
    public List<SceneObject> springPaintings = [];
    public List<SceneObject> summerPaintings = [];
    public List<SceneObject> fallPaintings = [];
    public List<SceneObject> winterPaintings = [];

    /// <summary>What has jumped out of a painting.</summary>
    public SceneObject thing = null!;

    public ParticleSystem? burst;
    public SoundClip? WinSound;
    public SoundClip? hop;
    public SoundClip? surprise;

    /// <summary>Each season comes once in a play, also after one that was left in the middle.</summary>
    private readonly List<int> year = [.. Enumerable.Range(0, DestroingObjcts.Seasons)];

    private readonly List<SceneObject> paintings = [];
    private readonly List<SceneObject> things = [];

    /// <summary>Paintings accepted in this stage.</summary>
    private int pointsSS;

    protected override IReadOnlyList<string> Skills => [];

    protected override void OnStart()
    {
        base.OnStart();
        box.Need<DropPlace>().Taken += Addpoint;
        Run(TryPlayAudio());
        year.Shuffle();
        PlayStages(Steps, SpawnPaintings, () => pointsSS == PointTOwin, ResetGame);
    }

    protected override void PointHint()
    {
        if (paintings.Find(painting => painting.Exists() && painting.Tag == box.Wanted) is { } painting)
        {
            Hint?.GetObject(painting, box.Object);
        }
    }

    protected override float Finale()
    {
        winzumy.SayWhenQuiet(surprise);
        Run(Dance());
        return box.RunThroughTheYear();
    }

    private void SpawnPaintings(int stage)
    {
        pointsSS = 0;
        var season = year[stage];
        box.Want(season);
        List<List<SceneObject>> all = [springPaintings, summerPaintings, fallPaintings, winterPaintings];
        List<SceneObject> chosen = [.. Deck.Draw($"Paintings{season}", all[season], PointTOwin)];
        // One of every other season, later a second one of some.
        for (var other = 1; chosen.Count < Math.Min(spawnPoints.Count, PointTOwin + 3 + stage / 2); other++)
        {
            chosen.Add(Deck.Draw($"Paintings{(season + other) % 4}", all[(season + 1 + (other - 1) % 3) % 4]));
        }
        chosen.Shuffle();
        spawnPoints.Shuffle();
        for (var i = 0; i < chosen.Count; i++)
        {
            var copy = chosen[i].Copy<DraggingAndDE>(spawnPoints[i], spawnPoints[i].Position);
            copy.Hang(upsideDown: stage == 2, swinging: stage == 3);
            copy.Need<ComeIn>().delay = i * 0.07f;
            paintings.Add(copy.Object);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>What was painted jumps out of the easel and finds its place on the floor.</summary>
    private void Addpoint(Carried painting)
    {
        pointsSS++;
        burst?.Play();
        GameSounds.Effects?.PlayOneShot(hop);
        var free = thing.Copy<SpriteRenderer>(Object, box.Position);
        free.Picture = painting.Need<DraggingAndDE>().thing;
        free.Object.JumpTo(new Vector2(-6.7f + things.Count * 1.24f, -4 + things.Count % 2 * 0.25f), 2.5f, 0.9f);
        free.Object.TurnTo(0, 0.9f).From(300);
        things.Add(free.Object);
    }

    private float ResetGame(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        CallLater(Clear, 1.1f);
        return 1.6f;
    }

    private void Clear()
    {
        foreach (var painting in paintings.Where(painting => painting.Exists()))
        {
            painting.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => painting.Destroy());
        }
        paintings.Clear();
    }

    private IEnumerator<Wait> Dance()
    {
        Clear();
        for (var round = 0; round < 4; round++)
        {
            foreach (var one in things)
            {
                one.JumpTo(one.Position, 0.7f, 0.4f);
                yield return Wait.Seconds(0.11f);
            }
        }
    }
}
