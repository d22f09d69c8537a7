namespace Velundra.Games.Daily.Common;

/// <summary>Lies on what a tool is for: a finger on it means the tool that is in use. <see cref="missed"/> is heard when there is none.</summary>
public sealed class ForTool : Component
{
    public SoundClip? missed;

    [NotInScene]
    public HandTool? Tool { get; set; }

    /// <summary>A touch while no tool is in use.</summary>
    public event Action? Touched;

    protected override void OnPress(Touch touch)
    {
        if (Tool is { cannotMove: false, Enabled: true })
        {
            Tool.Take(touch);
        }
        else
        {
            GameSounds.Effects?.PlayOneShot(missed);
            Touched?.Invoke();
        }
    }

    protected override void OnDrag(Touch touch) => Tool?.Drag(touch);

    protected override void OnRelease(Touch touch) => Tool?.Release(touch);
}
