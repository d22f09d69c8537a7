namespace Velundra.Ui;

/// <summary>An on/off switch that remembers. Its animator has the states "ToggleON" and "ToggleOff"; see Switch.xml.</summary>
public sealed class VelundraToggle : Component
{
    private const float SlideTime = 0.3f;

    public bool isOn;

    /// <summary>Where the store keeps it: 1 is on.</summary>
    public string toggleKey = "";

    /// <summary>It stands before the switch on its object.</summary>
    public Animator? anim;

    private string State => isOn ? "ToggleON" : "ToggleOff";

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
        // Whoever taps it at once must not be misled by how it looks.
        if (anim.Exists())
        {
            anim.Play(State);
        }
        Run(ShowWhenSeen());
    }

    /// <summary>Whatever the screen did while it came in, by then the switch is right.</summary>
    private IEnumerator<Wait> ShowWhenSeen()
    {
        yield return Wait.Seconds(1);
        Show();
    }

    private void Show()
    {
        if (anim.Exists() && anim.State.Name != State)
        {
            anim.FadeTo(State, SlideTime);
        }
    }
}
