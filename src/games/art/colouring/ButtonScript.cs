namespace Velundra.Games.Art.Colouring;

/// <summary>Something to press beside the page: it gives way under the finger. While somebody paints, it is deaf.</summary>
public sealed class ButtonScript : Component
{
    private const float Pressed = 0.9f;

    /// <summary>What a tap does.</summary>
    public Operation? Click { get; set; }

    public SoundClip? sound;

    /// <summary>Its name, said when it is chosen.</summary>
    [NotInScene]
    public SoundClip? voice;

    /// <summary>Shown on the chosen one.</summary>
    public SceneObject? mark;

    /// <summary>What takes the colour, if it has one.</summary>
    public SpriteRenderer? paint;

    /// <summary>How much higher the chosen one stands.</summary>
    public float lift;

    private Vector2 home;

    public event Action? onMyOwnEvent;

    /// <summary>A button that would do nothing looks so.</summary>
    [NotInScene]
    public bool IsUseful
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Need<SpriteRenderer>().Tint = new Color(1, 1, 1, value ? 1 : 0.45f);
            }
        }
    } = true;

    public void Choose(bool isChosen)
    {
        mark.Switch(isChosen);
        Object.MoveLocalTo(isChosen ? home + new Vector2(0, lift) : home, 0.2f).Ease(Ease.OutBack);
    }

    protected override void OnCreate() => home = LocalPosition;

    protected override void OnPress(Touch touch) => Object.ScaleTo(Pressed, 0.06f);

    protected override void OnRelease(Touch touch) => Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack);

    protected override void OnClick(Touch touch)
    {
        if (IsUseful && Find.First<ColoringBookManager>() is not { IsPainting: true })
        {
            GameSounds.Effects?.PlayOneShot(sound);
            GameSounds.Narrator.Remark(voice);
            Click?.Invoke();
            onMyOwnEvent?.Invoke();
        }
    }
}
