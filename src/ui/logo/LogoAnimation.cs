using System.Diagnostics.CodeAnalysis;

namespace Velundra.Ui;

public enum AnimationType
{
    MoveToTarget,
    ScaleUp,
    Rotate,
    FadeIn,
    FadeOut,
    Bounce,
    SlideFromBottom,
    SlideFromTop,
    SlideFromLeft,
    SlideFromRight,
    ScaleDown,
    RotateBack,
    RotateBounce,
    ElasticMove,
    Flip,
    FlipBack,
    Shake,
    Stretch,
    Pulse,
    Wiggle,
    ZoomIn,
    FloatingMove,
    PulseStretch,
    BounceRotation,
    RotationWithBounce,
    SquashAndStretch,
    JumpingLogo,
}

/// <summary>
/// Gives a logo one of many ready movements. Choosing another one starts it on top of those still going on; the endless
/// ones last as long as the logo.
/// </summary>
public sealed class LogoAnimation : Component
{
    /// <summary>Its own object's, unless the scene names another.</summary>
    [AllowNull]
    public Element logo = null!;

    /// <summary>Where <see cref="MoveToTarget"/> goes.</summary>
    public Element? target;

    public AnimationType selectedAnimation;

    private AnimationType lastSelectedAnimation;
    private Vector2 size;
    private float turned;

    /// <summary>A third of the screen.</summary>
    private static int Height => (int)Screen.Height / 3;

    private SceneObject Logo => logo.Object;

    /// <summary>How large it is, whichever side it shows.</summary>
    private Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            ShowSide();
        }
    }

    /// <summary>Degrees about its upright axis: at 180 one sees it from behind.</summary>
    private float Turned
    {
        get => turned;
        set
        {
            turned = value;
            ShowSide();
        }
    }

    public void ExecuteAnimation()
    {
        Action movement = selectedAnimation switch
        {
            AnimationType.MoveToTarget => MoveToTarget,
            AnimationType.ScaleUp => ScaleUp,
            AnimationType.Rotate => Rotate,
            AnimationType.FadeIn => FadeIn,
            AnimationType.FadeOut => FadeOut,
            AnimationType.Bounce => Bounce,
            AnimationType.SlideFromBottom => SlideFromBottom,
            AnimationType.SlideFromTop => SlideFromTop,
            AnimationType.SlideFromLeft => SlideFromLeft,
            AnimationType.SlideFromRight => SlideFromRight,
            AnimationType.ScaleDown => ScaleDown,
            AnimationType.RotateBack => RotateBack,
            AnimationType.RotateBounce => RotateBounce,
            AnimationType.ElasticMove => ElasticMove,
            AnimationType.Flip => Flip,
            AnimationType.FlipBack => FlipBack,
            AnimationType.Shake => Shake,
            AnimationType.Stretch => Stretch,
            AnimationType.Pulse => Pulse,
            AnimationType.Wiggle => Wiggle,
            AnimationType.ZoomIn => ZoomIn,
            AnimationType.FloatingMove => FloatingMove,
            AnimationType.PulseStretch => PulseStretch,
            AnimationType.SquashAndStretch => SquashAndStretch,
            AnimationType.JumpingLogo => JumpingLogo,
            _ => BounceRotation,
        };
        movement();
    }

    public void MoveToTarget()
    {
        if (target.Exists())
        {
            logo.MoveTo(target.AnchoredPosition, 2).Ease(Ease.OutBounce);
        }
    }

    public void ScaleUp() => SizeTo(1.2f, 1.2f, 2).Ease(Ease.OutElastic);

    public void ScaleDown() => SizeTo(0.5f, 0.5f, 2).Ease(Ease.InQuad);

    public void ZoomIn() => SizeTo(2, 2, 1).Ease(Ease.InOutQuad);

    public void Stretch() => SizeTo(1.5f, 1, 1).Ease(Ease.InOutQuad);

    public void Pulse() => SizeTo(1.2f, 1.2f, 0.5f).Ease(Ease.InOutSine).BackAndForth(2);

    public void PulseStretch() => SizeTo(1.5f, 1.5f, 0.5f).Ease(Ease.OutElastic).BackAndForth();

    public void Bounce() => SizeTo(1.5f, 1.5f, 0.5f).Ease(Ease.OutBounce).Then(() => SizeTo(1, 1, 0.5f));

    public void SquashAndStretch()
    {
        var (thin, flat) = (new Vector2(0.8f, 1.2f), new Vector2(1.2f, 0.8f));
        Tweens.Sequence(this)
            .Append(this.Change(Size, thin, 0.2f, SetSize).Ease(Ease.InOutQuad))
            .Append(this.Change(thin, flat, 0.2f, SetSize).Ease(Ease.InOutQuad))
            .Append(this.Change(flat, Vector2.One, 0.2f, SetSize).Ease(Ease.InOutQuad));
    }

    public void Rotate() => TurnTo(360, 2).Ease(Ease.InOutCubic);

    public void RotateBack() => TurnTo(-360, 2).Ease(Ease.InOutCubic);

    public void RotateBounce() => TurnTo(180, 0.5f).Ease(Ease.OutBounce);

    public void BounceRotation() => TurnTo(360, 2).Ease(Ease.OutBounce).Repeat();

    public void Wiggle() => Logo.ShakeTurn(30, 1, 10);

    public void Flip()
    {
        TurnTo(0, 1).Ease(Ease.InOutSine);
        this.Change(Turned, 180, 1, angle => Turned = angle).Ease(Ease.InOutSine);
    }

    public void FlipBack()
    {
        TurnTo(0, 1).Ease(Ease.InOutSine);
        this.Change(Turned, 0, 1, angle => Turned = angle).Ease(Ease.InOutSine);
    }

    public void FadeIn() => FadeTo(1);

    public void FadeOut() => FadeTo(0);

    public void SlideFromBottom() => logo.MoveYTo(logo.AnchoredPosition.Y, 2).From(0).Ease(Ease.OutQuad);

    public void SlideFromTop() => SlideFromBottom();

    public void SlideFromLeft() => logo.MoveXTo(logo.AnchoredPosition.X, 2).From(0).Ease(Ease.OutQuad);

    public void SlideFromRight() => SlideFromLeft();

    public void ElasticMove() => logo.MoveTo(new Vector2(0, Height), 1).Ease(Ease.OutElastic);

    public void Shake() => Logo.ShakePlace(50, 1, 10);

    public void FloatingMove() => Logo.MoveLocalYTo(50, 1).Ease(Ease.InOutSine).BackAndForth();

    /// <summary>Lands a third up the screen, right above or below where it was.</summary>
    public void JumpingLogo()
    {
        var camera = Camera.Main;
        var place = camera.ToWorld(camera.ToScreen(Logo.Position) with { Y = Height });
        Logo.JumpTo(place, 50 / Screen.PixelsPerUnit, 1).Ease(Ease.OutBounce);
    }

    protected override void OnCreate()
    {
        logo ??= Get<Element>() ?? Object.Add<Element>();
        size = Logo.LocalScale;
    }

    protected override void OnFrame()
    {
        if (selectedAnimation != lastSelectedAnimation)
        {
            lastSelectedAnimation = selectedAnimation;
            ExecuteAnimation();
        }
    }

    private void SetSize(Vector2 value) => Size = value;

    private Tween SizeTo(float x, float y, float seconds) => this.Change(Size, new Vector2(x, y), seconds, SetSize);

    /// <summary>Whole turns behind it don't count, or the next one would stand still.</summary>
    private Tween TurnTo(float angle, float seconds)
    {
        Logo.LocalAngle = (Logo.LocalAngle % 360 + 360) % 360;
        return Logo.TurnTo(angle, seconds);
    }

    private void FadeTo(float alpha)
    {
        if (Logo.Get<Graphic>() is { } image)
        {
            image.FadeTo(alpha, 2);
        }
    }

    private void ShowSide() => Logo.LocalScale = size with { X = size.X * MathF.Cos(turned * MathF.PI / 180) };
}
