namespace Velundra.Engine;

/// <summary>A choice that a tap switches on and off; in a <see cref="ToggleGroup"/> one at a time is on.</summary>
[InBundles]
public class Toggle : Button
{
    private bool isOn;

    public bool IsOn
    {
        get => isOn;
        set => Set(value, tells: true);
    }

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>The nearest one above, unless the scene names another.</summary>
    public ToggleGroup? Group { get; set; }

    /// <summary>Done after every change.</summary>
    public Operation? Change { get; set; }

    public event Action<bool>? Changed;

    public void SetQuietly(bool value) => Set(value, tells: false);

    protected internal override void OnCreate()
    {
        base.OnCreate();
        Group ??= Object.GetAbove<ToggleGroup>();
        ShowMark();
    }

    protected internal override void OnEnable() => Group?.Add(this);

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Group?.Remove(this);
    }

    protected override void OnPushed()
    {
        if (!isOn || Group is null or { AllowsNone: true })
        {
            IsOn = !isOn;
        }
    }

    private void Set(bool value, bool tells)
    {
        if (isOn == value)
        {
            return;
        }
        isOn = value;
        ShowMark();
        // The others go off first, so that whoever hears of the change finds one choice.
        if (value)
        {
            Group?.SwitchOffOthers(this, tells);
        }
        if (tells && Object is { IsActive: true })
        {
            Change?.Invoke();
            Changed?.Invoke(value);
        }
    }

    private void ShowMark() => Mark.Switch(isOn);
}

/// <summary>Of the toggles in it, one at a time is on.</summary>
[InBundles]
public sealed class ToggleGroup : Component
{
    private readonly SteadyList<Toggle> toggles = [];

    /// <summary>A tap on the chosen one switches it off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => toggles.FirstOrDefault(toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (!toggles.Contains(toggle))
        {
            toggles.Add(toggle);
        }
        if (toggle.IsOn)
        {
            SwitchOffOthers(toggle, tells: false);
        }
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen, bool tells)
    {
        foreach (var toggle in toggles)
        {
            if (toggle == chosen)
            {
                continue;
            }
            if (tells)
            {
                toggle.IsOn = false;
            }
            else
            {
                toggle.SetQuietly(false);
            }
        }
    }
}
