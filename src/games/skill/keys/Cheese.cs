namespace Velundra.Games.Skill.Keys;

/// <summary>The mouse's favourite.</summary>
public sealed class Cheese : ReturningItem;
