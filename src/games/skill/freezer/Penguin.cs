namespace Velundra.Games.Skill.Freezer;

/// <summary>Keeps the freezer: glad of what belongs there, amazed at what doesn't.</summary>
public sealed class Penguin : Component
{
    public void Cheer() => Need<Animator>().Trigger("Glad");

    public void Shake() => Need<Animator>().Trigger("No");

    public void Skate() => Need<Animator>().Trigger("Skate");
}
