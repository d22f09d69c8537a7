using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>
/// A ride in Bibi's first row, without task or end. She slows down for friends that are touched, and whoever was found nods on
/// her dashboard. After a minute without a touch she stops and waits.
/// </summary>
public sealed class BusRide : Component, INaturalStop
{
    private const string Own = "road_world/";
    private const float BeforeRest = 60;
    private const float Slow = 0.3f;

    /// <summary>Seconds of looking after which Bibi begins to hum.</summary>
    private const float BeforeHumming = 25;

    /// <summary>Half of the height that a wide window shows, and a high one at most: farther down the road ends, and higher up the sky.</summary>
    private const float Usual = 5, Highest = 5.5f;

    public BiomeManager lands = null!;
    public PseudoRoad road = null!;
    public AudioSource bibi = null!;
    public AudioSource zumi = null!;
    public AudioSource friends = null!;

    /// <summary>Where found friends nod, and what is copied for each.</summary>
    public SceneObject shelf = null!;
    public SceneObject nodding = null!;

    private readonly HashSet<string> found = [];

    /// <summary>What friends have said; whose words were lost among others says them at the next touch.</summary>
    private readonly HashSet<SoundClip> heard = [];
    private readonly Patience hints = new(14);
    private float full;
    private float untouched;
    private float slowed;
    private bool hums;

    public int Found => found.Count;

    protected override void OnCreate()
    {
        full = road.speed;
        RoadFriend.Touched += Meet;
        lands.Arrived += Tell;
    }

    protected override void OnDestroy()
    {
        RoadFriend.Touched -= Meet;
        lands.Arrived -= Tell;
    }

    protected override void OnStart() => Run(Greet());

    protected override void OnFrame()
    {
        Camera.Main.Size = Math.Min(Usual, Highest * Screen.Height / Screen.Seen.Y);
        untouched = Touches.AreAtRest ? untouched + Clock.Delta : 0;
        slowed -= Clock.Delta;
        if (friends is { IsPlaying: true, Clip: { } said })
        {
            heard.Add(said);
        }
        // Who waits for another land gets there, too.
        var rests = untouched > BeforeRest && !lands.IsChanging;
        lands.autoCycle = !rests;
        var wanted = rests ? 0 : slowed > 0 ? full * Slow : full;
        road.speed += (wanted - road.speed) * Math.Min(1, 2.5f * Clock.Delta);
        hums &= untouched > 0;
        if (untouched > BeforeHumming && !hums && !rests && Sounds.Said is null)
        {
            hums = true;
            bibi.Play(Line("hum"));
        }
        if (hints.IsOver() && Sounds.Said is null)
        {
            GameSounds.Narrator?.Play(Deck.Draw([Line("friends"), Line("lands")]));
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private IEnumerator<Wait> Greet()
    {
        bibi.Play(Line("start1"));
        yield return Speech.Silence();
        zumi.SayWhenQuiet(Line("start2"), () => found.Count > 0);
        yield return Wait.Seconds(0.2f);
        yield return Speech.Silence();
        bibi.SayWhenQuiet(Line("start3"), () => found.Count > 0);
        yield return Wait.Seconds(0.2f);
        yield return Speech.Silence();
        GameSounds.Narrator.SayWhenQuiet(Line("friends"), () => found.Count > 0);
    }

    private void Tell(BiomeData land)
    {
        var speaker = land.biomeName is "forest" or "coast" ? bibi : zumi;
        speaker.SayWithin(3, Line($"{land.biomeName}-here"));
    }

    private void Meet(RoadFriend friend, Picture picture)
    {
        slowed = 2.6f;
        if (friend.line.Length == 0)
        {
            return;
        }
        var words = Content.Sound(friend.line);
        if (!heard.Contains(words))
        {
            friends.SayNext(words);
        }
        if (!found.Add(friend.line))
        {
            return;
        }
        var made = nodding.Copy(shelf);
        made.Need<Element>().AnchoredPosition = new Vector2((found.Count % 2 == 0 ? -1 : 1) * (found.Count / 2) * 76, 0);
        made.Need<ImageView>().Picture = picture;
        made.ScaleTo(1, 0.5f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
    }
}
