namespace Velundra.Games.Skill.Fishing;

/// <summary>The line from the rod's tip to the hook.</summary>
public sealed class FishingLine : Component
{
    public SceneObject hook = null!;
    public SceneObject rodTip = null!;

    protected override void OnLateFrame() => Need<LineRenderer>().Points = [rodTip.Position, hook.Position];
}
