namespace Velundra.Games.Daily.Hands;

/// <summary>
/// Yalda night at the korsi. Things drop into boxes, the boxes change places, and a cloud shows what is looked for: the child
/// listens to the boxes and carries one into Zumi's paws. What was asked for stays on the korsi, anything else surprises a
/// guest. When six things lie there, they become a tower, and the child topples it.
/// </summary>
public sealed partial class BoxSoundManager : StageGame, IKeepsScore
{
    public List<BoxSoundBox> boxes = [];
    public List<Guest> guests = [];

    /// <summary>Seconds after each swap.</summary>
    public float boxesShiffleFrequency = 0.2f;

    /// <summary>Zumi's paws.</summary>
    public SceneObject zumiHoldBoxPos = null!;

    /// <summary>Shows what is looked for.</summary>
    public SceneObject cloud = null!;
    public SpriteRenderer targetimage = null!;
    public Tower tower = null!;

    /// <summary>Who has heard all and then listened so often again without giving one is helped: a tap on the right one is enough.</summary>
    private const int Undecided = 5;

    private BoxSoundBox? target;
    private BoxSoundBox? ready;

    /// <summary>Touched while another one sounded: it is heard right after that.</summary>
    private BoxSoundBox? next;
    private float table;
    private int rounds;

    /// <summary>How often something was asked for that could have been in several boxes, and how often it was in the first one.</summary>
    private int choices;
    private int firstRight;
    private int heardAgain;

    /// <summary>The box in Zumi's paws.</summary>
    private BoxSoundBox? checkingBox;

    bool IKeepsScore.KeepsScore => true;

    /// <summary>One box speaks at a time.</summary>
    private bool IsSounding => boxes.Exists(box => box.boxScript.IsShaking);

    private IEnumerable<BoxSoundBox> Closed => boxes.Where(box => !box.boxScript.isDone);

    private bool AllAreHeard => Closed.All(box => box.boxScript.IsHeard);

    /// <summary>A tap listens. When all have been heard, the box then waits to be taken, and a second tap gives it.</summary>
    public void Touch(BoxSoundRBox touched)
    {
        var box = Of(touched);
        if (checkingBox is not null || IsSounding)
        {
            touched.Object.Hop();
            next = checkingBox is null && !touched.IsHeard ? box : next;
        }
        else if (ready == box || (heardAgain >= Undecided && box == target))
        {
            Bring(touched);
        }
        else
        {
            heardAgain += AllAreHeard ? 1 : 0;
            if (!touched.IsHeard)
            {
                Hint?.Succeed();
            }
            touched.Shake(box.item.thing);
            GetReady(AllAreHeard ? box : null);
            PointHint();
        }
    }

    /// <summary>Into Zumi's paws, where it opens.</summary>
    public void Bring(BoxSoundRBox brought)
    {
        if (checkingBox is null && !brought.isDone)
        {
            checkingBox = Of(brought);
            brought.Settle(zumiHoldBoxPos.Position);
            OpenHands();
        }
    }

    public void OpenHands() => zumi?.Do("OpenHands");

    public void CloseHands() => zumi?.Rest();

    /// <summary>Zumi takes the box that was heard last, or says once more what there is to do.</summary>
    public void TouchZumi()
    {
        if (ready is not null && checkingBox is null)
        {
            Bring(ready.boxScript);
        }
        else
        {
            Find.First<Reminder>()?.AskAgain();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        table = boxes[0].boxScript.Position.Y;
        if (Plays.Bring(3))
        {
            guests[^1].Object.ActiveSelf = true;
        }
        else
        {
            // The fourth guest comes later.
            boxes[^1].boxScript.Object.ActiveSelf = false;
            boxes.RemoveAt(boxes.Count - 1);
            guests.RemoveAt(guests.Count - 1);
        }
        for (var i = 0; i < guests.Count; i++)
        {
            guests[i].Position = guests[i].Position with { X = Seat(i) };
        }
        // Between two guests, and before no face.
        tower.Position = tower.Position with { X = (Seat(1) + Seat(2)) / 2 };
        Find.First<Reminder>()?.Task = Task;
        Run(Narrative());
    }

    protected override void OnFrame()
    {
        if (next is { } waiting && !IsSounding)
        {
            next = null;
            if (checkingBox is null && waiting.boxScript is { shakable: true, isDone: false, IsHeard: false })
            {
                Touch(waiting.boxScript);
            }
        }
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100f * firstRight / Math.Max(1, choices)));
        SkillRecords.CountPlay();
    }

    protected override void PointHint()
    {
        var (thing, place) = lump.IsHiding ? (lump.Object, null)
            : checkingBox is not null || target is null ? (null, null)
            : Closed.FirstOrDefault(box => !box.boxScript.IsHeard) is { } silent ? (silent.boxScript.Object, null)
            : (target.boxScript.Object, zumiHoldBoxPos);
        Hint?.Point(thing, place);
    }

    /// <summary>The child decides how long the tower game goes.</summary>
    protected override void End(float finale)
    {
        Run(tower.Play(Fallen));
        GameSounds.Narrator.SayWhenQuiet(Line("tower"));
        Find.Named<WinHandler>("WinManager")?.OnWin(Wait.Until(() => tower.IsOver));
    }

    private static SoundClip Line(string name) => Content.Sound($"hands/{name}");

    private static SoundClip Draw(string family, int count) => Line($"{family}{Deck.Draw($"Hands.{family}", count) + 1}");

    private BoxSoundBox Of(BoxSoundRBox script) => boxes.Find(box => box.boxScript == script)!;

    /// <summary>Guests and boxes share the korsi evenly.</summary>
    private float Seat(int i) => tower.board.Position.X + (i - (boxes.Count - 1) / 2f) * (boxes.Count == 3 ? 3.05f : 2.45f);

    private IEnumerator<Wait> Narrative()
    {
        GameSounds.Narrator?.Play(Plays.Number == 3 ? Line("four") : Draw("start", 2));
        for (; !tower.IsFull; rounds++)
        {
            yield return Run(Fill());
            yield return Run(Shuffle(Swaps));
            if (rounds == 0 && Plays.Bring(2))
            {
                yield return Run(LoseABox());
            }
            yield return Run(CheckAll());
        }
        yield return Speech.Silence(2);
        Win();
    }

    public override void CountMistake() => Hint?.AddMistake();

    private void Choosetarget()
    {
        target = Chance.Pick(Closed.ToList());
        targetimage.Picture = target.item.thing.Picture;
        // From the fifth play on only its shadow is to be seen.
        targetimage.Tint = Plays.Bring(5) ? new Color(0.24f, 0.16f, 0.34f) : new Color(1, 1, 1);
        cloud.ActiveSelf = true;
        cloud.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>What was looked for last, or the next thing.</summary>
    private void Ask()
    {
        if (target is null || target.boxScript.isDone)
        {
            Choosetarget();
        }
        var asked = target;
        ZumiVoice.SayWhenQuiet(Task(), () => target != asked || checkingBox is not null);
        PointHint();
    }

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() =>
        lump.IsHiding ? Line("lump")
        : target is null || !target.boxScript.shakable ? null
        : !AllAreHeard ? Line("how1")
        : Plays.Bring(5) ? Line("shadow")
        : target.item.thing.Wanted;

    /// <summary>It floats a little, and the paws open for it.</summary>
    private void GetReady(BoxSoundBox? box)
    {
        if (ready is { boxScript.isDone: false } before)
        {
            before.boxScript.initialPos -= new Vector2(0, 0.25f);
        }
        ready = box;
        if (box is not null)
        {
            box.boxScript.initialPos += new Vector2(0, 0.25f);
            OpenHands();
        }
    }

    private void Fallen(int times)
    {
        guests.ForEach(guest => guest.Laugh());
        if (times != 2)
        {
            GameSounds.Narrator.SayNext(Line(times == 1 ? "topple" : "end"));
        }
    }
}
