namespace Velundra.Ui;

/// <summary>What covers the screen goes away with Escape as well: of several the one on top, and nothing else.</summary>
public sealed class LeavesWithEscape : Component
{
    private static readonly List<LeavesWithEscape> open = [];

    /// <summary>None for what nobody may leave.</summary>
    public Operation? leave;

    /// <summary>Escape belongs to what lies above the page.</summary>
    public static bool IsAny => open.Exists(one => one.Exists());

    /// <summary>What lies above all else.</summary>
    internal static SceneObject? Top => open.FindLast(one => one.Exists())?.Object;

    /// <summary>The keys belong to something that lies above this one.</summary>
    internal static bool IsAbove(Component one) => Top is { } top && !top.GetBelow<Component>().Contains(one);

    protected override void OnEnable()
    {
        open.Add(this);
        Typing.Pressed += PressKey;
    }

    protected override void OnDisable()
    {
        open.Remove(this);
        Typing.Pressed -= PressKey;
    }

    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && InputField.Focused is null && open.LastOrDefault(one => one.Exists()) == this)
        {
            leave?.Invoke();
        }
    }
}
