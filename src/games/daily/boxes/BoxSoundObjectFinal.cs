using Velundra.Ui;

namespace Velundra.Games.Daily.Boxes;

/// <summary>A thing that sounds. The child drops it into a box; a tap sends it into the first that is empty.</summary>
public sealed class BoxSoundObjectFinal : Component
{
    private const int InHand = 30, InBox = 3;

    private static readonly Vector2 Above = new(0, 3), Inside = new(0, 0.3f), Reach = new(3, 8);

    public BoxSoundFinalNarrative bsfns = null!;
    public Material material;
    public SpriteRenderer spr = null!;
    public float smoothness = 16;
    public SoundClip? intractClip;

    private readonly Grip grip = new();
    private readonly SmallHand hand = new();
    private Vector2 initialPos;
    private Vector2 pos;

    [NotInScene]
    public bool canDrag { get; private set; }

    [NotInScene]
    public objectTypes type { get; private set; } = null!;

    /// <summary>Of the box that was opened, until it is hidden again.</summary>
    [NotInScene]
    public bool IsOut { get; private set; }

    public SoundClip audioClip => type.clip;

    public void Become(objectTypes type)
    {
        this.type = type;
        spr.Picture = type.sprite;
    }

    public void Appear()
    {
        (Object.ActiveSelf, canDrag) = (true, true);
        Object.ScaleTo(1, 0.45f).From(Vector2.Zero).Ease(Ease.OutBack);
        ObjectIdentfier.ShowObjectName(type.name);
    }

    /// <summary>It comes out by itself and plays its sound.</summary>
    public void Perform(Vector2 place)
    {
        (Object.ActiveSelf, spr.Visible, spr.Order, pos) = (true, true, InHand, place);
        Object.ScaleTo(1.25f, 0.3f).Ease(Ease.OutBack);
        Sounds.PlayAt(audioClip, Position, isSubject: true);
        Run(Dance());
    }

    /// <summary>
    /// The lid opens, and out it comes: the one that was looked for, which hides again while there are others to find, or one that
    /// only laughs and flies off.
    /// </summary>
    public IEnumerator<Wait> ShowObjectFromBox(BoxSoundBoxFinal box)
    {
        bsfns.canPickBox = false;
        IsOut = true;
        box.OpenBox();
        Position = pos = box.Position + Inside;
        (spr.Visible, spr.Order) = (true, InBox);
        yield return Wait.Seconds(0.3f);
        Sounds.PlayAt(audioClip, Position, isSubject: true);
        pos = box.Position + Above;
        yield return Wait.Seconds(0.9f);
        if (bsfns.Answer(this))
        {
            if (!bsfns.gameWon)
            {
                Object.Hop(0.2f);
                yield return Wait.Seconds(0.4f);
                yield return Run(Hide(box));
                IsOut = false;
            }
            yield break;
        }
        Object.TurnBy(720, 1.2f);
        yield return Wait.Seconds(0.6f);
        pos += new Vector2(2, 9);
        box.Disappear();
        yield return Wait.Seconds(0.6f);
        bsfns.Run(bsfns.ListenAgain(box));
    }

    protected override void OnCreate() => pos = initialPos = Position;

    protected override void OnFrame() => Position += (pos - Position) * Math.Clamp(FrameConsistentSmoothnes.Smoothness(smoothness), 0, 1);

    protected override void OnPress(Touch touch)
    {
        if (canDrag && grip.Take(touch, Position))
        {
            spr.Order = InHand;
            GameSounds.Effects?.PlayOneShot(intractClip, 0.6f);
            ObjectIdentfier.ShowObjectName(type.name);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (canDrag && grip.Drag(touch, out var place))
        {
            pos = place with { Y = Math.Clamp(place.Y, -4, 5) };
            bsfns.boxes.ForEach(box => box.BeReady(!box.isTaken && grip.HasMoved(touch) && IsWithinReach(box)));
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || !canDrag)
        {
            return;
        }
        bsfns.boxes.ForEach(box => box.BeReady(false));
        var free = bsfns.boxes.FindAll(box => !box.isTaken);
        if ((free.Find(box => isTap || IsWithinReach(box)) ?? (hand.GetsThere() ? free[0] : null)) is { } taker)
        {
            (canDrag, taker.isTaken) = (false, true);
            bsfns.filledBoxes++;
            Run(GetIntoBox(taker));
        }
        else
        {
            pos = initialPos;
        }
    }

    private bool IsWithinReach(BoxSoundBoxFinal box)
    {
        var way = Vector2.Abs(pos - box.Position);
        return way.X <= Reach.X && way.Y <= Reach.Y;
    }

    private IEnumerator<Wait> GetIntoBox(BoxSoundBoxFinal box)
    {
        pos = box.Position + Above;
        yield return Wait.Seconds(0.3f);
        yield return Run(Hide(box));
        box.containedObject = this;
        yield return Run(box.Shake());
        box.isBoxFull = true;
    }

    private IEnumerator<Wait> Hide(BoxSoundBoxFinal box)
    {
        spr.Order = InBox;
        pos = box.Position + Inside;
        yield return Wait.Seconds(0.35f);
        box.CloseBox();
        yield return Wait.Seconds(0.25f);
        spr.Visible = false;
    }

    private IEnumerator<Wait> Dance()
    {
        for (var time = 0f; time < Shaking.Length; time += Clock.Delta)
        {
            var (way, turn) = Shaking.At(material, time);
            (spr.Object.LocalPosition, spr.Object.Angle) = (way, turn);
            yield return Wait.Frame;
        }
    }
}
