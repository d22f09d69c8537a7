namespace Velundra.Games.Science.Maze;

/// <summary>The pointing hand can be heard, too. Its animation says when.</summary>
public sealed class SFX_HandTutorial : Component
{
    public void playsfx() => Maze_SFXManager.Instance?.Play("MoveClick");
}
