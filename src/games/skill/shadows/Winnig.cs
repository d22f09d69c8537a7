using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Shadows;

/// <summary>
/// A lamp throws shadows on a cloth, and each food belongs on its own. The shadows hang askew, swing with the lamp, grow; in
/// the end they let go and dance, and put on their colours for whoever has come often.
/// </summary>
public sealed class Winnig : ClassicSkillGame
{
    private const int Steps = 5;

    /// <summary>After so many vain tries in a stage a food finds its shadow by itself.</summary>
    private const int Tries = 4;

    public RandomiseFood2B food = null!;
    public Heap heap = null!;
    public SceneObject lamp = null!;

    public SoundClip[] intro = [];
    public SoundClip? WinSound;
    public ParticleSystem? pe;

    /// <summary>For the dance: what a shadow stands on, whose shadow is in the middle, and the middle of the cloth.</summary>
    public SceneObject legs = null!;
    public Picture? dancer;
    public SceneObject cloth = null!;
    public SoundClip? drum;

    /// <summary>Zumi's own, when he stands before the lamp.</summary>
    public SceneObject dark = null!;
    public SoundClip? inTheLight;
    public SoundClip? surprise;

    /// <summary>Pairs of the stage.</summary>
    [NotInScene]
    public int NumberOFfoods = 4;

    private readonly List<Picture> found = [];
    private List<(MoveSystem Food, DropPlace Shadow)> pairs = [];
    private double began;
    private bool isWindy;
    private int vain;

    protected override IReadOnlyList<string> Skills => [];

    protected override int FirstScenario => 2;

    /// <summary>A tap on Zumi sends him out of the light; else he says once more what there is to do.</summary>
    public void TouchZumi()
    {
        if (!dark.ActiveSelf)
        {
            Find.First<Reminder>()?.AskAgain();
            return;
        }
        dark.Need<SpriteRenderer>().FadeTo(0, 0.5f).Then(() => dark.ActiveSelf = false);
        zumi?.Object.JumpTo(zumi.Position, 0.8f, 0.6f);
        Tutorial();
    }

    public override void CountMistake()
    {
        base.CountMistake();
        if (++vain % Tries == 0)
        {
            CallLater(HelpOne, 1.1f);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, intro);
        Run(TryPlayAudio());
        PlayStages(Steps, GmaeReset, () => pairs.TrueForAll(pair => pair.Food.IsAtHome), Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        lamp.LocalAngle = (float)Math.Sin(Clock.Now * 1.5f) * (isWindy ? 15 : 2);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        dark.ActiveSelf && zumi is not null ? (zumi.Object, null)
        : pairs.Find(pair => !pair.Food.IsAtHome) is { Food: { } next } pair ? (next.Object, pair.Shadow.Object)
        : default;

    protected override SoundClip? Asks() => Hint?.NextMove?.Place is null ? inTheLight : Deck.Draw(intro[..2]);

    protected override float Finale()
    {
        Run(Dance());
        return 7.6f;
    }

    private void GmaeReset(int stage)
    {
        isWindy = stage is 2 or 4;
        pairs = food.ResetGame(stage, NumberOFfoods);
        (began, vain) = (Clock.Now, 0);
        if (stage == 3 && Plays.Bring(3))
        {
            dark.ActiveSelf = true;
            dark.Position = cloth.Position;
            winzumy.SayWhenQuiet(inTheLight, () => !dark.ActiveSelf);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void HelpOne()
    {
        if (pairs.Find(pair => !pair.Food.IsAtHome) is { Food: { } food } pair)
        {
            food.GoTo(pair.Shadow);
        }
    }

    private float Leave(int stage)
    {
        NumberOFfoods = RandomiseFood2B.WhiteCount((float)(Clock.Now - began));
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        CallLater(Collect, 0.9f);
        return 1.7f;
    }

    /// <summary>What was found lies on the cart from now on.</summary>
    private void Collect()
    {
        foreach (var (thing, _) in pairs)
        {
            found.Add(thing.Need<SpriteRenderer>().Picture!);
            heap.Gather(thing.Object);
            // There it says its name, and looks for no shadow any more.
            thing.Destroy();
        }
        food.DestroyExistingObjects();
    }

    private IEnumerator<Wait> Dance()
    {
        Collect();
        isWindy = false;
        yield return Wait.Seconds(0.8f);
        winzumy.SayWhenQuiet(surprise);
        var ring = found.Distinct().Take(9).Select(picture => Dancer(picture, 0.72f)).ToList();
        var middle = Dancer(dancer, 0.62f);
        if (Plays.Bring(5))
        {
            ring.ForEach(one => CallLater(() => one.Need<SpriteRenderer>().TintTo(new Color(1, 1, 1), 0.8f), 1.2f + 0.4f * ring.IndexOf(one)));
        }
        var beat = 0f;
        for (var time = 0f; time < 9; time += Clock.Delta)
        {
            for (var i = 0; i < ring.Count; i++)
            {
                var way = time * 0.9f + i * MathF.Tau / ring.Count;
                ring[i].Position = cloth.Position + new Vector2(MathF.Cos(way) * 4.2f, MathF.Sin(way) * 1.25f + Math.Abs(MathF.Sin(time * 6 + i)) * 0.3f);
                ring[i].LocalAngle = MathF.Sin(time * 6 + i) * 12;
            }
            middle.Position = cloth.Position + new Vector2(0, Math.Abs(MathF.Sin(time * 6)) * 0.25f);
            middle.LocalScale = new Vector2(MathF.Sin(time * 3) > 0 ? 0.62f : -0.62f, 0.62f);
            if (time >= beat)
            {
                beat += MathF.PI / 6;
                GameSounds.Effects?.PlayOneShot(drum, 0.5f);
            }
            yield return Wait.Frame;
        }
    }

    private SceneObject Dancer(Picture? picture, float size)
    {
        var one = food.shade.Copy<Shade>(null, cloth.Position);
        one.Paint(picture);
        // Where two shadows meet there is only shadow.
        one.Need<SpriteRenderer>().Alpha = 1;
        one.Object.LocalScale = new Vector2(size);
        if (picture != dancer)
        {
            legs.Copy(one.Object, one.Position + new Vector2(0, -0.72f));
        }
        return one.Object;
    }
}
