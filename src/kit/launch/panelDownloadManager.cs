namespace Velundra.Kit;

/// <summary>
/// Covers the screen while a game is fetched or opened: it slides in from below in one of six colours, and can be
/// closed after a while.
/// </summary>
public sealed class panelDownloadManager : Component
{
    private const float SlideTime = 0.6f;
    private const float ExitAfter = 3;

    public Element? _BackGround;
    public Graphic? _ColorBackGround;
    public SceneObject? _Exit;

    private readonly Color[] colors =
    [
        HexToColor("4D2EE5"), HexToColor("C01BE6"), HexToColor("F845DD"),
        HexToColor("4288F9"), HexToColor("F94242"), HexToColor("23971F"),
    ];

    private Vector2 originalPos;
    private bool isAway;

    public static Color HexToColor(string hex) => SKColor.Parse("#" + hex);

    public void PlayBackGroundEnterAnimation()
    {
        if (_BackGround is not null)
        {
            _BackGround.AnchoredPosition = originalPos with { Y = -Screen.Height };
            _BackGround.MoveYTo(originalPos.Y, SlideTime).Ease(Ease.OutSine);
        }
    }

    /// <summary>Slides out upwards, fading, and switches the panel off.</summary>
    public void PlayBackGroundExitAnimation()
    {
        if (_BackGround is null)
        {
            Object.ActiveSelf = false;
            return;
        }
        if (isAway)
        {
            return;
        }
        isAway = true;
        _BackGround.StopTweens();
        var group = _BackGround.Get<Group>() ?? _BackGround.Object.Add<Group>();
        group.FadeTo(0, SlideTime);
        _BackGround.MoveYTo(_BackGround.AnchoredPosition.Y + Screen.Height + 300, SlideTime).Ease(Ease.Linear)
            .Then(() => Object.ActiveSelf = false);
    }

    /// <summary>What the child waits for.</summary>
    public void Show(GamePurchaseData data)
    {
        if (isAway)
        {
            Object.ActiveSelf = false;
        }
        Object.ActiveSelf = true;
        if (Object.Child("panelDownloadManagertest/NameScene")?.Get<Label>() is { } title)
        {
            title.Text = data.titlegame;
        }
        if (Object.Child("panelDownloadManagertest/ObjectBaner/Shadow/Baner")?.Get<ImageView>() is { } banner && data.imagepanel is { } picture)
        {
            banner.Picture = picture;
        }
    }

    public IEnumerator<Wait> Timer()
    {
        yield return Wait.Seconds(ExitAfter);
        _Exit.Switch(true);
    }

    protected override void OnEnable()
    {
        originalPos = _BackGround?.AnchoredPosition ?? default;
        if (_ColorBackGround is not null)
        {
            _ColorBackGround.Color = Chance.Pick(colors);
        }
        _Exit.Switch(false);
        _BackGround?.Object.Switch(true);
        PlayBackGroundEnterAnimation();
        Run(Timer());
    }

    /// <summary>However it was closed, the next time begins in the right place.</summary>
    protected override void OnDisable()
    {
        isAway = false;
        if (_BackGround is null)
        {
            return;
        }
        _BackGround.StopTweens();
        _BackGround.AnchoredPosition = originalPos;
        if (_BackGround.Get<Group>() is { } group)
        {
            group.StopTweens();
            group.Alpha = 1;
        }
    }
}
