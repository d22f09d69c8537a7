namespace Velundra.Games.Science.Maze;

/// <summary>How the child steers: it pulls Zumi, it taps where he is to go, or both.</summary>
public enum MoveMechanic
{
    Drag,
    ClickToMove,
    Hybrid,
}
