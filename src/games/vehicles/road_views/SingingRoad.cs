namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>
/// A road through rose fields that sings under the wheels: smooth it hums, of gravel it rattles. Each touch on a button is a piece of
/// a song and brings the morning nearer. When the sun is up the road sings all of it, and the roses open to its beat.
/// </summary>
public sealed class SingingRoad : Component, INaturalStop
{
    private const string Own = "road_views/";

    /// <summary>Pieces of a song, and seconds from one to the next when the road sings it.</summary>
    private const int SongLength = 8;
    private const float Beat = 0.7f;

    /// <summary>Half tones from the song's first note.</summary>
    private static readonly int[] Scale = [0, 3, 5, 7, 8, 7, 5, 12];

    private static readonly Color Night = new(0.4f, 0.5f, 0.78f), Day = new(1, 1, 1);

    public RoadPerspectiveQuiz road = null!;
    public SceneObject smoothButton = null!;
    public SceneObject gravelButton = null!;

    /// <summary>Barfi from behind, and who speaks for her.</summary>
    public SceneObject van = null!;
    public AudioSource barfi = null!;
    public AudioSource zumi = null!;
    public AudioSource wheels = null!;

    /// <summary>The sky of the morning, over that of the night, and all that takes its light.</summary>
    public SpriteRenderer dawn = null!;
    public SceneObject sun = null!;
    public List<SpriteRenderer> lit = [];

    /// <summary>Near things have some light even by night.</summary>
    public List<SpriteRenderer> near = [];
    public List<Rose> roses = [];

    private readonly List<bool> song = [];
    private readonly Queue<bool> waiting = [];
    private readonly Patience hints = new(9);
    private Vector2 vanPlace;
    private Vector2 sunPlace;
    private float light;
    private float shownLight;

    /// <summary>The child's pieces so far: true is gravel.</summary>
    public IReadOnlyList<bool> Song => song;

    [NotInScene]
    public bool IsSinging { get; private set; }

    /// <summary>The child's song is heard to its end.</summary>
    public bool IsUnderWay => IsSinging;

    public void Smooth() => Press(isGravel: false);

    public void Gravel() => Press(isGravel: true);

    /// <summary>A touch on Barfi.</summary>
    public void Honk()
    {
        van.Hop(0.05f);
        Sounds.PlayAt(Content.Sound("cars/barfi-horn"), van.Position);
    }

    protected override void OnStart()
    {
        (vanPlace, sunPlace) = (van.Position, sun.Position);
        Roll();
        Shine();
        Run(Greet());
    }

    protected override void OnFrame()
    {
        if (Math.Abs(light - shownLight) > 0.001f)
        {
            shownLight += (light - shownLight) * Math.Min(1, 0.8f * Clock.Delta);
            Shine();
        }
        var shake = road.IsDirt ? 0.035f : 0.008f;
        van.Position = vanPlace + new Vector2(0, shake * (float)Math.Sin(Clock.Now * (road.IsDirt ? 41 : 7)));
        if (waiting.Count > 0 && !road.isTransitioning && !IsSinging)
        {
            Sing(waiting.Dequeue());
        }
        if (hints.IsOver() && !IsSinging && Sounds.Said is null)
        {
            GameSounds.Narrator?.Play(Line("buttons"));
            HandTutorial.Here?.Show(song.Count % 2 == 0 ? smoothButton : gravelButton);
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private IEnumerator<Wait> Greet()
    {
        barfi.Play(Line("start1"));
        yield return Speech.Silence();
        zumi.SayWhenQuiet(Deck.Draw([Line("start2"), Line("start3")]), () => song.Count > 0);
        yield return Wait.Seconds(0.2f);
        yield return Speech.Silence();
        if (song.Count == 0)
        {
            GameSounds.Narrator.SayWhenQuiet(Line("buttons"), () => song.Count > 0);
            HandTutorial.Here?.Show(smoothButton);
        }
    }

    /// <summary>During a change it waits its turn; more than two would only be noise.</summary>
    private void Press(bool isGravel)
    {
        HandTutorial.Here?.PauseTutorial();
        if (waiting.Count < 2 && !IsSinging)
        {
            waiting.Enqueue(isGravel);
        }
    }

    private void Sing(bool isGravel)
    {
        var isStarted = isGravel ? road.TransitionToDirtRoad() : road.TransitionToNormalRoad();
        if (!isStarted)
        {
            return;
        }
        Sound(song.Count, isGravel);
        song.Add(isGravel);
        light = (float)song.Count / SongLength;
        CallLater(Roll, road.transitionDuration);
        var rose = roses[(song.Count - 1) % roses.Count];
        rose.Open();
        switch (song.Count)
        {
            case 1 or 2 when song.Count == 1 || song[0] != song[1]:
                barfi.SayWhenQuiet(Line(isGravel ? "gravel" : "smooth"), () => song.Count > 3);
                break;
            case 4:
                zumi.SayWhenQuiet(Line("rose"), () => song.Count > 5);
                break;
            case 5 when song.TrueForAll(piece => piece == song[0]):
                zumi.SayWhenQuiet(Line("again"));
                break;
            case SongLength:
                Run(SingAll());
                break;
        }
    }

    /// <summary>The road plays what the child has made, note for note; then it is night again, and room for another song.</summary>
    private IEnumerator<Wait> SingAll()
    {
        IsSinging = true;
        waiting.Clear();
        yield return Wait.Seconds(1.2f);
        yield return Speech.Silence(4);
        for (var round = 0; round < 2; round++)
        {
            for (var i = 0; i < song.Count; i++)
            {
                Sound(i, song[i]);
                van.Hop(0.05f);
                for (var one = i % 2; one < roses.Count; one += 2)
                {
                    roses[one].Dance();
                }
                yield return Wait.Seconds(Beat);
            }
        }
        zumi.SayWhenQuiet(Line("dawn"));
        yield return Wait.Seconds(6);
        song.Clear();
        light = 0;
        roses.ForEach(rose => rose.Close());
        IsSinging = false;
    }

    private void Sound(int step, bool isGravel) =>
        Sounds.PlayAt(Line(isGravel ? "rattle" : "hum"), van.Position, 1, MathF.Pow(2, Scale[step % Scale.Length] / 12f), isSubject: true);

    /// <summary>What is heard under the wheels all the time.</summary>
    private void Roll()
    {
        var sound = Line(road.IsDirt ? "gravel-loop" : "smooth-loop");
        if (wheels.Clip != sound)
        {
            wheels.Play(sound);
        }
    }

    private void Shine()
    {
        dawn.Alpha = shownLight;
        sun.Position = sunPlace + new Vector2(0, 3.4f * shownLight);
        var color = Mix(Night, Day, shownLight);
        lit.ForEach(thing => thing.Tint = color);
        near.ForEach(thing => thing.Tint = Mix(color, Day, 0.45f));
        foreach (var lane in Find.All<RoadView>())
        {
            lane.Light = lane is RoadPerspectiveDisplayQuiz ? Day : color;
        }
    }

    private static Color Mix(Color from, Color to, float share) => new(
        from.Red + (to.Red - from.Red) * share,
        from.Green + (to.Green - from.Green) * share,
        from.Blue + (to.Blue - from.Blue) * share);
}
