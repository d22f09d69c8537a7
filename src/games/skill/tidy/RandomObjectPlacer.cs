using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Tidy;

/// <summary>
/// Bedtime: toys go into one drawer, things into the other. In the second round the drawers have changed places, and whoever
/// wears a nightcap goes to bed; in the third only a star gives light, which the child puts out in the end. When all is quiet,
/// the toys sing. Later a pillow and a fallen star lie about, and shadows dance on the wall.
/// </summary>
public sealed class RandomObjectPlacer : ClassicSkillGame
{
    private const int Steps = 3;

    public List<SceneObject> LavazemPrefabs = [];
    public List<SceneObject> AzbabbaziPrefabs = [];
    public List<SceneObject> positionsToPlaceAt = [];
    public SceneObject toysDrawer = null!;
    public SceneObject thingsDrawer = null!;

    /// <summary>Toys in a nightcap, and their bed.</summary>
    public List<SceneObject> sleepy = [];
    public SceneObject bed = null!;
    public SoundClip? askBed;

    /// <summary>Gives light to the last round, until a tap puts it out.</summary>
    public SceneObject lamp = null!;
    public SoundClip? askLamp;
    public SoundClip? click;

    /// <summary>One of the second finale's dancers.</summary>
    public SpriteRenderer shadow = null!;

    /// <summary>The sheet on which they dance, before the chest.</summary>
    public SceneObject screen = null!;
    public SceneObject chest = null!;
    public SoundClip? theatre;

    /// <summary>The evening, in which the last round is played.</summary>
    public SceneObject? dark;

    /// <summary>Plays when a round ends.</summary>
    public ParticleSystem? pe;
    public ParticleSystem? notes;

    public SoundClip[] audioClipsKesho = [];
    public SoundClip? WinSound;
    public SoundClip? slide;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 10;

    private readonly List<SceneObject> lying = [];

    /// <summary>What has lain about in this play: no two shirts in one drawer.</summary>
    private readonly List<SceneObject> seen = [];
    private int stage;
    private bool isOut;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Memory"];

    protected override int FirstScenario => 2;

    protected override float MistakeTimePenalty => 0;

    /// <summary>A tap on the star: it tells something, and in the end it goes out.</summary>
    public void TouchLamp()
    {
        if (stage == Steps - 1 && IsTidy)
        {
            isOut = true;
            GameSounds.Effects?.PlayOneShot(click);
            lamp.Get<SpriteRenderer>()?.TintTo(new Color(0.5f, 0.5f, 0.75f), 0.4f);
        }
        else
        {
            randomSenario();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = () => InTheWay.Now?.task ?? (IsTidy ? askLamp : NextMove.Place == BedPlace ? askBed : Deck.Draw(audioClipsKesho));
        PlayIntro(audioSource1, audioClipsKesho);
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Randomise, () => IsTidy && (stage < Steps - 1 || isOut), TheEnd);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        InTheWay.Now is { } other ? (other.Object, null)
        : lying.Find(thing => thing.Exists()) is { } thing ? (thing, HomeOf(thing).Need<Drawer>().mouth.Object)
        : (stage == Steps - 1 ? lamp : null, null);

    /// <summary>Wrong drawers cost no time, but they tell how much was guessed.</summary>
    protected override float Score() => base.Score() * Care(seen.Count);

    protected override float Finale()
    {
        notes?.Play();
        if (Plays.Bring(5))
        {
            winzumy.SayWhenQuiet(theatre);
            Run(DanceOnTheWall());
            return 7;
        }
        winzumy.SayWhenQuiet(surprise);
        // The star shines on the singers.
        dark?.Get<SpriteRenderer>()?.FadeTo(0.4f, 0.8f);
        toysDrawer.Get<Drawer>()?.Peep();
        thingsDrawer.Get<Drawer>()?.Peep();
        return 4.4f;
    }

    private SceneObject BedPlace => bed.Need<Drawer>().mouth.Object;

    private bool IsTidy => !lying.Exists(thing => thing.Exists());

    private SceneObject HomeOf(SceneObject thing) => thing.Tag switch
    {
        "Asbab" => toysDrawer,
        "Lavazem" => thingsDrawer,
        _ => bed,
    };

    /// <summary>At least one toy and one thing lie about, later a sleepy one too, the others as it comes.</summary>
    private void Randomise(int number)
    {
        stage = number;
        lying.Clear();
        positionsToPlaceAt.Shuffle();
        for (var i = 0; i < Math.Min(stage == 0 ? 3 : 4, positionsToPlaceAt.Count); i++)
        {
            var isToy = i == 0 || i > 1 && Chance.OneIn(2);
            var (deck, kinds) =
                i == 3 ? ("Tidy.sleepy", sleepy)
                : isToy ? ("Tidy.toys", AzbabbaziPrefabs)
                : ("Tidy.things", LavazemPrefabs);
            var thing = kinds[Deck.Draw(deck, kinds.Count, card => !seen.Contains(kinds[card]))];
            seen.Add(thing);
            var copy = thing.Copy(positionsToPlaceAt[i], positionsToPlaceAt[i].Position);
            copy.Need<ComeIn>().delay = i * 0.15f;
            // Who wants to sleep comes first: until then not all toys belong into the drawer.
            lying.Insert(i == 3 ? 0 : i, copy);
        }
        if (stage == 0)
        {
            PointHint();
            Hint?.SetTutorial("");
        }
        else if (stage == 1)
        {
            audioSource1.SayWhenQuiet(askBed, () => IsTidy);
        }
        else
        {
            Run(AskForTheLamp());
        }
    }

    private IEnumerator<Wait> AskForTheLamp()
    {
        yield return Wait.Until(() => IsTidy);
        audioSource1.SayWhenQuiet(askLamp, () => isOut);
    }

    private float TheEnd(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        if (stage == 0)
        {
            CallLater(ChangePlaces, 1);
        }
        else
        {
            dark.Switch(true);
            dark?.Get<SpriteRenderer>()?.FadeTo(1, 1).From(0);
        }
        return 2;
    }

    private void ChangePlaces()
    {
        var (left, right) = (toysDrawer.Position, thingsDrawer.Position);
        GameSounds.Effects?.PlayOneShot(slide);
        toysDrawer.JumpTo(right, 1.2f, 0.8f);
        thingsDrawer.JumpTo(left, -0.6f, 0.8f);
    }

    /// <summary>A sheet comes down, and on it all that was tidied up dances as shadows.</summary>
    private IEnumerator<Wait> DanceOnTheWall()
    {
        screen.ActiveSelf = true;
        lamp.Get<SpriteRenderer>()?.TintTo(new Color(1, 1, 1), 0.4f);
        GameSounds.Effects?.PlayOneShot(slide);
        yield return screen.MoveYTo(chest.Position.Y, 0.9f).Ease(Ease.OutBounce);
        const int Columns = 3;
        for (var i = 0; i < Math.Min(seen.Count, 2 * Columns); i++)
        {
            var one = shadow.Object.Copy<SpriteRenderer>(screen);
            one.Picture = seen[i].Need<SpriteRenderer>().Picture;
            one.LocalPosition = new Vector2(3.4f * (i % Columns - 1), 1.4f - 3 * (i / Columns));
            one.Object.ScaleTo(1.7f, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
            one.Object.TurnTo(14, 0.45f).From(-14).Ease(Ease.InOutSine).BackAndForth(16);
            yield return Wait.Seconds(0.35f);
        }
    }
}
