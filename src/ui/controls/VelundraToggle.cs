namespace Velundra.Ui;

/// <summary>An on/off switch that remembers. Its animator has the states "ToggleON" and "ToggleOff"; see Switch.xml.</summary>
public sealed class VelundraToggle : Component
{
    private const float SlideTime = 0.3f;

    public bool isOn;

    /// <summary>Where the store keeps it: 1 is on.</summary>
    public string toggleKey = "";

    public Animator? anim;

    public void Toggle()
    {
        isOn = !isOn;
        if (toggleKey != "")
        {
            Store.Set(toggleKey, isOn ? 1 : 0);
        }
        Show();
    }

    protected override void OnEnable()
    {
        if (toggleKey != "" && Store.Has(toggleKey))
        {
            isOn = Store.Int(toggleKey) == 1;
        }
        Run(ShowWhenSeen());
    }

    /// <summary>The screen has come in by then, so that one sees the switch move.</summary>
    private IEnumerator<Wait> ShowWhenSeen()
    {
        yield return Wait.Seconds(1);
        Show();
    }

    private void Show()
    {
        var state = isOn ? "ToggleON" : "ToggleOff";
        // What it shows already needs no second start.
        if (anim.Exists() && anim.State.Name != state)
        {
            anim.FadeTo(state, SlideTime);
        }
    }
}
