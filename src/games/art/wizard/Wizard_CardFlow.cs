/*
 * Takes one card through its whole life as a chain of tweens and coroutines that another class
 * starts step by step. PlayMagicFlow brings it to the board; Keep, ShowFold and MakeRoom change it
 * there; PlayExitFlow sends it away; PlayMoveToReturnPoint and PlayHighlightSequence belong to the
 * finale. The flights report their end through two events. A flight begins with StopMoving, so
 * that no older tween still pulls at position, size or angle. SetSticker has to come before the
 * exit, because title and voice are read from Sticker.
 */
namespace Velundra.Games.Art.Wizard;

/// <summary>
/// One of the wizard's cards: it flies onto the board, where the letter is written on it; its thing lies folded at its foot.
/// Then it leaves, and comes back for the finale.
/// </summary>
public sealed class Wizard_CardFlow : Component
{
    private const float WritingSize = 0.3f;

    /// <summary>The picture of its thing.</summary>
    public SpriteRenderer mmdRenderer = null!;

    /// <summary>On which the thing stands up.</summary>
    public Fold fold = null!;

    /// <summary>Where the writing moves when the thing stands up.</summary>
    public SceneObject writingPlace = null!;

    public SceneObject? targetPoint;
    public float moveDuration = 1.2f;
    public float curveHeight = 0.5f;
    public float randomCurveAmount = 0.25f;
    public float floatAngle = 6;
    public float wobbleStrength = 0.08f;
    public float wobbleFrequency = 3;
    public float delayBeforeSettle = 0.6f;
    public float hoverRadius = 0.06f;
    public float hoverSpeed = 1.5f;
    public float targetScale = 1.5f;
    public float targetOffsetY = 0.2f;
    public float settleDuration = 0.5f;
    public Ease settleEase = Ease.OutCubic;
    public SceneObject? exitPoint;
    public float displayWaitDelay = 1.8f;
    public float inPlaceShrinkDuration = 0.4f;
    public float inPlaceShrinkScale = 0.8f;

    /// <summary>How far it moves up for what lies before it.</summary>
    public float roomBelow = 0.6f;
    public int exitSortingOrder;
    public float flyToExitDuration = 0.5f;
    public Ease exitEase = Ease.InBack;
    public float returnMoveDuration = 0.6f;
    public float baseReturnScale = 1;
    public float popHighlightScale = 1.25f;
    public float popDuration = 0.3f;
    public float highlightHoldDuration = 1.2f;
    public int returnSortingOrder = 10;
    public ParticleSystem? movementParticle;
    public ParticleSystem? scaleCompleteParticle;

    /// <summary>
    /// Kept in a field so that Fly can end the rocking before it turns the card back to 0.
    /// </summary>
    private Tween? wobbleRotTween;

    /// <summary>
    /// Raised as the last step of Fly, but not when the card has no targetPoint.
    /// </summary>
    public event Action? OnCardReadyForGameplay;

    /// <summary>
    /// Raised once the card has shrunk to nothing. The game's card loop waits for it before it
    /// starts the next card, so a Leave that is stopped midway holds up the game.
    /// </summary>
    public event Action? OnCardExitCompleted;

    /// <summary>What it shows, and what that is called.</summary>
    [NotInScene]
    public Word? Sticker { get; private set; }

    /// <summary>The child's own letter.</summary>
    [NotInScene]
    public SceneObject? Writing { get; private set; }

    /// <summary>
    /// Null is allowed: it clears the picture, and ShowTitle then shows and says nothing.
    /// </summary>
    public void SetSticker(Word? sticker)
    {
        Sticker = sticker;
        mmdRenderer.Picture = sticker?.Picture;
    }

    public void SetSortingOrder(int order) => Need<SortingGroup>().Order = order;

    /// <summary>From the fan to the board.</summary>
    public Routine PlayMagicFlow()
    {
        StopMoving();
        Object.SetParent(null);
        return Run(Fly());
    }

    /// <summary>The letter is written: it moves up.</summary>
    public void Keep(SceneObject writing)
    {
        Writing = writing;
        // The parent comes first: the local move below then counts from writingPlace, so that zero
        // is the place itself.
        writing.SetParent(writingPlace);
        writing.MoveLocalTo(Vector2.Zero, 0.5f).Ease(Ease.InOutSine);
        writing.ScaleTo(WritingSize, 0.5f).Ease(Ease.InOutSine);
    }

    /// <summary>Its thing lies at its foot and can be unfolded.</summary>
    public void ShowFold()
    {
        fold.Object.ActiveSelf = true;
        // Starts from nothing, since the tween only names the size to reach.
        fold.Object.LocalScale = Vector2.Zero;
        fold.Object.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
    }

    /// <summary>For what is to lie before it.</summary>
    public void MakeRoom()
    {
        // Both tweens share one duration and end together. Leave later shrinks to the same scale,
        // so a card that has made room does not change its size again there.
        Object.ScaleTo(inPlaceShrinkScale, inPlaceShrinkDuration).Ease(Ease.InOutSine);
        Object.MoveBy(new Vector2(0, roomBelow), inPlaceShrinkDuration).Ease(Ease.InOutSine);
    }

    /// <summary>Says its word and leaves the board.</summary>
    public Routine PlayExitFlow()
    {
        StopMoving();
        return Run(Leave());
    }

    /// <summary>After the last card: to a place of its own on the stage.</summary>
    public void PlayMoveToReturnPoint(SceneObject destinationPoint)
    {
        StopMoving();
        movementParticle?.Play();
        SetSortingOrder(returnSortingOrder);
        // Leave has left the card at scale 0, so the sudden turn isn't seen; the card grows while
        // it flies.
        Object.LocalAngle = 0;
        Object.MoveTo(destinationPoint.Position, returnMoveDuration).Ease(Ease.OutCubic);
        Object.ScaleTo(baseReturnScale, returnMoveDuration).Ease(Ease.OutQuad);
    }

    /// <summary>
    /// The pop isn't awaited itself but by a wait of equal length, so the title comes when the card
    /// is largest. With the default values it takes 0.3 + 1.2 + 0.3 = 1.8 seconds.
    /// </summary>
    public IEnumerator<Wait> PlayHighlightSequence()
    {
        Object.ScaleTo(popHighlightScale, popDuration).Ease(Ease.OutBack);
        yield return Wait.Seconds(popDuration);
        ShowTitle();
        yield return Wait.Seconds(highlightHoldDuration);
        yield return Object.ScaleTo(baseReturnScale, popDuration).Ease(Ease.InOutQuad);
    }

    protected override void OnCreate()
    {
        fold.Object.ActiveSelf = false;
        // Sticker is read at the touch, not here, where it is not yet set.
        fold.Touched += () => GameSounds.Narrator.Remark(Sticker?.Voice);
    }

    private IEnumerator<Wait> Fly()
    {
        if (targetPoint is null)
        {
            // Ends without the event; whoever waits for the routine itself still goes on.
            Log.Warn($"{Object.Name} has no place on the board");
            yield break;
        }
        var (start, end) = (Position, targetPoint.Position);
        var way = end - start;
        // A unit vector square to the way: (3, 4) gives (-0.8, 0.6). If start and end almost
        // coincide, dividing by the length would give no usable direction, so up is taken.
        var aside = way.LengthSquared() > 0.001f ? new Vector2(-way.Y, way.X) / way.Length() : Vector2.UnitY;
        // The curve doesn't touch this point; in the middle it comes half-way to it, so a
        // curveHeight of 0.5 lifts the path by 0.25.
        var control = (start + end) / 2 + new Vector2(0, curveHeight) + aside * Chance.Range(-randomCurveAmount, randomCurveAmount);
        wobbleRotTween = Object.TurnBy(floatAngle, 0.4f).Ease(Ease.InOutSine).BackAndForth();
        movementParticle?.Play();
        // The wobble is zero at t = 0 and, for a whole wobbleFrequency, at t = 1 too, so the card
        // lands exactly on its end. A fraction would make it jump there.
        yield return this.Change(0, 1, moveDuration, t =>
            Position = GetQuadraticPoint(start, control, end, t) + aside * (wobbleStrength * MathF.Sin(t * MathF.PI * wobbleFrequency))).Ease(Ease.InOutSine);
        var child = new Impatience();
        // Pace speeds up both the waiting and the figure, as both hang on hover. At 0 the offset
        // is zero, so hovering starts where the flight ended.
        for (var hover = 0f; hover < delayBeforeSettle; hover += Clock.Delta * child.Pace)
        {
            var at = hover * hoverSpeed * MathF.PI;
            Position = end + hoverRadius * new Vector2(0.7f * MathF.Sin(0.8f * at), MathF.Sin(at));
            yield return Wait.Frame;
        }
        movementParticle?.Stop();
        // Must stop before TurnTo below, or two tweens would set the same angle.
        wobbleRotTween.Stop();
        Object.ScaleTo(targetScale, settleDuration).Ease(settleEase);
        Object.TurnTo(0, settleDuration).Ease(settleEase);
        yield return Object.MoveTo(end + new Vector2(0, targetOffsetY), settleDuration).Ease(settleEase);
        scaleCompleteParticle?.Play();
        OnCardReadyForGameplay?.Invoke();
    }

    private IEnumerator<Wait> Leave()
    {
        // A touch brings the next one.
        var child = new Impatience();
        yield return child.Quiet(2);
        ShowTitle();
        yield return child.Seconds(displayWaitDelay);
        yield return Object.ScaleTo(inPlaceShrinkScale, inPlaceShrinkDuration).Ease(Ease.InOutSine);
        SetSortingOrder(exitSortingOrder);
        if (exitPoint is not null)
        {
            Object.MoveTo(exitPoint.Position, flyToExitDuration).Ease(exitEase);
        }
        // Awaited instead of the move, which lasts as long, so the event also comes without an
        // exitPoint.
        yield return Object.ScaleTo(0, flyToExitDuration).Ease(exitEase);
        OnCardExitCompleted?.Invoke();
    }

    private void ShowTitle()
    {
        if (Sticker is { } word)
        {
            Find.First<Caption>()?.Show(word.Text, new Color(0.04f, 0.36f, 0.28f));
            GameSounds.Narrator.SayWhenQuiet(word.Voice);
        }
    }

    private void StopMoving()
    {
        // Three kinds of motion have to end: the coroutines, the tweens started on Object, and the
        // path in Fly, which is a tween of this component.
        StopAll();
        Object.StopTweens();
        this.StopTweens();
    }

    private static Vector2 GetQuadraticPoint(Vector2 start, Vector2 control, Vector2 end, float t) =>
        (1 - t) * (1 - t) * start + 2 * (1 - t) * t * control + t * t * end;
}
