namespace Velundra.Games.Science.OceanAnimals;

/// <summary>What Zumi is about in the water.</summary>
public enum MovementState
{
    Idle,
    MovingUp,
    MovingDown,
    Hit,
    Happy,
    Ending,
}
