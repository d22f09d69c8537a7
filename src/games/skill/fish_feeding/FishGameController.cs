/*
 * Offers one food in three sizes to three fish, stage after stage, and ends with a show of those
 * who ate. Build fills hungry and pieces for a stage and ties the events of each fish to Take and
 * Refuse. Take passes food on to Feed, which notes the eater in fed and lets it eat. A stage is
 * done when no fish in hungry is hungry any more, and Leave empties both lists. What is in fed
 * lasts across the stages, and Finale makes its guests from it.
 */
using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FishFeeding;

/// <summary>
/// Three fish of three sizes are hungry, and each eats the piece of its own size. Later the food drifts in bubbles, and in
/// the end the fish are asleep and have to be woken. Who has eaten comes back on the back of a whale shark.
/// </summary>
public sealed class FishGameController : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>What comes in with these plays: an octopus that juggles, a hat, a dance.</summary>
    private const int Juggler = 2, Party = 3, Dance = 5;

    /// <summary>Small, middle and large.</summary>
    private static readonly float[] Sizes = [0.52f, 0.76f, 1];

    public List<SceneObject> fish = [];
    public List<SceneObject> food = [];
    public List<SceneObject> fishSpot = [];
    public List<SceneObject> foodSpot = [];

    public SoundClip[] audioClipsFish1 = [];

    /// <summary>"Small", "middle", "large".</summary>
    public SoundClip[] names = [];

    public SoundClip? WinSound;

    /// <summary>Bubbles where something was refused, crumbs where it was eaten.</summary>
    public ParticleSystem? Warning;
    public ParticleSystem? feedParticle;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public SceneObject? whale;

    /// <summary>A fish on the whale's back.</summary>
    public SceneObject? rider;

    public SoundClip? song;
    public SoundClip? surprise;

    public SceneObject? octopus;

    /// <summary>The octopus's arms, which go round.</summary>
    public List<SceneObject> arms = [];
    public SoundClip? octopusVoice;
    public PartyHat? hat;
    public SoundClip? hatVoice;
    public SoundClip? danceVoice;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>
    /// Holds the fish of the current stage until Leave, those that have eaten included. How many
    /// are still to be fed shows in IsHungry, not in the length of the list.
    /// </summary>
    private readonly List<FoodChecker> hungry = [];
    private readonly List<FoodDragger> pieces = [];
    /// <summary>
    /// Keeps picture, size and hat as values, because a fed fish soon destroys its own object.
    /// </summary>
    private readonly List<(Picture Picture, float Size, bool HasHat)> fed = [];

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude", "Attention"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, audioClipsFish1);
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Build, () => !hungry.Exists(one => one.IsHungry), Leave);
    }

    /// <summary>From the first piece that is left to its fish. Who doesn't care for the hat isn't asked for it in each stage.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        fed.Count < Sizes.Length && hat is { IsAtHome: false, Object.IsActive: true } && hungry.Find(fish => fish.Need<DropPlace>().Takes(hat.Object)) is { } guest ? (hat.Object, guest.Object)
        : hungry.Find(fish => fish is { IsHungry: true, IsAsleep: true }) is { } sleeper ? (sleeper.Object, null)
        : hungry.Find(fish => fish.IsHungry) is { } one && pieces.Find(piece => piece.Exists() && piece.Object.Tag == one.FoodName) is { } piece ? (piece.Object, one.Object)
        : default;

    /// <summary>
    /// Voices the hint's next move, or nothing without one. A move without a place is a sleeper to
    /// be woken and gets the second stage voice, or null if there are fewer than two.
    /// </summary>
    protected override SoundClip? Asks() =>
        Hint?.NextMove is not { } move ? null
        : move.Thing == hat?.Object ? hatVoice
        : move.Place is null ? stageVoices.ElementAtOrDefault(1)
        : Deck.Draw(audioClipsFish1);

    protected override float Finale()
    {
        if (whale is null || rider is null)
        {
            return 0;
        }
        if (Plays.Bring(Dance) && zumi is not null)
        {
            Run(DanceInARing(zumi));
            return 6.6f;
        }
        for (var i = 0; i < fed.Count; i++)
        {
            // Runs from 0 to 1 along the back and needs at least two guests; three stages of three
            // fish give nine. The fifth then has 0.5, which puts it at x -1 on top of the arch.
            var along = i / (fed.Count - 1f);
            var seat = Guest(fed[i], whale);
            seat.Object.LocalPosition = new Vector2(-5.2f + 8.4f * along, 1.15f + MathF.Sin(MathF.PI * along) * 0.55f + fed[i].Size * 0.55f);
            seat.Object.LocalAngle = Chance.Range(-8f, 8f);
        }
        whale.ActiveSelf = true;
        whale.MoveXTo(-20, 6).Ease(Ease.Linear);
        whale.TurnTo(3, 1.5f).From(-3).Ease(Ease.InOutSine).BackAndForth();
        GameSounds.Effects?.PlayOneShot(song);
        winzumy.SayWhenQuiet(surprise);
        return 5.2f;
    }

    private void Build(int stage)
    {
        // The spots are shuffled and the sizes are not, so i stays the number that ties a fish to
        // its piece. With i = 1 both have size 0.76, the tag is Food2 and the name is the second
        // one, wherever they land.
        fishSpot.Shuffle();
        foodSpot.Shuffle();
        var drawn = Deck.Draw("FishFeeding.fish", fish, Sizes.Length);
        // Drawn once for all three pieces, so that their size is what tells them apart.
        var served = Deck.Draw("FishFeeding.food", food);
        for (var i = 0; i < Sizes.Length; i++)
        {
            var one = drawn[i].Copy<FoodChecker>(fishSpot[i], fishSpot[i].Position + new Vector2(17, 0));
            one.Object.LocalScale = new Vector2(Sizes[i]);
            // Sets the list that FoodName reads, so it has to run before the piece gets its tag
            // below.
            one.Await($"Food{i + 1}", isAsleep: stage == 2);
            one.Object.MoveTo(fishSpot[i].Position, 0.9f + i * 0.15f).Ease(Ease.OutCubic);
            one.Need<DropPlace>().Taken += thing => Take(thing, one);
            one.Need<DropPlace>().Refused += _ => Refuse(one);
            one.Woken += PointHint;
            hungry.Add(one);

            var piece = served.Copy<FoodDragger>(foodSpot[i], foodSpot[i].Position + new Vector2(0, 0.35f + Sizes[i] * 0.6f));
            piece.Object.Tag = one.FoodName;
            piece.Object.LocalScale = new Vector2(Sizes[i]);
            piece.Need<ComeIn>().delay = i * 0.2f;
            piece.called = names.ElementAtOrDefault(i);
            piece.IsInBubble = stage > 0;
            pieces.Add(piece);
        }
        if (stage == 0)
        {
            Surprise();
        }
        else
        {
            octopus.Switch(false);
        }
        // The fish are new copies in every stage and have to be told of a hat that nobody wears
        // yet. This follows Surprise, which may have just brought the hat in.
        if (hat is { IsAtHome: false, Object.IsActive: true })
        {
            hungry.ForEach(one => one.Await(hat));
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>What a child that comes back has not seen yet.</summary>
    private void Surprise()
    {
        if (Plays.Bring(Juggler) && octopus is not null)
        {
            octopus.ActiveSelf = true;
            for (var i = 0; i < pieces.Count; i++)
            {
                pieces[i].Ride(arms[i], Vector2.Zero);
            }
            winzumy.SayWhenQuiet(octopusVoice, () => Plays.Bring(Party));
        }
        if (Plays.Bring(Party) && hat is not null)
        {
            hat.Object.ActiveSelf = true;
            audioSource1.SayWhenQuiet(hatVoice, () => hat.IsAtHome);
        }
    }

    private void Take(Carried thing, FoodChecker one)
    {
        // Waking comes before eating, because Wake puts back the awake picture and would otherwise
        // replace the full one that Eat shows.
        one.Wake();
        if (thing is FoodDragger)
        {
            Feed(one);
        }
        PointHint();
    }

    private SpriteRenderer Guest((Picture Picture, float Size, bool HasHat) one, SceneObject? parent)
    {
        var guest = rider!.Copy<SpriteRenderer>(parent);
        guest.Picture = one.Picture;
        guest.Object.LocalScale = new Vector2(one.Size * 0.62f);
        if (one.HasHat)
        {
            // The hat is a second copy of the rider with the guest as its parent, so it follows
            // the guest's place, size and tilt.
            var worn = rider!.Copy<SpriteRenderer>(guest.Object);
            (worn.Picture, worn.LocalPosition, worn.Object.LocalScale) = (hat!.picture, FoodChecker.Brow, Vector2.One);
        }
        return guest;
    }

    /// <summary>All who have eaten, and in their middle Zumi; at every clap they turn round.</summary>
    private IEnumerator<Wait> DanceInARing(Zumi dancer)
    {
        const float wide = 6.2f, high = 3, seconds = 6;
        winzumy.SayWhenQuiet(danceVoice);
        GameSounds.Effects?.PlayOneShot(song);
        dancer.Object.JumpTo(new Vector2(0, -2.1f), 2, 1);
        var ring = fed.ConvertAll(one => Guest(one, null));
        var (angle, way) = (0f, 1);
        // The way changes at 1.6, 3.2 and 4.8 seconds; the next turn, at 6.4, lies beyond the end.
        // At 1.5 radians a second the ring swings 2.4 radians between two claps.
        for (var (time, turn) = (0f, 1.6f); time < seconds; time += Clock.Delta)
        {
            if (time > turn)
            {
                (turn, way) = (turn + 1.6f, -way);
                dancer.Clap();
                pe?.Play();
            }
            angle += way * Clock.Delta * 1.5f;
            for (var i = 0; i < ring.Count; i++)
            {
                var (sin, cos) = MathF.SinCos(angle + i * MathF.Tau / ring.Count);
                ring[i].Position = new Vector2(cos * wide, sin * high + 0.2f) * Math.Min(1, 2.4f - Math.Min(1.4f, time * 1.4f));
                // Sideways movement goes with -sin * way, so a guest is flipped while it moves to
                // the right.
                ring[i].FlipX = sin * way < 0;
                ring[i].Order = sin < 0 ? 40 : 2;
            }
            yield return Wait.Frame;
        }
    }

    private void Feed(FoodChecker one)
    {
        // Noted before Eat, which starts a zoom that changes the very scale that is kept here.
        fed.Add((one.full!, one.Object.LocalScale.X, one.HasHat));
        PlayAt(feedParticle, one);
        one.Eat();
    }

    private void Refuse(FoodChecker one)
    {
        // A wrong piece wakes a sleeper too, but the fish stays hungry.
        one.Wake();
        PlayAt(Warning, one);
    }

    private static void PlayAt(ParticleSystem? particles, FoodChecker one)
    {
        particles?.Object.Position = one.Position;
        particles?.Play();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        hungry.Clear();
        pieces.Clear();
        return 1.8f;
    }
}
