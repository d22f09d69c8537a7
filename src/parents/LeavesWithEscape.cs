namespace Velundra.Parents;

/// <summary>What covers the screen goes away with Escape as well.</summary>
public sealed class LeavesWithEscape : Component
{
    public Operation? leave;

    protected override void OnEnable() => Typing.Pressed += PressKey;

    protected override void OnDisable() => Typing.Pressed -= PressKey;

    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && InputField.Focused is null)
        {
            leave?.Invoke();
        }
    }
}
