/*
 * Drives one game card through entrance, idling, press, focus and exit, with timings and the click
 * flag taken from the shared list. Fill sets the content and calls Come, which starts the intro
 * routine on the list; the intro then runs into the idle loop. That loop writes scale and angle
 * each frame, so isProcessingClick has to be true before the press, focus or exit tweens start, or
 * it would overwrite them.
 */
namespace Velundra.Kit;

/// <summary>
/// A game on offer. It flies in, breathes and sways; chosen, it is pressed, pops and comes to the middle, else it flies
/// back out.
/// </summary>
internal sealed class SuggestionCard(SceneObject card, SceneObject? start, int slot, GameCards list)
{
    /// <summary>
    /// The pose at construction is what later tweens aim at or scale from, so the card must be
    /// built while it lies at rest, not in mid-flight.
    /// </summary>
    private readonly Vector2 place = card.LocalPosition;
    private readonly Vector2 finalScale = card.LocalScale;
    private readonly float finalAngle = card.LocalAngle;

    public SceneObject Object => card;

    public GamePurchaseData? Game { get; private set; }

    public Button? Button => card.Child("ButtonClick")?.Get<Button>();

    public void Fill(GamePurchaseData game, Action choose)
    {
        Game = game;
        card.Child("titlegame/Text")?.Get<Label>()?.Text = game.titlegame;
        if (card.Child("backGround")?.Get<ImageView>() is { } banner && game.imagepanel is { } picture)
        {
            banner.Picture = picture;
        }
        if (Button is { } button)
        {
            // Cleared first, so that filling again replaces the choice instead of adding a second
            // one.
            button.Click = null;
            button.Clicked += choose;
        }
        Come();
    }

    /// <summary>From outside to its place, also after it was chosen in vain.</summary>
    public void Come()
    {
        card.StopTweens();
        Button?.Interactable = true;
        list.Run(IntroAnimation());
    }

    public void FlyOutToStart()
    {
        if (start is null)
        {
            return;
        }
        card.StopTweens();
        card.MoveLocalTo(start.LocalPosition, list.exitDuration).Ease(Ease.InOutCubic);
        card.ScaleTo(finalScale * 0.8f, list.exitDuration).Ease(Ease.InOutCubic);
        card.TurnTo(finalAngle - 12, list.exitDuration).Ease(Ease.InOutCubic);
    }

    public IEnumerator<Wait> PressAnimation()
    {
        card.StopTweens();
        yield return card.ScaleTo(finalScale * 0.92f, list.pressDuration).Ease(Ease.OutCubic);
        yield return card.ScaleTo(finalScale * 1.06f, list.pressDuration * 1.2f).Ease(OutBack);
    }

    /// <summary>To the middle, where there is one.</summary>
    public IEnumerator<Wait> MoveAndScale(SceneObject? center)
    {
        // Without a middle the goal is its own position, so it only straightens and changes size.
        card.MoveLocalTo(center?.LocalPosition ?? card.LocalPosition, list.focusDuration).Ease(Ease.InOutCubic);
        card.TurnShortTo(0, list.focusDuration).Ease(Ease.InOutCubic);
        yield return card.ScaleTo(finalScale * list.selectedScaleMultiplier, list.focusDuration).Ease(OutBack);
    }

    /// <summary>Never beyond its goal.</summary>
    private static float OutBack(float t) => Math.Clamp(Ease.OutBack.At(t), 0, 1);

    private IEnumerator<Wait> IntroAnimation()
    {
        card.LocalAngle = finalAngle;
        card.LocalScale = Vector2.Zero;
        card.LocalPosition = start?.LocalPosition ?? place - new Vector2(0, 500);
        // Cards enter one after another: slot 0 at once, slot 2 after 0.3 seconds.
        yield return Wait.Seconds(0.15f * slot);
        card.MoveLocalTo(place, list.introDuration).Ease(Ease.InOutCubic);
        yield return card.ScaleTo(finalScale, list.introDuration).Ease(OutBack);
        yield return list.Run(IdleAnimation());
    }

    /// <summary>All breathe and sway together until one is chosen.</summary>
    private IEnumerator<Wait> IdleAnimation()
    {
        while (!list.isProcessingClick)
        {
            // Taken from the clock and not from the card's own start, so cards that entered at
            // different times swing in step, one round in about 4.2 seconds (2π / 1.5).
            var swing = (float)Math.Sin(1.5f * Clock.Now);
            card.LocalScale = finalScale * (1 + list.idleScaleAmount * swing);
            card.LocalAngle = finalAngle + list.idleRotateAmount * swing;
            yield return Wait.Frame;
        }
    }
}
