namespace Velundra.Games.Art.Drawing;

/// <summary>The picture that was just taken slides up on its paper, stays a moment or until somebody touches the screen, and goes.</summary>
public sealed class ScreenshotPreviewUI : Component
{
    public SpriteRenderer previewImage = null!;

    /// <summary>How far it comes up.</summary>
    public float rise = 9;
    public float animationTime = 0.4f;
    public float visibleDuration = 3;

    private Vector2 home;
    private Routine? showing;

    public void Show(Picture picture)
    {
        previewImage.Picture = picture;
        Stop(showing);
        showing = Run(Present());
    }

    protected override void OnCreate() => home = LocalPosition;

    /// <summary>It keeps the touch that puts it away from the sheet below.</summary>
    protected override void OnPress(Touch touch)
    {
    }

    private IEnumerator<Wait> Present()
    {
        yield return Object.MoveLocalTo(home + new Vector2(0, rise), animationTime).Ease(Ease.InOutSine);
        var end = Clock.Now + visibleDuration;
        yield return Wait.Until(() => Clock.Now >= end || Touches.First is { Phase: TouchPhase.Began });
        yield return Object.MoveLocalTo(home, animationTime).Ease(Ease.InOutSine);
        previewImage.Picture = null;
    }
}
