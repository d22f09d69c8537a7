namespace Velundra.Games.Daily.Claw;

/// <summary>
/// The claw on its rail. It follows the finger, lids lift as it passes, and what lies below it when it is let go it grabs: what is wanted it throws
/// to its stamp, over anything else it shakes its head.
/// </summary>
public sealed class HookController : Component
{
    /// <summary>From the middle of a parcel to the claw that holds it.</summary>
    private const float Reach = 1.5f;

    /// <summary>How far it lifts what it has grabbed.</summary>
    private const float Lift = 1.7f;

    private const float Rail = 4.2f;

    /// <summary>What lies no farther aside than that is below it, however high it hangs.</summary>
    private const float Aside = 1.3f;

    public BoxSoundGameManager bsgms = null!;
    public float moveSmoothness = 9;

    /// <summary>How low and how high, how far left and right a finger can steer it.</summary>
    public Vector2 hookYClamp;
    public Vector2 hookXClamp;
    public Box[] boxes = [];
    public float intractDist = 2.3f;

    /// <summary>What the claw holds.</summary>
    public SpriteRenderer grabbedItemDummy = null!;
    public Picture open = null!;
    public Picture shut = null!;
    public SceneObject cable = null!;
    public SceneObject trolley = null!;
    public SoundClip? grab;

    private readonly Grip grip = new() { MaySlip = true };
    private Vector2 hookPos;

    /// <summary>Where it was, and over which parcel, before a finger came: a tap leaves it there.</summary>
    private (Vector2 Place, Box? Box) before;

    /// <summary>The parcel under it.</summary>
    [NotInScene]
    public Box? selectedBox { get; set; }

    [NotInScene]
    public bool IsBusy { get; private set; }

    /// <summary>A tapped parcel calls it.</summary>
    public void ComeOver(Box box)
    {
        selectedBox = box;
        hookPos = Above(box) + new Vector2(0, 0.5f);
    }

    public void Grab(Box box) => Run(GrabAndShow(box));

    protected override void OnStart() => hookPos = Position;

    protected override void OnFrame()
    {
        Position += (hookPos - Position) * FrameConsistentSmoothnes.Smoothness(moveSmoothness);
        trolley.Position = new Vector2(Position.X, Rail);
        var top = Position.Y + 0.75f;
        cable.Position = new Vector2(Position.X, (Rail + top) / 2);
        cable.LocalScale = new Vector2(1, Math.Max(0.01f, (Rail - top) / 1.07f));
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsBusy && grip.Take(touch, Position))
        {
            before = (hookPos, selectedBox);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (IsBusy || !grip.HasMoved(touch))
        {
            return;
        }
        // It is seen above the finger.
        hookPos = Steered(touch.World + new Vector2(0, 1));
        selectedBox = boxes.Where(box => bsgms.IsOnTable(box) && Vector2.Distance(box.Position, hookPos) < intractDist)
            .MinBy(box => Vector2.Distance(box.Position, hookPos));
        ShowLids();
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || IsBusy)
        {
            return;
        }
        if (isTap)
        {
            selectedBox = null;
            ShowLids();
            (hookPos, selectedBox) = before;
            Object.PunchTurn(14, 0.6f, 4);
            bsgms.ShowTaps();
        }
        else
        {
            var below = selectedBox ?? boxes.FirstOrDefault(box => bsgms.IsOnTable(box) && Math.Abs(box.Position.X - hookPos.X) < Aside);
            hookPos = Steered(touch.World);
            selectedBox = null;
            ShowLids();
            if (below is not null)
            {
                bsgms.LetGoOver(below);
            }
        }
    }

    protected override void OnDisable() => grip.LetGo();

    private static Vector2 Above(Box box) => box.Position + new Vector2(0, Reach);

    private Vector2 Steered(Vector2 place) =>
        new(Math.Clamp(place.X, hookXClamp.X, hookXClamp.Y), Math.Clamp(place.Y, hookYClamp.X, hookYClamp.Y));

    private void ShowLids()
    {
        foreach (var box in boxes.Where(bsgms.IsOnTable))
        {
            box.Open(box == selectedBox);
        }
    }

    private IEnumerator<Wait> GrabAndShow(Box box)
    {
        IsBusy = true;
        grip.LetGo();
        selectedBox = null;
        var sprite = Need<SpriteRenderer>();
        hookPos = Above(box);
        yield return Wait.Seconds(0.35f);
        box.Open(true);
        sprite.Picture = shut;
        Sounds.PlayAt(grab, Position);
        grabbedItemDummy.Picture = box.item!.present.Picture;
        grabbedItemDummy.Object.ActiveSelf = true;
        hookPos += new Vector2(0, Lift);
        yield return Wait.Seconds(0.5f);
        var isRight = bsgms.Judge(box);
        if (!isRight)
        {
            Object.PunchTurn(32, 1.5f, 6);
        }
        yield return Wait.Seconds(isRight ? 0.7f : 1.7f);
        hookPos -= new Vector2(0, Lift);
        yield return Wait.Seconds(0.35f);
        grabbedItemDummy.Object.ActiveSelf = false;
        box.Open(false);
        if (isRight)
        {
            yield return Run(bsgms.Deliver(box));
        }
        sprite.Picture = open;
        hookPos += new Vector2(0, Lift);
        yield return Wait.Seconds(0.2f);
        IsBusy = false;
        bsgms.GoOn(isRight);
    }
}
