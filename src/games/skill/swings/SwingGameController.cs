using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Swings;

/// <summary>
/// Sand moulds sit on swings, and one of them has left its print in the sand. Laid there and patted, it turns out somebody
/// made of sand, who gives Zumi's swing a push; after the third Zumi flies all the way round the moon. Who is quick finds
/// more swings taken next time.
/// </summary>
public sealed class SwingGameController : ClassicSkillGame
{
    private const int Rounds = 3;
    private const string Count = "shapeCount";
    private const int Pats = 3;

    /// <summary>How far the swings go when a mould lands on them, and in the wind.</summary>
    private const float Landing = 6;
    private const float Wind = 11;

    private static readonly Color Pale = new(1, 1, 1, 0.5f);

    /// <summary>Which swings are taken when there are so many moulds.</summary>
    private static readonly Dictionary<int, int[]> Taken = new() { [2] = [1, 3], [3] = [1, 2, 3], [5] = [0, 1, 2, 3, 4] };

    /// <summary>How far Zumi swings after each answer, in degrees.</summary>
    private static readonly float[] Heights = [30, 55, 80];

    /// <summary>The moulds as templates.</summary>
    public List<ShapeOnClick> shapes = [];

    public List<Swing> swings = [];

    /// <summary>The place on each seat.</summary>
    public List<SceneObject> spots = [];

    /// <summary>The free place in the sand, and what is to be seen there.</summary>
    public DropPlace trspown = null!;
    public SpriteRenderer print = null!;

    /// <summary>Whoever comes out of the sand, as a template, and where they stay.</summary>
    public SceneObject friend = null!;
    public List<SceneObject> friendPlaces = [];

    public Swing moonSwing = null!;
    public SpriteRenderer moon = null!;
    public Picture? moonAwake;

    public SoundClip? question;
    public SoundClip? patting;
    public SoundClip? pat;
    public SoundClip? WinSound;
    public SoundClip? whoosh;
    public SoundClip? surprise;
    public ParticleSystem? Warning;
    public ParticleSystem? splash;
    public ParticleSystem? trail;

    /// <summary>Seconds until the third answer.</summary>
    [NotInScene]
    public float elapsedTime;

    private readonly List<ShapeOnClick> pieces = [];
    private readonly List<SceneObject> friends = [];
    private int shapeCount;
    private int score;
    private int pats;
    private bool isStrong;

    /// <summary>The round that is played, from 0.</summary>
    private int round;
    private int selectedShape;
    private Routine? asking;

    protected override IReadOnlyList<string> Skills => ["Promptitude", "Attention"];

    /// <summary>One may try where a mould fits.</summary>
    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    /// <summary>Asks once more.</summary>
    public void DisplaySound()
    {
        Stop(asking);
        audioSource1?.Play(question);
    }

    /// <summary>The hand that takes a mould hears its name, and nobody goes on counting up the others.</summary>
    public void Say(ShapeOnClick piece)
    {
        Stop(asking);
        audioSource1?.Play(piece.voice);
    }

    /// <summary>How many swings are taken next time. Exactly on a border it stays as it is.</summary>
    public void RateLevel()
    {
        int? next = shapeCount switch
        {
            2 => elapsedTime > 60 ? 2 : elapsedTime is > 42 and < 60 ? 3 : elapsedTime < 42 ? 5 : null,
            3 => elapsedTime > 70 ? 2 : elapsedTime is > 51 and < 70 ? 3 : elapsedTime < 51 ? 5 : null,
            _ => elapsedTime > 88 ? 2 : elapsedTime > 70 ? 3 : elapsedTime < 70 ? 5 : null,
        };
        if (next is { } count)
        {
            Store.Set(Count, count);
        }
    }

    /// <summary>As one does with moulds, until the sand holds together.</summary>
    public void Pat(ShapeOnClick piece)
    {
        if (pats == Pats)
        {
            return;
        }
        pats++;
        Warning?.Play();
        Sounds.PlayAt(pat, piece.Position, 1, 0.8f + pats * 0.2f);
        piece.Object.ScaleTo(1, 0.3f).From(new Vector2(1.14f, 0.8f)).Ease(Ease.OutBack);
        if (pats == Pats)
        {
            Hint?.PauseTutorial();
            Run(Wake(piece));
        }
    }

    public override void Win()
    {
        if (!hasWon)
        {
            RateLevel();
        }
        base.Win();
    }

    protected override void OnStart()
    {
        base.OnStart();
        shapeCount = Store.Int(Count) is var stored && Taken.ContainsKey(stored) ? stored : 2;
        trspown.Taken += piece => Fill(piece.Object);
        trspown.Refused += _ => Warning?.Play();
        Run(TryPlayAudio());
        PlayStages(Rounds, GenerateRandomShapes, () => isStrong, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (score < Rounds)
        {
            elapsedTime += Clock.Delta;
        }
    }

    protected override void PointHint()
    {
        if (pieces.Find(piece => piece.shapeNum == selectedShape && !piece.IsAtHome) is { } piece)
        {
            Hint?.GetObject(piece.Object, trspown.Object);
        }
    }

    protected override float Finale()
    {
        Run(FlyRoundTheMoon());
        return 7.5f;
    }

    private void GenerateRandomShapes(int number)
    {
        (round, pats, isStrong) = (number, 0, false);
        Hint?.gameType = "drag";
        selectedShape = Deck.Draw("Swings.asked", shapes.Count);
        var drawn = Enumerable.Range(0, shapes.Count).Where(shape => shape != selectedShape).ToList();
        drawn.Shuffle();
        drawn = [selectedShape, .. drawn.Take(shapeCount - 1)];
        drawn.Shuffle();
        for (var i = 0; i < drawn.Count; i++)
        {
            var seat = Taken[shapeCount][i];
            var piece = shapes[drawn[i]].Object.Copy<ShapeOnClick>(Object);
            piece.Sit(spots[seat]);
            swings[seat].Push(Landing);
            piece.Need<ComeIn>().delay = 0.15f * i;
            pieces.Add(piece);
        }
        Print();
        PointHint();
        if (round == 0)
        {
            Hint?.SetTutorial("");
        }
        else if (round == Rounds - 1)
        {
            foreach (var swing in swings)
            {
                swing.rest = Wind;
            }
        }
        asking = Run(PlayAudioSequentially());
    }

    /// <summary>First a pale picture of the mould, then only its print, and that lies askew.</summary>
    private void Print()
    {
        var shape = shapes[selectedShape];
        trspown.takes = [shape.Object.Tag];
        trspown.room = 1;
        print.Picture = round == 0 ? shape.Need<SpriteRenderer>().Picture : shape.print;
        print.Tint = round == 0 ? Pale : new Color(1, 1, 1);
        print.Object.LocalAngle = round == 0 ? 0 : Chance.Pick([-24f, 24]);
        print.Object.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    private IEnumerator<Wait> PlayAudioSequentially()
    {
        yield return Wait.Until(() => Sounds.Said is null, 12, "a moment of silence");
        foreach (var piece in pieces)
        {
            piece.Object.Hop(0.14f);
            audioSource1?.Play(piece.voice);
            yield return Wait.Seconds((piece.voice?.Length ?? 0) + 0.1f);
        }
        audioSource1?.Play(question);
        yield return Wait.Seconds((question?.Length ?? 0) + 0.1f);
        if (round == 0)
        {
            audioSource1?.Play(shapes[selectedShape].voice);
        }
    }

    /// <summary>The mould fits; now it wants to be patted.</summary>
    private void Fill(SceneObject piece)
    {
        Stop(asking);
        score++;
        GameSounds.Effects?.PlayOneShot(WinSound);
        Hint?.gameType = "click";
        Hint?.GetObject(piece, null);
        if (score == 1)
        {
            Hint?.SetTutorial("");
        }
        audioSource1.SayWhenQuiet(patting, () => pats > 0);
    }

    /// <summary>Somebody made of sand gets up and is strong.</summary>
    private IEnumerator<Wait> Wake(ShapeOnClick piece)
    {
        yield return Wait.Seconds(0.25f);
        splash?.Play();
        print.Picture = null;
        piece.Object.ActiveSelf = false;
        var one = friend.Copy<SpriteRenderer>(Object, trspown.Position);
        one.Picture = piece.friend;
        one.Object.ScaleTo(1.15f, 0.6f).From(new Vector2(0.5f, 0)).Ease(Ease.OutElastic);
        friends.Add(one.Object);
        audioSource1?.Play(piece.friendVoice);
        GameSounds.Effects?.PlayOneShot(whoosh);
        moonSwing.Push(Heights[round]);
        yield return Wait.Seconds(piece.friendVoice?.Length ?? 1);
        isStrong = true;
    }

    /// <summary>It makes room for the next.</summary>
    private float Leave(int number)
    {
        CallLater(Clear, 1.6f);
        return 2.4f;
    }

    private void Clear()
    {
        foreach (var piece in pieces)
        {
            piece.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => piece.Object.Destroy());
        }
        pieces.Clear();
        var place = friendPlaces[friends.Count - 1];
        friends[^1].JumpTo(place.Position, 0.9f, 0.6f);
        friends[^1].ScaleTo(place.LocalScale, 0.6f);
    }

    private IEnumerator<Wait> FlyRoundTheMoon()
    {
        Clear();
        moon.Picture = moonAwake;
        moon.Object.Hop(0.12f);
        trail?.Play();
        GameSounds.Effects?.PlayOneShot(whoosh);
        var flight = Run(moonSwing.GoRound(3, 4.2f));
        yield return Wait.Seconds(0.7f);
        foreach (var one in friends)
        {
            one.JumpTo(friendPlaces[friends.IndexOf(one)].Position, 0.6f, 4, 8);
        }
        yield return flight;
        trail?.Stop();
        zumi?.Cheer();
        winzumy.SayWhenQuiet(surprise);
    }
}
