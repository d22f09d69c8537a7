using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Sofa;

/// <summary>
/// The largest sofa of all has lost its cushions: three of seven go back onto their shades. Later the shades are dark, and in
/// the end the cushions hide behind things. A sponge keeps the room clean, until somebody jumps on the sofa.
/// </summary>
public sealed class SofaGameManager : ClassicSkillGame
{
    private const int Rounds = 3;
    private const int Pieces = 3;
    private const int Jumps = 4;

    /// <summary>What comes in with these plays: a cat that sleeps on a shade, a ticklish cushion, a den.</summary>
    private const int Guest = 2, Runaway = 3, Cosy = 5;
    private const float Jump = 0.8f;

    /// <summary>Where cushions lie at first.</summary>
    public List<SceneObject> place = [];

    /// <summary>The cushions, and in the same order their shades, each where its cushion belongs.</summary>
    public List<SceneObject> cushions = [];
    public List<SceneObject> fadeObject = [];

    /// <summary>What cushions hide behind.</summary>
    public SceneObject? hideouts;

    public Sleeper? cat;
    public SoundClip? catVoice;
    public SoundClip? ticklishVoice;

    /// <summary>A blanket over the sofa, the evening around it, and where cushions make its walls.</summary>
    public SceneObject? den;
    public SceneObject? evening;
    public Vector2[] walls = [];
    public SoundClip? denVoice;

    public SceneObject sofa = null!;
    public SceneObject Box_Sponge = null!;
    public SceneObject endpoint = null!;
    public float spongeMoveSpeed = 3;

    public SoundClip[] introductions = [];
    public SoundClip? done;
    public SoundClip? spring;

    public ParticleSystem? RewardParticle;
    public ParticleSystem? accurateDropParticle;
    public ParticleSystem? pe;
    public SoundClip? surprise;

    private readonly List<ShapeDragger> lying = [];
    private readonly List<DropPlace> shades = [];

    /// <summary>Those that were put back in this play.</summary>
    private readonly HashSet<int> found = [];

    /// <summary>Cushions in their places in this round.</summary>
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude", "Attention"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, introductions);
        Run(TryPlayAudio());
        Run(MoveSpongeCoroutine());
        foreach (var hideout in hideouts?.GetBelow<Hideout>(inactive: true) ?? [])
        {
            hideout.Opened += PointHint;
        }
        cat?.Woken += () =>
        {
            shades[0].Enabled = true;
            PointHint();
        };
        PlayStages(Rounds, Spawner, () => score == Pieces, Leave);
    }

    /// <summary>From a cushion that still lies about to its shade.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        cat is { IsAwaited: true } ? (cat.Object, null)
        : lying.Find(piece => !piece.IsAtHome) is not { } piece ? default
        : Covering(piece) is { } cover ? (cover.Object, null)
        : (piece.Object, shades.Find(shade => shade.Takes(piece.Object))?.Object);

    protected override SoundClip? Asks() => Hint?.NextMove switch
    {
        { Thing: var thing } when thing == cat?.Object => catVoice,
        { Place: null } => stageVoices.ElementAtOrDefault(1),
        { Thing: var thing } when thing.Get<ShapeDragger>() is { Ticklish: > 0 } => ticklishVoice,
        _ => introductions[0],
    };

    private Hideout? Covering(ShapeDragger piece) =>
        hideouts is { IsActive: true } ? hideouts.GetBelow<Hideout>().FirstOrDefault(one => !one.IsOpen && MathF.Abs(one.Position.X - piece.Position.X) < 0.5f) : null;

    /// <summary>Zumi finds out what a sofa is good for.</summary>
    protected override float Finale()
    {
        Run(Plays.Bring(Cosy) ? BuildDen() : Bounce());
        return 5.6f;
    }

    private void Spawner(int round)
    {
        score = 0;
        lying.Clear();
        shades.Clear();
        hideouts.Switch(round == 2);
        place.Shuffle();
        var drawn = Deck.Draw("Sofa.cushions", [.. Enumerable.Range(0, cushions.Count)], Pieces);
        for (var i = 0; i < Pieces; i++)
        {
            var kind = drawn[i];
            var shade = fadeObject[kind].Copy<DropPlace>();
            // In the first round one sees what is missing.
            if (round == 0)
            {
                var sprite = shade.Need<SpriteRenderer>();
                (sprite.Picture, sprite.Alpha) = (cushions[kind].Need<SpriteRenderer>().Picture, 0.38f);
            }
            shade.Taken += piece => Place((ShapeDragger)piece, kind);
            shades.Add(shade);
            var cushion = cushions[kind].Copy<ShapeDragger>(null, place[i].Position);
            cushion.Need<ComeIn>().delay = 0.4f + i * 0.4f;
            lying.Add(cushion);
        }
        BringGuests(round);
        PointHint();
        if (round == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>The newest comes first.</summary>
    private void BringGuests(int round)
    {
        var hasRunaway = Plays.Bring(Runaway);
        if (round == 0 && hasRunaway)
        {
            lying[0].Ticklish = 2;
            winzumy.SayWhenQuiet(ticklishVoice);
        }
        if (cat is not null && Plays.Bring(Guest) && round == (hasRunaway ? 1 : 0))
        {
            shades[0].Enabled = false;
            cat.Position = shades[0].Position - new Vector2(0, 0.8f);
            cat.Object.ActiveSelf = true;
            winzumy.SayWhenQuiet(catVoice, () => !cat.IsAwaited);
        }
    }

    private void Place(ShapeDragger piece, int kind)
    {
        score++;
        found.Add(kind);
        var particles = piece.IsAccurate ? accurateDropParticle : pe;
        particles?.Object.Position = fadeObject[kind].Position;
        particles?.Play();
    }

    private float Leave(int round)
    {
        GameSounds.Effects?.PlayOneShot(done);
        RewardParticle?.Play();
        sofa.PunchScale(new Vector2(0.02f, -0.06f), 0.8f, 4);
        Box_Sponge.JumpTo(endpoint.Position, 1.4f, 1, 2);
        CallLater(Remove, 1.1f);
        return 1.8f;
    }

    private void Remove()
    {
        foreach (var thing in lying.Select(piece => piece.Object).Concat(shades.Select(shade => shade.Object)))
        {
            thing.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => thing.Destroy());
        }
    }

    private IEnumerator<Wait> MoveSpongeCoroutine()
    {
        var walk = Box_Sponge.MoveTo(endpoint.Position, Vector2.Distance(Box_Sponge.Position, endpoint.Position) / spongeMoveSpeed).Ease(Ease.Linear);
        var waddle = Box_Sponge.TurnTo(7, 0.2f).From(-7).Ease(Ease.InOutSine).BackAndForth();
        yield return walk;
        waddle.Stop();
        Box_Sponge.TurnTo(0, 0.1f);
    }

    /// <summary>All cushions that were put back in this play, in their places.</summary>
    private List<SceneObject> BringAll()
    {
        var all = new List<SceneObject>();
        foreach (var kind in found)
        {
            var cushion = cushions[kind].Copy<ShapeDragger>(null, fadeObject[kind].Position);
            cushion.Enabled = false;
            cushion.Need<SpriteRenderer>().Order = 7;
            all.Add(cushion.Object);
        }
        return all;
    }

    /// <summary>The cushions are its walls, a blanket its roof, and inside a lamp is on.</summary>
    private IEnumerator<Wait> BuildDen()
    {
        if (den is null || zumi is null)
        {
            yield break;
        }
        Remove();
        hideouts.Switch(false);
        yield return Wait.Seconds(0.3f);
        var all = BringAll();
        yield return Wait.Seconds(0.4f);
        for (var i = 0; i < all.Count; i++)
        {
            var cushion = all[i];
            cushion.Need<SpriteRenderer>().Order = 20 + i;
            cushion.JumpTo(walls[i], 1.5f, 0.6f);
            GameSounds.Effects?.PlayOneShot(spring, 0.5f);
            yield return Wait.Seconds(0.14f);
        }
        den.ActiveSelf = true;
        den.ScaleTo(1, 0.6f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.5f);
        evening.Switch(true);
        GameSounds.Effects?.PlayOneShot(done);
        winzumy.SayWhenQuiet(denVoice);
        zumi.Object.ScaleTo(0.62f, 0.9f);
        yield return zumi.Object.JumpTo(den.Position + new Vector2(0, 0.15f), 2.4f, 0.9f);
        zumi.Wave();
    }

    private IEnumerator<Wait> Bounce()
    {
        Remove();
        hideouts.Switch(false);
        yield return Wait.Seconds(0.3f);
        var all = BringAll();
        if (zumi is null)
        {
            yield break;
        }
        var seat = sofa.Position + new Vector2(0, 1.1f);
        yield return zumi.Object.JumpTo(seat, 3, 0.9f);
        winzumy.SayWhenQuiet(surprise);
        for (var jump = 0; jump < Jumps; jump++)
        {
            GameSounds.Effects?.PlayOneShot(spring);
            RewardParticle?.Play();
            sofa.PunchScale(new Vector2(0.04f, -0.14f), Jump, 3);
            foreach (var cushion in all)
            {
                cushion.JumpTo(cushion.Position, Chance.Range(0.9f, 1.9f), Jump * 0.9f);
                cushion.TurnBy(Chance.Pick<float>([-360, 0, 360]), Jump * 0.9f);
            }
            yield return zumi.Object.JumpTo(seat + new Vector2(jump % 2 == 0 ? 1.8f : -1.8f, 0), 1.6f, Jump);
        }
    }
}
