namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>A province on the map, or the gap that it has left.</summary>
public sealed class MapRegion : Component
{
    private static readonly Color Gap = new(1, 1, 1, 0.2f);
    private static readonly Color Trace = new(1, 1, 1, 0.45f);

    public SceneObject landmark = null!;

    /// <summary>What it is known for, in words.</summary>
    public SoundClip? known;

    public void Hide(bool leavesTrace)
    {
        Need<DropPlace>().Enabled = true;
        Need<SpriteRenderer>().Tint = Gap;
        landmark.Need<SpriteRenderer>().Tint = leavesTrace ? Trace : default;
    }

    public void Show()
    {
        Need<DropPlace>().Enabled = false;
        Need<SpriteRenderer>().Tint = new Color(1, 1, 1);
        landmark.Need<SpriteRenderer>().Tint = new Color(1, 1, 1);
        Greet();
        GameSounds.Narrator.SayWhenQuiet(known);
    }

    /// <summary>What stands on it jumps.</summary>
    public void Greet() => landmark.JumpLocalTo(landmark.LocalPosition, 0.6f, 0.5f);
}
