using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>
/// The board. A vegetable with a skin is peeled by the finger; then the knife goes where the finger goes, and cuts through
/// whatever lies there. After a few cuts the pieces jump into the pot.
/// </summary>
public sealed class Chopping : Component
{
    private const float Stroke = 1.5f;
    private const float Gap = 0.1f;

    /// <summary>No crumbs, please.</summary>
    private const float Least = 0.07f;
    private const int Copies = 3;

    /// <summary>For what is long; round things want one cut.</summary>
    public int cuts = 2;
    public SceneObject knife = null!;

    /// <summary>The next stroke of the knife: for the hint hand.</summary>
    public SceneObject from = null!;
    public SceneObject to = null!;

    private readonly Grip grip = new() { MaySlip = true };
    private Vegetable? lying;
    private CutThing? cut;
    private Collider board = null!;
    private Vector2 knifeHome;
    private int made;
    private int needed;

    /// <summary>Since the knife was taken; who lets it go without a cut means one there.</summary>
    private bool hasCut;

    public event Action? Chopped;

    public bool IsFree => lying is null;

    /// <summary>Its peel is still on.</summary>
    public RubOff? Skin => lying?.skin is { IsDone: false } skin ? skin : null;

    public bool IsReadyToCut => cut is not null;

    public void Take(Vegetable vegetable)
    {
        (lying, made, needed) = (vegetable, 0, vegetable.size.X > 2 ? cuts : 1);
        Run(Prepare(vegetable));
    }

    protected override void OnStart() => (board, knifeHome) = (Need<Collider>(), knife.Position);

    protected override void OnPress(Touch touch)
    {
        if (grip.Take(touch))
        {
            hasCut = false;
            knife.StopTweens();
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Holds(touch))
        {
            return;
        }
        knife.Position = touch.World;
        // One long stroke may cut here and there, but not on the way to the board.
        if (cut is not null && grip.Stroke(touch, out var start, Stroke) && board.Contains(start))
        {
            Cut(start, touch.World);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        var isOnBoard = board.Contains(touch.World);
        if (cut is not null && (isTap || (isOnBoard && !hasCut)))
        {
            var place = isOnBoard ? touch.World : (from.Position + to.Position) / 2;
            knife.MoveTo(place, 0.12f).Then(() => Chop(place));
        }
        else
        {
            PutKnifeBack();
        }
    }

    private void Chop(Vector2 place)
    {
        Cut(place + Vector2.UnitY, place - Vector2.UnitY);
        PutKnifeBack();
    }

    private void PutKnifeBack() => knife.MoveTo(knifeHome, 0.4f).Ease(Ease.OutCubic).After(0.3f);

    private void Cut(Vector2 start, Vector2 end)
    {
        var along = Vector2.Normalize(end - start);
        if (!cut!.Cut((start + end) / 2, along, Gap, Least) && !cut.CutLargest(Vector2.UnitY, Gap))
        {
            return;
        }
        VoiceLineBank.Instance?.PlaySFX("Cut");
        hasCut = true;
        knife.PunchPlace(new Vector2(0, -0.25f), 0.2f, 4);
        made++;
        AimKnife();
        if (made >= needed)
        {
            Run(Sweep(cut));
            cut = null;
        }
    }

    private IEnumerator<Wait> Prepare(Vegetable vegetable)
    {
        yield return Wait.Seconds(0.4f);
        if (vegetable.skin is { } skin)
        {
            skin.Object.ActiveSelf = true;
            skin.Begin();
            yield return Wait.Until(() => skin.IsDone);
            yield return Wait.Seconds(0.35f);
        }
        AimKnife();
        cut = new CutThing(vegetable.Object, vegetable.Need<SpriteRenderer>().Picture!.Image, vegetable.size);
    }

    private void AimKnife()
    {
        var place = Position + new Vector2((made - (needed - 1) / 2f) * 0.85f, 0);
        from.Position = place + new Vector2(0, 1.3f);
        to.Position = place - new Vector2(0, 1.3f);
    }

    private IEnumerator<Wait> Sweep(CutThing pieces)
    {
        yield return Wait.Seconds(0.4f);
        VoiceLineBank.Instance?.PlaySFX("IntoPot");
        var heap = Find.First<SaladGame_DesignManager>()!.potHeap;
        foreach (var (piece, thing) in pieces.Pieces)
        {
            // However many cuts a child makes, a salad is finer still.
            var picture = thing.Need<SpriteRenderer>().Picture;
            var size = Math.Min(0.9f, 0.8f / MathF.Sqrt(piece.Area));
            for (var i = 0; i < Copies; i++)
            {
                heap.Add(picture, thing.Position, size);
            }
            thing.Destroy();
        }
        lying!.Object.Destroy();
        lying = null;
        Chopped?.Invoke();
    }
}
