using System.Globalization;

namespace Velundra.Kit;

/// <summary>
/// Plays a film that is written as text beside its scene, one line after the other, with what stands below this object.
/// <c>./play BreadFilm</c> shows it, <c>./dev film</c> makes a file of it. Places are those of the 1920 × 1080 drawing.
/// <code>
/// cut Mill                       the iris closes over one set and opens on another; "cut Mill at 600 500" on a place
/// camera 960 540 1.3 in 4        where it looks, how close, how slowly
/// narrator says field1           goes on when it is said; so does Zumi says hello; with "meanwhile" at the end only the next speaker waits
/// Zumi walks 900 980             walks, runs; with "wait" at the end the next line waits for it
/// Duck* does Answer each 0.2     Duck1, Duck2… one after the other; hurries 1.3, feels Glad, faces left, looks X Y
/// Sun moves 300 200 in 4 OutSine moves, jumps X Y HEIGHT, turns, grows, fades
/// Cake appears                   appears, vanishes, on, off
/// sound effects/pop              music music/lullaby; hush 2; wait 1.5; until 20; bar 2 (of "tempo 90 beats 4")
/// </code>
/// </summary>
[InBundles]
public sealed class Screenplay : Component
{
    private const float Breath = 0.3f;

    /// <summary>The text: "bread/play" is play.txt beside that scene.</summary>
    public string play = "";

    /// <summary>Where the film's own lines and sounds stand, such as "bread".</summary>
    public string from = "";

    public AudioSource music = null!;
    public AudioSource narrator = null!;
    public AudioSource effects = null!;
    public Iris iris = null!;

    private SceneObject? set;
    private float bar = 2;

    protected override void OnStart() => Run(Play());

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static Vector2 Place(string x, string y) => Screen.FromDesign(new Vector2(Number(x), Number(y)), View.Landscape);

    private IEnumerator<Wait> Play()
    {
        set = Object.Children.FirstOrDefault(child => child.ActiveSelf && child.Get<FilmSet>() is not null);
        iris.MaskScale = 0;
        this.Change(0, Iris.Open, 0.8f, scale => iris.MaskScale = scale).Ease(Ease.OutQuad);
        var number = 0;
        foreach (var text in (Content.Text(play) ?? "").Split('\n'))
        {
            number++;
            var line = text.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (line.Length == 0)
            {
                continue;
            }
            if (line is [_, "says", ..])
            {
                // Who has begun meanwhile ends first.
                yield return Wait.Until(() => Sounds.Said is null);
            }
            Wait? wait = null;
            try
            {
                wait = Do(line);
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or InvalidOperationException)
            {
                Log.Error($"{play}.txt:{number}: {text.Trim()}: {fault.Message}");
            }
            if (wait is { } asked)
            {
                yield return asked;
            }
        }
        music.FadeTo(0, 1.2f);
        yield return this.Change(Iris.Open, 0, 1.2f, scale => iris.MaskScale = scale).Ease(Ease.InQuad);
        yield return Wait.Seconds(0.3f);
        Game.Quit();
    }

    private Wait? Do(string[] line)
    {
        switch (line)
        {
            case ["wait", _]:
                return Wait.Seconds(Number(line[1]));
            case ["until", _]:
                return Wait.Seconds(Math.Max(0, (float)(Number(line[1]) - Clock.Now)));
            case ["tempo", _, "beats", _]:
                bar = 60 / Number(line[1]) * Number(line[3]);
                return null;
            case ["bar", ..]:
                // The music began with the film.
                var length = bar * (line.Length > 1 ? Number(line[1]) : 1);
                return Wait.Seconds(length - (float)(Clock.Now % length));
            case ["cut", ..]:
                return Run(Cut(Named(line[1])[0], line is [_, _, "at", _, _] ? Place(line[3], line[4]) : null));
            case ["camera", ..]:
                MoveCamera(Place(line[1], line[2]), Number(line[3]), line.Length > 5 ? Number(line[5]) : 0);
                return null;
            case ["sound", ..]:
                effects.PlayOneShot(Sound(line[1]), line.Length > 2 ? Number(line[2]) : 1);
                return null;
            case ["music", _]:
                music.Volume = 0.5f;
                music.Play(Sound(line[1]));
                return null;
            case ["hush", _]:
                music.FadeTo(0, Number(line[1]));
                return null;
            case ["narrator", "says", ..]:
                narrator.Play(Sound(line[2]));
                return line[^1] == "meanwhile" ? (Wait?)null : Run(Listen(narrator));
            default:
                return Direct(line);
        }
    }

    /// <summary>What one or several of those on stage do.</summary>
    private Wait? Direct(string[] line)
    {
        var waits = line[^1] == "wait";
        var each = Array.IndexOf(line, "each") is > 0 and var at ? Number(line[at + 1]) : 0;
        Wait? last = null;
        var after = 0f;
        foreach (var thing in Named(line[0]))
        {
            if (after > 0)
            {
                var (late, delay) = (thing, after);
                last = Run(Later(() => Act(late, line), delay));
            }
            else
            {
                last = Act(thing, line);
            }
            after += each;
        }
        return waits || line[1] == "says" && line[^1] != "meanwhile" ? last : null;
    }

    private static IEnumerator<Wait> Later(Func<Wait?> act, float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (act() is { } wait)
        {
            yield return wait;
        }
    }

    private Wait? Act(SceneObject thing, string[] line)
    {
        var seconds = Array.IndexOf(line, "in") is > 0 and var at ? Number(line[at + 1]) : 0.5f;
        var ease = line.Select(word => Enum.TryParse<Ease>(word, out var named) && !char.IsDigit(word[0]) ? named : (Ease?)null).FirstOrDefault(named => named is not null) ?? Ease.InOutSine;
        switch (line[1])
        {
            case "says":
                return Run(Speak(thing, Sound(line[2])));
            case "walks" or "runs":
                return thing.Need<Figure>().WalkTo(Place(line[2], line[3]), line[1] == "runs");
            case "does":
                thing.Need<Animator>().FadeTo(line[2], 0.12f);
                return null;
            case "hurries":
                thing.Need<Animator>().Speed = Number(line[2]);
                return null;
            case "feels":
                thing.Need<Person>().Feel(Enum.Parse<Feeling>(line[2]));
                return null;
            case "looks":
                thing.Need<Figure>().LookAt(Place(line[2], line[3]), 3);
                return null;
            case "faces":
                thing.Need<Puppet>().FacesLeft = line[2] == "left";
                return null;
            case "moves":
                return thing.MoveTo(Place(line[2], line[3]), seconds).Ease(ease);
            case "jumps":
                return thing.JumpTo(Place(line[2], line[3]), Number(line[4]) / Screen.PixelsPerUnit, seconds).Ease(Ease.Linear);
            case "turns":
                return thing.TurnTo(Number(line[2]), seconds).Ease(ease);
            case "spins":
                return thing.TurnBy(Number(line[2]), seconds).Ease(ease);
            case "grows":
                return thing.ScaleTo(Number(line[2]), seconds).Ease(ease);
            case "fades":
                return thing.FadeTo(Number(line[2]), seconds);
            case "appears":
                var size = thing.LocalScale;
                thing.ActiveSelf = true;
                thing.LocalScale = size * 0.01f;
                return thing.ScaleTo(size, 0.4f).Ease(Ease.OutBack);
            case "vanishes":
                return thing.ScaleTo(0.01f, 0.3f).Ease(Ease.InBack).Then(() => thing.ActiveSelf = false);
            case "on" or "off":
                thing.ActiveSelf = line[1] == "on";
                return null;
            case "plays":
                thing.Need<ParticleSystem>().Play();
                return null;
            default:
                throw new FormatException($"nobody can do \"{line[1]}\"");
        }
    }

    private SceneObject[] Named(string name)
    {
        var below = Below(Object).Where(thing => name.EndsWith('*') ? thing.Name.StartsWith(name[..^1], StringComparison.Ordinal) : thing.Name == name);
        // A set may have its own Zumi: the one on stage is meant.
        SceneObject[] found = [.. below.OrderByDescending(thing => thing.Parent is { IsActive: true })];
        return found.Length == 0 ? throw new InvalidOperationException($"there is no {name}") : name.EndsWith('*') ? found : [found[0]];
    }

    private static IEnumerable<SceneObject> Below(SceneObject thing) => thing.Children.SelectMany(child => Below(child).Prepend(child));

    private SoundClip Sound(string name) => Content.Sound(name.Contains('/') ? name : $"{from}/{name}");

    private static IEnumerator<Wait> Listen(AudioSource source)
    {
        yield return Wait.Until(() => !source.IsPlaying);
        yield return Wait.Seconds(Breath);
    }

    private static IEnumerator<Wait> Speak(SceneObject who, SoundClip line)
    {
        yield return who.Need<Figure>().Say(line);
        yield return Wait.Seconds(Breath);
    }

    private IEnumerator<Wait> Cut(SceneObject to, Vector2? focus)
    {
        var camera = Camera.Main;
        if (focus is { } place)
        {
            iris.MaskCenter = Vector2.Clamp(((place - camera.Position) / new Vector2(camera.HalfWidth, camera.HalfHeight) / 2) + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        }
        yield return this.Change(Iris.Open, 0, 0.45f, scale => iris.MaskScale = scale).Ease(Ease.InQuad);
        if (set is not null)
        {
            set.ActiveSelf = false;
        }
        set = to;
        set.ActiveSelf = true;
        MoveCamera(Vector2.Zero, 1, 0);
        iris.MaskCenter = new Vector2(0.5f);
        yield return this.Change(0, Iris.Open, 0.55f, scale => iris.MaskScale = scale).Ease(Ease.OutQuad);
    }

    private void MoveCamera(Vector2 place, float close, float seconds)
    {
        var camera = Camera.Main;
        var (start, size) = (camera.Position, camera.HalfHeight);
        var full = Screen.Height / (2 * Screen.PixelsPerUnit);
        var wanted = full / close;
        // What lies beyond the drawing is never seen.
        var room = new Vector2(full * Screen.Width / Screen.Height, full) * (1 - (1 / close));
        place = Vector2.Clamp(place, -room, room);
        way?.Stop();
        way = this.Change(0, 1, Math.Max(seconds, 0.001f), part =>
        {
            camera.Position = Vector2.Lerp(start, place, part);
            camera.Size = size + ((wanted - size) * part);
        }).Ease(Ease.InOutSine);
    }

    private Tween? way;
}

/// <summary>One place of a film, with all that stands there. The first that is not switched off begins.</summary>
[InBundles]
public sealed class FilmSet : Component;
