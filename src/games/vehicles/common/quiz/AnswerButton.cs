namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// An answer that can be tapped: a number with as many dots, or a picture. It pops in, and later shows whether it was right.
/// What is right, the quiz knows.
/// </summary>
public sealed class AnswerButton : Component
{
    /// <summary>A finger that has been tapping all the time hasn't chosen it: it has to be seen first.</summary>
    private const float Unseen = 0.5f;

    private const float DotSize = 26;

    public Label? label;
    public ImageView? iconImage;
    public ImageView? buttonImage;

    /// <summary>For the right one.</summary>
    public ParticleSystem? pa;
    public Picture? defaultSprite;
    public Picture? correctSprite;
    public Picture? wrongSprite;

    /// <summary>Copied below the number, as often as it says, for those who don't know digits yet.</summary>
    public SceneObject? dot;

    private readonly List<SceneObject> dots = [];
    private Action<int>? onClicked;
    private Tween? feedback;
    private Vector2 restingScale = Vector2.One;
    private bool isLocked;
    private bool wasSeen;
    private double seenFrom;

    [NotInScene]
    public int Value { get; private set; }

    /// <summary>A number.</summary>
    public void Setup(int value, Action<int> clicked)
    {
        InitializeCommon(value, clicked);
        iconImage?.Object.ActiveSelf = false;
        label?.Object.ActiveSelf = true;
        label?.Text = $"{value}";
        ShowDots(value);
    }

    /// <summary>A picture, which stands for its place in the row.</summary>
    public void Setup(int index, Picture? sprite, Action<int> clicked)
    {
        InitializeCommon(index, clicked);
        label?.Object.ActiveSelf = false;
        iconImage?.Object.ActiveSelf = true;
        iconImage?.Picture = sprite;
        ShowDots(0);
    }

    public void ResetVisual()
    {
        if (defaultSprite is not null)
        {
            buttonImage?.Picture = defaultSprite;
        }
    }

    /// <summary>Takes no more taps, and looks as before.</summary>
    public void SetLocked() => isLocked = true;

    public void ShowCorrectFeedback(Action? onComplete = null)
    {
        ShowCorrectWithoutParticle(onComplete);
        pa?.Play();
    }

    public void ShowCorrectWithoutParticle(Action? onComplete = null)
    {
        Answer(correctSprite);
        Object.ScaleTo(1.15f, 0.15f).Ease(Ease.OutQuad).Then(() =>
        {
            Object.ScaleTo(restingScale, 0.35f).Ease(Ease.OutBack);
            onComplete?.Invoke();
        });
    }

    public void ShowWrongFeedback(Action? onComplete = null)
    {
        Answer(wrongSprite);
        feedback = Object.ShakePlace(new Vector2(8, 0), 0.35f, 8).Then(() => onComplete?.Invoke());
    }

    protected override void OnCreate()
    {
        buttonImage ??= Get<ImageView>();
        defaultSprite ??= buttonImage?.Picture;
        restingScale = Object.LocalScale;
        Need<Button>().Clicked += () =>
        {
            if (wasSeen && !isLocked)
            {
                onClicked?.Invoke(Value);
            }
        };
    }

    protected override void OnPress(Touch touch) => wasSeen = Clock.Now >= seenFrom;

    private void InitializeCommon(int value, Action<int> clicked)
    {
        feedback?.Stop();
        Object.StopTweens();
        (Value, onClicked) = (value, clicked);
        ResetVisual();
        (isLocked, seenFrom) = (false, Clock.Now + Unseen);
        Object.ScaleTo(restingScale, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    private void Answer(Picture? look)
    {
        SetLocked();
        feedback?.Stop();
        if (look is not null)
        {
            buttonImage?.Picture = look;
        }
    }

    private void ShowDots(int count)
    {
        foreach (var old in dots)
        {
            old.Destroy();
        }
        dots.Clear();
        if (dot is null)
        {
            return;
        }
        dot.ActiveSelf = false;
        // Up to four in a row, as on dominoes.
        var rows = (count + 3) / 4;
        for (var i = 0; i < count; i++)
        {
            var row = i / 4;
            var inRow = Math.Min(4, count - row * 4);
            var made = dot.Copy(dot.Parent);
            made.ActiveSelf = true;
            made.Need<Element>().AnchoredPosition = dot.Need<Element>().AnchoredPosition
                + new Vector2(i % 4 - (inRow - 1) / 2f, (rows - 1) / 2f - row) * DotSize;
            dots.Add(made);
        }
    }
}
