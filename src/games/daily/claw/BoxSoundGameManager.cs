namespace Velundra.Games.Daily.Claw;

/// <summary>
/// Midnight in the post office. The child packs three presents, the parcels whirl until nobody knows which is which, and only
/// their sound tells. Then the faces on the stamps ask for their presents, one after the other, and the child steers the claw.
/// </summary>
public sealed partial class BoxSoundGameManager : StageGame, IKeepsScore
{
    private const int Count = 3;

    /// <summary>The parcel that is chosen for the third time is meant: by who never taps one twice in a row, and by who doesn't listen to the others.</summary>
    private const int Insists = 3;

    /// <summary>What is still to be packed.</summary>
    public List<SceneObject> items = [];
    public BoxSlot[] slots = [];
    public Box[] boxes = [];
    public Stamp[] stamps = [];
    public HookController hook = null!;

    /// <summary>All that hangs on the rail.</summary>
    public SceneObject crane = null!;

    private readonly HashSet<Box> heard = [];

    /// <summary>How often each was chosen for the present wish.</summary>
    private readonly Dictionary<Box, int> chosen = [];
    private BoxItem? packing;
    private int inBoxItems;
    private int filledBoxes;
    private int asked = -1;
    private bool prefersTaps;

    /// <summary>What the stamp wants that is asking now.</summary>
    [NotInScene]
    public BoxItem? targetItem { get; private set; }

    /// <summary>The parcels have whirled; from now on they tell by their sound what is in them.</summary>
    [NotInScene]
    public bool shuffled { get; private set; }

    bool IKeepsScore.KeepsScore => true;

    /// <summary>One parcel speaks at a time.</summary>
    private bool IsSounding => boxes.Any(box => box.IsShaking);

    /// <summary>A stamp wants its present, and all parcels have told what is in them since they last whirled.</summary>
    private bool AsksNow => targetItem is not null && boxes.All(box => heard.Contains(box) || !IsOnTable(box));

    public bool IsOnTable(Box box) => slots.Any(slot => slot.box == box.Object);

    /// <summary>A present has found its parcel.</summary>
    public void Pack(BoxItem item, Box box)
    {
        box.item = item;
        packing = null;
        Run(InitiateBoxAnimation(item, box));
        EnableItem();
    }

    /// <summary>A tap listens and brings the claw, a second one grabs.</summary>
    public void Choose(Box box)
    {
        if (!shuffled || hook.IsBusy || !IsOnTable(box) || IsSounding)
        {
            box.Object.Hop();
            return;
        }
        if (Insist(box) || (AsksNow && hook.selectedBox == box))
        {
            hook.Grab(box);
            return;
        }
        hook.ComeOver(box);
        Listen(box);
    }

    /// <summary>Before the claw grabs, all parcels have been heard since the last whirl.</summary>
    public void LetGoOver(Box box)
    {
        if (!shuffled)
        {
            return;
        }
        if (Insist(box) || AsksNow)
        {
            hook.Grab(box);
            return;
        }
        hook.ComeOver(box);
        if (IsSounding)
        {
            box.Object.Hop();
        }
        else
        {
            Listen(box);
        }
    }

    /// <summary>Who taps on the claw is shown how it goes with taps.</summary>
    public void ShowTaps()
    {
        if (targetItem is not null && !prefersTaps)
        {
            prefersTaps = true;
            var wanted = targetItem;
            GameSounds.Narrator.SayWhenQuiet(Line("claw2"), () => targetItem != wanted);
        }
        foreach (var box in boxes.Where(IsOnTable))
        {
            box.Object.Hop();
        }
        PointHint();
    }

    public bool Judge(Box box)
    {
        var isRight = box.item == targetItem;
        if (isRight)
        {
            GameSounds.Narrator.Remark(box.item!.present.Spoken);
        }
        else
        {
            CountMistake();
        }
        return isRight;
    }

    public override void CountMistake()
    {
        base.CountMistake();
        Hint?.AddMistake();
        zumi?.Wonder();
        ZumiVoice.Remark(Line("wrong1"), Line("wrong2"));
    }

    public IEnumerator<Wait> Deliver(Box box)
    {
        slots.First(slot => slot.box == box.Object).box = null;
        targetItem = null;
        return stamps[asked].Receive(box);
    }

    /// <summary>The claw is free again.</summary>
    public void GoOn(bool wasRight)
    {
        if (!wasRight)
        {
            if (WrongMoves >= Patience && IsOnTable(ownBox))
            {
                TakeOwn();
            }
            Run(WhirlAgain());
        }
        else if (asked == Count - 1)
        {
            Win();
        }
        else
        {
            zumi?.Cheer();
            ZumiVoice.Remark(asked == 0 ? Line("right2") : Line("right1"));
            Ask();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        var hasOwn = Plays.Bring(2);
        var presents = Present.Choose(hasOwn ? Count + 1 : Count, withAlike: Plays.Bring(5));
        var waiting = items.ConvertAll(item => item.Need<BoxItem>());
        for (var i = 0; i < Count; i++)
        {
            waiting[i].present = presents[i];
            waiting[i].Need<SpriteRenderer>().Picture = presents[i].Picture;
        }
        waiting.Shuffle();
        for (var i = 0; i < Count; i++)
        {
            stamps[i].Belong(waiting[i]);
        }
        if (hasOwn)
        {
            StandCloser();
            ownItem.present = presents[Count];
            ownItem.Need<SpriteRenderer>().Picture = ownItem.present.Picture;
            ownBox.item = ownItem;
            ownBox.Need<DropPlace>().room = 0;
            ownBox.Open(false);
        }
        else
        {
            ownBox.Object.ActiveSelf = false;
            boxes = [.. boxes.Where(box => box != ownBox)];
            slots = [.. slots.Where(slot => slot.box != ownBox.Object)];
        }
        Find.First<Reminder>()?.Task = Task;
        ZumiVoice.SayWhenQuiet(Line(Deck.Draw("Claw.start", ["start1", "start3"])));
        GameSounds.Narrator.SayWhenQuiet(Line("pack1"), () => filledBoxes > 0);
        CallLater(EnableItem, 0.4f);
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(MathF.Round(100 * Care(Count)));
        SkillRecords.CountPlay();
    }

    /// <summary>Packing goes by dragging, listening by taps, and the claw as the child likes.</summary>
    protected override void PointHint()
    {
        var wanted = boxes.FirstOrDefault(box => IsOnTable(box) && (AsksNow ? box.item == targetItem : !heard.Contains(box)))?.Object;
        var (thing, place) = packing is not null ? (packing.Object, boxes.First(box => box.item is null).Object)
            : hook.IsBusy ? (null, null)
            : !shuffled ? (boxes[0].Object, null)
            : !AsksNow || prefersTaps ? (wanted, null)
            : (hook.Object, wanted);
        Hint?.Point(thing, place);
    }

    /// <summary>Each face opens its own parcel.</summary>
    protected override float Finale()
    {
        crane.ActiveSelf = false;
        ZumiVoice.SayWhenQuiet(Line("end1"));
        ZumiVoice.SayWhenQuiet(Line("end2"));
        for (var i = 0; i < Count; i++)
        {
            var (stamp, table) = (stamps[i], slots[i].Position);
            CallLater(() => Run(stamp.Unpack(table)), 0.3f + i * 1.1f);
        }
        CallLater(() => zumi?.Cheer(), 3.6f);
        if (!ownBox.Object.ActiveSelf)
        {
            return 5.6f;
        }
        if (IsOnTable(ownBox))
        {
            TakeOwn();
        }
        CallLater(() => Run(UnpackOwn()), 3.9f);
        return 7;
    }

    private static SoundClip Line(string name) => Content.Sound($"claw/{name}");

    /// <summary>The next present shows itself.</summary>
    private void EnableItem()
    {
        inBoxItems++;
        if (inBoxItems <= Count)
        {
            var item = Chance.Pick(items);
            items.Remove(item);
            item.ActiveSelf = true;
            packing = item.Need<BoxItem>();
            if (inBoxItems == Count)
            {
                GameSounds.Narrator.SayWhenQuiet(Line("pack-left1"), () => packing is null);
            }
        }
        PointHint();
    }

    private IEnumerator<Wait> InitiateBoxAnimation(BoxItem item, Box box)
    {
        yield return Wait.Seconds(0.4f);
        item.Object.ActiveSelf = false;
        box.Open(false);
        box.Shake();
        filledBoxes++;
        if (filledBoxes == Count)
        {
            yield return new Impatience().Seconds(Box.Shaking + 0.2f);
            yield return Run(ShuffleBoxessS());
        }
    }

    private bool Insist(Box box) => targetItem is not null && (chosen[box] = chosen.GetValueOrDefault(box) + 1) == Insists;

    private void Listen(Box box)
    {
        box.Shake();
        if (heard.Add(box))
        {
            Hint?.Succeed();
            if (asked < 0 && heard.Count == boxes.Length)
            {
                CallLater(Ask, Box.Shaking);
            }
        }
        PointHint();
    }
}
