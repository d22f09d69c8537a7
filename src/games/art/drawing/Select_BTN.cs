namespace Velundra.Games.Art.Drawing;

/// <summary>A colour, a tool or a sticker to choose: the chosen one stands out. While somebody paints, it is deaf.</summary>
public sealed class Select_BTN : Component
{
    /// <summary>What choosing it does.</summary>
    public Operation? Click { get; set; }

    public SFXType sfxType = SFXType.UI_select_mode;

    /// <summary>Its name, said when it is chosen.</summary>
    public SoundClip? voice;

    /// <summary>Behind the chosen one.</summary>
    public SceneObject? mark;

    /// <summary>How far the chosen one stands out.</summary>
    public Vector2 selectedOffset;

    private GpuDrawInput? input;
    private Vector2 home;

    public void Select()
    {
        mark.Switch(true);
        Object.MoveLocalTo(home + selectedOffset, 0.2f).Ease(Ease.OutBack);
    }

    public void DeSelect()
    {
        mark.Switch(false);
        Object.MoveLocalTo(home, 0.2f);
    }

    /// <summary>As if a finger had, but silently.</summary>
    public void Choose()
    {
        Object.GetAbove<SelectGroup>()?.Select(this);
        Click?.Invoke();
    }

    protected override void OnCreate() => home = LocalPosition;

    protected override void OnStart() => input = Find.First<GpuDrawInput>();

    protected override void OnClick(Touch touch)
    {
        if (input is not { IsPainting: true })
        {
            PaintingSFXManager.Play(sfxType);
            VoiceManager_Art.Say(voice);
            Choose();
        }
    }
}
