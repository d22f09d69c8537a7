namespace Velundra.Games.Skill.Common;

/// <summary>A stage's star on the tray: it lands with a little bounce when the stage is done.</summary>
public sealed class StageStar : Component
{
    public void Light()
    {
    }
}
