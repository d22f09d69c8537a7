using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Swings;

/// <summary>
/// Sand moulds sit on swings, and one of them has left its print in the sand. Laid there and patted, it turns out somebody
/// made of sand, who pushes Zumi's swing when the child says so; after the third Zumi flies all the way round the moon. Who is
/// quick finds more swings taken next time.
/// </summary>
public sealed partial class SwingGameController : ClassicSkillGame
{
    private const int Rounds = 3;
    private const string Count = "shapeCount";
    private const int Pats = 3;

    /// <summary>How far the swings go when a mould lands on them, and in the wind.</summary>
    private const float Landing = 6;
    private const float Wind = 11;

    private static readonly Color Pale = new(1, 1, 1, 0.5f);

    /// <summary>Which swings are taken when there are so many moulds. From round to round there is one more.</summary>
    private static readonly Dictionary<int, int[]> Taken = new() { [2] = [1, 3], [3] = [1, 2, 3], [4] = [0, 1, 3, 4], [5] = [0, 1, 2, 3, 4] };

    /// <summary>The moulds as templates.</summary>
    public List<ShapeOnClick> shapes = [];

    public List<Swing> swings = [];

    /// <summary>The place on each seat.</summary>
    public List<SceneObject> spots = [];

    /// <summary>The free place in the sand, and what is to be seen there.</summary>
    public DropPlace trspown = null!;
    public SpriteRenderer print = null!;

    /// <summary>Comes for moulds that don't fit.</summary>
    public Crab crab = null!;
    public SoundClip? question;

    /// <summary>For whoever knows by now.</summary>
    public SoundClip? shortQuestion;
    public SoundClip? patting;
    public SoundClip? crabVoice;
    public SoundClip? pat;
    public SoundClip? WinSound;
    public ParticleSystem? Warning;

    /// <summary>Seconds until the third answer.</summary>
    [NotInScene]
    public float elapsedTime;

    private readonly List<ShapeOnClick> pieces = [];
    private int shapeCount;
    private int score;
    private int pats;
    private bool isAsked;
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
        audioSource1.SayNext(piece.voice);
        if (!isAsked)
        {
            Run(AskAfter(piece));
        }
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
        shapeCount = Store.Int(Count) is var stored && stored is 2 or 3 or 5 ? stored : 2;
        trspown.Taken += piece => Fill(piece.Object);
        trspown.Refused += Disturb;
        head.Object.ActiveSelf = false;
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
        if (!isAsked && pieces.Count > 0)
        {
            // Whoever takes any needn't hear the names of all.
            Hint?.Point(pieces[0].Object);
        }
        else if (trspown.room > 0 && pieces.Find(piece => piece.shapeNum == selectedShape && !piece.IsAtHome) is { } piece)
        {
            var (thing, place) = crab.IsThere ? (crab.Object, null) : piece.IsTurned ? (piece.Object, null) : (piece.Object, trspown.Object);
            Hint?.Point(thing, place, () => crab.IsThere ? crabVoice : shortQuestion);
        }
    }

    protected override float Score() => base.Score() * Care(Rounds);

    private void GenerateRandomShapes(int number)
    {
        (round, pats, isStrong) = (number, 0, false);
        Hint?.Point(null);
        selectedShape = Deck.Draw("Swings.asked", shapes.Count);
        var drawn = Enumerable.Range(0, shapes.Count).Where(shape => shape != selectedShape).ToList();
        drawn.Shuffle();
        var seats = Taken[Math.Min(shapeCount + round, spots.Count)];
        drawn = [selectedShape, .. drawn.Take(seats.Length - 1)];
        drawn.Shuffle();
        for (var i = 0; i < drawn.Count; i++)
        {
            var seat = seats[i];
            var piece = shapes[drawn[i]].Object.Copy<ShapeOnClick>(Object);
            piece.Sit(spots[seat]);
            swings[seat].Push(Landing);
            piece.Need<ComeIn>().delay = 0.15f * i;
            if (round > 0 && Plays.Bring(2))
            {
                piece.TurnAway();
            }
            pieces.Add(piece);
        }
        (trspown.room, isAsked) = (0, false);
        if (round == Rounds - 1)
        {
            foreach (var swing in swings)
            {
                swing.rest = Wind;
            }
        }
        asking = Run(PlayAudioSequentially());
    }

    protected override void OnLateFrame()
    {
        // The crab's coming and going changes what to do.
        if (pats == 0)
        {
            PointHint();
        }
    }

    /// <summary>The touch itself can't know yet what is looked for, however long a small hand rests.</summary>
    private IEnumerator<Wait> AskAfter(ShapeOnClick piece)
    {
        yield return Wait.Seconds(0.25f);
        yield return Wait.Until(() => !piece.IsInHand);
        AskAtOnce();
    }

    private void AskAtOnce()
    {
        var asked = round;
        SpawnAdditionalShape();
        audioSource1.SayWhenQuiet(round == 0 ? question : shortQuestion, () => score > asked);
    }

    private void Disturb(Carried thing)
    {
        Warning?.Play();
        if (thing is ShapeOnClick piece)
        {
            CallLater(() => crab.Come(piece), 0.5f);
        }
    }

    /// <summary>First a pale picture of the mould, then only its print, and that lies askew.</summary>
    private void SpawnAdditionalShape()
    {
        if (isAsked)
        {
            return;
        }
        isAsked = true;
        var shape = shapes[selectedShape];
        trspown.takes = [shape.Object.Tag];
        trspown.room = 1;
        print.Picture = round == 0 ? shape.Need<SpriteRenderer>().Picture : shape.print;
        print.Tint = round == 0 ? Pale : new Color(1, 1, 1);
        print.Object.LocalAngle = round == 0 ? 0 : Chance.Pick([-24f, 24]);
        print.Object.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        PointHint();
        if (round == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>Who sits there is said first; then one of them has left its print.</summary>
    private IEnumerator<Wait> PlayAudioSequentially()
    {
        yield return Speech.Silence(2.5f);
        foreach (var piece in pieces)
        {
            piece.Object.Hop(0.14f);
            audioSource1?.Play(piece.voice);
            yield return Wait.Seconds((piece.voice?.Length ?? 0) + 0.1f);
        }
        SpawnAdditionalShape();
        var asked = round == 0 ? question : shortQuestion;
        audioSource1?.Play(asked);
        yield return Wait.Seconds((asked?.Length ?? 0) + 0.1f);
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
        Hint?.Point(piece, null, () => patting);
        if (score == 1)
        {
            Hint?.SetTutorial("");
        }
        audioSource1.SayWhenQuiet(patting, () => pats > 0 || round > 0);
    }

    /// <summary>It makes room for the next.</summary>
    private float Leave(int number)
    {
        CallLater(RemoveShapes, 1.6f);
        return 2.4f;
    }

    private void RemoveShapes()
    {
        foreach (var piece in pieces.Where(piece => piece.Exists()))
        {
            piece.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => piece.Object.Destroy());
        }
        pieces.Clear();
        var place = friendPlaces[friends.Count - 1];
        friends[^1].JumpTo(place.Position, 0.9f, 0.6f);
        friends[^1].ScaleTo(place.LocalScale, 0.6f);
    }
}
