using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Tidy;

/// <summary>
/// Bedtime: toys go into one drawer, things into the other. In the second round the drawers have changed places, in the
/// third only a star gives light. When all is quiet, the toys sing.
/// </summary>
public sealed class RandomObjectPlacer : ClassicSkillGame
{
    private const int Steps = 3;

    public List<SceneObject> LavazemPrefabs = [];
    public List<SceneObject> AzbabbaziPrefabs = [];
    public List<SceneObject> positionsToPlaceAt = [];
    public SceneObject toysDrawer = null!;
    public SceneObject thingsDrawer = null!;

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

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Memory"];

    protected override int FirstScenario => 2;

    protected override float MistakeTimePenalty => 0;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, audioClipsKesho);
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Randomise, () => !lying.Exists(thing => thing.Exists()), TheEnd);
    }

    protected override void PointHint()
    {
        if (lying.Find(thing => thing.Exists()) is { } thing)
        {
            Hint?.GetObject(thing, thing.Tag == "Asbab" ? toysDrawer : thingsDrawer);
        }
    }

    protected override float Finale()
    {
        winzumy.SayWhenQuiet(surprise);
        notes?.Play();
        // The star shines on the singers.
        dark?.Get<SpriteRenderer>()?.FadeTo(0.4f, 0.8f);
        toysDrawer.Get<Drawer>()?.Peep();
        thingsDrawer.Get<Drawer>()?.Peep();
        return 4.4f;
    }

    /// <summary>At least one toy and one thing lie about, the others as it comes.</summary>
    private void Randomise(int stage)
    {
        lying.Clear();
        positionsToPlaceAt.Shuffle();
        for (var i = 0; i < Math.Min(3 + stage / 2, positionsToPlaceAt.Count); i++)
        {
            var isToy = i == 0 || i > 1 && Chance.OneIn(2);
            var (deck, kinds) = isToy ? ("Tidy.toys", AzbabbaziPrefabs) : ("Tidy.things", LavazemPrefabs);
            var thing = kinds[Deck.Draw(deck, kinds.Count, card => !seen.Contains(kinds[card]))];
            seen.Add(thing);
            var copy = thing.Copy(positionsToPlaceAt[i], positionsToPlaceAt[i].Position);
            copy.Need<ComeIn>().delay = i * 0.15f;
            lying.Add(copy);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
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
}
