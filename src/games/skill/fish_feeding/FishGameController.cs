using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FishFeeding;

/// <summary>
/// Three fish of three sizes are hungry, and each eats the piece of its own size. Later the food drifts in bubbles, and in
/// the end the fish are asleep. Who has eaten comes back on the back of a whale shark.
/// </summary>
public sealed class FishGameController : ClassicSkillGame
{
    private const int Steps = 3;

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
    public ParticleSystem? crumbs;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public SceneObject? whale;

    /// <summary>A fish on the whale's back.</summary>
    public SceneObject? rider;

    public SoundClip? song;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<FoodChecker> hungry = [];
    private readonly List<FoodDragger> pieces = [];
    private readonly List<(Picture Picture, float Size)> fed = [];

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

    /// <summary>From the first piece that is left to its fish.</summary>
    protected override void PointHint()
    {
        if (hungry.Find(one => one.IsHungry) is { } one && pieces.Find(piece => piece.Exists() && piece.Object.Tag == one.FoodName) is { } piece)
        {
            Hint?.GetObject(piece.Object, one.Object);
        }
    }

    protected override float Finale()
    {
        if (whale is null || rider is null)
        {
            return 0;
        }
        for (var i = 0; i < fed.Count; i++)
        {
            var along = i / (fed.Count - 1f);
            var seat = rider.Copy<SpriteRenderer>(whale);
            seat.Picture = fed[i].Picture;
            seat.Object.LocalScale = new Vector2(fed[i].Size * 0.62f);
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
        fishSpot.Shuffle();
        foodSpot.Shuffle();
        var drawn = Deck.Draw("FishFeeding.fish", fish, Sizes.Length);
        var served = Deck.Draw("FishFeeding.food", food);
        for (var i = 0; i < Sizes.Length; i++)
        {
            var one = drawn[i].Copy<FoodChecker>(fishSpot[i], fishSpot[i].Position + new Vector2(17, 0));
            one.Object.LocalScale = new Vector2(Sizes[i]);
            one.Await($"Food{i + 1}", isAsleep: stage == 2);
            one.Object.MoveTo(fishSpot[i].Position, 0.9f + i * 0.15f).Ease(Ease.OutCubic);
            one.Need<DropPlace>().Taken += _ => Feed(one);
            one.Need<DropPlace>().Refused += _ => Refuse(one);
            hungry.Add(one);

            var piece = served.Copy<FoodDragger>(foodSpot[i], foodSpot[i].Position + new Vector2(0, 0.35f + Sizes[i] * 0.6f));
            piece.Object.Tag = one.FoodName;
            piece.Object.LocalScale = new Vector2(Sizes[i]);
            piece.Need<ComeIn>().delay = i * 0.2f;
            piece.called = names.ElementAtOrDefault(i);
            piece.IsInBubble = stage > 0;
            pieces.Add(piece);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Feed(FoodChecker one)
    {
        fed.Add((one.full!, one.Object.LocalScale.X));
        PlayAt(crumbs, one);
        one.Eat();
    }

    private void Refuse(FoodChecker one) => PlayAt(Warning, one);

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
