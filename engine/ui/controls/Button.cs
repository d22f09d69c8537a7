namespace Velundra.Engine;

/// <summary>
/// Sinks under the finger, springs back and does its operation. A finger that slides off lets it up; back on it, it
/// sinks again. Several fingers press it once.
/// </summary>
[InBundles]
public class Button : Component
{
    private const float PressTime = 0.08f;
    private const float ReleaseTime = 0.18f;

    private Element? element;
    private long finger;
    private bool isHeld;
    private float pressed;

    // A quick tap has to be seen as well: it sinks to the end before it springs back.
    private bool sinksOn;
    private bool looksOff;
    private float sinceRelease = float.MaxValue;

    internal static SoundClip? PressSound { get; set; }

    /// <summary>What the scene binds to it.</summary>
    public Operation? Click { get; set; }

    public event Action? Clicked;

    public bool Interactable { get; set; } = true;

    /// <summary>The edge below its face in pixels, of which it sinks four fifths; 0 is 15 % of the height.</summary>
    public float Edge { get; set; }

    /// <summary>
    /// What moves: the child "Face" where there is one, with icon and text in it and the edge behind it. Without it the
    /// whole button moves and its picture gives way at the foot.
    /// </summary>
    public Element? Face { get; set; }

    [NotInScene]
    public bool IsPressed => isHeld && Touches.WithId(finger) is { } touch && Element.Contains(touch.World, Interface.Margin);

    public bool IsUsable => Interactable && Enabled && Group.IsInteractable(Object);

    protected Element Element => element ??= Object.Get<Element>() ?? Object.Add<Element>();

    protected internal override void OnCreate()
    {
        Face ??= Object.Child("Face")?.Get<Element>();
        TouchArea.Ensure(Object);
    }

    protected internal override void OnPress(Touch touch)
    {
        if (!isHeld && IsUsable)
        {
            (isHeld, finger) = (true, touch.Id);
            Sounds.PlayAt(PressSound, touch.World);
        }
    }

    protected internal override void OnRelease(Touch touch)
    {
        if (touch.Id == finger)
        {
            isHeld = false;
        }
    }

    protected internal override void OnClick(Touch touch)
    {
        if (touch.Id == finger && IsUsable)
        {
            Push();
        }
    }

    /// <summary>As if a finger had clicked it.</summary>
    public void Push()
    {
        sinksOn = true;
        OnPushed();
        Click?.Invoke();
        Clicked?.Invoke();
    }

    protected internal override void OnFrame()
    {
        if (looksOff == IsUsable)
        {
            LookOff(!looksOff);
        }
        if (sinksOn || IsPressed)
        {
            pressed = Math.Min(1, pressed + Clock.UnscaledDelta / PressTime);
            sinksOn &= pressed < 1;
            sinceRelease = 0;
            Show(pressed);
        }
        else if (sinceRelease < ReleaseTime)
        {
            sinceRelease += Clock.UnscaledDelta;
            var rest = Math.Max(0, 1 - sinceRelease / ReleaseTime);
            Show(pressed * rest * rest * MathF.Cos(1.5f * MathF.PI * (1 - rest)));
            pressed = sinceRelease < ReleaseTime ? pressed : 0;
        }
    }

    protected internal override void OnDisable()
    {
        isHeld = sinksOn = false;
        pressed = 0;
        sinceRelease = float.MaxValue;
        Show(0);
    }

    /// <summary>For controls that are buttons and more; comes before the operations.</summary>
    protected virtual void OnPushed()
    {
    }

    private void Show(float amount)
    {
        var depth = 0.8f * (Edge > 0 ? Edge : 0.15f * Element.Height) * amount;
        (Face ?? Element).SetLook(amount == 0
            ? null
            : Matrix3x2.CreateScale(1 + 0.03f * amount, 1 - 0.04f * amount) * Matrix3x2.CreateTranslation(0, -depth));
        if (Face is null && Get<ImageView>() is { } picture)
        {
            picture.Sunk = depth;
        }
    }

    /// <summary>Face and edge turn pale; what lies on the face keeps its colours.</summary>
    private void LookOff(bool isOff)
    {
        looksOff = isOff;
        foreach (var thing in Object.Children.Prepend(Object))
        {
            if (thing.Get<ImageView>() is { } picture)
            {
                picture.IsOff = isOff;
            }
        }
    }
}
