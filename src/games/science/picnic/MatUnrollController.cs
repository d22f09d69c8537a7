/*
 * Opens a rolled mat by one number, the progress from 0 to 1, from which the roll's place, its
 * width and the mask over the flat mat are all set. Unroll has to be run first: it shows the mat,
 * allows touches and waits for the threshold. Meanwhile dragging sets the progress directly and a
 * tap lets a tween raise it, both through SetProgress. Past the threshold Unroll takes control
 * back, opens the rest and lets the roll vanish.
 */
namespace Velundra.Games.Science.Picnic;

/// <summary>The rolled mat: the child draws it open, and it gets thinner on its way. A tap gives it a push.</summary>
public sealed class MatUnrollController : Component
{
    private const float Push = 0.35f;
    private const float Thinnest = 0.45f;

    public SceneObject rollTransform = null!;
    public SceneObject spriteMask = null!;
    public SpriteRenderer flatMatRenderer = null!;
    public ParticleSystem? pa;
    public SoundClip? thump;

    /// <summary>Where the way ends.</summary>
    public SceneObject end = null!;
    public float startLocalX = -2.5f;
    public float endLocalX = 2.5f;
    public float completionThreshold = 0.92f;
    public float outroDuration = 0.45f;
    public float outroMoveRightOffset = 0.5f;

    /// <summary>Of the mask's picture.</summary>
    public float maskUnitWidth = 5.75f;

    private readonly Grip grip = new();
    private float currentProgress;
    private Tween? push;

    [NotInScene]
    public bool CanUnroll { get; private set; }

    [NotInScene]
    public bool IsCompleted { get; private set; }

    /// <summary>Runs until the mat lies flat.</summary>
    public IEnumerator<Wait> Unroll(string mat)
    {
        flatMatRenderer.Picture = Content.Picture($"picnic/mat-{mat}");
        flatMatRenderer.Object.ActiveSelf = spriteMask.ActiveSelf = true;
        SetProgress(0);
        CanUnroll = true;
        // The last bit needn't be drawn by hand: with the default threshold, 0.92 of the way is
        // enough.
        yield return Wait.Until(() => currentProgress >= completionThreshold);
        (CanUnroll, IsCompleted) = (false, true);
        grip.LetGo();
        // A push still under way would go on calling SetProgress and pull the finished mat back
        // below 1.
        push?.Stop();
        SetProgress(1);
        // Even at progress 1 the mask ends at the roll, short of the mat's edge (with the defaults
        // 5.375 of 5.75 units), so the mat has to be freed from it to be seen whole.
        flatMatRenderer.Masking = Masking.None;
        pa?.Play();
        Sounds.PlayAt(thump, Position);
        flatMatRenderer.Object.PunchScale(new Vector2(0.03f, -0.05f), 0.4f, 3);
        rollTransform.MoveBy(new Vector2(outroMoveRightOffset, 0), outroDuration).Ease(Ease.OutQuad);
        yield return rollTransform.ScaleTo(0, outroDuration).Ease(Ease.InQuad);
        rollTransform.ActiveSelf = spriteMask.ActiveSelf = false;
    }

    public void SetProgress(float progress)
    {
        currentProgress = Math.Clamp(progress, 0, 1);
        var x = startLocalX + (endLocalX - startLocalX) * currentProgress;
        rollTransform.Position = new Vector2(Position.X + x, rollTransform.Position.Y);
        rollTransform.LocalScale = new Vector2(1 - (1 - Thinnest) * currentProgress, 1);
        // From the mat's own edge up to the roll.
        var left = -maskUnitWidth / 2;
        // With the defaults, progress 0 puts x at -2.5 and left at -2.875, so 0.375 / 5.75, about
        // 0.07 of the mask, is open. The lower limit keeps the width above zero.
        spriteMask.LocalScale = new Vector2(Math.Max(0.001f, (x - left) / maskUnitWidth), 1);
        // Halfway between the mat's left edge and the roll, as the mask scales about its middle.
        spriteMask.Position = Position + new Vector2((x + left) / 2, 0);
    }

    /// <summary>A finger on the roll.</summary>
    internal void Take(Touch touch)
    {
        if (CanUnroll && grip.Take(touch, rollTransform.Position))
        {
            push?.Stop();
        }
    }

    internal void Draw(Touch touch)
    {
        if (CanUnroll && grip.Drag(touch, out var place))
        {
            // The reverse of the sum in SetProgress, which also clamps a finger beyond either end.
            SetProgress((place.X - Position.X - startLocalX) / (endLocalX - startLocalX));
        }
    }

    internal void LetGo(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && CanUnroll)
        {
            // From a closed mat, taps that run out lead to 0.35, then 0.7, and the third passes
            // the default threshold on its way.
            push = this.Change(currentProgress, currentProgress + Push, 0.4f, SetProgress).Ease(Ease.OutQuad);
        }
    }
}
